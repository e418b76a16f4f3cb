/*
 * Turns a parsed tune into one stereo clip. Mix has Collect flatten the sections into hits, each a
 * tone at a sample position, then renders the distinct tones in parallel and adds them to a dry
 * mix and to a second clip that feeds the room. The times of the kicks shape a curve that presses
 * ducked layers down. In a looping tune, what runs past the end wraps to the start; a piece that
 * plays once gets a longer clip instead.
 */
using System.Linq;
using System.Threading.Tasks;

namespace Quorvane.AssetBuilder.Audio;

/// <summary>Plays a tune into a clip. Equal notes are made once and mixed in wherever they sound.</summary>
static class TunePlayer
{
    /// <summary>Hits of noise take turns with this many versions, so that no two neighbours are the same.</summary>
    const int Versions = 4;

    const int EchoTimes = 2;
    const double EchoLevel = -9, SoftLevel = -6;

    /// <summary>Seconds after a kick until ducked instruments are back, and before it to get out of the way.</summary>
    const double DuckBack = 0.28, DuckAhead = 0.004;

    /// <summary>
    /// The key by which equal sounds are found, so it holds what Render needs besides the tempo.
    /// What a layer ignores is set to 0, or the same sound would be made several times.
    /// </summary>
    readonly record struct Tone(Layer Layer, double Frequency, int Steps, int Version);

    readonly record struct Hit(Tone Tone, int Sample, float Gain, double Pan);

    /// <summary>Drums end here, so that a battle finds room above the music.</summary>
    const double Peak = -8;

    public static Clip Play(Tune tune)
    {
        var clip = Mix(tune);
        Level.Set(clip, Family.MusicLevel, Level.Average, !tune.Once, Peak);
        return clip;
    }

    /// <param name="only">Leaves out all other instruments; for finding the balance.</param>
    public static Clip Mix(Tune tune, string? only = null)
    {
        var length = (int)Math.Round(tune.Steps * tune.StepSeconds * Clip.Rate);
        var hits = new List<Hit>();
        var kicks = new List<int>();
        Collect(tune, only, hits, kicks);

        var tones = hits.Select(hit => hit.Tone).Distinct().ToArray();
        var sounds = new Clip[tones.Length];
        // Each run writes only its own slot; the dictionary is filled afterwards on one thread.
        Parallel.For(0, tones.Length, i => sounds[i] = Render(tones[i], tune.StepSeconds));
        var soundOf = new Dictionary<Tone, Clip>();
        for (var i = 0; i < tones.Length; i++)
            soundOf[tones[i]] = sounds[i];

        // A single pass must not wrap its sounds, so the clip reaches to the end of the hit that
        // rings last, plus most of the echo.
        if (tune.Once)
            length = hits.Max(hit => hit.Sample + soundOf[hit.Tone].Length) + (int)(tune.Room * 0.8 * Clip.Rate);
        var mix = new Clip(new float[length], new float[length]);
        var room = new Clip(new float[length], new float[length]);
        var duck = DuckCurve(kicks, length);
        foreach (var hit in hits)
        {
            var sound = soundOf[hit.Tone];
            var (left, right) = Level.Sides(hit.Pan);
            left *= hit.Gain;
            right *= hit.Gain;
            Add(mix, sound, hit.Sample, left, right, hit.Tone.Layer.Duck, duck);
            if (hit.Tone.Layer.Room > double.NegativeInfinity)
            {
                var share = Level.ToAmplitude(hit.Tone.Layer.Room);
                // The 0 keeps kicks from ducking what goes into the room.
                Add(room, sound, hit.Sample, left * share, right * share, 0, duck);
            }
        }
        AddRoom(mix, room, tune);
        return mix;
    }

    /// <summary>
    /// A pattern starts afresh with its section and is cut where the section ends. In one bar of 16
    /// steps, a note at step 14 with length 4 is held for 2, and the second half of a pattern of 32
    /// steps is left out.
    /// </summary>
    static void Collect(Tune tune, string? only, List<Hit> hits, List<int> kicks)
    {
        var first = 0;
        foreach (var section in tune.Sections)
        {
            var steps = section.Bars * Tune.StepsPerBar;
            foreach (var pattern in section.Patterns)
                for (var from = 0; from < steps; from += pattern.Steps)
                    foreach (var note in pattern.Notes)
                        if (from + note.Step < steps)
                        {
                            var held = Math.Min(note.Length, steps - from - note.Step);
                            CollectNote(tune, pattern.Instrument, note with { Step = first + from + note.Step, Length = held }, only, hits, kicks);
                        }
            first += steps;
        }
    }

    static void CollectNote(Tune tune, string instrument, TuneNote note, string? only, List<Hit> hits, List<int> kicks)
    {
        var at = Sample(note.Step);
        // Kicks are noted before the filter, so that a lone instrument is ducked as in the full
        // mix.
        if (instrument == "kick")
            kicks.Add(at);
        if (only is not null && only != instrument)
            return;

        foreach (var layer in tune.Instruments[instrument])
        {
            // Short noise takes its version from the number of hits so far. Other layers keep
            // version 0, so their equal notes share one rendering.
            var version = layer.IsRandom && layer.Hold + layer.Decay < 1 ? hits.Count % Versions : 0;
            var tone = new Tone(layer, layer.Pitch.OfNote ? note.Frequency : 0, layer.HoldsNote ? note.Length : 0, version);
            var level = note.Soft ? SoftLevel : 0;
            var start = (int)(layer.Start * Clip.Rate);
            hits.Add(new(tone, at + start, Level.ToAmplitude(level), layer.Pan));
            for (var echo = 1; echo <= EchoTimes && layer.Echo > 0; echo++)
            {
                // Echoes answer from the sides.
                var side = Math.Clamp(layer.Pan + (echo % 2 == 0 ? 0.5 : -0.5), -1, 1);
                // Echoes reuse the tone and need no further rendering. A soft note at -6 answers
                // at -15, then at -24, each time layer.Echo steps later.
                hits.Add(new(tone, Sample(note.Step + echo * layer.Echo) + start, Level.ToAmplitude(level + echo * EchoLevel), side));
            }
        }

        int Sample(int step) => (int)Math.Round(step * tune.StepSeconds * Clip.Rate);
    }

    /// <summary>
    /// Up to 130 Hz the width is 0, at 230 it is 0.5, and from 290 on it stays at 0.8. A tone
    /// without pitch gets width 0 and is rendered with 440.
    /// </summary>
    static Clip Render(Tone tone, double stepSeconds)
    {
        // Low notes stay in the middle, high ones open up.
        var width = Math.Clamp((tone.Frequency - 130) / 200, 0, 0.8);
        return Synthesizer.Render(tone.Layer, tone.Frequency == 0 ? 440 : tone.Frequency, tone.Steps * stepSeconds, width, (uint)tone.Version + 1);
    }

    /// <summary>Adds a sound; what rings past the end sounds at the beginning.</summary>
    static void Add(Clip to, Clip sound, int start, float left, float right, double duckLevel, float[] duck)
    {
        var depth = 1 - Level.ToAmplitude(-duckLevel);
        // Echoes may start past the end, so the start wraps too. In a clip of 1000, a sound of 250
        // at 900 goes in as 100 at 900 and 150 at 0.
        var at = start % to.Length;
        for (var done = 0; done < sound.Length;)
        {
            var count = Math.Min(sound.Length - done, to.Length - at);
            AddSide(to.Left.AsSpan(at, count), sound.Left.AsSpan(done, count), left, depth, duck.AsSpan(at));
            AddSide(to.Right.AsSpan(at, count), sound.Right.AsSpan(done, count), right, depth, duck.AsSpan(at));
            done += count;
            at = 0;
        }
    }

    static void AddSide(Span<float> to, ReadOnlySpan<float> from, float gain, float depth, ReadOnlySpan<float> duck)
    {
        if (depth == 0)
            for (var i = 0; i < to.Length; i++)
                to[i] += from[i] * gain;
        else
            for (var i = 0; i < to.Length; i++)
                to[i] += from[i] * gain * (1 - depth * duck[i]);
    }

    static float[] DuckCurve(List<int> kicks, int length)
    {
        var curve = new float[length];
        var ahead = (int)(DuckAhead * Clip.Rate);
        var back = (int)(DuckBack * Clip.Rate);
        foreach (var kick in kicks)
            for (var i = -ahead; i < back; i++)
            {
                // Rises from 0 to 1 just before the kick and falls back after it. The curve is
                // then smoothed, a quarter becoming 0.16, and overlapping kicks keep the larger
                // value instead of adding up. The wrapped index lets a kick at 0 duck the end of
                // the loop.
                var part = i < 0 ? 1 + (float)i / ahead : 1 - (float)i / back;
                ref var value = ref curve[(kick + i + length) % length];
                value = Math.Max(value, part * part * (3 - 2 * part));
            }
        return curve;
    }

    static void AddRoom(Clip mix, Clip sent, Tune tune)
    {
        var room = new Room(tune.Room);
        if (!tune.Once)
        {
            // The room already rings with the end when the beginning sounds.
            var tail = Math.Min(sent.Length, (int)(tune.Room * 1.2 * Clip.Rate));
            // Only the state this leaves in the room is wanted. Run overwrites its input, so it
            // gets copies, and the real pass still finds the dry sound.
            room.Run(sent.Left.AsSpan(^tail..).ToArray(), sent.Right.AsSpan(^tail..).ToArray());
        }
        room.Run(sent.Left, sent.Right);
        for (var i = 0; i < mix.Length; i++)
        {
            mix.Left[i] += sent.Left[i];
            mix.Right[i] += sent.Right[i];
        }
    }
}
