using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics.X86;

namespace Quorvane.Engine;

/// <summary>
/// Asks the processor for memory that is needed soon. Thousands of bullets don't fit into its caches, and waiting for
/// each in turn would cost more than all their rules.
/// </summary>
static class Cache
{
    const int Line = 64, LinesEach = 3;

    /// <summary>How many calls before its turn a component is asked for, and how many before it what that one needs.</summary>
    public const int Far = 8, Near = 4;

    public static unsafe void Fetch(object? soon)
    {
        if (!Sse.IsSupported || soon == null)
            return;
        // An address that the collector has just changed does no harm here: nothing is read.
        var start = *(byte**)Unsafe.AsPointer(ref soon);
        for (var i = 0; i < LinesEach; i++)
            Sse.Prefetch0(start + i * Line);
    }
}
