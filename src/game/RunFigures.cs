namespace Quorvane;

/// <summary>What reports tell of the runs since the program's start: outcome, stage and mode are those of the last one, the rest are sums.</summary>
public sealed class RunFigures
{
    public static RunFigures Current { get; private set; } = new();

    /// <summary>"victory", "defeat" or "none".</summary>
    public string Outcome = "none";
    public int Stage, Mode, Kills, Coins, DamageTaken, LiveObjects, PooledObjects;

    [ProcessReset]
    static void ResetStatics() => Current = new();
}
