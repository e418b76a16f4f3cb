using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>Turns enemies that run into the escort ship into damage.</summary>
public sealed class Ship_Physics : Component
{
    const float LethalDamage = 100_000, HealthShare = 6;

    /// <summary>Pool ids whose touch is the end of the ship. They stay.</summary>
    public readonly List<int> listStaticOneHitEnemies = [30032, 30033];

    public Action<float>? onHit;

    public override void OnTriggerBegin(Collider other)
    {
        if (other.Object.Tag != Tag.Enemy)
            return;
        Log.Message("HIT");
        if (other.Get<Obj_Collider>() is not { } proxy || proxy.GetIDamageable() is not { } enemy)
            return;
        var id = proxy.GetId();
        if (id == EnemyIds.HarmlessGiant || proxy.GetIHealth() is not { } health)
            return;
        var isLethal = listStaticOneHitEnemies.Contains(id);
        var damage = isLethal ? LethalDamage : health.GetStartHealth() / HealthShare;
        if (EnemyIds.CanBeRammed(id) && !isLethal)
            enemy.Destroyed();
        onHit?.Invoke(damage);
    }
}
