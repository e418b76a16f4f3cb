/*
 * Takes the boss through its three turns. IsOpen tells from the colliders when it can be hit, and
 * KillTurn ends the turn that is open, so each KillTurn follows a wait for IsOpen. The second test
 * ends two turns to reach the charge, then follows mark, fall and return.
 */
using System.Linq;
using Quorvane.Bosses.First;
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class KnightTests() : BossFight<Boss10_Director>(39010)
{
    [Fact]
    public void It_can_only_be_hurt_between_its_transformations()
    {
        for (var turn = 0; turn < 3; turn++)
        {
            Assert.False(IsOpen());
            Until(IsOpen);
            // Exactly one health parent may be active, the one with the turn's own index: turn 1
            // gives [1].
            Assert.Equal([turn], Enumerable.Range(0, 3).Where(i => director.allHpParents[i].ActiveSelf));
            KillTurn();
        }
        Assert.False(IsOpen());
    }

    [Fact]
    public void It_marks_its_charge_before_it_falls_and_climbs_back_to_its_place()
    {
        for (var turn = 0; turn < 2; turn++)
        {
            Until(IsOpen);
            KillTurn();
        }
        var (mark, body) = (director.strike.mark, director.strike.moveObject);
        Until(() => mark.ActiveSelf);
        var start = body.Position;
        field.Run(0.8f);
        // For 0.8 seconds after the mark appears the body must not move at all, so the comparison
        // is exact.
        Assert.Equal(start, body.Position);
        Until(() => body.Position.Y < -5.9f);
        Until(() => director.animatorParent.State == "Attack10");
        Assert.True((body.Position - start).Length() < 0.2f && body.Angle == 0 && !mark.ActiveSelf);
    }

    /// <summary>
    /// A single disabled collider makes this false, so a closed boss need not have all of them off.
    /// </summary>
    bool IsOpen() => director.allObjColliders.All(box => box.Get<Collider>()!.Enabled);

    void KillTurn() => director.allObjColliders[0].GetIDamageable()!.TakeDamage(new Damager(float.MaxValue), true);
}
