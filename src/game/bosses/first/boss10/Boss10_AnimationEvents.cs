/*
 * Turns the parameterless calls that the knight's clips make into callbacks, which Boss10_Director
 * sets in Appear before the fight begins. A callback that nobody has set is passed over without
 * effect. The start and end pairs frame volleys that last for a stretch of a clip, while the
 * others mark a single moment.
 */
namespace Quorvane.Bosses.First;

/// <summary>Tells the director of the knight where its clips are. What comes with a flag says true for the left hand.</summary>
public sealed class Boss10_AnimationEvents : BossClips
{
    public Action? on2HandAttackStartEvent, on2HandAttackEndedEvent;
    public Action? onAttack8StartEvent, onAttack8EndedEvent, onAttack9StartEvent, onAttack9EndedEvent;
    public Action? onKnifeLeft, onKnifeRight, onCircleAttackEvent;
    public Action<bool>? onHandAttackEvent, onHandAttack1Event;

    public void On2HandStartAttack() => on2HandAttackStartEvent?.Invoke();
    public void On2HandStopAttack() => on2HandAttackEndedEvent?.Invoke();
    public void AttackHandLeft() => onHandAttackEvent?.Invoke(true);
    public void AttackHandRight() => onHandAttackEvent?.Invoke(false);
    public void AttackHand1Left() => onHandAttack1Event?.Invoke(true);
    public void AttackHand1Right() => onHandAttack1Event?.Invoke(false);
    /// <summary>
    /// Shares its callback with AttackHandLeft, so both give the same scatter; AttackHand1Left has
    /// a callback of its own.
    /// </summary>
    public void AttackHand5Left() => onHandAttackEvent?.Invoke(true);
    public void AttackHand5Right() => onHandAttackEvent?.Invoke(false);
    public void StartAttack8() => onAttack8StartEvent?.Invoke();
    public void StopAttack8() => onAttack8EndedEvent?.Invoke();
    public void StartAttack9() => onAttack9StartEvent?.Invoke();
    public void StopAttack9() => onAttack9EndedEvent?.Invoke();
    public void KnifeLeft() => onKnifeLeft?.Invoke();
    public void KnifeRight() => onKnifeRight?.Invoke();
    public void AttackCircle() => onCircleAttackEvent?.Invoke();
}
