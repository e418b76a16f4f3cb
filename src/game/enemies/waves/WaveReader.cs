/*
 * Reads wave files line by line: Lines drops remarks and splits the rest into words, and Try runs
 * the reading of each line, so that a bad one becomes an entry in Errors and the next is still
 * read. Layouts and beats share ReadRecord, which takes the height and the verb, then gives the
 * words before the colon to ReadPlace and those after it to ReadEnemies. ReadPlace looks shapes up
 * in the library at once, so a path or formation must be known before a record uses it, also
 * within the library's own text. Errors gathers over all calls, so each text needs a new reader.
 */
using System.Linq;

namespace Quorvane.Enemies;

/// <summary>Reads layouts and their library. What is wrong is told with file and line.</summary>
public sealed class WaveReader(string file, WaveLibrary library)
{
    /// <summary>
    /// Built from the enum, so a new Verb can be written in files at once. The lookup minds case:
    /// "path" is found, "Path" is not.
    /// </summary>
    static readonly Dictionary<string, Verb> verbs = Enum.GetValues<Verb>().ToDictionary(verb => verb.ToString().ToLowerInvariant());

    static readonly Dictionary<string, int> barriers = new()
    {
        ["wall3"] = 95011,
        ["wall5"] = 95012,
        ["zig5"] = 95013,
        ["wall7"] = 95014,
    };

    static readonly Dictionary<string, int> items = new()
    {
        ["coin"] = 70001,
        ["big"] = 70002,
        ["overdrive"] = 70003,
        ["power"] = 70004,
        ["super"] = 70005,
        ["health"] = 70006,
        ["card"] = 70008,
        ["star"] = 70009,
        ["bomb"] = 70010,
    };

    const int SpeedBoostGate = 95001;

    public List<string> Errors { get; } = [];

    /// <summary>The layout of a text; null when anything in it is wrong.</summary>
    public WaveLayout? ReadLayout(string text)
    {
        // A start below zero means that none was given; the marker then goes to half the length.
        float length = 0, start = -1;
        var records = new List<WaveRecord>();
        foreach (var (line, words) in Lines(text))
            Try(line, () =>
            {
                if (words[0] == "length")
                    length = Number(words, 1);
                else if (words[0] == "start")
                    start = Number(words, 1);
                else
                    records.Add(ReadRecord(line, words));
            });
        // Also reached when the length line itself could not be read, since length is then still
        // 0. There is no line to point at, so the first is named.
        if (length <= 0)
            Tell(1, "there is no length");
        var layout = new WaveLayout(length, start < 0 ? length / 2 : start, records);
        // The rules need the whole layout, so they run after the last line; each record carries
        // its line number for their messages.
        foreach (var (line, what) in WaveRules.Check(layout))
            Tell(line, what);
        // One error is enough to give up the whole layout; WaveLayouts then has one generated in
        // its place.
        return Errors.Count == 0 ? layout : null;
    }

    /// <summary>Adds the paths, formations and beats of a text to the library.</summary>
    public void ReadLibrary(string text)
    {
        // Lives outside the loop because a beat spans many lines: each record joins the last beat
        // begun above it.
        WaveBeat? beat = null;
        foreach (var (line, words) in Lines(text))
            Try(line, () =>
            {
                switch (words[0])
                {
                    case "path":
                        // In "path ring loop 0,5 2,3" the places begin at the fourth word; without
                        // "loop" they begin at the third.
                        var isClosed = words.Length > 2 && words[2] == "loop";
                        // A name used twice makes Add throw an ArgumentException, which Try
                        // reports; the first path stays.
                        library.Paths.Add(Word(words, 1), (Places(words[(isClosed ? 3 : 2)..]), isClosed));
                        break;
                    case "form":
                        // The words are joined again before the split, so a bar needs no blanks
                        // around it: "form pair -1,5 -1,3|1,5 1,3" gives two lines of two places
                        // each.
                        library.Forms.Add(Word(words, 1), [.. string.Join(' ', words[2..]).Split('|').Select(part => Places(Words(part)))]);
                        break;
                    case "beat":
                        beat = new WaveBeat(Word(words, 1), (int)Number(words, 2));
                        library.Beats.Add(beat);
                        break;
                    default:
                        if (beat == null)
                            throw new FormatException("a record outside of a beat");
                        beat.Records.Add(ReadRecord(line, words));
                        break;
                }
            });
    }

    WaveRecord ReadRecord(int line, string[] words)
    {
        var height = Number(words, 0);
        if (!verbs.TryGetValue(Word(words, 1), out var verb))
            throw new FormatException($"there is no verb \"{words[1]}\"");
        var record = new WaveRecord(verb, height) { Line = line };
        var colon = Array.IndexOf(words, ":");
        // A colon among the first two words has already failed as a height or a verb, so the range
        // can't run backwards.
        var place = colon < 0 ? words[2..] : words[2..colon];
        ReadPlace(record, place);
        if (colon >= 0)
            ReadEnemies(record, words[(colon + 1)..]);
        return record;
    }

    void ReadPlace(WaveRecord record, string[] place)
    {
        switch (record.Verb)
        {
            case Verb.Path:
                record.Path = library.PathOf(Word(place, 0));
                break;
            case Verb.Way:
                record.Lines = library.FormOf(Word(place, 0));
                break;
            // Takes no place, so the record keeps no points and the builder makes none.
            case Verb.Rocket2:
                break;
            // Each word is an x alone: "rocket1 -2 0 2" gives three points, all with y = 0.
            case Verb.Rocket1:
                foreach (var word in place)
                    record.Points.Add(new WavePoint(new Vector2(Number([word], 0), 0)));
                break;
            case Verb.Boost:
                record.Points.Add(new WavePoint(new Vector2(Number(place, 0), 0)));
                record.Objects.Add(SpeedBoostGate);
                break;
            case Verb.Barrier:
                // The id must be there for the builder, which reads the first object and the first
                // point of a barrier without a check.
                record.Objects.Add(Look(barriers, Word(place, 0), "barrier"));
                record.Points.Add(new WavePoint(new Vector2(Number(place, 1), 0)));
                break;
            case Verb.Drop:
                record.Points.Add(new WavePoint(new Vector2(Number(place, 0), 0)));
                // Leaving out the first word can't fail, as reading the x above has thrown already
                // if there was none.
                foreach (var word in place[1..])
                    record.Objects.Add(Look(items, word, "pick-up"));
                if (record.Objects.Count == 0)
                    throw new FormatException("nothing to drop");
                break;
            // Trains, air groups, bosses, pins, ground and the rockets 0 and 3 take full points,
            // with an angle if wanted.
            default:
                record.Points.AddRange(place.Select(Point));
                if (record.Points.Count == 0)
                    throw new FormatException($"\"{record.Verb.ToString().ToLowerInvariant()}\" needs a point");
                break;
        }
    }

    static void ReadEnemies(WaveRecord record, string[] words)
    {
        var i = 0;
        // Enemies come first: after "every" or "warn" a name is no longer accepted as one.
        for (; i < words.Length && words[i] is not ("every" or "warn"); i++)
            AddEnemies(record, words[i]);
        // The options may come in either order. "every 2 warn 1,5 2,5" sets the pace to 2, skips
        // both words, then takes points until the next "every" or the end.
        while (i < words.Length)
        {
            if (words[i] == "every")
            {
                record.Every = Number(words, i + 1);
                i += 2;
            }
            else if (words[i] == "warn")
                for (i++; i < words.Length && words[i] != "every"; i++)
                    record.Warnings.Add(Point(words[i]));
            else
                throw new FormatException($"\"{words[i]}\" is neither \"every\" nor \"warn\"");
        }
    }

    // name [*count] [!]
    static void AddEnemies(WaveRecord record, string word)
    {
        // "dart*3!" adds three darts, of which only the last carries something: false, false,
        // true.
        var carries = word.EndsWith('!');
        var parts = word.TrimEnd('!').Split('*');
        var kind = Cast.Find(parts[0]) ?? throw new FormatException($"there is no enemy \"{parts[0]}\"");
        // A fraction is cut off, and a count of zero or less adds nobody.
        var count = parts.Length > 1 ? (int)Number(parts, 1) : 1;
        for (var i = 0; i < count; i++)
        {
            // Both lists grow together, since the builder passes them on as parallel lists.
            record.Enemies.Add(kind);
            record.Carries.Add(carries && i == count - 1);
        }
    }

    static IEnumerable<(int Line, string[] Words)> Lines(string text)
    {
        var lines = text.Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            // A colon is set apart by blanks, so that ReadRecord finds it as a word of its own
            // even in "5,3:turret". Empty lines are skipped but still counted, which keeps the
            // numbers in messages right.
            var words = Words(lines[i].Split('#')[0].Replace(":", " : "));
            if (words.Length > 0)
                yield return (i + 1, words);
        }
    }

    /// <summary>
    /// The carriage return counts as a blank, so files with Windows line ends read the same.
    /// </summary>
    static string[] Words(string text) => text.Split([' ', '\t', '\r'], StringSplitOptions.RemoveEmptyEntries);
    static Vector2[] Places(string[] words) => [.. words.Select(word => Point(word).Place)];
    /// <summary>
    /// Throws a FormatException instead of running past the array, so a line that is too short is
    /// reported like any other mistake.
    /// </summary>
    static string Word(string[] words, int at) => at < words.Length ? words[at] : throw new FormatException("the line ends too early");

    static float Number(string[] words, int at) =>
        WavePoint.TryNumber(Word(words, at), out var number) ? number : throw new FormatException($"\"{words[at]}\" is no number");

    static WavePoint Point(string word) =>
        WavePoint.TryRead(word, out var point) ? point : throw new FormatException($"\"{word}\" is no point");

    static int Look(Dictionary<string, int> table, string word, string what) =>
        table.TryGetValue(word, out var id) ? id : throw new FormatException($"there is no {what} \"{word}\"");

    /// <summary>
    /// Catches just what bad text causes: FormatException from the readers here and
    /// ArgumentException from a name added twice. Other exceptions pass through. A record joins its
    /// list only after its whole line was read, so a failed line leaves no half of one.
    /// </summary>
    void Try(int line, Action read)
    {
        try
        {
            read();
        }
        catch (Exception e) when (e is FormatException or ArgumentException)
        {
            Tell(line, e.Message);
        }
    }

    void Tell(int line, string what) => Errors.Add($"{file}:{line}: {what}");
}
