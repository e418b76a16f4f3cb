/*
 * Passes moments in the clips of the horned mask on to its director, one callback for each method.
 * Boss12_Director fills the callbacks in Appear, before the base class starts the entry; until
 * then a call does nothing, because each is invoked only if it is set.
 */
namespace Quorvane.Bosses.First;

/// <summary>Tells the director of the horned mask where its clips are.</summary>
public sealed class Boss12_AnimationEvents : BossClips
{
    public Action? onCallAttack1Event, onCallAttack2Event, onCallAttack3Event;
    /// <summary>
    /// Attacks 1 and 2 have a check event each, as they mark from different hands, but share one
    /// shoot event.
    /// </summary>
    public Action? onCallAttack1CheckEvent, onCallAttack2CheckEvent, onCallAttack12ShootEvent;
    public Action? onAttack4Event, onAttack6Event, onAttack9StartEvent, onAttack9EndEvent;

    public void Attack1HandLeft() => onCallAttack1Event?.Invoke();
    public void Attack2HandRight() => onCallAttack2Event?.Invoke();
    public void Attack3TwoHands() => onCallAttack3Event?.Invoke();
    public void Attack1StartCheckShoot() => onCallAttack1CheckEvent?.Invoke();
    public void Attack2StartCheckShoot() => onCallAttack2CheckEvent?.Invoke();
    public void Attack12Shoot() => onCallAttack12ShootEvent?.Invoke();
    public void OnCallAttack4Event() => onAttack4Event?.Invoke();
    public void OnCallAttack6Event() => onAttack6Event?.Invoke();
    public void OnCallAttack9StartEvent() => onAttack9StartEvent?.Invoke();
    public void OnCallAttack9EndEvent() => onAttack9EndEvent?.Invoke();
}
