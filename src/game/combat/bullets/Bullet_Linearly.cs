using Quorvane.Data;

namespace Quorvane.Combat;

/// <summary>Flies straight on. Most other motions change its speed or its heading.</summary>
public class Bullet_Linearly : Bullet_Flight
{
    const float SweepSpeed = 20, SpeedPerRequest = 0.003f;

    /// <summary>Whether the object turns to its start angle.</summary>
    public bool rotate;

    /// <summary>A hit doesn't end the flight.</summary>
    public bool throughAll;

    /// <summary>Never, or always, look ahead, whatever the speed.</summary>
    public bool offLinecastMode, fixedOnLinecast;

    /// <summary>Seconds between the end and the return to the pool, with the body hidden.</summary>
    public float delayPool;
    public SceneObject? bodyOffNow;

    public SceneObject? pointEfx;
    public int idDestroyEfx = Effects.Spark;

    public override void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        base.SetBullet(force, target, targetLayer, startSpeed, startLifetime, startAngle, onCollision, onDestroy, throughShield);
        if (rotate)
            LocalAngle = startAngle;
        linecastOn = fixedOnLinecast || !offLinecastMode && startSpeed > SweepSpeed;
        bodyOffNow?.SetActive(true);
        this.throughShield = throughShield;
        Fly(startAngle, startSpeed, startLifetime);
    }

    public override void SetStaticBullet()
    {
        actived = true;
        lifeTime = float.MaxValue;
        stop = true;
    }

    public override void OnFrame()
    {
        if (!stop)
            Advance(SpeedNow * Time.Delta);
    }

    /// <summary>Enemy bullets grow faster as a stage goes on.</summary>
    protected float SpeedNow =>
        force == BulletForceType.Enemy ? rootBltSpd * (1 + Enemy_Get_Datas.numberObjGetSpeed * SpeedPerRequest) : rootBltSpd;

    protected override bool Strike(Collider hit, Vector3 at, bool onTheWay)
    {
        OnCollision(hit);
        DestroyedEffect(hit, at);
        if (GoesThrough(onTheWay))
            return false;
        stop = true;
        CallPool();
        return true;
    }

    protected virtual bool GoesThrough(bool onTheWay) => throughAll;

    protected virtual void OnCollision(Collider hit)
    {
        if (!actived)
            return;
        TellHit(hit);
        actived = false;
    }

    protected virtual void DestroyedEffect(SceneObject? fxParent, Vector3 fxPosition) =>
        Effects.ShowHit(idDestroyEfx, pointEfx?.Position ?? fxPosition, this, fxParent);

    protected override void OnDestroyed()
    {
        TellEnd();
        CallPool();
    }

    protected void CallPool()
    {
        if (delayPool <= 0)
        {
            Pool();
            return;
        }
        bodyOffNow?.SetActive(false);
        Delay(nameof(Pool), delayPool);
    }

    void Pool() => PoolBullet();
}
