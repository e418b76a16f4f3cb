/*
 * Passes the calls made by the clips of the deep-sea head on to callbacks that Boss11_Director
 * sets in Appear; one that is not set is skipped. Each start callback begins an endless volley
 * there, and its end callback stops it, so a clip has to raise both. The others stand for a single
 * shot or burst.
 */
namespace Quorvane.Bosses.First;

/// <summary>Tells the director of the deep-sea head where its clips are.</summary>
public sealed class Boss11_AnimationEvents : BossClips
{
    /// <summary>True for the left side.</summary>
    public Action<bool>? onHandAttack1Event;
    public Action? onCallAttack3Event, onAttack4StartEvent, onAttack4EndedEvent, onAttack41StartEvent, onAttack41EndedEvent;
    public Action? onAttack78StartEvent, onAttack78EndedEvent, onCallAttack5Event;

    public void Attack1HandLeft() => onHandAttack1Event?.Invoke(true);
    public void Attack1HandRight() => onHandAttack1Event?.Invoke(false);
    public void OnCallAttack3Event() => onCallAttack3Event?.Invoke();
    public void OnCallAttack5Event() => onCallAttack5Event?.Invoke();
    public void OnCallAttack4StartEvent() => onAttack4StartEvent?.Invoke();
    public void OnCallAttack4EndEvent() => onAttack4EndedEvent?.Invoke();
    public void OnCallAttack41StartEvent() => onAttack41StartEvent?.Invoke();
    public void OnCallAttack41EndEvent() => onAttack41EndedEvent?.Invoke();
    public void OnCallAttack78StartEvent() => onAttack78StartEvent?.Invoke();
    public void OnCallAttack78EndEvent() => onAttack78EndedEvent?.Invoke();
}
