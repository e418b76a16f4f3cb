/*
 * Takes the three droids from the pool and checks their time on the field and two upgrades, the
 * blast of 103 and the shield of 102. Stat points are set before the droid is fetched, and
 * SetActive starts it. Dummies record the damage, while the shield is judged by whether an enemy
 * bullet survives.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Hangar;

namespace Quorvane.Tests.Combat;

[Collection("Host")]
public class DroidTests
{
    [Theory]
    [InlineData(101)]
    [InlineData(102)]
    [InlineData(103)]
    public void A_droid_fights_for_ten_seconds_and_leaves(int id)
    {
        var range = new ShootingRange();
        var target = Dummy.Put(0, 3);
        var droid = PoolingManager.GetObject(id, new Vector3(0, -14, 0))!;
        droid.SetActive(true);
        range.Run(9);
        Assert.True(target.taken > 0);
        Assert.True(droid.ActiveInTree);
        range.Run(11);
        Assert.False(droid.ActiveInTree);
        range.ExpectNoErrors();
    }

    [Fact]
    public void A_blast_spreads_from_a_kill_of_the_tower_but_not_to_the_killed()
    {
        var range = new ShootingRange();
        Board_Items.SetStatPoints(103, 2, 2);
        var (victim, neighbour, distant) = (Dummy.Put(0, 3), Dummy.Put(2, 3), Dummy.Put(0, 9));
        // With a health of 1 the first hit kills, and RunUntil stops in that frame, so the
        // neighbour's damage comes from this one kill.
        victim.health = 1;
        var droid = PoolingManager.GetObject(103, new Vector3(0, -4, 0))!;
        droid.SetActive(true);
        Assert.True(range.host.RunUntil(() => victim.hits > 0, 600));
        Assert.Equal(1, victim.hits);
        Assert.Equal((816 + 500) * 3, neighbour.taken);
        Assert.Equal(0, distant.taken);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void The_shield_of_the_lantern_ends_bullets(int points)
    {
        var range = new ShootingRange();
        Board_Items.SetStatPoints(102, 3, points);
        var droid = PoolingManager.GetObject(102, Vector3.Zero)!;
        droid.SetActive(true);
        range.Run(0.5f);
        // The bullet starts 3 units above the droid and flies 4.2 units down in 0.7 s, so it
        // passes right through the droid's place unless a shield ends it.
        var bullet = range.Fire(80001, droid.Position.XY() + new Vector2(0, 3), 180, 6, force: BulletForceType.Enemy);
        range.Run(0.7f);
        Assert.Equal(points == 0, bullet.ActiveInTree);
    }
}
