using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>A place on the body of a boss where shots land. Its child holds the collider, which says who is really hurt.</summary>
public sealed class HitBox : Component, IDamageable
{
    public Obj_Collider target = null!;

    public void TakeDamage(Damager damager, bool ignoreInvincible) => target.GetIDamageable()?.TakeDamage(damager, ignoreInvincible);
    public void Destroyed() { }
}
