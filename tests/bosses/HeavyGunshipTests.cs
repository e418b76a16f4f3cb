/*
 * Plays 40 seconds of the fight and notes, for every frame in an attack state, the state's name
 * and whether all side guns are on. The set keeps each pair once, and the assertions ask which
 * pairs ever came up.
 */
using System.Linq;
using Quorvane.Bosses.Second;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class HeavyGunshipTests() : BossFight<MB7_Director>(37007, 12)
{
    [Fact]
    public void Its_side_guns_rest_while_the_big_one_sweeps_the_field()
    {
        var seen = new HashSet<(string, bool)>();
        for (var i = 0; i < 40 * 60; i++)
        {
            field.Frame();
            if (director.animatorParent.State.StartsWith("Attack", StringComparison.Ordinal))
                seen.Add((director.animatorParent.State, director.allGunAttacks1.All(gun => gun.ActiveSelf)));
        }
        Assert.Contains(("Attack1", true), seen);
        Assert.Contains(("Attack2", false), seen);
        // All turns false as soon as one gun is off, so this pair is missing if no frame of
        // Attack2 had every side gun on.
        Assert.DoesNotContain(("Attack2", true), seen);
    }
}
