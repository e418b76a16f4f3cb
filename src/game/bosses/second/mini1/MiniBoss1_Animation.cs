namespace Quorvane.Bosses.Second;

/// <summary>The clips of the older laser wing, and what they tell.</summary>
public sealed class MiniBoss1_Animation : Component
{
    public Action? eventNextTurn, eventDie;

    [Plays("Attack2", ends: nameof(OnTranslateAttackDone)), Plays("Die", ends: nameof(OnStateDieDone))]
    public Animator animator = null!;

    public void OnTranslateAttackDone() => eventNextTurn?.Invoke();
    public void OnStateDieDone() => eventDie?.Invoke();

    /// <summary>All guns of a turn are destroyed.</summary>
    public void ClearGuns(int turn) => animator.Trigger(turn == 0 ? "Attack2" : "Die");
}
