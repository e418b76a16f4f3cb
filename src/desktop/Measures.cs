using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Quorvane.Desktop;

/// <summary>How long the logic frames took, and what they left on the heap.</summary>
sealed class Measures
{
    const int WarmUp = 600;

    readonly List<float> times = new(1 << 14);
    long started, bytesBefore, bytes;
    int count;

    public void Begin()
    {
        bytesBefore = GC.GetAllocatedBytesForCurrentThread();
        started = Stopwatch.GetTimestamp();
    }

    public void End()
    {
        var time = (float)Stopwatch.GetElapsedTime(started).TotalMilliseconds;
        var used = GC.GetAllocatedBytesForCurrentThread() - bytesBefore;
        times.Add(time);
        // The first frames load code and fill pools, unless there are no others.
        if (++count == WarmUp)
            (bytes, count) = (0, WarmUp + 1);
        bytes += used;
    }

    public long BytesPerFrame => times.Count == 0 ? 0 : bytes / (times.Count >= WarmUp ? times.Count - WarmUp + 1 : times.Count);

    /// <summary>The time that a share of all frames stayed below.</summary>
    public float Share(double share)
    {
        if (times.Count == 0)
            return 0;
        var sorted = times.ToArray();
        Array.Sort(sorted);
        return sorted[(int)((sorted.Length - 1) * share)];
    }
}
