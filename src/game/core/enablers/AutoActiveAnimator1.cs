namespace Quorvane.Core;

/// <summary>Starts each animator after a time of its own; one without a time is left alone.</summary>
public sealed class AutoActiveAnimator1 : LateEnabler
{
    public Animator?[] allAnimators = [];
    public float[] allTimeDelay = [];

    protected override void Begin()
    {
        for (var i = 0; i < Math.Min(allAnimators.Length, allTimeDelay.Length); i++)
            if (allAnimators[i] is { } animator)
                EnableAfter(animator, allTimeDelay[i]);
    }
}
