using System.Threading;

namespace Quorvane.Online;

/// <summary>The game's wall clock, for the embedded service to read from its own threads.</summary>
public sealed class GameClock : TimeProvider
{
    public static readonly GameClock Shared = new();

    long ticks;

    GameClock() { }

    /// <summary>Takes the time from the game; in the frame loop only.</summary>
    public void Follow() => Volatile.Write(ref ticks, App.Now.ToUniversalTime().Ticks);

    public override DateTimeOffset GetUtcNow() => new(Volatile.Read(ref ticks), TimeSpan.Zero);
}
