/*
 * Draws every glyph of the embedded fonts and of the script fonts found on the machine as a field
 * of distances, and writes one grey picture with a JSON file of its measures. Build reads the font
 * files and asks the cache first; only when a product is missing does Make run, which chooses the
 * scripts that fit, packs all glyphs and encodes both results. Glyphs and their places are matched
 * by position alone, so the order of faces and of glyphs within them must stay the same from
 * packing to writing.
 */
using System.IO;
using System.Linq;
using System.Text.Json;
using Quorvane.AssetBuilder.Art;
using SkiaSharp;

namespace Quorvane.AssetBuilder.Glyphs;

/// <summary>
/// All letters of the game's fonts as one picture of distances to their edges, which stays sharp at any size
/// and gives outlines and glow for free.
/// </summary>
static class GlyphBuilder
{
    /// <summary>
    /// Part of both cache keys: raise it whenever a change here, in Outline or in Kerning alters
    /// the result, or old pieces keep being served for the same font files.
    /// </summary>
    const string Version = "glyphs 2";
    /// <summary>
    /// Pixels to the em at which letters are drawn; Em divides by it.
    /// </summary>
    const int Size = 64;

    // A quarter of the letter's height: room for the outline of the smallest battle numbers.
    const int Spread = 16;

    /// <summary>Drawn as a box: it stands for every letter that no font has.</summary>
    const char Unknown = '\uFFFD';

    /// <summary>
    /// Names of embedded resources, and also the keys under which the faces appear in the JSON.
    /// </summary>
    static readonly string[] fonts = ["Black", "Medium"];

    /// <param name="Letter">In the font of a script, the number of the glyph.</param>
    internal sealed record Glyph(char Letter, float Advance, int Left, int Top, int Width, int Height, byte[] Distances);

    /// <summary>
    /// Kerning shifts are in em already, while the metrics and glyph measures are in pixels at
    /// Size.
    /// </summary>
    internal sealed record Face(string Name, SKFontMetrics Metrics, Glyph[] Glyphs, (char Left, char Right, float Shift)[] Kerning);

    /// <summary>The font files from which the letters of most languages are drawn.</summary>
    public static IEnumerable<byte[]> OwnFonts => fonts.Select(Read);

    /// <summary>Answers the scripts that the machine has a font for, but the page no room.</summary>
    public static string[] Build(string output, BuildCache cache)
    {
        // Scripts without a font on this machine drop out here and are not among the names
        // answered.
        var scripts = ScriptFont.All.Select(script => (Script: script, File: script.FindFile())).Where(one => one.File != null).ToArray();
        // The own fonts come first, then the scripts in their order. Each Zip and Skip below
        // relies on this, and so do the cache keys.
        byte[][] files = [.. OwnFonts, .. scripts.Select(one => File.ReadAllBytes(one.File!))];
        foreach (var (one, file) in scripts.Zip(files.Skip(fonts.Length)))
            WholeFile.Write(Path.Combine(output, "fonts", one.Script.Name + ".ttf"), file);
        // Picture and figures come from the same packing, so one Make serves both, and it runs
        // only if the cache lacks either.
        var built = new Lazy<(byte[] Picture, byte[] Figures)>(() =>
            Make([.. fonts.Zip(files, Load)], [.. scripts.Zip(files.Skip(fonts.Length), (one, file) => Load(one.Script, file))]));
        WholeFile.Write(Path.Combine(output, "glyphs.png"), cache.Get(BuildCache.Key(Version + " picture", files), () => built.Value.Picture));
        var figures = cache.Get(BuildCache.Key(Version + " figures", files), () => built.Value.Figures);
        WholeFile.Write(Path.Combine(output, "glyphs.json"), figures);
        using var json = JsonDocument.Parse(figures);
        // The answer is read from the figures and not from Make, so it is also right when both
        // pieces came from the cache.
        return [.. scripts.Select(one => one.Script.Name).Where(name => !json.RootElement.GetProperty("fonts").TryGetProperty(name, out _))];
    }

    static byte[] Read(string font)
    {
        // ReadExactly fills the whole array or throws; a single Read may stop early.
        using var resource = typeof(GlyphBuilder).Assembly.GetManifestResourceStream(font)!;
        var bytes = new byte[resource.Length];
        resource.ReadExactly(bytes);
        return bytes;
    }

    static Face Load(string name, byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var typeface = SKTypeface.FromData(data);
        using var font = Open(typeface);
        // The range ends just before Unknown, so the box is added once, as the last glyph, even if
        // the font has that letter.
        var letters = Enumerable.Range(' ', Unknown - ' ').Where(font.ContainsGlyph).Select(letter => (char)letter).ToArray();
        Glyph[] glyphs = [.. letters.AsParallel().AsOrdered().Select(letter => Draw(font, letter, font.GetGlyph(letter))), DrawBox(font.Metrics.CapHeight)];
        return new(name, font.Metrics, glyphs, [.. Kerning.Of(file, [.. letters.Where(IsCommon)])]);
    }

    static Face Load(ScriptFont script, byte[] file)
    {
        using var data = SKData.CreateCopy(file);
        using var typeface = SKTypeface.FromData(data);
        using var font = Open(typeface);
        // The number of the glyph travels in the Letter field, since joined forms have no letter
        // of their own. Scripts get neither a box nor kerning.
        return new(script.Name, font.Metrics, [.. script.UsedGlyphs(file).AsParallel().AsOrdered().Select(number => Draw(font, (char)number, number))], []);
    }

    /// <summary>
    /// Without hinting or rounded widths the outlines and advances stay in proportion at every size
    /// they are later scaled to.
    /// </summary>
    static SKFont Open(SKTypeface typeface) => new(typeface, Size) { Hinting = SKFontHinting.None, LinearMetrics = true, Subpixel = true };

    static Glyph DrawBox(float height)
    {
        // The inner rectangle runs the opposite way round and so cuts a hole, leaving walls 5
        // pixels thick: the outer one spans 5 to 35 across, the inner one 10 to 30.
        using var box = SKPath.ParseSvgPathData(FormattableString.Invariant($"M5 0 v{-height} h30 v{height} z M10 -5 h20 v{10 - height} h-20 z"));
        return Draw(Unknown, box, 40);
    }

    static Glyph Draw(SKFont font, char letter, ushort number)
    {
        using var path = font.GetGlyphPath(number);
        return Draw(letter, path, font.GetGlyphWidths([number])[0]);
    }

    static Glyph Draw(char letter, SKPath? path, float advance)
    {
        // A space has no outline but still moves the pen. It keeps its entry with an empty
        // rectangle, so positions in the lists still agree.
        if (path == null || path.IsEmpty)
            return new(letter, advance, 0, 0, 0, 0, []);
        var outline = new Outline(path);
        // Bounds are rounded outwards to whole pixels and widened by the spread, so the distances
        // can fade out fully. An outline from 3.4 to 30.2 gives left 3 - 16 = -13 and width 31 +
        // 16 + 13 = 60.
        var left = (int)MathF.Floor(outline.Least.X) - Spread;
        var top = (int)MathF.Floor(outline.Least.Y) - Spread;
        var width = (int)MathF.Ceiling(outline.Most.X) + Spread - left;
        var height = (int)MathF.Ceiling(outline.Most.Y) + Spread - top;
        return new(letter, advance, left, top, width, height, outline.Distances(left, top, width, height, Spread));
    }

    static (byte[] Picture, byte[] Figures) Make(Face[] faces, Face[] scripts)
    {
        // Must come before packing: the places have to belong to exactly the faces that are
        // written.
        faces = Fitting(faces, scripts);
        var places = Pack(faces);
        return (Picture([.. faces.SelectMany(face => face.Glyphs)], places), Figures(faces, places));
    }

    /// <summary>The faces, and those of the scripts that fit on one page with them: how many glyphs a script takes depends on the machine's font.</summary>
    internal static Face[] Fitting(Face[] faces, Face[] scripts) =>
        scripts.Aggregate(faces, (kept, script) => Pack([.. kept, script]).Any(place => place.Page > 0) ? kept : [.. kept, script]);

    /// <summary>
    /// Flattens the glyphs face by face; Picture and Figures walk through the places in the same
    /// order.
    /// </summary>
    static Packer.Place[] Pack(Face[] faces) =>
        Packer.Pack([.. faces.SelectMany(face => face.Glyphs).Select(glyph => (glyph.Width, glyph.Height))]);

    static unsafe byte[] Picture(Glyph[] glyphs, Packer.Place[] places)
    {
        // The picture is only as large as the farthest right and lower edges need.
        var width = glyphs.Zip(places, (glyph, place) => place.X + glyph.Width).Max();
        var height = glyphs.Zip(places, (glyph, place) => place.Y + glyph.Height).Max();
        var pixels = new byte[width * height];
        foreach (var (glyph, place) in glyphs.Zip(places))
            for (var y = 0; y < glyph.Height; y++)
                glyph.Distances.AsSpan(y * glyph.Width, glyph.Width).CopyTo(pixels.AsSpan((place.Y + y) * width + place.X));
        fixed (byte* start = pixels)
        {
            // The pixmap reads the pinned array in place, so encoding has to finish inside the
            // fixed block.
            using var picture = new SKPixmap(new SKImageInfo(width, height, SKColorType.Gray8, SKAlphaType.Opaque), (nint)start);
            using var file = picture.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Up, 6))!;
            return file.ToArray();
        }
    }

    static byte[] Figures(Face[] faces, Packer.Place[] places)
    {
        using var bytes = new MemoryStream();
        // The writer must be disposed of before the bytes are taken, because it holds back output
        // until then.
        using (var json = new Utf8JsonWriter(bytes))
        {
            json.WriteStartObject();
            json.WriteNumber("size", Size);
            json.WriteNumber("spread", Spread);
            json.WriteString("channel", "red");
            json.WriteStartObject("fonts");
            // Where the next face's places begin. The span is cut with the old value before the
            // call moves it on.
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
        // Skia counts y downwards, so its ascent is negative; the file wants it positive.
        json.WriteNumber("ascent", Em(-face.Metrics.Ascent));
        json.WriteNumber("descent", Em(face.Metrics.Descent));
        json.WriteNumber("lineGap", Em(face.Metrics.Leading));
        json.WriteNumber("capHeight", Em(face.Metrics.CapHeight));
        json.WriteStartObject("glyphs");
        for (var i = 0; i < places.Length; i++)
        {
            var glyph = face.Glyphs[i];
            // The key is the character's code, or the glyph's number in a script's font. Seven
            // values follow: x, y, width and height in pixels of the picture, then left bearing,
            // top bearing and advance in em.
            json.WriteStartArray(((int)glyph.Letter).ToString());
            foreach (var number in (ReadOnlySpan<int>)[places[i].X, places[i].Y, glyph.Width, glyph.Height])
                json.WriteNumberValue(number);
            foreach (var number in (ReadOnlySpan<float>)[glyph.Left, -glyph.Top, glyph.Advance])
                json.WriteNumberValue(Em(number));
            json.WriteEndArray();
        }
        json.WriteEndObject();
        json.WriteStartObject("kerning");
        foreach (var (left, right, shift) in face.Kerning)
            json.WriteNumber($"{(int)left},{(int)right}", MathF.Round(shift, 4));
        json.WriteEndObject();
        json.WriteEndObject();
    }

    /// <summary>
    /// The box's advance of 40 pixels becomes 40 / 64 = 0.625.
    /// </summary>
    static float Em(float pixels) => MathF.Round(pixels / Size, 5);

    // Pairs of rare letters would fill the file without ever being seen.
    static bool IsCommon(char letter) => letter is > ' ' and <= 'ÿ' or >= 'А' and <= 'я' or '–' or '—' or '’' or '“' or '”';
}
