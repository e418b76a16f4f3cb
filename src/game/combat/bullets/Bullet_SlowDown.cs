namespace Quorvane.Combat;

/// <summary>Brakes to a crawl, and ends a while after that.</summary>
public sealed class Bullet_SlowDown : Bullet_Linearly
{
    public float minSpeed = 0.1f;

    /// <summary>Seconds it lives on at a crawl.</summary>
    public float betaLifetime = 1;

    /// <summary>The braking starts strong and weakens with every step, down to the least.</summary>
    public float startSlowDelta = 15, addSlowDelta = 0.2f, minSlowDelta = 1;

    float slowDelta;
    bool slowEnded;

    public override void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        base.SetBullet(force, target, targetLayer, startSpeed, startLifetime, startAngle, onCollision, onDestroy, throughShield);
        slowEnded = false;
        slowDelta = startSlowDelta;
    }

    public override void OnPhysics()
    {
        if (actived && !stop && !Time.Reached(lifeTime))
            Brake();
    }

    void Brake()
    {
        rootBltSpd = MathF.Max(minSpeed, rootBltSpd - slowDelta * Time.Step);
        slowDelta = MathF.Max(minSlowDelta, slowDelta - addSlowDelta);
        if (rootBltSpd > minSpeed || slowEnded)
            return;
        slowEnded = true;
        lifeTime = Time.Now + betaLifetime;
    }
}
