namespace Quorvane.Core;

public interface IBurn
{
    /// <summary>Sets the target on fire; each tick hurts by the damager's amount times <paramref name="burnDamage"/>.</summary>
    void Burn(Damager damager, float burnDamage, float duration);
}
