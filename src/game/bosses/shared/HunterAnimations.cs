namespace Quorvane.Bosses;

/// <summary>Hands what happens in the clips of a <see cref="HunterDirector"/> on to it.</summary>
public abstract class HunterAnimations : BossClips
{
    public Action? onAttackStartEvent;

    public void OnStartAttack() => onAttackStartEvent?.Invoke();
}
