/*
 * Follows the boss through its turns by the names of its animator states. The tests read the order
 * of attacks with and without one gun, the change to the claws and then to the last turn, and the
 * fragments of a rocket that ends without a hit.
 */
using System.Linq;
using Quorvane.Bosses.First;
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class HawkTests() : BossFight<Boss5_Director>(39005)
{
    [Fact]
    public void The_attack_of_a_lost_gun_is_replaced_by_that_of_the_other()
    {
        foreach (var attack in new[] { "Attack2", "Attack3", "Attack2", "Attack4", "Attack1" })
            Assert.Equal(attack, NextAttack(director.animatorParent));
        Kill(director.allGunCanHitTurn1[0]);
        // With both guns the order was 2, 3, 2, 4, 1. After the first gun is lost, 2 and 4
        // alternate and neither 3 nor 1 comes up.
        foreach (var attack in new[] { "Attack2", "Attack4", "Attack2", "Attack4" })
            Assert.Equal(attack, NextAttack(director.animatorParent));
    }

    [Fact]
    public void It_ends_its_attack_before_it_uses_its_claws_and_loses_them_with_its_wings()
    {
        NextAttack(director.animatorParent);
        Kill(director.allGunCanHitTurn1);
        field.Run(0.5f);
        // Half a second after the guns died the old attack is still playing. The change of turn
        // waits for its end, so Attack5 is only the next one.
        Assert.Equal("Attack2", director.animatorParent.State);
        Assert.Equal("Attack5", NextAttack(director.animatorParent));
        Assert.All(director.hideGunTurn2, bay => Assert.True(bay.ActiveInTree));

        Kill(director.allGunCanHitTurn2);
        field.Run(0.1f);
        Assert.Equal("Attack6", director.animatorParent.State);
        Assert.All([.. director.allHandTurn2, .. director.hideGunTurn2], gone => Assert.False(gone.ActiveInTree));
        field.Run(8);
        Assert.True(director.moveScript.moving && director.lookatPlayer.Enabled);
    }

    [Fact]
    public void A_rocket_that_hits_nothing_bursts_into_fragments()
    {
        var gun = director.GetInChildren<Boss5_RocketBurst>(true)!;
        // The callback is called directly, with the gun's own object as the bullet, so no rocket
        // has to fly.
        gun.OnBulletNormalDestroyed(gun.Object, Vector3.Zero);
        var bullets = All<Bullet_Object>();
        // The remainder keeps its sign in C#, so 360 is added first: -30 becomes 330. The six
        // fragments lie 60 degrees apart.
        Assert.Equal([30, 90, 150, 210, 270, 330], bullets.Select(bullet => (int)MathF.Round((bullet.Object.Angle + 360) % 360)).Order());
    }
}
