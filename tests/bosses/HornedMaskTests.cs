/*
 * Leads the boss through its phases with EndPhase, which has to be called for phase 0 before phase
 * 1. The first phase's end brings four minions into allChilds, the second's clears them, and the
 * third hides the body behind twelve copies while it heals. The tests check these places, the
 * healing, and what is left after a phase, a recall or a death.
 */
using System.Linq;
using Quorvane.Bosses.First;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class HornedMaskTests() : BossFight<Boss12_Director>(39012)
{
    [Fact]
    public void Four_pieces_of_armour_land_and_a_dead_one_leaves_its_place_to_nobody()
    {
        EndPhase(0);
        Until(() => director.countChilds == 4, 10);
        Assert.DoesNotContain(null, director.allChilds);
        Assert.DoesNotContain(director.pointTargets, mark => mark.ActiveSelf);

        director.allChilds[1]!.Get<IDamageable>()!.TakeDamage(new Damager(1e9f), false);
        field.Run(25);
        // The index in allChilds is a fixed place. The killed minion's entry is still null 25
        // later, and the others have not moved up to fill it.
        Assert.Equal([true, false, true, true], director.allChilds.Select(minion => minion != null));

        EndPhase(1);
        Assert.All(director.allChilds, Assert.Null);
    }

    [Fact]
    public void It_heals_behind_its_copies_and_comes_back_when_the_last_one_is_gone()
    {
        EndPhase(0);
        EndPhase(1);
        Until(() => director.allHpParents[2].ActiveSelf, 10);
        var health = director.allHpParents[2].Get<IHealth>()!;
        director.allHpParents[2].Get<IDamageable>()!.TakeDamage(new Damager(health.GetStartHealth() / 2), false);
        var before = health.GetCurrentHealth();
        Until(() => !director.body.ActiveSelf, 30);
        field.Run(4);
        // If the hit leaves 500 of 1000, health must now lie between 510 and 810: it has risen by
        // at least 2 percent but not back to full.
        Assert.InRange(health.GetCurrentHealth(), before * 1.02f, health.GetStartHealth() * 0.81f);

        var copies = All<Wukong_Child2>();
        Assert.Equal(12, copies.Count);
        foreach (var copy in copies)
            Kill(copy);
        // The body stays hidden right after the last copy's death and returns within the next
        // second.
        Assert.False(director.body.ActiveSelf);
        field.Run(1);
        Assert.True(director.body.ActiveSelf);
    }

    /// <summary>
    /// The ship gets a box 20 wide and 8 high so that what flies in runs into it. The minions that
    /// end this way must not be left over when the phase ends.
    /// </summary>
    [Fact]
    public void Rockets_that_meet_the_ship_leave_nobody_behind()
    {
        (field.Ship.Position, field.Ship.Add<BoxCollider>().Size) = (new Vector3(0, 5, 0), new Vector2(20, 8));
        EndPhase(0);
        Until(() => director.countChilds == 4, 10);
        Assert.NotEmpty(All<Wukong_Child1>());
        EndPhase(1);
        Assert.Empty(All<Wukong_Child1>());
    }

    [Fact]
    public void Copies_that_are_called_back_forget_who_asked_for_their_end()
    {
        EndPhase(0);
        EndPhase(1);
        Until(() => !director.body.ActiveSelf, 60);
        field.Run(4);
        // The copies are collected while they are out, so the same objects can be examined after
        // the body is back.
        var copies = All<Wukong_Child2>();
        Until(() => director.body.ActiveSelf, 15);
        // Assert.All passes on an empty list, so the count has to be checked before it.
        Assert.Equal(12, copies.Count);
        Assert.All(copies, copy => Assert.Null(copy.Get<Enemy_Destroy>()!.onDead));

        Until(() => !director.body.ActiveSelf, 60);
        field.Run(4);
        // This kill comes while the body is hidden. It must bring the body back and take the
        // copies away without waiting for them to be shot.
        Kill(director.allHpParents[2]);
        Assert.True(director.body.ActiveSelf);
        Assert.Empty(All<Wukong_Child2>());
    }

    /// <summary>
    /// Waits for the phase's health parent, deals far more damage than it can hold and checks the
    /// turn counter: ending phase 0 must leave countTurn at 1.
    /// </summary>
    void EndPhase(int phase)
    {
        Until(() => director.allHpParents[phase].ActiveSelf, 20);
        director.allHpParents[phase].Get<IDamageable>()!.TakeDamage(new Damager(1e9f), false);
        Assert.Equal(phase + 1, director.countTurn);
    }
}
