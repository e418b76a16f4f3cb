/*
 * Joins the health, life and damage contracts in one abstract component and leaves their members
 * to subclasses, so a lookup of any of the three can find the same object.
 */
namespace Quorvane.Core;

/// <summary>Base of all that lives: ships, enemies, shields, the escort.</summary>
public abstract class Sub_Character : Sub_Object, IHealth, IAlive, IDamageable
{
    public abstract float GetStartHealth();
    public abstract float GetCurrentHealth();
    public abstract void GainHealth(float amount);
    public abstract bool IsAlive();
    public abstract void SetDieCallback(Action<SceneObject> dieCallback);
    public abstract void TakeDamage(Damager damager, bool ignoreInvincible);
    public abstract void Destroyed();
}
