namespace Quorvane.Core;

/// <summary>Base of the components that switch others off at each activation and on again later. A wait of the life before counts no more.</summary>
public abstract class LateEnabler : Component
{
    public sealed override void OnEnable()
    {
        StopRoutines();
        Begin();
    }

    protected abstract void Begin();

    protected void EnableAfter(Component part, float seconds)
    {
        part.Enabled = seconds <= 0;
        if (seconds > 0)
            StartRoutine(Enable(part, seconds));
    }

    static IEnumerable<Wait> Enable(Component part, float seconds)
    {
        yield return Wait.Seconds(seconds);
        part.Enabled = true;
    }
}
