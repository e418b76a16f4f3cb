using System.Diagnostics;
using System.Threading;

namespace Quorvane.Desktop;

/// <summary>Holds a loop to so many turns a second, asleep. It makes up for short delays, but doesn't race after a long one.</summary>
sealed class Metronome(double perSecond)
{
    const double MostBehind = 0.25;

    readonly Stopwatch clock = Stopwatch.StartNew();
    double due;

    public void Wait()
    {
        var now = clock.Elapsed.TotalSeconds;
        if (due > now)
            Thread.Sleep(TimeSpan.FromSeconds(due - now));
        due = Math.Max(due, now - MostBehind) + 1 / perSecond;
    }
}
