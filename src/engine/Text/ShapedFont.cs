using System.IO;
using HarfBuzzSharp;

namespace Quorvane.Engine;

/// <summary>The font of a script whose letters change with their neighbours. Its glyphs are known by their numbers in the font file.</summary>
sealed class ShapedFont(Font glyphs, string file)
{
    // Chat could bring new words for ever.
    const int MostWordsKept = 8192;

    /// <summary>A glyph and where it lies from the pen of its cluster, in heights.</summary>
    public readonly record struct Placed(char Number, Vector2 Offset);

    /// <summary>A letter with its marks, which no line break may part, and where in its word it starts.</summary>
    public readonly record struct Cluster(Placed[] Glyphs, float Advance, int Start);

    readonly Dictionary<string, Cluster[]> words = [];
    HarfBuzzSharp.Font? shaper;

    /// <summary>Null for a glyph that the atlas lacks.</summary>
    public Glyph? Find(char number) => glyphs.Has(number) ? glyphs.Get(number) : null;

    public bool Has(char letter) => Array.TrueForAll(Shape([letter]), cluster => Array.TrueForAll(cluster.Glyphs, glyph => glyphs.Has(glyph.Number)));

    /// <summary>The clusters of a word in the order of reading. A word is shaped only the first time that it is met.</summary>
    public Cluster[] Shape(ReadOnlySpan<char> word)
    {
        var known = words.GetAlternateLookup<ReadOnlySpan<char>>();
        if (known.TryGetValue(word, out var clusters))
            return clusters;
        if (words.Count == MostWordsKept)
            words.Clear();
        return known[word] = ShapeAnew(word);
    }

    // By itself the library opens no path on Windows that has letters from outside the system's code page.
    static unsafe Blob Read(string file)
    {
        var bytes = File.ReadAllBytes(file);
        fixed (byte* start = bytes)
            return new Blob((nint)start, bytes.Length, MemoryMode.Duplicate);
    }

    Cluster[] ShapeAnew(ReadOnlySpan<char> word)
    {
        shaper ??= new HarfBuzzSharp.Font(new Face(Read(file), 0));
        shaper.GetScale(out var unitsPerEm, out _);
        using var buffer = new HarfBuzzSharp.Buffer();
        buffer.AddUtf16(word);
        buffer.Script = Scripts.Of(word[0]) == Script.Arabic ? HarfBuzzSharp.Script.Arabic : HarfBuzzSharp.Script.Thai;
        buffer.Direction = buffer.Script.HorizontalDirection;
        shaper.Shape(buffer);

        // The buffer lists its glyphs from left to right.
        var infos = buffer.GetGlyphInfoSpan();
        var places = buffer.GetGlyphPositionSpan();
        List<Cluster> clusters = [];
        List<Placed> placed = [];
        var pen = 0;
        for (var i = 0; i < infos.Length; i++)
        {
            placed.Add(new((char)infos[i].Codepoint, new Vector2(pen + places[i].XOffset, places[i].YOffset) / unitsPerEm));
            pen += places[i].XAdvance;
            if (i + 1 < infos.Length && infos[i + 1].Cluster == infos[i].Cluster)
                continue;
            clusters.Add(new([.. placed], (float)pen / unitsPerEm, (int)infos[i].Cluster));
            placed.Clear();
            pen = 0;
        }
        if (buffer.Direction == Direction.RightToLeft)
            clusters.Reverse();
        return [.. clusters];
    }
}
