using System.IO;
using System.Linq;
using System.Text.Json;

namespace Quorvane.AssetBuilder.Audio;

/// <summary>Measures finished sounds: length, loudest tenth of a second, average and peak, in dB.</summary>
static class AudioReport
{
    /// <summary>Clips whose loudness is further than this from their family's are marked.</summary>
    const double Tolerance = 0.5;

    /// <returns>How many clips miss their level or go above the ceiling.</returns>
    public static int Print(string outDir, TextWriter to)
    {
        var bad = 0;
        using var list = JsonDocument.Parse(File.ReadAllBytes(Path.Combine(outDir, "sounds.json")));
        to.WriteLine($"{"clip",-26}{"family",-8}{"seconds",8}{"loudest",9}{"average",9}{"peak",7}");
        foreach (var (name, sound) in list.RootElement.EnumerateObject().Select(entry => (entry.Name, entry.Value))
            .OrderBy(entry => entry.Value.GetProperty("family").GetString()))
        {
            var clip = SoundFile.Read(File.ReadAllBytes(Path.Combine(outDir, sound.GetProperty("file").GetString()!)));
            var (loudest, average, peak) = (Level.Loudest(clip), Level.Average(clip), Level.Peak(clip));
            var family = sound.GetProperty("family").GetString()!;
            var off = Family.Find(family) is { } own ? loudest - own.Level : average - Family.MusicLevel;
            var wrong = Math.Abs(off) > Tolerance || peak > Level.Ceiling + 0.2;
            bad += wrong ? 1 : 0;
            to.WriteLine($"{name,-26}{family,-8}{clip.Seconds,8:0.00}{loudest,9:0.0}{average,9:0.0}{peak,7:0.0}{(wrong ? "  <" : "")}");
        }
        return bad;
    }
}
