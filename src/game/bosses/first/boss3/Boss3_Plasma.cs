using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Bosses.First;

/// <summary>The ray of the walker's plasma gun. It hurts only the ship, in every physics step.</summary>
public sealed class Boss3_Plasma : Component
{
    /// <summary>Before the run makes it stronger.</summary>
    public float damage = 100;

    readonly Damager damager = new();

    public override void OnEnable() => damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);

    public override void OnTriggerStay(Collider other)
    {
        if (other.Object == GP_Datas.Instance.player)
            Hits.Hurt(other, damager);
    }
}
