/*
 * Checks how the director's tentacle list follows the tentacles' lives: it fills to three at
 * distinct positions, replaces a killed one, and is empty once the health parents are dead. Both
 * tests first wait for the list to fill, because it starts without its tentacles.
 */
using System.Linq;
using Quorvane.Bosses.First;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class DeepSeaHeadTests() : BossFight<Boss11_Director>(39011)
{
    [Fact]
    public void Three_tentacles_grow_on_places_of_their_own_and_a_place_is_free_only_when_one_has_sunk()
    {
        Until(() => director.listTentacles.Count == 3);
        field.Run(5);
        Assert.Equal(3, director.listTentacles.Count);
        Assert.Equal(3, director.listTentacles.Select(tentacle => tentacle.Position).Distinct().Count());

        var shot = director.listTentacles[0];
        Kill(shot);
        field.Run(0.3f);
        // The dying tentacle is still listed 0.3 after the kill. It leaves the list when its
        // object turns inactive, and only then may another grow.
        Assert.Contains(shot, director.listTentacles);
        Until(() => !shot.ActiveSelf);
        Assert.DoesNotContain(shot, director.listTentacles);
        field.Run(0.5f);
        Assert.Equal(3, director.listTentacles.Count);
    }

    [Fact]
    public void The_end_of_the_head_takes_all_tentacles_along()
    {
        Until(() => director.listTentacles.Count > 0);
        foreach (var health in director.allHpParents)
        {
            // The health parents come up in turn, so each kill waits until both the parent and the
            // first collider are on.
            Until(() => health.ActiveSelf && director.allObjColliders[0].Get<Collider>()!.Enabled);
            Kill(health);
        }
        field.Run(1);
        Assert.Empty(director.listTentacles);
    }
}
