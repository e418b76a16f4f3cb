/*
 * Cuts a line into words and hands them out in order, so that a parser just asks for the next
 * word, number or sweep. Lines makes a reader for each line worth reading. Word alone moves
 * `next`; the other methods call it or work on a word already taken. What can't be read becomes a
 * PatchException with file and line.
 */
using System.Globalization;

namespace Quorvane.AssetBuilder.Audio;

/// <summary>Reads one line of a patch word by word and turns what it can't read into an error with file and line.</summary>
sealed class LineReader(string file, int line, string text)
{
    readonly string[] words = text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
    int next;

    public bool AtEnd => next == words.Length;
    public string Peek => AtEnd ? "" : words[next];

    /// <summary>The lines that say something, without comments.</summary>
    public static IEnumerable<LineReader> Lines(string file, string text)
    {
        var lines = text.Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            // A '#' inside a word is a sharp.
            var said = lines[i].Trim();
            // Empty lines are dropped, so a reader from here has at least one word. They still
            // count in i + 1, which keeps the line numbers in errors true.
            if (said.Length > 0 && said[0] != '#')
                yield return new LineReader(file, i + 1, said);
        }
    }

    /// <summary>
    /// Returns the exception without throwing it, so that callers can use `throw` within an
    /// expression.
    /// </summary>
    public PatchException Error(string what) => new(file, line, what);

    public string Word(string what) => AtEnd ? throw Error($"{what} is missing") : words[next++];

    public double Number(string what) => ToNumber(Word(what), what);

    public int Whole(string what)
    {
        var word = Word(what);
        return int.TryParse(word, CultureInfo.InvariantCulture, out var value) ? value : throw Error($"'{word}' is no {what}");
    }

    public double ToNumber(string word, string what)
    {
        // 1.2k gives 1200. The invariant culture keeps the decimal point independent of the
        // machine's language.
        var thousand = word.EndsWith('k');
        if (!double.TryParse(thousand ? word[..^1] : word, NumberStyles.Float, CultureInfo.InvariantCulture, out var value))
            throw Error($"'{word}' is no {what}");
        return thousand ? value * 1000 : value;
    }

    public double Decibels(string word) =>
        word.EndsWith("dB") ? ToNumber(word[..^2], "level") : throw Error($"'{word}' is no level, which ends in dB");

    public Sweep Sweep(string what)
    {
        // 400>80 runs from 400 to 80, while a lone 400 fills both ends. With n the values are
        // multiples of the note: n*2>n gives 2 and 1. One flag covers both ends, so they can't be
        // of different kinds.
        var word = Word(what);
        var cut = word.IndexOf('>');
        var from = cut < 0 ? word : word[..cut];
        var to = cut < 0 ? word : word[(cut + 1)..];
        var ofNote = from.StartsWith('n');
        if (ofNote != to.StartsWith('n'))
            throw Error($"'{word}' mixes the note with a fixed frequency");

        var sweep = new Sweep(Value(from), Value(to), ofNote);
        return sweep.From > 0 && sweep.To > 0 ? sweep : throw Error($"'{word}' must stay above 0");

        double Value(string part) =>
            !ofNote ? ToNumber(part, what)
            : part == "n" ? 1
            : part.StartsWith("n*") ? ToNumber(part[2..], what)
            : throw Error($"'{part}' is no {what}");
    }

    /// <summary>Numbers joined by a sign, such as 0/12/260 or 5~12.</summary>
    public double[] Numbers(char sign, int least, int most, string what)
    {
        var word = Word(what);
        var parts = word.Split(sign);
        if (parts.Length < least || parts.Length > most)
            throw Error($"'{word}' is no {what}");
        return Array.ConvertAll(parts, part => ToNumber(part, what));
    }
}
