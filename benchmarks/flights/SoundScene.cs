using System.IO;
using System.Linq;
using Quorvane.AssetBuilder.Audio;
using Quorvane.Core;

namespace Quorvane.Bench;

/// <summary>
/// Says how long each piece of music lasts and when its theme comes, then adds up all that is heard in battles as the speakers would,
/// without their limiter. It may have to take a little off the loudest moment of a battle, but nothing off a speed boost, in which everything
/// bursts at once. "stages=1,4" chooses the stages, "runs=N" flies each of them N times.
/// </summary>
static class SoundScene
{
    const int FrameRate = 60, Window = Clip.Rate / FrameRate, BoostFrames = 3 * FrameRate;
    const double MostLimited = 2;

    /// <summary>Those with a speed boost, and some with bosses.</summary>
    const string Loudest = "1,4,7,9,17,37,14,29,53,85,99";

    /// <summary>The theme may wait for eight bars. A stage's music ends before its battle if it is short, and the hangar's plays only once.</summary>
    const int LatestTheme = 9, ShortestStage = 200, ShortestHome = 240;

    static readonly Dictionary<Sound, Clip> clips = [];

    public static bool Measure(Wishes wishes)
    {
        var stages = new Wishes([wishes.Text("stages") is { } chosen ? "stages=" + chosen : "stages=" + Loudest]).Numbers("stages", 0);
        var isMissed = !MeasureMusic();
        foreach (var stage in stages)
            for (var seed = 1; seed <= wishes.Number("runs", 1); seed++)
                isMissed |= !Measure(stage, seed);
        return !isMissed;
    }

    static bool MeasureMusic()
    {
        var isMissed = false;
        foreach (var file in Directory.GetFiles(Path.Combine("assets", "audio"), "Bgm_*.txt").Order(StringComparer.Ordinal))
        {
            var (name, text) = (Path.GetFileNameWithoutExtension(file), File.ReadAllText(file));
            if (text.StartsWith("as ", StringComparison.Ordinal))
                continue;
            var tune = Tune.Parse(name, text);
            var least = name.StartsWith("Bgm_Game", StringComparison.Ordinal) ? ShortestStage : name == nameof(AllClipName.Bgm_Home) ? ShortestHome : 0;
            var misses = (tune.Seconds < least ? "  MISSES length" : "") + (tune.ThemeBar is 0 or > LatestTheme ? "  MISSES theme" : "");
            isMissed |= misses != "";
            Console.WriteLine($"{name + ":",-11} {tune.Seconds:0.0} s, theme in bar {tune.ThemeBar}{misses}");
        }
        return !isMissed;
    }

    static bool Measure(int stage, int seed)
    {
        var host = new Host(new HostOptions
        {
            Seed = (ulong)seed,
            IgnoreDevices = true,
            ClockStart = Flight.FirstDay,
            Setup = () =>
            {
                Game.Setup();
                Launch.Begin(new RunOptions { Stage = stage, Preset = "stage" + stage, Pilot = true });
            },
        });
        var (left, right) = (new float[Window], new float[Window]);
        var places = new Dictionary<Voice, Place>();
        var (peak, at, heard, boostAt, boostPeak) = (0f, 0L, "", long.MinValue / 2, 0f);
        while (!RunFigures.Current.Decided && Time.Frame < Flight.LongestRun)
        {
            host.Frame();
            Array.Clear(left);
            Array.Clear(right);
            foreach (var voice in host.Voices)
                if (voice is { Playing: true, Held: false, Sound: { } sound })
                {
                    if (!places.TryGetValue(voice, out var place) || place.Start != voice.Starts)
                    {
                        places[voice] = place = new Place(voice.Starts);
                        if (sound.Name == nameof(AllClipName.Sfx_SpeedBoost))
                            boostAt = Time.Frame;
                    }
                    place.Add(voice, clips.TryGetValue(sound, out var clip) ? clip : clips[sound] = Read(sound), left, right);
                }
            var loudest = Math.Max(left.Max(MathF.Abs), right.Max(MathF.Abs));
            if (Time.Frame - boostAt < BoostFrames)
                boostPeak = Math.Max(boostPeak, loudest);
            if (loudest > peak)
                (peak, at, heard) = (loudest, Time.Frame, Name(places));
        }
        var isMissed = boostPeak > 1 || Level.ToDecibels(peak) > MostLimited;
        Console.WriteLine($"stage{stage + ":",-4} peak {Level.ToDecibels(peak),5:0.0} dB after {(float)at / FrameRate,5:0.0} s from {heard}"
            + (boostPeak > 0 ? $"  speed boost {Level.ToDecibels(boostPeak):0.0} dB" : "") + (isMissed ? "  MISSES full scale" : ""));
        return !isMissed;
    }

    /// <summary>The three that add most to the picture just heard.</summary>
    static string Name(Dictionary<Voice, Place> places) => string.Join(", ", places.Where(one => one.Key.Playing)
        .OrderByDescending(one => one.Value.Peak).Take(3).Select(one => $"{one.Key.Sound!.Name} {Level.ToDecibels(one.Value.Peak):0}"));

    static Clip Read(Sound sound) => SoundFile.Read(File.ReadAllBytes(sound.File));

    /// <summary>How far a sound has come. Its volume moves evenly from picture to picture.</summary>
    sealed class Place(int start)
    {
        double next;
        float volume = -1;

        public int Start => start;
        public float Peak { get; private set; }

        public void Add(Voice voice, Clip clip, float[] left, float[] right)
        {
            var from = volume < 0 ? voice.Loudness : volume;
            (volume, Peak) = (voice.Loudness, 0);
            for (var i = 0; i < left.Length; i++, next += voice.Pitch)
            {
                var at = (int)next;
                if (voice.Loop)
                    at %= clip.Length;
                else if (at >= clip.Length)
                    return;
                var loudness = from + (volume - from) * i / left.Length;
                Peak = Math.Max(Peak, Math.Abs(clip.Left[at] * loudness));
                left[i] += clip.Left[at] * loudness;
                right[i] += clip.Right[at] * loudness;
            }
        }
    }
}
