/*
 * Finds kerning by letting HarfBuzz shape each letter before every other and itself, then
 * comparing its advance in the pair with its advance alone. Pairs are produced lazily, while the
 * font file stays pinned.
 */
using System.Linq;
using System.Runtime.InteropServices;
using HarfBuzzSharp;

namespace Quorvane.AssetBuilder.Glyphs;

/// <summary>How much nearer or farther two neighbours stand than their widths say.</summary>
static class Kerning
{
    /// <summary>
    /// In em; smaller shifts are left out.
    /// </summary>
    const float Noticeable = 0.008f;

    /// <summary>All noticeable pairs among the letters, in em.</summary>
    public static IEnumerable<(char Left, char Right, float Shift)> Of(byte[] fontFile, char[] letters)
    {
        // The blob uses the array in place, so it must not move until the enumeration ends or is
        // disposed of.
        var memory = GCHandle.Alloc(fontFile, GCHandleType.Pinned);
        try
        {
            using var blob = new Blob(memory.AddrOfPinnedObject(), fontFile.Length, MemoryMode.ReadOnly);
            using var face = new Face(blob, 0);
            using var font = new Font(face);
            foreach (var left in letters)
                foreach (var pair in PairsOf(left, font, face.UnitsPerEm, letters))
                    yield return pair;
        }
        finally
        {
            memory.Free();
        }
    }

    // One line holds the letter before each of the others.
    static List<(char, char, float)> PairsOf(char left, Font font, int unitsPerEm, char[] letters)
    {
        var pairs = new List<(char, char, float)>();
        using var line = new HarfBuzzSharp.Buffer();
        // For A among A and V the line is AAAV: the left letters stand at even places.
        line.AddUtf16(string.Concat(letters.Select(right => $"{left}{right}")));
        line.GuessSegmentProperties();
        // Ligatures or compositions would merge glyphs and break that count; if it still differs,
        // the letter yields no pairs.
        font.Shape(line, new Feature(new Tag('l', 'i', 'g', 'a'), 0), new Feature(new Tag('c', 'c', 'm', 'p'), 0));
        var places = line.GetGlyphPositionSpan();
        var glyphs = line.GetGlyphInfoSpan();
        for (var i = 0; i < letters.Length && places.Length == letters.Length * 2; i++)
        {
            // With 1000 units per em, an advance of 580 instead of 600 gives -0.02: nearer.
            var shift = (places[i * 2].XAdvance - font.GetHorizontalGlyphAdvance(glyphs[i * 2].Codepoint)) / (float)unitsPerEm;
            if (MathF.Abs(shift) >= Noticeable)
                pairs.Add((left, letters[i], shift));
        }
        return pairs;
    }
}
