/*
 * Fires bullets of each motion type in a ShootingRange and checks their paths, their hits and
 * their way back to the pool. The range counts a touched target in hits and an end by age or
 * border in ends; a hit or a Revoke adds nothing to ends. Bullets are pooled and used again, so
 * several tests make sure that nothing left over from one flight, such as a delayed return,
 * reaches into the next.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Tests.Combat;

[Collection("Host")]
public class BulletTests
{
    /// <summary>
    /// The casts in the tests rely on these ids: Straight yields a Bullet_Linearly, Drifter a
    /// Bullet_Flight and Plasma a Bullet_Plasma.
    /// </summary>
    const int Straight = 80007, Spike = 81004, Drifter = 81005, Dropper = 81006, Bouncer = 81008, Weaver = 81009, Boomerang = 80160, Plasma = 80152;

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(90, -1, 0)]
    [InlineData(180, 0, -1)]
    [InlineData(-90, 1, 0)]
    public void Angles_turn_counter_clockwise_from_up(float angle, float x, float y)
    {
        var range = new ShootingRange();
        var bullet = range.Fire(Straight, Vector2.Zero, angle, 6);
        // Half a second at speed 6 is 3 units, so an angle of 90 must end at (-3, 0), to the left.
        range.Run(0.5f);
        Assert.Equal(x * 3, bullet.Position.X, 0.01f);
        Assert.Equal(y * 3, bullet.Position.Y, 0.01f);
    }

    [Theory]
    [InlineData(200, 0.05f)]    // two units wide in a frame of more than three: only the look ahead sees it
    [InlineData(8, 0.5f)]       // slow ones touch
    public void A_shot_hits_once_and_ends(float speed, float radius)
    {
        var range = new ShootingRange();
        Dummy.Put(0, 5, radius: radius);
        var bullet = range.Fire(Straight, Vector2.Zero, 0, speed);
        range.Run(1);
        Assert.Equal((1, 0), (range.hits, range.ends));
        Assert.False(bullet.ActiveInTree);
    }

    [Fact]
    public void A_shot_that_passes_shields_hits_what_is_inside_one()
    {
        var range = new ShootingRange();
        // Both dummies share a centre, so the bullet is still inside the shield when it meets the
        // small one. A single hit means the shield itself was not counted.
        Dummy.Put(0, 5, tag: Tag.Shield, radius: 2);
        Dummy.Put(0, 5, radius: 0.3f);
        range.Fire(Straight, Vector2.Zero, 0, 60, throughShield: true);
        range.Run(0.5f);
        Assert.Equal(1, range.hits);
    }

    [Fact]
    public void The_end_of_life_and_the_border_are_told_once_and_a_revoke_never()
    {
        var range = new ShootingRange();
        range.Fire(Straight, Vector2.Zero, 0, 1, life: 0.1f);
        // This one starts just below the upper border and crosses it within the first frames,
        // while the other one dies of age after 0.1 s.
        range.Fire(Straight, new Vector2(0, 14.9f), 0, 6);
        range.Run(0.5f);
        Assert.Equal(2, range.ends);
        range.Fire(Straight, Vector2.Zero, 0, 1).Revoke();
        range.Run(0.5f);
        Assert.Equal((0, 2), (range.hits, range.ends));
    }

    [Fact]
    public void A_revoked_bullet_with_a_pending_return_is_not_disturbed_in_its_next_flight()
    {
        var range = new ShootingRange();
        var plasma = (Bullet_Plasma)range.Fire(Plasma, Vector2.Zero, 0, 1);
        plasma.SetDelay(0.2f);
        plasma.Revoke();
        // The run outlasts the 0.2 s of the delay, so a return that is still pending would fall
        // due here, on a bullet that is already parked.
        range.Run(0.4f);
        Assert.False(plasma.ActiveInTree);

        var slow = (Bullet_Linearly)range.Fire(Straight, new Vector2(3, 0), 0, 1);
        // The hit comes at once, but the bullet would go back only 0.3 s later. Revoke returns it
        // earlier, and the next Fire hands out the same object. If the old return were still
        // alive, it would end the new flight within the second that follows.
        slow.delayPool = 0.3f;
        Dummy.Put(3, 0.5f);
        range.Run(0.1f);
        Assert.Equal(1, range.hits);
        slow.Revoke();
        var again = range.Fire(Straight, Vector2.Zero, 0, 1);
        Assert.Same(slow, again);
        range.Run(1);
        Assert.True(again.ActiveInTree);
        Assert.Equal((1, 0), (range.hits, range.ends));
    }

    [Fact]
    public void A_hidden_bullet_neither_flies_on_nor_tells_its_end()
    {
        var range = new ShootingRange();
        var slow = (Bullet_Linearly)range.Fire(Straight, Vector2.Zero, 0, 2, life: 0.4f);
        // The run of 0.7 s ends after the lifetime of 0.4 s but before the delayed return at 1 s.
        // In that span the hidden bullet must not report an end, and it must stay below 0.2, where
        // free flight would have taken it to 1.4.
        slow.delayPool = 1;
        Dummy.Put(0, 0.5f);
        range.Run(0.7f);
        Assert.Equal((1, 0), (range.hits, range.ends));
        Assert.True(slow.Position.Y < 0.2f);
    }

    [Fact]
    public void Each_motion_keeps_its_shape()
    {
        var range = new ShootingRange();
        var spike = range.Fire(Spike, new Vector2(-4, 9), 180, 4, force: BulletForceType.Enemy);
        var dropper = range.Fire(Dropper, new Vector2(0, 9), 90, 8, force: BulletForceType.Enemy);
        var drifter = range.Fire(Drifter, new Vector2(4, 9), 180, 9, force: BulletForceType.Enemy);
        var bouncer = range.Fire(Bouncer, new Vector2(4, 0), -90, 7, force: BulletForceType.Enemy);
        range.Run(1);
        // Spike covers 7 units in the second, 3 more than its starting speed of 4 would give.
        Assert.Equal(9 - 4 - 3, spike.Position.Y, 0.1f);
        Assert.Equal(-4, dropper.Position.X, 0.2f);
        Assert.Equal(9 - 4 * 0.4f, dropper.Position.Y, 0.2f);
        // Drifter has slowed from 9 to 0.1 by now.
        Assert.Equal(0.1f, ((Bullet_Flight)drifter).rootBltSpd, 0.01f);
        // The wall is at 5.4, 1.4 units from the start. Of the 7 units flown, 5.6 remain for the
        // way back, which ends at x = -0.2.
        Assert.Equal(5.4f - (7 - 1.4f), bouncer.Position.X, 0.2f);
        range.Run(1);
        Assert.False(drifter.ActiveInTree);
        range.Run(2);
        Assert.False(bouncer.ActiveInTree);
    }

    [Fact]
    public void A_boomerang_hurts_both_ways_and_comes_back_to_the_pool()
    {
        var range = new ShootingRange();
        Dummy.Put(0, 0, radius: 0.3f);
        var first = range.Fire(Boomerang, range.ship.Position.XY(), 0, 30, target: range.ship);
        range.Run(4);
        // One hit on the way out and one on the way back; the Fire that follows proves that the
        // object was parked.
        Assert.Equal(2, range.hits);
        Assert.Same(first, range.Fire(Boomerang, Vector2.Zero, 0, 30, target: range.ship));
    }

    [Fact]
    public void A_weaving_bullet_that_misses_ends_outside()
    {
        var range = new ShootingRange();
        // The speed given is 0, so the motion that carries it outside comes from the bullet
        // itself.
        var weaver = range.Fire(Weaver, Vector2.Zero, 180, 0, force: BulletForceType.Enemy);
        range.Run(4.5f);
        Assert.False(weaver.ActiveInTree);
        Assert.Equal(1, range.ends);
    }
}
