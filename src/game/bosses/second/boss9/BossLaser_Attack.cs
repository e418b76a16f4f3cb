using Quorvane.Combat;

namespace Quorvane.Bosses.Second;

/// <summary>A laser whose boss can also fire one shot from each of a row of barrels. Clips call both.</summary>
public sealed class BossLaser_Attack : LaserBox
{
    /// <summary>Its children are the barrels.</summary>
    public SceneObject? parentBarrels;

    public int idBlt;
    public float bltSpeed, bulletLifetime = 5;

    /// <summary>Whether all shots fly the same way, instead of that of their barrel.</summary>
    public bool fixedAngle;
    public float angleFixed = -90;

    Action<SceneObject, Vector3>? collided;

    public void AttackPlasmaOneShot()
    {
        for (var i = 0; i < parentBarrels?.ChildCount; i++)
        {
            var barrel = parentBarrels.Child(i);
            Shots.Launch(idBlt, barrel, fixedAngle ? angleFixed : barrel.Angle, null, BulletForceType.Enemy, null, targetLayer,
                bltSpeed, bulletLifetime, collided ??= OnBulletNormalCollided, null);
        }
    }

    void OnBulletNormalCollided(SceneObject target, Vector3 place) => Hits.Hurt(target, damager);
}
