using System.Linq;
using Quorvane.Bosses.First;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Tests.Enemies;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class KnightTests
{
    readonly Field field = new();
    readonly Boss10_Director director;

    public KnightTests()
    {
        var boss = field.Take(39010);
        boss.Position = new Vector3(0, 5.4f, 7);
        boss.SetActive(true);
        director = boss.Get<Boss10_Director>()!;
    }

    [Fact]
    public void It_can_only_be_hurt_between_its_transformations()
    {
        for (var turn = 0; turn < 3; turn++)
        {
            Assert.False(IsOpen());
            Until(IsOpen);
            Assert.Equal([turn], Enumerable.Range(0, 3).Where(i => director.allHpParents[i].ActiveSelf));
            Kill();
        }
        Assert.False(IsOpen());
    }

    [Fact]
    public void It_marks_its_charge_before_it_falls_and_climbs_back_to_its_place()
    {
        for (var turn = 0; turn < 2; turn++)
        {
            Until(IsOpen);
            Kill();
        }
        var (mark, body) = (director.strike.mark, director.strike.moveObject);
        Until(() => mark.ActiveSelf);
        var start = body.Position;
        field.Run(0.8f);
        Assert.Equal(start, body.Position);
        Until(() => body.Position.Y < -5.9f);
        Until(() => director.animatorParent.State == "Attack10");
        Assert.True((body.Position - start).Length() < 0.2f && body.Angle == 0 && !mark.ActiveSelf);
    }

    bool IsOpen() => director.allObjColliders.All(box => box.Get<Collider>()!.Enabled);

    void Kill() => director.allObjColliders[0].GetIDamageable()!.TakeDamage(new Damager(float.MaxValue), true);

    void Until(Func<bool> reached)
    {
        for (var i = 0; i < 1500 && !reached(); i++)
            field.Frame();
        Assert.True(reached());
    }
}
