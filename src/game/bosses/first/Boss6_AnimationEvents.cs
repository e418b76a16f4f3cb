using Quorvane.Combat;

namespace Quorvane.Bosses.First;

/// <summary>Tells the director of the sword bearer where its clips are, and throws a blade from each arm when they say so.</summary>
public sealed class Boss6_AnimationEvents : Component
{
    public Action? onAttackEnded, onPunch, onSpawnSwords, die;
    public Gun_Attack gunAttack1 = null!, gunAttack2 = null!;

    public void OnAttackEnded() => onAttackEnded?.Invoke();
    public void OnDie() => die?.Invoke();
    public void OnPunch() => onPunch?.Invoke();
    public void OnSpawnSwords() => onSpawnSwords?.Invoke();
    public void GunSwordLeftAttack() => gunAttack1.ShootOnBarrel(gunAttack1.Object);
    public void GunSwordRightAttack() => gunAttack2.ShootOnBarrel(gunAttack2.Object);
}
