using Quorvane.Bosses;
using Quorvane.Bosses.Second;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Tests.Enemies;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class StomperTests
{
    [Fact]
    public void Its_guns_rest_in_a_jump_and_only_the_living_ones_go_on()
    {
        var (field, director) = Fight();
        var guns = director.allGunCanHitTurn1;
        RunUntil(field, () => director.jumpState == 1);
        field.Frame();
        Assert.All(guns, gun => Assert.False(gun.GetInChildren<Gun_Attack>()!.Enabled));
        var dead = guns[0].GetInChildren<Gun_Attack>(true)!;
        Wreck(guns[0]);
        RunUntil(field, () => director.jumpState == -1);
        field.Frame();
        Assert.All(guns[1..], gun => Assert.True(gun.GetInChildren<Gun_Attack>()!.Enabled));
        Assert.False(dead.Enabled && dead.ActiveInTree);
    }

    [Fact]
    public void Lines_show_where_its_waves_will_run_and_none_outlives_it()
    {
        var (field, director) = Fight();
        Wreck(director.allGunCanHitTurn1);
        var lines = new List<WarningLine>();
        director.Object.GetAll(lines);
        var shown = 0;
        RunUntil(field, () =>
        {
            shown += lines.Exists(line => line.strength > 0) ? 1 : 0;
            return Waves().Count > 0;
        });
        Assert.True(shown >= 48, $"only {shown} frames");
        Assert.Equal(3, Waves().Count);

        Wreck(director.allGunCanHitTurn2);
        Wreck(director.allGunCanHitTurn3);
        field.Frame();
        Assert.Empty(Waves());
    }

    static (Field, Boss7_Director) Fight()
    {
        var field = new Field();
        var boss = field.Take(39007);
        boss.Position = new Vector3(0, 5.4f, 7);
        boss.SetActive(true);
        field.Run(9);
        return (field, boss.Get<Boss7_Director>()!);
    }

    static void RunUntil(Field field, Func<bool> done)
    {
        for (var frame = 0; frame < 30 * 60; frame++)
        {
            if (done())
                return;
            field.Frame();
        }
        Assert.Fail("It never came.");
    }

    static void Wreck(params SceneObject[] guns)
    {
        foreach (var gun in guns)
            gun.Get<IDamageable>()!.TakeDamage(new Damager(float.MaxValue), true);
    }

    static List<Effect_Timer> Waves()
    {
        var found = new List<Effect_Timer>();
        Scenes.All(found);
        return found.FindAll(timer => timer.Get<ObjectPool>()?.id == 90026);
    }
}
