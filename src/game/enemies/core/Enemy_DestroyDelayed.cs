namespace Quorvane.Enemies;

/// <summary>Waits with the end until a death clip has run.</summary>
public sealed class Enemy_DestroyDelayed : Enemy_Destroy
{
    public Action? dieEventDelayStart;

    /// <summary>The end comes in the first frame in which this is true.</summary>
    public Func<bool>? condition;

    bool ending;

    public override void OnEnable() => ending = false;

    public override void Destroy(DestroyType type)
    {
        // Leaving the field and being rammed may fall into the same death.
        if (ending)
            return;
        ending = true;
        dieEventDelayStart?.Invoke();
        if (condition == null)
            base.Destroy(type);
        else
            StartRoutine(DestroyLater(type));
    }

    IEnumerable<Wait> DestroyLater(DestroyType type)
    {
        while (!condition!())
            yield return Wait.Frame;
        base.Destroy(type);
    }
}
