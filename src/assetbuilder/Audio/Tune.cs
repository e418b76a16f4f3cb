/*
 * Reads the text of a tune into instruments, patterns and sections, which the player then walks
 * through. Parse goes line by line, and the Read methods store their results in the Tune at once,
 * so an instrument must stand before its patterns and a pattern before the line that plays it. A
 * Pattern is shared and grows: sections hold the same object that later lines of that name extend.
 * Mistakes in the text throw.
 */
namespace Quorvane.AssetBuilder.Audio;

/// <summary>What an instrument plays at one step: a frequency (0 for a hit without pitch), for how many steps.</summary>
readonly record struct TuneNote(int Step, int Length, double Frequency, bool Soft);

sealed class Pattern(string name, string instrument)
{
    public string Name => name;
    public string Instrument => instrument;
    public readonly List<TuneNote> Notes = [];
    /// <summary>
    /// The length so far, and so the step at which the next word lands. After a complete line it is
    /// a positive multiple of 16; the player moves forward by it and would never get on with 0.
    /// </summary>
    public int Steps;
}

/// <summary>
/// The patterns sound together, each starting over until the bars are full. An empty list makes
/// silent bars.
/// </summary>
sealed record Section(int Bars, List<Pattern> Patterns);

/// <summary>
/// A piece of music as text: <c>tempo 136</c>, <c>room 2.2</c> (seconds), <c>once</c> for a piece that ends instead of going round,
/// <c>inst NAME layer</c>, <c>pat NAME INSTRUMENT steps [*times]</c> and <c>play BARS PATTERNS...</c>.
/// </summary>
sealed class Tune
{
    public const int StepsPerBar = 16;

    public double Tempo { get; private set; }
    public double Room { get; private set; } = 1.8;
    public bool Once { get; private set; }
    public Dictionary<string, List<Layer>> Instruments { get; } = [];
    public List<Section> Sections { get; } = [];

    readonly Dictionary<string, Pattern> patterns = [];

    /// <summary>
    /// A step is a quarter of a beat: tempo 120 gives 0.125 seconds, so a bar lasts 2.
    /// </summary>
    public double StepSeconds => 60 / Tempo / 4;
    public double Seconds => Steps * StepSeconds;

    /// <summary>The bar, counted from 1, in which the pattern "theme" is first heard: the melody by which the piece is known. 0 without one.</summary>
    public int ThemeBar
    {
        get
        {
            // Sums the bars before the section: a theme that enters after one section of 4 bars
            // gives 5.
            var bar = 1;
            foreach (var section in Sections)
            {
                if (section.Patterns.Exists(pattern => pattern.Name == "theme"))
                    return bar;
                bar += section.Bars;
            }
            return 0;
        }
    }

    public int Steps
    {
        get
        {
            var bars = 0;
            foreach (var section in Sections)
                bars += section.Bars;
            return bars * StepsPerBar;
        }
    }

    public static Tune Parse(string file, string text)
    {
        var tune = new Tune();
        foreach (var line in LineReader.Lines(file, text))
        {
            var word = line.Word("word");
            switch (word)
            {
                case "tempo": tune.Tempo = line.Number("tempo"); break;
                case "room": tune.Room = line.Number("room"); break;
                case "once": tune.Once = true; break;
                case "inst": tune.ReadInstrument(line); break;
                case "pat": tune.ReadPattern(line); break;
                case "play": tune.ReadSection(line); break;
                default: throw line.Error($"'{word}' means nothing here");
            }
            if (!line.AtEnd)
                throw line.Error($"'{line.Peek}' means nothing here");
        }
        // Without a tempo line the value is still 0 and fails here too.
        if (tune.Tempo is < 40 or > 300)
            throw new PatchException(file, 1, "the tempo, 40 to 300, is missing");
        return tune.Sections.Count == 0 ? throw new PatchException(file, 1, "nothing is played") : tune;
    }

    void ReadInstrument(LineReader line)
    {
        var name = line.Word("name");
        // A name that comes again adds a further layer, and all layers sound for each note.
        if (!Instruments.TryGetValue(name, out var layers))
            Instruments[name] = layers = [];
        layers.Add(LayerParser.Parse(line, music: true));
    }

    void ReadSection(LineReader line)
    {
        var section = new Section(line.Whole("number of bars"), []);
        if (section.Bars <= 0)
            throw line.Error("a section has at least one bar");
        while (!line.AtEnd)
        {
            var name = line.Word("pattern");
            section.Patterns.Add(patterns.GetValueOrDefault(name) ?? throw line.Error($"there is no pattern '{name}'"));
        }
        Sections.Add(section);
    }

    void ReadPattern(LineReader line)
    {
        var name = line.Word("name");
        var instrument = line.Word("instrument");
        if (!Instruments.TryGetValue(instrument, out var layers))
            throw line.Error($"there is no instrument '{instrument}'");
        if (!patterns.TryGetValue(name, out var pattern))
            patterns[name] = pattern = new(name, instrument);
        else if (pattern.Instrument != instrument)
            throw line.Error($"pattern '{name}' is played by '{pattern.Instrument}'");

        var followsNotes = layers.Exists(layer => !layer.IsRandom && layer.Pitch.OfNote);
        var first = pattern.Steps;
        var firstNote = pattern.Notes.Count;
        var times = 1;
        while (!line.AtEnd)
        {
            var word = line.Word("step");
            if (word[0] == '*')
            {
                times = (int)line.ToNumber(word[1..], "number of times");
                break;
            }
            ReadStep(line, pattern, word, followsNotes);
            pattern.Steps++;
        }

        var steps = pattern.Steps - first;
        if (steps == 0 || steps % StepsPerBar != 0)
            throw line.Error($"{steps} steps; a bar has {StepsPerBar}");
        // A copy is needed because the loop adds to the list it would otherwise be walking
        // through. The line itself counts as the first time: 16 steps with *3 get copies 16 and 32
        // steps later and make 48, while *1 adds nothing.
        var notes = pattern.Notes.GetRange(firstNote, pattern.Notes.Count - firstNote);
        for (var i = 1; i < times; i++, pattern.Steps += steps)
            foreach (var note in notes)
                pattern.Notes.Add(note with { Step = note.Step + i * steps });
    }

    static void ReadStep(LineReader line, Pattern pattern, string word, bool followsNotes)
    {
        if (word == ".")
            return;
        if (word == "-")
        {
            // A hold must touch the last note: one at step 4 with length 2 can grow only while
            // step 6 is read. After a rest the sum falls short, and with no note at all the
            // default length of 0 is caught.
            var last = pattern.Notes.Count > 0 ? pattern.Notes[^1] : default;
            if (last.Length == 0 || last.Step + last.Length != pattern.Steps)
                throw line.Error("there is no note to hold");
            // All notes of a chord are held.
            for (var i = pattern.Notes.Count - 1; i >= 0 && pattern.Notes[i].Step == last.Step; i--)
                pattern.Notes[i] = pattern.Notes[i] with { Length = pattern.Notes[i].Length + 1 };
            return;
        }

        // The mark at the end counts for the whole chord.
        var soft = word.EndsWith('\'');
        foreach (var name in (soft ? word[..^1] : word).Split('+'))
        {
            var frequency = name == "x" ? 0 : Note.Frequency(name);
            if (name != "x" && frequency == 0)
                throw line.Error($"'{name}' is no note");
            // A hit has frequency 0, from which a layer that follows the note could make no pitch.
            if (name == "x" && followsNotes)
                throw line.Error("this instrument needs notes");
            pattern.Notes.Add(new(pattern.Steps, 1, frequency, soft));
        }
    }
}
