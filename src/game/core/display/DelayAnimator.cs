namespace Quorvane.Core;

/// <summary>Lets an animator begin only some time after its object appears.</summary>
public sealed class DelayAnimator : Component
{
    public Animator? animator;
    public float delay = 2;
    public bool resetRotation;

    public override void OnEnable()
    {
        if (resetRotation)
            LocalAngle = 0;
        if (animator == null)
            return;
        animator.Enabled = false;
        CancelDelayed(nameof(Begin));
        Delay(nameof(Begin), delay);
    }

    void Begin() => animator!.Enabled = true;
}
