/*
 * Checks how a ball of lightning shares its bolts among targets, by counting the hits on four
 * dummies in a ShootingRange before and after two of them are destroyed.
 */
using System.Linq;
using Quorvane.Combat;
using Quorvane.Data;

namespace Quorvane.Tests.Combat;

[Collection("Host")]
public class LightningTests
{
    [Fact]
    public void A_ball_holds_three_targets_and_takes_another_for_a_dead_one()
    {
        var range = new ShootingRange();
        var targets = Enumerable.Range(1, 4).Select(x => Dummy.Put(x, 0)).ToArray();
        foreach (var target in targets)
        {
            target.Get<Collider>()!.Enabled = false;
            new SceneObject("body", target.Object).Add<CircleCollider>();
        }
        var bolts = Templates.Make(LightningKinds.Ball)!.Get<Lightning_Ball>()!.allBallLightning[0].allLightnings;
        range.Run(1);
        Assert.Equal([50, 50, 50, 0], targets.Select(target => target.hits));
        Assert.Equal(Player_Get_Datas.GetMainCannonDamage(3) / 80, targets[0].taken / 50, 0.01f);

        // With two of the three held targets gone, the fourth is taken on slightly late, so it
        // gets 49 hits instead of 50, and the third bolt goes idle for want of a target.
        targets[0].Destroyed();
        targets[1].Destroyed();
        range.Run(1);
        Assert.Equal([50, 50, 100, 49], targets.Select(target => target.hits));
        Assert.Equal([true, true, false], bolts.Select(bolt => bolt.IsActived));
    }
}
