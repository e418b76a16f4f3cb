using System.Linq;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Ship;

/// <summary>What enemies can run into: the ship, and the one that it escorts.</summary>
public abstract class RammedShip : Component
{
    public const float LethalDamage = 100_000;
    const float HealthShare = 6;

    /// <summary>These stay when they are touched, and nobody survives it.</summary>
    public readonly List<int> listStaticOneHitEnemies = [.. Cast.All.Where(kind => kind.IsLethal).Select(kind => kind.Id)];

    /// <summary>Ends the enemy where that can be, and tells <paramref name="onHit"/> what it costs.</summary>
    protected void Ram(SceneObject enemy, Action<float>? onHit)
    {
        if (enemy.Get<Obj_Collider>() is not { } proxy || proxy.GetIDamageable() is not { } target || proxy.GetIHealth() is not { } health)
            return;
        var id = proxy.GetId();
        if (id == EnemyIds.HarmlessGiant)
            return;
        var isLethal = listStaticOneHitEnemies.Contains(id);
        var damage = isLethal ? LethalDamage : health.GetStartHealth() / HealthShare;
        if (EnemyIds.CanBeRammed(id) && !isLethal)
            target.Destroyed();
        onHit?.Invoke(damage);
    }
}
