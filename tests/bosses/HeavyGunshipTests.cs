using System.Linq;
using Quorvane.Bosses.Second;
using Quorvane.Tests.Enemies;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class HeavyGunshipTests
{
    [Fact]
    public void Its_side_guns_rest_while_the_big_one_sweeps_the_field()
    {
        var field = new Field();
        var boss = field.Take(37007);
        boss.Position = new Vector3(0, 12, 7);
        boss.SetActive(true);
        var director = boss.Get<MB7_Director>()!;
        var seen = new HashSet<(string, bool)>();
        for (var i = 0; i < 40 * 60; i++)
        {
            field.Frame();
            if (director.animatorParent.State.StartsWith("Attack", StringComparison.Ordinal))
                seen.Add((director.animatorParent.State, director.allGunAttacks1.All(gun => gun.ActiveSelf)));
        }
        Assert.Contains(("Attack1", true), seen);
        Assert.Contains(("Attack2", false), seen);
        Assert.DoesNotContain(("Attack2", true), seen);
    }
}
