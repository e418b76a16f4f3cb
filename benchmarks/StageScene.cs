using System.Diagnostics;
using System.Linq;

namespace Quorvane.Bench;

/// <summary>Campaign stages without a window, from the launch to the victory, flown by the automatic player with the ship that a career has there.</summary>
static class StageScene
{
    /// <summary>Asks the bench for nothing but the slowest frame of one stage.</summary>
    public const string FirstFlight = "--first-flight";

    const int LongestRun = 30_000;

    static readonly int[] stages = [2, 14, 29, 44, 59, 66, 85, 99];

    public static void Measure()
    {
        Console.WriteLine($"worstFrameMs: {stages.Max(FlyInNewProcess):0.0}");

        // The first flight is for the compiler.
        Fly(stages[0]);
        var start = Stopwatch.GetTimestamp();
        var frames = stages.SelectMany(stage => Fly(stage).Frames).ToArray();
        Console.WriteLine($"headlessFps: {frames.Length / Stopwatch.GetElapsedTime(start).TotalSeconds:0}");
        Console.WriteLine($"battleBytesPerFrame: {frames.Select(frame => frame.Bytes).Order().ElementAt(frames.Length / 2)}");
        Console.WriteLine($"battleBytesPerFrameMean: {frames.Average(frame => frame.Bytes):0.0}");
    }

    /// <summary>Starts as the program does.</summary>
    public static void MeasureFirstFlight(int stage)
    {
        Precompiler.Start(typeof(Game).Assembly);
        Console.WriteLine(Fly(stage).Share(1));
    }

    static float FlyInNewProcess(int stage)
    {
        string[] options = [typeof(StageScene).Assembly.Location, FirstFlight, stage.ToString()];
        using var process = Process.Start(new ProcessStartInfo("dotnet", options) { RedirectStandardOutput = true })!;
        return float.Parse(process.StandardOutput.ReadToEnd());
    }

    static Measures Fly(int stage)
    {
        var host = new Host(new HostOptions
        {
            IgnoreDevices = true,
            ClockStart = new DateTime(2025, 1, 1, 12, 0, 0),
            Setup = () =>
            {
                Game.Setup();
                Launch.Begin(new RunOptions { Stage = stage, Preset = "stage" + stage, Pilot = true, Invincible = true });
            },
        });
        var measures = new Measures();
        while (!RunFigures.Current.Decided && Time.Frame < LongestRun)
        {
            measures.Begin();
            host.Frame();
            measures.End();
        }
        return measures;
    }
}
