using System.IO;
using System.Linq;
using System.Text.Json;
using System.Threading.Tasks;
using Quorvane.AssetBuilder.Art;
using SkiaSharp;

namespace Quorvane.AssetBuilder.Glyphs;

/// <summary>
/// All letters of the game's fonts as one picture of distances to their edges, which stays sharp at any size
/// and gives outlines and glow for free.
/// </summary>
static class GlyphBuilder
{
    const string Version = "glyphs 1";
    const int Size = 64;

    // A quarter of the letter's height: room for the outline of the smallest battle numbers.
    const int Spread = 16;

    static readonly string[] fonts = ["Black", "Medium"];

    sealed record Glyph(char Letter, float Advance, int Left, int Top, int Width, int Height, byte[] Distances);

    sealed record Face(string Name, byte[] File, SKFontMetrics Metrics, Glyph[] Glyphs);

    public static void Build(string output, BuildCache cache)
    {
        var files = fonts.Select(Read).ToArray();
        var built = new Lazy<(byte[] Picture, byte[] Figures)>(() => Make([.. fonts.Zip(files, Load)]));
        WholeFile.Write(Path.Combine(output, "glyphs.png"), cache.Get(BuildCache.Key(Version + " picture", files), () => built.Value.Picture));
        WholeFile.Write(Path.Combine(output, "glyphs.json"), cache.Get(BuildCache.Key(Version + " figures", files), () => built.Value.Figures));
    }

    static byte[] Read(string font)
    {
        using var resource = typeof(GlyphBuilder).Assembly.GetManifestResourceStream(font)!;
        var bytes = new byte[resource.Length];
        resource.ReadExactly(bytes);
        return bytes;
    }

    static Face Load(string name, byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var typeface = SKTypeface.FromData(data);
        using var font = new SKFont(typeface, Size) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };
        var letters = Enumerable.Range(' ', char.MaxValue - ' ').Where(letter => font.ContainsGlyph(letter)).ToArray();
        var glyphs = new Glyph[letters.Length];
        Parallel.For(0, letters.Length, i => glyphs[i] = Draw(font, (char)letters[i]));
        return new(name, file, font.Metrics, glyphs);
    }

    static Glyph Draw(SKFont font, char letter)
    {
        var number = font.GetGlyph(letter);
        var advance = font.GetGlyphWidths([number])[0];
        using var path = font.GetGlyphPath(number);
        if (path == null || path.IsEmpty)
            return new(letter, advance, 0, 0, 0, 0, []);
        var outline = new Outline(path);
        var left = (int)MathF.Floor(outline.Least.X) - Spread;
        var top = (int)MathF.Floor(outline.Least.Y) - Spread;
        var width = (int)MathF.Ceiling(outline.Most.X) + Spread - left;
        var height = (int)MathF.Ceiling(outline.Most.Y) + Spread - top;
        return new(letter, advance, left, top, width, height, outline.Distances(left, top, width, height, Spread));
    }

    static (byte[] Picture, byte[] Figures) Make(Face[] faces)
    {
        var glyphs = faces.SelectMany(face => face.Glyphs).ToArray();
        var places = Packer.Pack([.. glyphs.Select(glyph => (glyph.Width, glyph.Height))]);
        if (places.Any(place => place.Page > 0))
            throw new InvalidOperationException("the letters need more than one page");
        return (Picture(glyphs, places), Figures(faces, places));
    }

    static unsafe byte[] Picture(Glyph[] glyphs, Packer.Place[] places)
    {
        var width = glyphs.Zip(places, (glyph, place) => place.X + glyph.Width).Max();
        var height = glyphs.Zip(places, (glyph, place) => place.Y + glyph.Height).Max();
        var pixels = new byte[width * height];
        foreach (var (glyph, place) in glyphs.Zip(places))
            for (var y = 0; y < glyph.Height; y++)
                glyph.Distances.AsSpan(y * glyph.Width, glyph.Width).CopyTo(pixels.AsSpan((place.Y + y) * width + place.X));
        fixed (byte* start = pixels)
        {
            using var picture = new SKPixmap(new SKImageInfo(width, height, SKColorType.Gray8, SKAlphaType.Opaque), (nint)start);
            using var file = picture.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Up, 6))!;
            return file.ToArray();
        }
    }

    static byte[] Figures(Face[] faces, Packer.Place[] places)
    {
        using var bytes = new MemoryStream();
        using (var json = new Utf8JsonWriter(bytes))
        {
            json.WriteStartObject();
            json.WriteNumber("size", Size);
            json.WriteNumber("spread", Spread);
            json.WriteString("channel", "red");
            json.WriteStartObject("fonts");
            var next = 0;
            foreach (var face in faces)
                Figures(json, face, places.AsSpan(next, face.Glyphs.Length), ref next);
            json.WriteEndObject();
            json.WriteEndObject();
        }
        return bytes.ToArray();
    }

    // Bearings lead from the pen to the upper left corner of the letter's rectangle, spread included, y up.
    static void Figures(Utf8JsonWriter json, Face face, ReadOnlySpan<Packer.Place> places, ref int next)
    {
        next += places.Length;
        json.WriteStartObject(face.Name);
        json.WriteNumber("ascent", Em(-face.Metrics.Ascent));
        json.WriteNumber("descent", Em(face.Metrics.Descent));
        json.WriteNumber("lineGap", Em(face.Metrics.Leading));
        json.WriteNumber("capHeight", Em(face.Metrics.CapHeight));
        json.WriteStartObject("glyphs");
        for (var i = 0; i < places.Length; i++)
        {
            var glyph = face.Glyphs[i];
            json.WriteStartArray(((int)glyph.Letter).ToString());
            foreach (var number in (ReadOnlySpan<int>)[places[i].X, places[i].Y, glyph.Width, glyph.Height])
                json.WriteNumberValue(number);
            foreach (var number in (ReadOnlySpan<float>)[glyph.Left, -glyph.Top, glyph.Advance])
                json.WriteNumberValue(Em(number));
            json.WriteEndArray();
        }
        json.WriteEndObject();
        json.WriteStartObject("kerning");
        foreach (var (left, right, shift) in Kerning.Of(face.File, [.. face.Glyphs.Select(glyph => glyph.Letter).Where(IsCommon)]))
            json.WriteNumber($"{(int)left},{(int)right}", MathF.Round(shift, 4));
        json.WriteEndObject();
        json.WriteEndObject();
    }

    static float Em(float pixels) => MathF.Round(pixels / Size, 5);

    // Pairs of rare letters would fill the file without ever being seen.
    static bool IsCommon(char letter) => letter is > ' ' and <= 'ÿ' or >= 'А' and <= 'я' or '–' or '—' or '’' or '“' or '”';
}
