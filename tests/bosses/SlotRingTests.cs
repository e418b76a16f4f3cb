/*
 * Covers the two phases of the ring. While the hole's collider is on, the core is closed and the
 * guards attack; killing the hole opens the core and lets two halves send darts from slots. The
 * later tests kill the hole as soon as it can be hit, to reach the darts quickly, and watch
 * listIndexOld for the slot each half used last.
 */
using System.Linq;
using Quorvane.Bosses.Second;
using Quorvane.Combat;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class SlotRingTests() : BossFight<MB6_Director>(37006, 12)
{
    [Fact]
    public void The_core_is_closed_while_the_hole_lives_and_its_hunter_returns_to_its_place()
    {
        // Single throws unless exactly one child has move set, so the hunter is unambiguous.
        var hunter = director.allChildAttackPlayer.Single(child => child.move);
        Until(() => hunter.ActiveInTree);
        var home = hunter.Position;
        Assert.True(director.blackHoldCol.Enabled && !director.mainCol.Enabled && director.allClass1Guns.All(gun => gun.Enabled));
        Assert.Equal(new Vector3(0, 0, 5), director.parentAlls.Position);

        Until(() => Vector2.Distance(hunter.Position.XY(), field.Ship.Position.XY()) < 0.01f);
        Until(() => Vector3.Distance(hunter.Position, home) < 0.01f, 1);
    }

    [Fact]
    public void A_hole_that_dies_before_its_guards_have_come_ends_the_first_phase()
    {
        Until(() => director.blackHoldCol.Enabled);
        // The kill comes as soon as the hole's collider is on. The phase must still end
        // completely: core open, guards' guns off, children inactive and no link beams left.
        Kill(director.blackHoldObject);
        field.Run(2);

        Assert.True(director.mainCol.Enabled && director.gunSine.ActiveInTree);
        Assert.DoesNotContain(director.allClass1Guns, gun => gun.Enabled);
        Assert.DoesNotContain(director.allChildAttackPlayer, child => child.ActiveInTree);
        Assert.Empty(All<LinkLaser>());
    }

    [Fact]
    public void No_dart_is_sent_again_by_the_other_half()
    {
        Until(() => director.blackHoldCol.Enabled);
        Kill(director.blackHoldObject);
        // An index of 0 or more shows that the second half has sent a dart. Before that the
        // comparison would say nothing.
        Until(() => director.listIndexOld[1] >= 0);
        for (var i = 0; i < 300; i++)
        {
            field.Run(0.1f);
            Assert.NotEqual(director.listIndexOld[0], director.listIndexOld[1]);
        }
    }

    [Fact]
    public void With_only_two_low_slots_the_darts_take_turns_and_death_takes_one_in_the_air_along()
    {
        var slots = director.parentChildDfPoints;
        // The ring is stopped at angle 0 so that the slots keep their heights, and slot 0 is then
        // moved up out of the low ones. That leaves slots 1 and 5.
        slots.Parent!.Get<Quorvane.Core.Rotate>()!.Enabled = false;
        slots.Parent.Angle = 0;
        slots.Child(0).LocalPosition = Vector3.UnitY;
        Until(() => director.blackHoldCol.Enabled);
        Kill(director.blackHoldObject);

        var sent = new List<int>();
        for (var i = 0; i < 4; i++)
        {
            field.Run(0.1f);
            sent.Add(director.listIndexOld[0]);
            Until(() => director.allChildDirector.Any(dart => dart.Position.XY() == field.Ship.Position.XY()), 2);
            // Waiting for an index other than the last one noted makes neighbouring entries
            // differ, so two slots must alternate, as in 1, 5, 1, 5.
            Until(() => director.listIndexOld[0] != sent[^1], 4.1f);
        }
        Assert.Equal([1, 5], sent.Distinct().Order());

        // After 0.3 the next dart is under way, so the death has to remove it together with its
        // lit line.
        field.Run(0.3f);
        Kill(boss);
        Assert.Empty(All<MB6_ChildDirector>());
        Assert.Empty(BeamLine.Lit);
    }
}
