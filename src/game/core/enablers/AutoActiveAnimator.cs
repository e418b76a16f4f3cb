namespace Quorvane.Core;

/// <summary>Starts animators one after another, the first at once.</summary>
public sealed class AutoActiveAnimator : LateEnabler
{
    public Animator[] allAnimators = [];
    public float delay = 0.5f;

    protected override void Begin()
    {
        for (var i = 0; i < allAnimators.Length; i++)
            EnableAfter(allAnimators[i], i * delay);
    }
}
