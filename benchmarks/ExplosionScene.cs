/*
 * Times frames in which explosions start one after another, 40 within every 36 frames, and prints
 * the median time and the bytes per frame. Both the frame and its drawing are timed, after 300
 * unrecorded frames with negative numbers.
 */
using System.Diagnostics;
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Bench;

/// <summary>Forty explosions at once, drawn in every frame.</summary>
static class ExplosionScene
{
    const int Count = 40, Frames = 600, Life = 36;

    public static void Measure(string name)
    {
        var host = new Host(new HostOptions { Setup = Game.Setup, HasPicture = true });
        SceneParts.Add();
        var frames = new double[Frames];
        long bytes = 0;
        for (var frame = -Frames / 2; frame < Frames; frame++)
        {
            if (frame == 0)
                bytes = GC.GetAllocatedBytesForCurrentThread();
            var start = Stopwatch.GetTimestamp();
            // Adding Frames keeps the remainder from being negative. Whole-number division spreads
            // the 40 over 36 steps: step 0 starts number 0, step 8 starts 8 and 9.
            for (var i = (frame + Frames) % Life * Count / Life; i < ((frame + Frames) % Life + 1) * Count / Life; i++)
                Effects.Show(91009, new Vector3(i % 8 - 3.5f, i / 8 * 2 - 4, 0));
            host.Frame();
            host.Draw();
            if (frame >= 0)
                frames[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Array.Sort(frames);
        Console.WriteLine($"{name}Ms: {frames[Frames / 2]:0.000}");
        Console.WriteLine($"{name}BytesPerFrame: {bytes / Frames}");
    }
}
