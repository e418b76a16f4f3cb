using System.Linq;
using Quorvane.Bosses.First;
using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Tests.Enemies;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class DeepSeaHeadTests
{
    readonly Field field = new();
    readonly Boss11_Director director;

    public DeepSeaHeadTests()
    {
        var boss = field.Take(39011);
        boss.Position = new Vector3(0, 5.4f, 7);
        boss.SetActive(true);
        director = boss.Get<Boss11_Director>()!;
    }

    [Fact]
    public void Three_tentacles_grow_on_places_of_their_own_and_a_place_is_free_only_when_one_has_sunk()
    {
        RunUntil(() => director.listTentacles.Count == 3);
        field.Run(5);
        Assert.Equal(3, director.listTentacles.Count);
        Assert.Equal(3, director.listTentacles.Select(tentacle => tentacle.Position).Distinct().Count());

        var shot = director.listTentacles[0];
        Kill(shot);
        field.Run(0.3f);
        Assert.Contains(shot, director.listTentacles);
        RunUntil(() => !shot.ActiveSelf);
        Assert.DoesNotContain(shot, director.listTentacles);
        field.Run(0.5f);
        Assert.Equal(3, director.listTentacles.Count);
    }

    [Fact]
    public void The_end_of_the_head_takes_all_tentacles_along()
    {
        RunUntil(() => director.listTentacles.Count > 0);
        foreach (var health in director.allHpParents)
        {
            RunUntil(() => health.ActiveSelf && director.allObjColliders[0].Get<Collider>()!.Enabled);
            Kill(health);
        }
        field.Run(1);
        Assert.Empty(director.listTentacles);
    }

    static void Kill(SceneObject enemy) => enemy.Get<IDamageable>()!.TakeDamage(new Damager(float.MaxValue), true);

    void RunUntil(Func<bool> done)
    {
        for (var i = 0; i < 60 * 60 && !done(); i++)
            field.Frame();
        Assert.True(done());
    }
}
