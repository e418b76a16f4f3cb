/*
 * Measures for how long a lit line points at the ship before each of two shots, and checks that a
 * defeat reported twice pays its items once. The guns of one turn are killed to reach the next,
 * and WarningBefore then counts until the shot in question appears.
 */
using System.Linq;
using Quorvane.Bosses.Second;
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class MeteorLordTests() : BossFight<Boss8_Director>(39008)
{
    const int FanBolt = 80095, Lightning = 80101;

    [Fact]
    public void A_line_points_at_the_ship_for_a_second_before_every_deadly_shot()
    {
        Until(() => director.allGunCanHitTurn1.All(arm => arm.ActiveInTree));
        Kill(director.allGunCanHitTurn1);
        Assert.InRange(WarningBefore(FanBolt), 1, 3);

        Kill(director.allGunCanHitTurn2);
        // Waiting for this state keeps lines lit earlier out of the second count.
        Until(() => director.animatorParent.State == "Attack3HasMix");
        Assert.InRange(WarningBefore(Lightning), 1, 3);
    }

    [Fact]
    public void A_second_word_of_its_defeat_pays_nothing()
    {
        var paid = 0;
        field.Record.RegisterListener(EventID.BusrtItems, _ => paid++);
        director.Defeat();
        director.animEvents.OnDie();
        Assert.Equal(1, paid);
    }

    // Seconds for which the ship has been pointed at when the first such shot flies down past the boss.
    float WarningBefore(int shot)
    {
        var frames = 0;
        Until(() =>
        {
            // Any adds one per check however many lines end within 0.1 of the ship. The frames
            // need not be consecutive: 90 of them in all give 1.5 seconds.
            frames += BeamLine.Lit.Any(line => Vector2.Distance(line.To, field.Ship.Position.XY()) < 0.1f) ? 1 : 0;
            return All<Bullet_Object>().Any(bullet => bullet.Get<ObjectPool>()!.id == shot && bullet.Position.Y < 0);
        });
        return frames / 60f;
    }
}
