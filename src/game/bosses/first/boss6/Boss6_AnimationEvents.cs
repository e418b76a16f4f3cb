using Quorvane.Combat;

namespace Quorvane.Bosses.First;

/// <summary>Tells the director of the sword bearer where its clips are, and throws a blade from each arm when they say so.</summary>
public sealed class Boss6_AnimationEvents : BossClips
{
    public Action? onPunch, onSpawnSwords;
    public Gun_Attack gunAttack1 = null!, gunAttack2 = null!;

    public void OnPunch() => onPunch?.Invoke();
    public void OnSpawnSwords() => onSpawnSwords?.Invoke();
    public void GunSwordLeftAttack() => gunAttack1.ShootOnBarrel(gunAttack1.Object);
    public void GunSwordRightAttack() => gunAttack2.ShootOnBarrel(gunAttack2.Object);
}
