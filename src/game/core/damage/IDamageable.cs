namespace Quorvane.Core;

public interface IDamageable
{
    /// <param name="ignoreInvincible">Whether the hit counts even while the target can't be hurt.</param>
    void TakeDamage(Damager damager, bool ignoreInvincible);

    /// <summary>Ends the target at once, by contact.</summary>
    void Destroyed();
}
