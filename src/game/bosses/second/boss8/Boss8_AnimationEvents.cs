/*
 * Passes events of the meteor lord's clips on to the callbacks that Boss8_Director sets in Appear.
 * They time its droids, its lightning and its idle phase, and an event without a callback does
 * nothing.
 */
namespace Quorvane.Bosses.Second;

/// <summary>Tells the director of the meteor lord where its clips are.</summary>
public sealed class Boss8_AnimationEvents : BossClips
{
    public Action? onDroidAttack, onDroidStopAttack, onFlashAim, onFlashAttack, onAttack4IdleStart, onAttack4IdleStop;

    public void OnDroidStartAttack() => onDroidAttack?.Invoke();
    public void OnDroidStopAttack() => onDroidStopAttack?.Invoke();
    public void OnFlashAim() => onFlashAim?.Invoke();
    public void OnFlashAttack() => onFlashAttack?.Invoke();
    public void Attack4IdleStart() => onAttack4IdleStart?.Invoke();
    public void Attack4IdleStop() => onAttack4IdleStop?.Invoke();
}
