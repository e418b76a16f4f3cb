namespace Quorvane.Bosses;

/// <summary>Base of what sits beside the animator of a boss: it plays the clips for the director, and hands on what they tell.</summary>
public abstract class BossClips : Component
{
    public Action? die;

    /// <summary>Whether the end of a clip was told since the last one began.</summary>
    public bool isAnimationEnded;

    Animator? animator;
    Func<bool>? ended;

    /// <summary>Begins a clip. A routine that returns this goes on when the end of the clip is told.</summary>
    public Wait Play(string clip)
    {
        (animator ??= Get<Animator>()!).Trigger(clip);
        isAnimationEnded = false;
        return Wait.Until(ended ??= () => isAnimationEnded);
    }

    // Rigs know the end of a clip by either name.
    public void OnAnimationEndedEvent() => isAnimationEnded = true;
    public void OnAttackEnded() => isAnimationEnded = true;

    public void OnDie() => die?.Invoke();
}
