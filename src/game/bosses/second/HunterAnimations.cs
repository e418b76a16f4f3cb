namespace Quorvane.Bosses.Second;

/// <summary>Hands what happens in the clips of a <see cref="HunterDirector"/> on to it.</summary>
public abstract class HunterAnimations : Component
{
    public Action? onAnimationEndedEvent, onAttackStartEvent;

    public void OnAnimationEndedEvent() => onAnimationEndedEvent?.Invoke();
    public void OnStartAttack() => onAttackStartEvent?.Invoke();
}
