/*
 * Ends the first gun turn to bring on the big laser, counts the frames in which its warning line
 * is lit, then kills the other three gun groups and expects the beam to be gone. The local
 * function Fires decides when the beam counts as burning, both for the wait and for the end.
 */
using Quorvane.Bosses;
using Quorvane.Bosses.First;
using Quorvane.Core;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class FortressTests() : BossFight<Boss4_Director>(39004)
{
    [Fact]
    public void The_great_laser_shows_its_line_first_and_death_cuts_it_off()
    {
        var laser = boss.GetInChildren<Boss4_BigLaser>()!;
        var line = boss.GetInChildren<WarningLine>()!;
        field.Run(7);
        Kill(director.allGunCanHitTurn1);
        Assert.Equal(1, director.countTurn);

        var shown = 0;
        // The wait stops at the first burning frame or after 480 frames, so the assertion behind
        // it tells the two apart.
        for (var frame = 0; frame < 8 * 60 && !Fires(); frame++)
        {
            field.Frame();
            shown += line.strength > 0 ? 1 : 0;
        }
        Assert.True(Fires());
        // At 60 frames a second 48 frames are 0.8 seconds of lit line, not necessarily in one
        // stretch.
        Assert.True(shown >= 48, $"only {shown} frames");

        Kill(director.allGunCanHitTurn2);
        Kill(director.allGunCanHitTurn3);
        Kill(director.allGunCanHitTurn4);
        field.Run(0.1f);
        Assert.False(Fires());

        bool Fires() => laser.laserActived && laser.plasmaPoint.ActiveInTree;
    }
}
