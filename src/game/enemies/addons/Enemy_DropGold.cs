using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Lets coins burst out while the enemy is being shot at.</summary>
public sealed class Enemy_DropGold : Component
{
    public int burstCoins = 28;
    public float burstDamage = 5000;

    BurstGold? payload;
    float totalDamage;

    public override void OnCreate() => Get<Enemy_Health>()!.hitDamageCallback += OnDamage;

    // The hit that sets the coins free doesn't count for the next ones.
    void OnDamage(float lost)
    {
        if (totalDamage < burstDamage)
        {
            totalDamage += lost;
            return;
        }
        totalDamage -= burstDamage;
        this.PostEvent(EventID.BusrtGolds, payload ??= new BurstGold(burstCoins, Object));
    }
}
