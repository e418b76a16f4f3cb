/*
 * Follows the station from its resting place through four sweeps and back, and then through its
 * death. Guns counts the enabled guns in the scene and BeamLine.Lit the burning beams; together
 * they show whether it shoots or sweeps. Two pods are killed before the sweeps to see what
 * returns.
 */
using System.Linq;
using Quorvane.Bosses.Second;
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class StationTests() : BossFight<MB5_Director>(37005, 12)
{
    [Fact]
    public void It_fights_with_its_pods_then_sweeps_four_times_and_climbs_back_with_those_that_are_left()
    {
        Until(() => director.mainCol.Enabled);
        field.Run(2);
        Assert.Equal((5, -20, 1.32f, 1.98f), (boss.Position.Y, director.bodyRotate.speedRotate, director.circle1.Scale.X, director.circle2.Scale.X));
        Assert.Equal(director.class1Points.Select(point => point.LocalPosition), director.class1Childs.Select(pod => pod.LocalPosition));
        Assert.Equal(4, Guns());
        Kill(director.class1Childs[0], director.class2Childs[0]);

        // The sweep goes right, left, right, left; the first two spin at -50 and the last two at
        // 50. At each stop three beams burn and no gun is enabled, and a second later the beams
        // are out.
        foreach (var (x, spin) in new[] { (2.5f, -50), (-2.5f, -50), (2.5f, 50), (-2.5f, 50) })
        {
            Until(() => boss.Position.X == x);
            Assert.Equal((0, spin, 3, 0), (boss.Position.Y, director.bodyRotate.speedRotate, BeamLine.Lit.Count, Guns()));
            field.Run(1);
            Assert.Empty(BeamLine.Lit);
        }

        field.Run(6);
        // Two pods were lost, but the enabled guns drop only from four to three.
        Assert.Equal((0, 5, 3), (boss.Position.X, boss.Position.Y, Guns()));
        Assert.Equal(2, director.class2Shields.Count(shield => shield.ActiveInTree));
    }

    [Fact]
    public void Its_death_closes_the_beams_at_once_and_brings_loot_and_kill_a_second_apart()
    {
        // The first time the boss passes x 2 it is on its way into a sweep, so the death falls
        // into the attack with the beams.
        Until(() => boss.Position.X > 2, 40);
        // Times are rounded to whole seconds after the kill. The list also keeps the order, and an
        // event raised twice would make it too long.
        var (start, told) = (Time.Now, new List<(EventID, float)>());
        foreach (var what in new[] { EventID.BusrtItems, EventID.OnEnemyDie, EventID.OnPoolEnemy })
            field.Record.RegisterListener(what, _ => told.Add((what, MathF.Round(Time.Now - start))));

        Kill(boss);
        Assert.Empty(BeamLine.Lit);
        field.Run(4);
        Assert.Equal([(EventID.BusrtItems, 2), (EventID.OnEnemyDie, 3), (EventID.OnPoolEnemy, 3)], told);
    }

    static int Guns() => All<Gun_Attack>().Count(gun => gun.Enabled);
}
