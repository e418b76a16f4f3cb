using System.Globalization;
using System.Text.Json;

namespace Quorvane.Engine;

/// <summary>A letter of a font, in heights from the pen and the base line, y up; and its place on the page, 0 to 1.</summary>
readonly record struct Glyph(Rect Shape, Vector4 OnPage, float Advance)
{
    public bool IsVisible => Shape.Max.X > Shape.Min.X;
}

/// <summary>Shapes and distances of one weight's letters.</summary>
sealed class Font
{
    const int Common = 0x250;
    const char Unknown = '\uFFFD';

    public static readonly Font Empty = new();

    readonly Glyph?[] common = new Glyph?[Common];
    readonly Dictionary<char, Glyph> others = [];
    readonly Dictionary<int, float> kerning = [];

    Font() { }

    public Font(JsonElement json, float size, ArtPage page)
    {
        LineHeight = json.GetProperty("ascent").GetSingle() + json.GetProperty("descent").GetSingle() + json.GetProperty("lineGap").GetSingle();
        CapHeight = json.GetProperty("capHeight").GetSingle();
        foreach (var entry in json.GetProperty("glyphs").EnumerateObject())
        {
            var n = entry.Value;
            var corner = new Vector2(n[0].GetSingle(), n[1].GetSingle());
            var extent = new Vector2(n[2].GetSingle(), n[3].GetSingle());
            var upperLeft = new Vector2(n[4].GetSingle(), n[5].GetSingle());
            var lowerLeft = upperLeft - new Vector2(0, extent.Y / size);
            var glyph = new Glyph(new Rect(lowerLeft, lowerLeft + extent / size),
                new Vector4(corner.X / page.Width, (corner.Y + extent.Y) / page.Height, (corner.X + extent.X) / page.Width, corner.Y / page.Height),
                n[6].GetSingle());
            var letter = (char)int.Parse(entry.Name, CultureInfo.InvariantCulture);
            if (letter < Common)
                common[letter] = glyph;
            else
                others[letter] = glyph;
        }
        foreach (var pair in json.GetProperty("kerning").EnumerateObject())
        {
            var comma = pair.Name.IndexOf(',');
            kerning[Pair((char)int.Parse(pair.Name.AsSpan(0, comma)), (char)int.Parse(pair.Name.AsSpan(comma + 1)))] = pair.Value.GetSingle();
        }
    }

    /// <summary>From one base line to the next, and of capitals, in heights.</summary>
    public float LineHeight { get; } = 1.17f;
    public float CapHeight { get; } = 0.71f;

    /// <summary>What stands for a letter that no font has.</summary>
    public Glyph Box => others.TryGetValue(Unknown, out var box) ? box : new Glyph(default, default, 0.5f);

    public bool Has(char letter) => letter < Common ? common[letter] != null : others.ContainsKey(letter);

    public Glyph Get(char letter)
    {
        if ((letter < Common ? common[letter] : others.TryGetValue(letter, out var other) ? other : null) is { } glyph)
            return glyph;
        return IsUnseen(letter) ? default : letter is '\u00A0' or '\u202F' ? Get(' ') : Box;
    }

    public float Kerning(char before, char letter) => kerning.TryGetValue(Pair(before, letter), out var distance) ? distance : 0;

    // The second half of a pair of surrogates belongs to the box of the first.
    static bool IsUnseen(char letter) =>
        letter is '\r' or >= '\uFE00' and <= '\uFE0F' || char.IsLowSurrogate(letter) || char.GetUnicodeCategory(letter) == UnicodeCategory.Format;

    static int Pair(char before, char letter) => before << 16 | letter;
}
