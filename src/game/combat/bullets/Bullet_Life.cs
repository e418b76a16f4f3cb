/*
 * Sends damage through the Hp setter, which floors the value at 0 and, on the step down to 0,
 * shows an effect and pools the object.
 */
using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Hit points for a bullet, so that it can be shot down.</summary>
public sealed class Bullet_Life : Component, IDamageable
{
    public float maxHp = 10000;

    float hp;

    public float Hp
    {
        get => hp;
        set
        {
            var left = MathF.Max(value, 0);
            // Needs hp above 0 beforehand, so further damage to a dead bullet doesn't pool it
            // again.
            var dies = left == 0 && hp > 0;
            hp = left;
            if (dies)
                Die();
        }
    }

    public override void OnEnable() => Init();

    public void Init() => Hp = maxHp;
    public void TakeDamage(Damager damager, bool ignoreInvincible) => Hp = hp - damager.damage;
    public void Destroyed() => Hp = 0;

    void Die()
    {
        Effects.Show(91001, Position);
        PoolingManager.PoolObject(Object);
    }
}
