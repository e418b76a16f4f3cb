using System.Linq;
using Quorvane.Core;

namespace Quorvane;

/// <summary>What reports tell of the runs since the program's start: outcome, stage and mode are those of the last one, the rest are sums.</summary>
public sealed class RunFigures
{
    public static RunFigures Current { get; private set; } = new();

    /// <summary>"victory", "defeat" or "none".</summary>
    public string Outcome { get; private set; } = "none";
    public int Stage { get; private set; }
    public int Mode { get; private set; }
    public int Kills, Coins;

    /// <summary>Objects of the scene that are active, and copies that wait in the pool, as of the last count.</summary>
    public int LiveObjects { get; private set; }
    public int PooledObjects { get; private set; }
    public float Damage;
    public int DamageTaken => (int)Damage;

    /// <summary>The longest stretch of play with an empty sky.</summary>
    public float QuietSeconds;

    /// <summary>Seconds of play that were measured, and those of them with hardly anything in the picture.</summary>
    public float PlaySeconds, ThinSeconds;
    public float ThinShare => PlaySeconds > 0 ? ThinSeconds / PlaySeconds : 0;

    /// <summary>Whether the last run is over and no other has begun.</summary>
    public bool Decided { get; private set; }

    public readonly record struct Rank(string Name, int Score, bool Alive, bool Bot, bool Mine);

    /// <summary>The rows of the last versus result.</summary>
    public IReadOnlyList<Rank> Ranking { get; private set; } = [];

    /// <summary>Whether the last run has come to its final ranking.</summary>
    public bool Ranked { get; private set; }

    public void BeginRun() => Decided = Ranked = false;

    public void ShowRanking(IReadOnlyList<Rank> rows) => (Ranking, Ranked) = (rows, true);

    public void EndRun(bool victory, int stage, int mode) =>
        (Decided, Outcome, Stage, Mode) = (true, victory ? "victory" : "defeat", stage, mode);

    public void CountObjects()
    {
        var parts = new List<Component>();
        Scenes.All(parts);
        LiveObjects = parts.DistinctBy(part => part.Object).Count();
        PooledObjects = PoolingManager.ParkedCount;
    }

    [ProcessReset]
    static void ResetStatics() => Current = new();
}
