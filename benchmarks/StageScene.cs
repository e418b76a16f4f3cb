using System.Diagnostics;

namespace Quorvane.Bench;

/// <summary>A campaign stage without a window, from the launch to the victory, flown by the automatic player.</summary>
static class StageScene
{
    const int WarmUp = 600, LongestRun = 30_000;

    public static void Measure()
    {
        // The first flight is for the compiler.
        Fly([]);
        var bytes = new List<long>();
        var start = Stopwatch.GetTimestamp();
        var frames = Fly(bytes);
        Console.WriteLine($"headlessFps: {frames / Stopwatch.GetElapsedTime(start).TotalSeconds:0}");

        // Half of all frames leave less than this; the others make new copies for the pool.
        bytes.Sort();
        Console.WriteLine($"battleBytesPerFrame: {bytes[bytes.Count / 2]}");
    }

    static long Fly(List<long> bytes)
    {
        var host = new Host(new HostOptions
        {
            IgnoreDevices = true,
            ClockStart = new DateTime(2025, 1, 1, 12, 0, 0),
            Setup = () =>
            {
                Game.Setup();
                Launch.Begin(new RunOptions { Stage = 0, Preset = "veteran", Pilot = true, Invincible = true });
            },
        });
        while (!RunFigures.Current.Decided && Time.Frame < LongestRun)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            host.Frame();
            if (Time.Frame > WarmUp)
                bytes.Add(GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return Time.Frame;
    }
}
