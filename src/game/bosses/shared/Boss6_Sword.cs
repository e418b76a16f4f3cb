using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Bosses;

/// <summary>Hurts whoever touches it, and again in every physics step of the touch. All hazards use it.</summary>
public sealed class Boss6_Sword : Component
{
    public Layer layerMask = Layer.Player;

    /// <summary>Before the run makes them stronger. Without the second only the first touch hurts.</summary>
    public float enterDamage = 800, stayDamage = 100;

    readonly Damager enterDamager = new(), stayDamager = new();

    public override void OnStart()
    {
        enterDamager.damage = Enemy_Get_Datas.GetDamagePowered(enterDamage);
        stayDamager.damage = Enemy_Get_Datas.GetDamagePowered(stayDamage);
    }

    public override void OnTriggerBegin(Collider other) => Hurt(other, enterDamager);

    public override void OnTriggerStay(Collider other)
    {
        if (stayDamage > 0)
            Hurt(other, stayDamager);
    }

    void Hurt(Collider other, Damager damager)
    {
        if ((other.Object.Layer & layerMask) != 0)
            Hits.Hurt(other, damager);
    }
}
