/*
 * Each activation switches the animator off for delay seconds; a delay of 0 starts it at once.
 */
namespace Quorvane.Core;

/// <summary>Lets an animator begin late.</summary>
public sealed class DelayAnimator : LateEnabler
{
    public bool resetRotation;
    public Animator animator = null!;
    public float delay = 2;

    protected override void Begin()
    {
        if (resetRotation)
            Angle = 0;
        EnableAfter(animator, delay);
    }
}
