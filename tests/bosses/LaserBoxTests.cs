/*
 * Tests BossLaser_Attack alone on a battlefield, without a boss or director. The first test puts a
 * target near a muzzle, switches the beam on and off and reads the hits from Counter. The second
 * fires one volley and compares the angles of the bullets with those of the barrels.
 */
using System.Linq;
using Quorvane.Bosses.Second;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Tests.Enemies;

namespace Quorvane.Tests.Bosses;

[Collection("Host")]
public class LaserBoxTests
{
    /// <summary>
    /// The muzzle stands at (0, 5). Unmirrored, the beam runs down: it reaches a target 19.5 below
    /// it and 0.4 aside, but misses one 0.8 aside or one above it at y 8. Mirror -1 sends it up to
    /// that one. An angle of 90 turns down into right, so x 10 is hit and x -10 is not.
    /// </summary>
    [Theory]
    [InlineData(0.4f, -14.5f, 1, 0, true)]
    [InlineData(0.8f, 0, 1, 0, false)]
    [InlineData(0, 8, 1, 0, false)]
    [InlineData(0, 8, -1, 0, true)]
    [InlineData(10, 5, 1, 90, true)]
    [InlineData(-10, 5, 1, 90, false)]
    public void A_laser_runs_down_from_its_muzzle_or_up_from_a_mirrored_one(float x, float y, float mirror, float angle, bool hurts)
    {
        var field = new Battlefield();
        var target = new SceneObject("target") { Position = new Vector3(x, y, 0), Layer = Layer.Player };
        target.Add<BoxCollider>().Size = new Vector2(0.2f);
        var hurt = target.Add<Counter>();
        // The collider reports to its root, so the root must be the object that carries the
        // Counter.
        target.Add<Obj_Collider>().rootTransform = target;

        var laser = new SceneObject("laser").Add<BossLaser_Attack>();
        laser.plasmaPoint = new SceneObject("muzzle") { Position = new Vector3(0, 5, 0), Scale = new Vector2(1, mirror), Angle = angle };
        laser.targetLayer = Layer.Player;
        field.Run(0.1f);
        // Without CheckLaserStart the beam must do no harm, even to a target in its way.
        Assert.Equal(0, hurt.Count);
        laser.CheckLaserStart();
        field.Run(0.1f);
        Assert.Equal(hurts, hurt.Count > 0);
        laser.CheckLaserEnded();
        var before = hurt.Count;
        field.Run(0.1f);
        Assert.Equal(before, hurt.Count);
    }

    /// <summary>
    /// The barrels stand at 150 and 210. Without fixedAngle each bullet keeps its barrel's angle;
    /// with it both leave at 270.
    /// </summary>
    [Theory]
    [InlineData(false, 150, 210)]
    [InlineData(true, 270, 270)]
    public void A_volley_leaves_each_barrel_along_it_or_all_the_same_way(bool fixedAngle, int first, int second)
    {
        // The battlefield is needed only for what its construction sets up, so the object itself
        // is not kept.
        _ = new Battlefield();
        var gun = new SceneObject("gun").Add<BossLaser_Attack>();
        (gun.parentBarrels, gun.idBlt, gun.bltSpeed, gun.fixedAngle) = (gun.Object, 81001, 5, fixedAngle);
        new SceneObject("barrel", gun.Object).Angle = 150;
        new SceneObject("barrel", gun.Object).Angle = 210;

        gun.AttackPlasmaOneShot();

        var bullets = new List<Bullet_Object>();
        Scenes.All(bullets);
        Assert.Equal([first, second], bullets.Select(bullet => (int)MathF.Round((bullet.Angle + 360) % 360)).Order());
    }

    /// <summary>
    /// Destroyed does nothing and no health is kept, so the target outlasts every hit and the count
    /// shows whether the beam still works.
    /// </summary>
    sealed class Counter : Component, IDamageable
    {
        public int Count;

        public void TakeDamage(Damager damager, bool ignoreInvincible) => Count++;
        public void Destroyed() { }
    }
}
