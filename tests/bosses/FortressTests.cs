using Quorvane.Bosses;
using Quorvane.Bosses.First;
using Quorvane.Core;
using Quorvane.Tests.Enemies;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class FortressTests
{
    [Fact]
    public void The_great_laser_shows_its_line_first_and_death_cuts_it_off()
    {
        var field = new Field();
        var boss = field.Take(39004);
        boss.Position = new Vector3(0, 5.4f, 7);
        boss.SetActive(true);
        var director = boss.Get<Boss4_Director>()!;
        var laser = boss.GetInChildren<Boss4_BigLaser>()!;
        var line = boss.GetInChildren<WarningLine>()!;
        field.Run(7);
        Wreck(director.allGunCanHitTurn1);
        Assert.Equal(1, director.countTurn);

        var shown = 0;
        for (var frame = 0; frame < 8 * 60 && !Fires(); frame++)
        {
            field.Frame();
            shown += line.strength > 0 ? 1 : 0;
        }
        Assert.True(Fires());
        Assert.True(shown >= 48, $"only {shown} frames");

        Wreck(director.allGunCanHitTurn2);
        Wreck(director.allGunCanHitTurn3);
        Wreck(director.allGunCanHitTurn4);
        field.Run(0.1f);
        Assert.False(Fires());

        bool Fires() => laser.laserActived && laser.plasmaPoint.ActiveInTree;

        static void Wreck(SceneObject[] guns)
        {
            foreach (var gun in guns)
                gun.Get<IDamageable>()!.TakeDamage(new Damager(float.MaxValue), true);
        }
    }
}
