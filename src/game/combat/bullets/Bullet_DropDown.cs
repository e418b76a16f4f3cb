namespace Quorvane.Combat;

/// <summary>Flies out, stands for a moment and drops straight down.</summary>
public sealed class Bullet_DropDown : Bullet_Linearly
{
    enum Phase { Out, Standing, Dropping }

    public float timeDeploy = 0.5f, timeDropDelay = 0.1f;

    Phase stateBullet;
    float timeToDrop;

    public override void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        base.SetBullet(force, target, targetLayer, startSpeed, startLifetime, startAngle, onCollision, onDestroy, throughShield);
        stateBullet = Phase.Out;
        timeToDrop = Time.Now + timeDeploy;
    }

    public override void OnPhysics()
    {
        if (actived && !stop && stateBullet != Phase.Dropping && Time.Reached(timeToDrop))
            NextPhase();
    }

    void NextPhase()
    {
        if (stateBullet++ == Phase.Out)
        {
            timeToDrop = Time.Now + timeDropDelay;
            rootBltSpd = 0;
            return;
        }
        Head(180);
        rootBltSpd = bulletInfo.startSpeed * 0.5f;
    }
}
