/*
 * Aims beams, boss lasers, a laser gun, a bullet-erasing laser and a shockwave at dummies and
 * checks what they hurt, when and how often. Each test first makes a ShootingRange, whose Run
 * plays the given number of seconds, and then places targets and weapon. Beam builds a beam below
 * the centre whose callback counts in the static touches; weapons without that callback are judged
 * by the hits and damage the dummies record themselves.
 */
using Quorvane.Combat;

namespace Quorvane.Tests.Combat;

[Collection("Host")]
public class BeamTests
{
    static int touches;

    /// <summary>
    /// The object is inactive while it is put together, so the beam first wakes with its type, mask
    /// and callback in place. Angles count from the right here, unlike those of bullets: 90 points
    /// up. Each call sets touches back to 0.
    /// </summary>
    static Beam Beam(BeamType type = BeamType.Single, float angle = 90)
    {
        touches = 0;
        var root = new SceneObject("beam") { Position = new Vector3(0, -5, 0), LocalAngle = angle };
        root.SetActive(false);
        var beam = root.Add<Beam>();
        (beam.beamType, beam.layerMask, beam.impactCallback) = (type, Layer.Enemy, _ => touches++);
        root.SetActive(true);
        return beam;
    }

    [Fact]
    public void A_beam_hurts_by_game_time_and_never_while_it_stands_still()
    {
        var range = new ShootingRange();
        Dummy.Put(0, 0);
        Beam();
        range.Run(1);
        // The beam touches once a frame, so a second gives about 60, less a frame or two for the
        // start.
        Assert.InRange(touches, 58, 60);

        touches = 0;
        Time.SetPace(0.05f);
        range.Run(2);
        // Two seconds at a pace of 0.05 are 0.1 s of game time, which is worth about six touches
        // instead of 120.
        Assert.InRange(touches, 5, 6);

        touches = 0;
        Time.Freeze("test");
        range.Run(1);
        Assert.Equal(0, touches);
    }

    [Fact]
    public void A_beam_of_one_shot_reports_once_each_time_it_is_switched_on()
    {
        var range = new ShootingRange();
        Dummy.Put(0, 0);
        var beam = Beam();
        beam.OneShot = true;
        range.Run(1);
        // Switching off and on arms the shot again; without it the second run would add nothing to
        // the first touch.
        beam.SetActive(false);
        beam.SetActive(true);
        range.Run(1);
        Assert.Equal(2, touches);
    }

    [Fact]
    public void A_beam_passes_shields_and_stops_at_the_first_target()
    {
        var range = new ShootingRange();
        // Seen from the beam at y = -5, the shield comes first, then the target at 0, then the one
        // at 3. The touched object must be the middle one.
        Dummy.Put(0, -2, tag: Tag.Shield);
        Dummy.Put(0, 0);
        var last = Dummy.Put(0, 3);
        var beam = Beam();
        SceneObject? touched = null;
        beam.impactCallback = target => touched = target;
        range.Run(0.1f);
        Assert.Equal(0, touched!.Position.Y);
        Assert.NotSame(last.Object, touched);
    }

    [Theory]
    [InlineData(false, 30)]
    [InlineData(true, 59)]
    public void A_target_that_moves_away_is_lost_every_other_time_unless_the_beam_goes_through(bool through, int hits)
    {
        var range = new ShootingRange();
        var target = Dummy.Put(0, 0);
        Beam().Through = through;
        for (var i = 0; i < 60; i++)
        {
            // The step of 0.05 comes before each frame, so the beam finds the target a little
            // farther off each time. A plain beam then touches in 30 of 60 frames, one that goes
            // through misses a single frame.
            target.Position += new Vector3(0, 0.05f, 0);
            range.host.Frame();
        }
        Assert.Equal(hits, touches);
    }

    [Theory]
    [InlineData(false, Tag.Enemy, false)]
    [InlineData(true, Tag.Enemy, true)]
    [InlineData(true, Tag.Shield, false)]
    public void A_boss_beam_that_goes_through_is_stopped_only_by_a_shield(bool through, Tag first, bool reaches)
    {
        var range = new ShootingRange();
        var laser = new SceneObject("laser") { Position = new Vector3(4, 8, 0), LocalAngle = -90 }.Add<BossLaser>();
        (laser.Through, laser.layerMask, laser.impactCallback) = (through, Layer.Enemy, _ => { });
        Dummy.Put(4, 5, tag: first);
        var behind = Dummy.Put(4, 0, Layer.Player, Tag.Player);
        range.Run(0.1f);
        // Hits of the first 0.1 s don't count; what matters is whether the target behind goes on
        // being hit once the beam has settled.
        var before = behind.hits;
        range.Run(0.2f);
        Assert.Equal(reaches, behind.hits > before);
    }

    [Fact]
    public void A_bouncing_beam_reaches_what_lies_behind_the_corner_and_a_vertical_one_leaves()
    {
        var range = new ShootingRange();
        // The beam leaves (0, -5) at 45 degrees, meets the side at x = 5.4 and y = 0.4, and is
        // back at x = 0 at y = 5.8, right where the dummy stands.
        Dummy.Put(0, 5.8f);
        Beam(BeamType.Reflex, 45);
        range.Run(0.1f);
        Assert.True(touches > 0);
        // A vertical beam never meets a side wall, so it has nothing to bounce off and must still
        // end without an error.
        Beam(BeamType.Reflex);
        range.Run(0.1f);
        Assert.True(touches > 0);
        range.ExpectNoErrors();
    }

    [Fact]
    public void A_laser_gun_warns_for_most_of_a_second_before_it_hurts()
    {
        var range = new ShootingRange();
        var ship = Dummy.Put(0, -2, Layer.Player, Tag.Player);
        var gun = new SceneObject("gun") { Position = new Vector3(0, 5, 0) };
        gun.SetActive(false);
        GunPresets.Mount("laser", gun);
        gun.SetActive(true);
        range.Run(1.8f);
        Assert.Equal(0, ship.hits);
        range.Run(0.5f);
        Assert.True(ship.hits > 10);
        // Switching the gun off and on must start the warning anew, so the following second has to
        // pass without a hit.
        gun.SetActive(false);
        gun.SetActive(true);
        ship.hits = 0;
        range.Run(1);
        Assert.Equal(0, ship.hits);
    }

    [Fact]
    public void A_laser_that_erases_bullets_hurts_only_once_it_has_a_damage()
    {
        var range = new ShootingRange();
        var target = Dummy.Put(0, 0);
        // At a speed of 0.1 the bullet hardly moves and stays inside the area, which reaches 4.5
        // to either side.
        var foe = range.Fire(81001, new Vector2(2, 0), 0, 0.1f, force: BulletForceType.Enemy);
        var area = new SceneObject("laser").Add<BoxCollider>();
        area.Size = new Vector2(9, 1);
        var laser = area.Add<Physics_Laser>();
        laser.layerMask = Layer.Bullet | Layer.Enemy;
        range.Run(0.1f);
        Assert.Equal((false, 0), (foe.ActiveInTree, target.hits));
        laser.SetDamage(30);
        range.Run(0.1f);
        // The average per hit is compared, so the check holds however many hits fall into the 0.1
        // s.
        Assert.Equal(30, target.taken / target.hits);
    }

    [Fact]
    public void A_shockwave_clears_enemy_bullets_and_hurts_each_target_once()
    {
        var range = new ShootingRange();
        var near = Dummy.Put(0, 2);
        var far = Dummy.Put(0, 9);
        var foe = range.Fire(81001, new Vector2(3, 0), 0, 0.1f, force: BulletForceType.Enemy);
        var own = range.Fire(80007, new Vector2(-3, 0), 0, 0.1f);
        Effects.Show(90024, Vector3.Zero);
        range.Run(0.2f);
        // The wave needs time to spread: after 0.2 s it has passed y = 2 but not y = 9. By the end
        // both have exactly one hit, so staying inside the wave doesn't hurt again.
        Assert.Equal((1, 0), (near.hits, far.hits));
        range.Run(0.8f);
        Assert.Equal((1, 1), (near.hits, far.hits));
        Assert.Equal(64000, near.taken);
        Assert.False(foe.ActiveInTree);
        Assert.True(own.ActiveInTree);
    }
}
