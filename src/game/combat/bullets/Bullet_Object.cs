using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Base of every bullet: what its shooter gave it, and the ways to tell the shooter and to go back to the pool.</summary>
public abstract class Bullet_Object : Sub_Object, IBullet, IGetTargetLayer
{
    public BulletInfo bulletInfo;
    public SceneObject? target;
    public Action<SceneObject, Vector3>? onCollision, onDestroy;
    public BulletForceType force;

    Collider? body;

    public virtual BulletForceType GetBulletForce() => force;
    public virtual Layer GetTargetLayer() => bulletInfo.targetLayer;

    public virtual void SetBullet(BulletForceType force, SceneObject? target, Layer targetLayer, float startSpeed, float startLifetime,
        float startAngle, Action<SceneObject, Vector3>? onCollision, Action<SceneObject, Vector3>? onDestroy, bool throughShield)
    {
        // What the last flight still had planned must not end this one.
        CancelDelayed();
        (this.force, this.target, this.onCollision, this.onDestroy) = (force, target, onCollision, onDestroy);
        bulletInfo = new BulletInfo(targetLayer, startSpeed, startLifetime, startAngle);
        body ??= Get<Collider>();
        if (body != null)
            body.Hears = targetLayer;
    }

    public virtual void Revoke()
    {
        var place = Position;
        PoolBullet();
        Effects.Show(Effects.Spark, place);
    }

    public virtual void SetStaticBullet() { }

    protected void PoolBullet()
    {
        CancelDelayed();
        PoolingManager.PoolObject(Object);
    }

    /// <summary>The shots of both sides share a layer; those of its own side are never a target.</summary>
    protected bool IsTarget(Collider other) =>
        (other.Object.Layer & bulletInfo.targetLayer) != 0 && (other.Object.Layer != Layer.Bullet || other.Get<IBullet>()?.GetBulletForce() != force);

    /// <summary>Calls the hit callback once a launch, or at every hit when it is kept.</summary>
    protected void TellHit(Collider hit, bool keep = false)
    {
        var tell = onCollision;
        if (!keep)
            onCollision = null;
        tell?.Invoke(hit.Object, Position);
    }

    protected void TellEnd()
    {
        var tell = onDestroy;
        onDestroy = null;
        tell?.Invoke(Object, Position);
    }

    /// <summary>The angle at which a bullet flies from here to a place.</summary>
    protected float AngleTo(Vector3 place) => Maths.AngleOf((place - Position).XY()) - 90;
}
