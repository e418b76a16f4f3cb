/*
 * Checks the guns during a jump and the waves of a later turn. The first test follows jumpState
 * from 1 to -1 and kills a gun in between; the second counts the frames with a warning line until
 * waves run, then ends the remaining turns. Waves finds the waves among all timed effects.
 */
using Quorvane.Bosses;
using Quorvane.Bosses.Second;
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class StomperTests() : BossFight<Boss7_Director>(39007)
{
    [Fact]
    public void Its_guns_rest_in_a_jump_and_only_the_living_ones_go_on()
    {
        field.Run(9);
        var guns = director.allGunCanHitTurn1;
        Until(() => director.jumpState == 1);
        // The guns are read one frame after jumpState changes, which gives them that frame to
        // follow it.
        field.Frame();
        Assert.All(guns, gun => Assert.False(gun.GetInChildren<Gun_Attack>()!.Enabled));
        var dead = guns[0].GetInChildren<Gun_Attack>(true)!;
        Kill(guns[0]);
        Until(() => director.jumpState == -1);
        field.Frame();
        Assert.All(guns[1..], gun => Assert.True(gun.GetInChildren<Gun_Attack>()!.Enabled));
        // Either disabled or inactive is enough for the dead gun. The check fails only if it is
        // both enabled and active.
        Assert.False(dead.Enabled && dead.ActiveInTree);
    }

    [Fact]
    public void Lines_show_where_its_waves_will_run_and_none_outlives_it()
    {
        field.Run(9);
        Kill(director.allGunCanHitTurn1);
        var lines = new List<WarningLine>();
        director.Object.GetAll(lines);
        var shown = 0;
        Until(() =>
        {
            shown += lines.Exists(line => line.strength > 0) ? 1 : 0;
            return Waves().Count > 0;
        });
        // The count rises inside the wait's condition, once per check with any line lit; 48 frames
        // are 0.8 seconds.
        Assert.True(shown >= 48, $"only {shown} frames");
        Assert.Equal(3, Waves().Count);

        Kill(director.allGunCanHitTurn2);
        Kill(director.allGunCanHitTurn3);
        field.Frame();
        Assert.Empty(Waves());
    }

    /// <summary>
    /// A timer without an ObjectPool yields null, which is not equal to the id, so it is passed
    /// over.
    /// </summary>
    static List<Effect_Timer> Waves() => All<Effect_Timer>().FindAll(timer => timer.Get<ObjectPool>()?.id == 90026);
}
