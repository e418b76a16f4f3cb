namespace Quorvane.Bosses.Second;

/// <summary>The clips of the twin battery, and what they tell.</summary>
public sealed class MiniBoss2_Animation : Component
{
    public Action? eventNextTurn, eventDie;

    [Plays("Attack2")]
    public Animator animator = null!;

    /// <summary>Transitions after the first turn, one after the other.</summary>
    public string[] animAttack2List = ["Attack2"];
    public int indexAttack2Anim;

    public void OnTranslateAttackDone() => eventNextTurn?.Invoke();

    /// <summary>All guns of a turn are destroyed.</summary>
    public void ClearGuns(int turn)
    {
        if (turn != 0)
        {
            eventDie?.Invoke();
            return;
        }
        animator.Trigger(animAttack2List[indexAttack2Anim]);
        indexAttack2Anim = (indexAttack2Anim + 1) % animAttack2List.Length;
    }
}
