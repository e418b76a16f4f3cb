using System.Diagnostics;
using System.Linq;
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane;

/// <summary>How long the logic frames took and what they left on the heap: those of battle, or all frames of a run without one.</summary>
public sealed class Measures
{
    readonly List<(float Milliseconds, int Bytes)> inBattle = new(1 << 14), others = new(1 << 10);
    long started, bytesBefore;
    bool beganInBattle;

    public long BytesPerFrame => Frames.Count == 0 ? 0 : Frames.Sum(frame => (long)frame.Bytes) / Frames.Count;
    public IReadOnlyList<(float Milliseconds, int Bytes)> Frames => inBattle.Count > 0 ? inBattle : others;

    static bool IsBattle => Scenes.Index == (int)LoadingManager.Scene.Game && GP_States.gameState == GameState.Playing;

    public void Begin()
    {
        beganInBattle = IsBattle;
        bytesBefore = GC.GetAllocatedBytesForCurrentThread();
        started = Stopwatch.GetTimestamp();
    }

    public void End()
    {
        var frame = ((float)Stopwatch.GetElapsedTime(started).TotalMilliseconds, (int)(GC.GetAllocatedBytesForCurrentThread() - bytesBefore));
        (beganInBattle && IsBattle ? inBattle : others).Add(frame);
    }

    /// <summary>The time that a share of the frames stayed below.</summary>
    public float Share(double share) => Frames.Select(frame => frame.Milliseconds).Order().ElementAtOrDefault((int)((Frames.Count - 1) * share));
}
