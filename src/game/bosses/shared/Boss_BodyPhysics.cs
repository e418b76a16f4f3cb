using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>The body of a boss hurts whoever touches it, but never by more than a whole life at once.</summary>
public sealed class Boss_BodyPhysics : Component
{
    public Layer layerMask = Layer.Player;

    /// <summary>For each physics step of a touch, and for its end.</summary>
    public float dmgPerSec = 5, dmgFirst = 500;

    /// <summary>Whether the body is a trigger, and whether the end of a touch hurts too.</summary>
    public bool isTrigger = true, isFirstTrigger;

    readonly Damager damager = new();

    public override void OnTriggerStay(Collider other)
    {
        if (isTrigger)
            Hurt(other, dmgPerSec);
    }

    public override void OnSolidStay(Collider other)
    {
        if (!isTrigger)
            Hurt(other, dmgPerSec);
    }

    public override void OnTriggerEnd(Collider other)
    {
        if (isFirstTrigger)
            Hurt(other, dmgFirst);
    }

    public void OnDefeat() => Get<Collider>()!.Enabled = false;

    void Hurt(Collider other, float damage)
    {
        if ((other.Object.Layer & layerMask) == 0 || other.Get<Obj_Collider>() is not { } proxy || proxy.GetIDamageable() is not { } target)
            return;
        damager.damage = MathF.Min(proxy.GetIHealth()?.GetStartHealth() ?? damage, damage);
        target.TakeDamage(damager, false);
    }
}
