namespace Quorvane.Enemies;

/// <summary>Armour and healing, and who wants to know of hits.</summary>
public sealed class Enemy_Health : Component
{
    /// <summary>Called at every hit that armour has let through.</summary>
    public Action? hitCallback;

    /// <summary>Called with the hit points that were really lost.</summary>
    public Action<float>? hitDamageCallback;

    /// <summary>Only hits that ignore invincibility count.</summary>
    public bool noDamage;

    /// <summary>100 halves the damage, 300 quarters it; below 0 it grows, at most to double.</summary>
    public float armor;

    public void CalculateDamage(float dmg, ref float hp, bool ignoreInvincible)
    {
        if (noDamage && !ignoreInvincible || hp <= 0)
            return;
        var before = hp;
        var factor = armor >= 0 ? 100 / (armor + 100) : 2 - 100 / (100 - armor);
        hp = MathF.Max(0, hp - factor * dmg);
        hitCallback?.Invoke();
        if (before > hp)
            hitDamageCallback?.Invoke(before - hp);
    }

    public void GainHealthPecent(float healPercent, ref float hp, float startHp) => GainHealth(healPercent * startHp, ref hp, startHp);

    /// <summary>The dead stay dead, and nobody gets more than it began with.</summary>
    public void GainHealth(float healAmount, ref float hp, float startHp)
    {
        if (hp > 0)
            hp = MathF.Min(startHp, hp + healAmount);
    }
}
