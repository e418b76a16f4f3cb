using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Costs whatever stays inside it its full health, in every step.</summary>
public sealed class Laser_Physics : Component
{
    public Layer layerMask;

    readonly Damager damager = new();

    public override void OnTriggerStay(Collider other)
    {
        if ((other.Object.Layer & layerMask) == 0 || other.Get<Obj_Collider>()?.GetIHealth() is not { } health)
            return;
        damager.damage = health.GetStartHealth();
        Hits.Hurt(other, damager);
    }
}
