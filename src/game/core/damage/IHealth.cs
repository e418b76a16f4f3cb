namespace Quorvane.Core;

public interface IHealth
{
    float GetStartHealth();
    float GetCurrentHealth();

    /// <summary>Heals: enemies by a share of their start health, the ship by points.</summary>
    void GainHealth(float amount);
}
