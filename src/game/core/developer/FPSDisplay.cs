/*
 * Smooths the frame time and notes it on the screen, followed by a rating of the machine if
 * dispOnlyFPS is off. OnFrame updates the time first and then notes what Lines yields. For the
 * rating, GetNeed weighs the picture size, GetCapacity the hardware, and GetLevel compares the
 * two.
 */
using System.Diagnostics;

namespace Quorvane.Core;

/// <summary>Notes how long frames take and, if asked, what the machine can do. Only developer builds show such notes.</summary>
public sealed class FPSDisplay : Component
{
    const double Smoothing = 0.1;

    /// <summary>The frame rates that divide the levels.</summary>
    static readonly int[] rates = [60, 120, 240, 320, 360];

    public bool display = true, dispOnlyFPS = true;

    long before = Stopwatch.GetTimestamp();
    /// <summary>
    /// Starts above zero, so that the division in Lines has a sensible value before the first
    /// frame.
    /// </summary>
    double time = 1 / 60.0;

    public static int GetCapacity(int shaderLevel, int processors, int videoMemory)
    {
        var capacity = shaderLevel switch { < 10 => 1000, < 20 => 1300, < 30 => 2000, < 50 => 3000, _ => 4000 }
            * processors switch { >= 8 => 4, >= 6 => 3, >= 4 => 2, _ => 1 };
        // The first arm that fits wins; 129 to 511 leaves the capacity unchanged.
        return videoMemory switch { >= 2048 => capacity * 4, >= 1024 => capacity * 3, >= 512 => capacity * 2, <= 128 => capacity / 2, _ => capacity };
    }

    public static float GetNeed(int width, int height) => (width * height + 120000) * 0.00006f;
    /// <summary>
    /// The level is the index of the first rate the machine can't exceed, or 5 if it exceeds them
    /// all. At 1920 x 1080 the need is about 131.6; a capacity of 18000 lies above 120 frames
    /// (15794) but below 240 (31588), which gives level 2.
    /// </summary>
    public static int GetLevel(float need, int capacity) =>
        Array.FindIndex(rates, rate => need * rate >= capacity) is >= 0 and var level ? level : rates.Length;

    public IEnumerable<string> Lines()
    {
        yield return $"{time * 1000:0.0} ms ({1 / time:0} fps)";
        if (dispOnlyFPS)
            yield break;
        var (width, height) = (Screen.Width, Screen.Height);
        var (need, capacity) = (GetNeed(width, height), GetCapacity(App.ShaderLevel, Environment.ProcessorCount, App.GraphicsMemory));
        yield return $"Shad: {App.ShaderLevel}";
        yield return $"VRam: {App.GraphicsMemory} --- DRam: {MyLib.SystemMemory}";
        yield return $"Cpus: {Environment.ProcessorCount}";
        yield return $"Reso: {width * Screen.Detail:0} x {height * Screen.Detail:0} --- W:{width} H:{height}";
        yield return $"{width}x{height} need {need} has {capacity} = {GetLevel(need, capacity)} level";
    }

    public override void OnFrame()
    {
        var now = Stopwatch.GetTimestamp();
        // Moves a tenth of the way to the newest frame time, so a single slow frame barely shows:
        // after a steady 20 ms, one of 100 ms gives 28.
        time += (Stopwatch.GetElapsedTime(before, now).TotalSeconds - time) * Smoothing;
        before = now;
        if (display)
            foreach (var line in Lines())
                Screen.Note(line);
    }
}
