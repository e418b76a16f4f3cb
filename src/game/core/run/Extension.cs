namespace Quorvane.Core;

public static class Extension
{
    /// <summary>Does something after that many seconds of real time, also while the game is frozen.</summary>
    public static Routine InvokeUnscale(this Component owner, Action? action, float timeDelay) => owner.StartRoutine(After(timeDelay, action));

    static IEnumerable<Wait> After(float seconds, Action? action)
    {
        yield return Wait.RealSeconds(seconds);
        action?.Invoke();
    }
}
