namespace Quorvane.Combat;

/// <summary>The bullets of the gun beside it fly apart in a fan when they end without a hit.</summary>
public sealed class Bullet_Attack : Fragments
{
    /// <summary>The fan, seen from the way the bullet flew.</summary>
    public float angleStart, angleStep;

    public Bullet_Attack() => bltSpeed = 10;

    public override void OnEnable()
    {
        if (Get<Gun_Attack>() is { } gun)
            gun.onBulletNormalDestroyed = OnBulletNormalDestroyed;
    }

    void OnBulletNormalDestroyed(SceneObject bullet, Vector3 at) => Burst(at, angleStart + bullet.Angle, angleStep, true);
}
