using System.IO;
using System.Linq;

namespace Quorvane.Desktop;

/// <summary>Records a run as numbered pictures, 25 to a second of the game, for making a film of it.</summary>
static class Capture
{
    const int FrameRate = 25, GameRate = 60;

    /// <summary>The pictures to take. They go into a new folder: the one named, or the first with a number behind it that isn't there yet.</summary>
    public static IEnumerable<ProgramOptions.Shot> Plan(string folder, long frames)
    {
        var free = folder = Path.TrimEndingDirectorySeparator(folder);
        for (var number = 1; Path.Exists(free); number++)
            free = folder + number;
        Directory.CreateDirectory(free);
        return Enumerable.Range(1, (int)(frames * FrameRate / GameRate))
            .Select(picture => new ProgramOptions.Shot(Path.Combine(free, $"shot {picture:D4}.png"), (long)picture * GameRate / FrameRate));
    }
}
