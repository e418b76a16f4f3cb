/*
 * Follows the attack order by animator states and checks what an arm's loss and the boss's death
 * take away. The second test has to kill two turns, with a short run after each, before the state
 * with the swords and the ring can come.
 */
using Quorvane.Bosses;
using Quorvane.Bosses.First;
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class SwordBearerTests() : BossFight<Boss6_Director>(39006)
{
    [Fact]
    public void An_arm_takes_its_attack_along_and_is_passed_over_from_then_on()
    {
        foreach (var attack in new[] { "Attack2", "Attack3", "Attack1" })
            Assert.Equal(attack, NextAttack(director.animatorParent));
        Kill(director.allGunCanHitTurn1[0]);
        field.Run(0.1f);
        // Attack1 was playing when its arm died, and it breaks off within 0.1 instead of playing
        // out. From then on 3 and 2 alternate.
        Assert.Equal("Attack2", director.animatorParent.State);
        foreach (var attack in new[] { "Attack3", "Attack2", "Attack3" })
            Assert.Equal(attack, NextAttack(director.animatorParent));
    }

    [Fact]
    public void Its_death_takes_back_the_swords_in_the_air_and_the_rings()
    {
        Assert.Equal("Attack2", NextAttack(director.animatorParent));
        foreach (var turn in new[] { director.allGunCanHitTurn1, director.allGunCanHitTurn2 })
        {
            Kill(turn);
            field.Run(0.1f);
        }
        Until(() => director.animatorParent.State == "Attack6Loop");
        // The punch is called by hand once the loop state is reached. Eight swords and one ring
        // must be out before the kill, or their absence afterwards would prove nothing.
        director.OnPunch();
        Until(() => All<Bullet_Sword>().Count == 8);
        Assert.Single(All<Circle_Scaler>());
        Kill(director.allGunCanHitTurn3);
        field.Run(2);
        Assert.Equal((0, 0), (All<Bullet_Sword>().Count, All<Circle_Scaler>().Count));
    }
}
