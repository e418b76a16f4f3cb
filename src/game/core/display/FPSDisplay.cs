/*
 * Measures the time between frames, smooths it and notes it together with the frame rate that
 * follows from it.
 */
using System.Diagnostics;
using System.Globalization;

namespace Quorvane.Core;

/// <summary>Notes how long frames take, in developer builds.</summary>
public sealed class FPSDisplay : Component
{
    const double Smoothing = 0.1;

    long before = Stopwatch.GetTimestamp();
    double time = 1 / 60.0;

    public override void OnFrame()
    {
        var now = Stopwatch.GetTimestamp();
        time += (Stopwatch.GetElapsedTime(before, now).TotalSeconds - time) * Smoothing;
        before = now;
        // The invariant culture keeps a point as the decimal mark in every system language.
        Screen.Note(string.Create(CultureInfo.InvariantCulture, $"{time * 1000:0.0} ms ({1 / time:0} fps)"));
    }
}
