namespace Quorvane.Combat;

/// <summary>What the waving and the waiting bullets share: the first thing they touch is their end.</summary>
public abstract class Bullet_Contact : Bullet_Object
{
    public bool igroneShieldCollider;
    public int fxDestroyIndex = Effects.Spark;

    protected bool collided;

    public override void OnTriggerBegin(Collider other)
    {
        if (collided || !IsTarget(other) || igroneShieldCollider && other.Object.Tag == Tag.Shield)
            return;
        collided = true;
        OnCollide(other);
        DestroyedEffect(other, Position);
        PoolBullet();
    }

    protected virtual void OnCollide(Collider hit) => TellHit(hit);

    protected virtual void DestroyedEffect(SceneObject? fxParent, Vector3 fxPosition) =>
        Effects.ShowHit(fxDestroyIndex, fxPosition, this, fxParent);

    protected void OnDestroyed()
    {
        TellEnd();
        PoolBullet();
    }
}
