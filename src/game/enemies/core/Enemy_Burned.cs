using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Lets an enemy burn: one tick of damage in every physics step until the time is over.</summary>
public sealed class Enemy_Burned : Component
{
    /// <summary>Where the ticks go.</summary>
    public Action<Damager>? burnedCallbackEvent;

    /// <summary>Where the fire sits; the enemy itself when nothing is set.</summary>
    public SceneObject? pointEffect;

    /// <summary>Pool ids of the fires it may catch; none: it burns unseen.</summary>
    public int[] allDestroyEffects = [90002];

    readonly Damager burnDamager = new();
    SceneObject? goBurnEffect;
    float burnDuration;

    public void Init() => burnDuration = 0;

    public void Burn(Damager damager, float burnDamage, float duration)
    {
        burnDuration = Time.Now + duration;
        burnDamager.damage = damager.damage * burnDamage;
        burnDamager.killEvent = damager.killEvent;
        if (allDestroyEffects.Length == 0)
            return;
        if (!Exists(goBurnEffect))
        {
            var at = pointEffect ?? Object;
            goBurnEffect = PoolingManager.GetObject(allDestroyEffects[Chance.Range(0, allDestroyEffects.Length)], at.Position - Vector3.UnitZ);
            goBurnEffect?.SetParent(at);
        }
        goBurnEffect?.SetActive(true);
    }

    public override void OnPhysics()
    {
        if (burnDuration > 0 && burnDuration >= Time.Now)
            burnedCallbackEvent?.Invoke(burnDamager);
        else if (goBurnEffect is { ActiveSelf: true })
            goBurnEffect.SetActive(false);
    }
}
