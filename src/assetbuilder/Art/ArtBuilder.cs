/*
 * Makes the page files, art.json and icon.ico from the drawings below assets/art. Build draws the
 * sprites in parallel, splits them into groups, has Packer place each group, and writes the pages
 * that don't exist yet. The index follows only after the pages, and old pages go only after the
 * index, so art.json doesn't name a page before it is written or after it is deleted. A drawing
 * that fails is reported and replaced by the placeholder, so that one run can report several
 * problems.
 */
using System.IO;
using System.Linq;
using System.Text;
using System.Text.Json;
using System.Threading.Tasks;

namespace Quorvane.AssetBuilder.Art;

/// <summary>Drawings to sprites to pages, and art.json, which tells where each sprite lies.</summary>
static class ArtBuilder
{
    // Each takes up to 64 megabytes while it is written.
    const int PagesAtOnce = 3;

    const string Placeholder = """
        <svg xmlns="http://www.w3.org/2000/svg" width="100" height="100">
        <path d="M0 0H100V100H0Z" fill="#FF00FF"/><path d="M0 0L100 100M100 0L0 100" stroke="#FFFFFF" stroke-width="8"/>
        </svg>
        """;

    const string IconDrawing = "ships/10001/portrait", PlaceholderKey = "placeholder";

    /// <summary>
    /// Key is the cache key of the sprite, or PlaceholderKey if the drawing failed; it stands for
    /// the picture in the name of the page.
    /// </summary>
    sealed record Drawing(string Name, string Key, Sprite Sprite);

    /// <summary>
    /// X and Y are the corner of the sprite itself, inside its bleed.
    /// </summary>
    sealed record PlacedPage(string File, int Width, int Height, List<(Drawing Drawing, int X, int Y)> Content);

    public static void Build(string assets, string output, BuildCache cache, Problems problems)
    {
        var library = new DrawingLibrary(Path.Combine(assets, "art"), problems);
        var names = library.Names.ToArray();
        var drawings = new Drawing[names.Length];
        // Each thread fills only slot i, so the drawings stay in the order of their names
        // whichever is done first, and equal input is packed equally.
        Parallel.For(0, names.Length, i => drawings[i] = Make(library, names[i], cache, problems));

        // The position in this list is the page number that art.json uses, so nothing may reorder
        // it before WriteIndex.
        var pages = drawings.GroupBy(drawing => GroupOf(drawing.Name)).OrderBy(group => group.Key, StringComparer.Ordinal)
            .SelectMany(group => Arrange(group.Key, [.. group])).ToList();
        Parallel.ForEach(pages, new ParallelOptions { MaxDegreeOfParallelism = PagesAtOnce },
            page => Write(page, output));
        WriteIndex(pages, Path.Combine(output, "art.json"));
        // The icon is drawn from the text and not from the sprite. For a failed drawing the text
        // may throw again, so the placeholder takes its place.
        if (Array.Find(drawings, drawing => drawing.Name == IconDrawing) is { } icon)
            WholeFile.Write(Path.Combine(output, "icon.ico"), ProgramIcon.Draw(icon.Key == PlaceholderKey ? Placeholder : library.Text(icon.Name)));
        foreach (var old in Directory.GetFiles(output).Where(file => IsPage(file) && pages.All(page => page.File != Path.GetFileName(file))))
            File.Delete(old);
    }

    static Drawing Make(DrawingLibrary library, string name, BuildCache cache, Problems problems)
    {
        var file = $"art/{name}.svg";
        try
        {
            var text = library.Text(name);
            // The text already holds included drawings and colours, so a change to any of them
            // gives a new key, as does a new version of the rasteriser. Drawings with equal texts
            // share one cache entry.
            var key = BuildCache.Key(Rasteriser.Version, Encoding.UTF8.GetBytes(text));
            return new(name, key, Sprite.Load(cache.Get(key, () => Rasteriser.Draw(text).Save())));
        }
        catch (DrawingException e)
        {
            // The exception names its own place, which may be an included drawing or a list of
            // variants instead of this file.
            problems.Add(e.File, e.Line, e.Message);
        }
        catch (Exception e) when (e is not IOException)
        {
            // An IOException isn't caught here and ends the build, since it tells of the disk and
            // not of the drawing.
            problems.Add(file, 1, e.Message);
        }
        return new(name, PlaceholderKey, Rasteriser.Draw(Placeholder));
    }

    // Screens stand before the far textures of all worlds; the other drawings of a world are seen only there.
    static string GroupOf(string name) => name.Split('/') switch
    {
        ["terrain", "map", ..] or ["terrain", _, "far"] => "far",
        ["terrain", var theme, ..] => theme,
        _ => "main",
    };

    /// <summary>Whether any screen may show something of the page at any moment, so that it has to be ready all the time.</summary>
    static bool IsEverywhere(PlacedPage page) =>
        page.File.StartsWith("main-", StringComparison.Ordinal) || page.File.StartsWith("far-", StringComparison.Ordinal);

    static IEnumerable<PlacedPage> Arrange(string group, Drawing[] drawings)
    {
        // Each rectangle includes the bleed on both sides: with a bleed of 2, a sprite of 100 by
        // 50 would take 104 by 54.
        var places = Packer.Pack([.. drawings.Select(drawing =>
            (drawing.Sprite.Width + 2 * Page.Bleed, drawing.Sprite.Height + 2 * Page.Bleed))]);
        foreach (var page in Enumerable.Range(0, drawings.Length).GroupBy(i => places[i].Page).OrderBy(page => page.Key))
        {
            // Packer gives the corner of the rectangle with its bleed, so the sprite starts one
            // bleed further right and down.
            var content = page.Select(i => (drawings[i], places[i].X + Page.Bleed, places[i].Y + Page.Bleed)).ToList();
            // The page is cut to its content, so it may be smaller than the square that Packer
            // filled and need not be square itself.
            var width = content.Max(place => place.Item2 + place.Item1.Sprite.Width) + Page.Bleed;
            var height = content.Max(place => place.Item3 + place.Item1.Sprite.Height) + Page.Bleed;
            yield return new(FileName(group, page.Key, content), width, height, content);
        }
    }

    // The name holds a hash of the content: a page that exists is up to date, and art.json never meets a newer one.
    static string FileName(string group, int number, List<(Drawing Drawing, int X, int Y)> content)
    {
        // Names of drawings are left out: renaming one without changing the order or any place
        // keeps the page file, and only art.json changes.
        var text = string.Join('\n', content.Select(place => $"{place.Drawing.Key} {place.X} {place.Y}"));
        // Write skips a page whose name exists, so a change to the way pages are drawn or saved
        // needs another first argument here, or old files would stay in use.
        return $"{group}-{number}.{BuildCache.Key("page 3", Encoding.UTF8.GetBytes(text))[..8]}.pixels";
    }

    /// <summary>
    /// Matches names such as main-0.1A2B3C4D.pixels by their three parts with eight characters in
    /// the middle. The names art.json and icon.ico have two parts, so the cleaning in Build leaves
    /// them alone.
    /// </summary>
    static bool IsPage(string file) => Path.GetFileName(file).Split('.') is [_, { Length: 8 }, _];

    static void Write(PlacedPage page, string output)
    {
        var path = Path.Combine(output, page.File);
        if (File.Exists(path))
            return;
        var picture = new Page(page.Width, page.Height);
        foreach (var (drawing, x, y) in page.Content)
            picture.Add(drawing.Sprite, x, y);
        WholeFile.Write(path, picture.Save);
    }

    static void WriteIndex(List<PlacedPage> pages, string path)
    {
        WholeFile.Write(path, file =>
        {
            using var json = new Utf8JsonWriter(file);
            json.WriteStartObject();
            json.WriteStartArray("pages");
            foreach (var page in pages)
            {
                json.WriteStartObject();
                json.WriteString("file", page.File);
                json.WriteNumber("w", page.Width);
                json.WriteNumber("h", page.Height);
                // The property is written only if true; a reader has to take its absence as false.
                if (IsEverywhere(page))
                    json.WriteBoolean("everywhere", true);
                json.WriteEndObject();
            }
            json.WriteEndArray();
            json.WriteStartObject("art");
            // The number of a page is taken before the sorting, so it still points into the array
            // "pages" above.
            foreach (var (page, place) in pages.SelectMany((page, number) => page.Content.Select(place => (number, place)))
                .OrderBy(entry => entry.place.Drawing.Name, StringComparer.Ordinal))
            {
                var sprite = place.Drawing.Sprite;
                json.WriteStartArray(place.Drawing.Name);
                // A reader finds the values by position alone: nine whole numbers, then seven
                // fractions. A new value in between would shift all that follow.
                foreach (var number in (ReadOnlySpan<int>)[page, place.X, place.Y, sprite.Width, sprite.Height,
                    sprite.OffsetX, sprite.OffsetY, sprite.FullWidth, sprite.FullHeight])
                    json.WriteNumberValue(number);
                // Two decimals keep the file short: a pivot of 0.3333 becomes 0.33.
                foreach (var number in (ReadOnlySpan<float>)[sprite.PixelsPerUnit, sprite.PivotX, sprite.PivotY,
                    sprite.Borders.Left, sprite.Borders.Top, sprite.Borders.Right, sprite.Borders.Bottom])
                    json.WriteNumberValue(MathF.Round(number, 2));
                json.WriteEndArray();
            }
            json.WriteEndObject();
            json.WriteEndObject();
        });
    }
}
