namespace Quorvane.Combat;

/// <summary>
/// The contract between a shooter and its bullets: take one from the pool, place and turn it, set it, switch it on.
/// The bullet only flies and detects; what a hit costs is decided by the shooter, in its callback.
/// </summary>
public interface IBullet
{
    /// <param name="startAngle">Degrees: 0 flies up, 90 to the left, 180 down.</param>
    /// <param name="onCollision">Told the object that was hit, and where the bullet was.</param>
    /// <param name="onDestroy">Told the bullet, and where it was, when it ends without a hit.</param>
    void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield);

    /// <summary>Removes the bullet at once, with a spark and without a callback.</summary>
    void Revoke();

    BulletForceType GetBulletForce();

    /// <summary>Keeps the bullet where it is, harmless, until it is set again.</summary>
    void SetStaticBullet();
}
