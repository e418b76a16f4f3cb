/*
 * Gives a test a temporary assets folder and reads back what ArtBuilder makes of it. Write and
 * Draw fill the folder, Build runs the builder and keeps the index and the problems, and Figures
 * and Pixel look things up in that index. So Build must run before either of them, and again after
 * each change. Dispose deletes sources, cache and output together.
 */
using System.IO;
using System.IO.Compression;
using System.Linq;
using System.Text.Json;
using Quorvane.AssetBuilder;
using Quorvane.AssetBuilder.Art;

namespace Quorvane.Tests.AssetBuilder;

/// <summary>A small assets folder of its own with what is built from it.</summary>
sealed class ArtFolder : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("quorvane-art-").FullName;
    JsonElement index;

    public string[] Problems { get; private set; } = [];

    public void Write(string file, string text)
    {
        var path = Path.Combine(folder, "assets", "art", file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    public void Draw(string name, string shapes, string attributes = "width=\"40\" height=\"40\"") =>
        Write(name + ".svg", $"<svg xmlns=\"http://www.w3.org/2000/svg\" {attributes}>\n{shapes}\n</svg>");

    public void Build()
    {
        var problems = new Problems();
        var output = Directory.CreateDirectory(Path.Combine(folder, "out")).FullName;
        // The cache folder outlives the call, so a second Build in the same test meets what the
        // first one stored.
        ArtBuilder.Build(Path.Combine(folder, "assets"), output, new BuildCache(Path.Combine(folder, "cache")), problems);
        Problems = problems.Lines();
        using var json = JsonDocument.Parse(File.ReadAllText(Path.Combine(output, "art.json")));
        // Cloned, because the elements of a JsonDocument can't be used once it is disposed.
        index = json.RootElement.Clone();
    }

    /// <summary>The drawing's line in the index, without its page and its place there.</summary>
    public float[] Figures(string name) => [.. Entry(name).Skip(3)];

    /// <summary>A pixel of the finished page, by its place in the whole drawing.</summary>
    public string Pixel(string name, int x, int y)
    {
        // An entry starts with page, x and y on the page, width and height, then the place of the
        // trimmed part in the whole drawing. With that part at 19, 29, the drawing's pixel 20, 30
        // is one right and one down from the sprite's corner on the page.
        var entry = Entry(name);
        var page = index.GetProperty("pages")[(int)entry[0]];
        var pixels = new byte[page.GetProperty("w").GetInt32() * page.GetProperty("h").GetInt32() * 4];
        using var packed = new BrotliStream(File.OpenRead(Path.Combine(folder, "out", page.GetProperty("file").GetString()!)), CompressionMode.Decompress);
        packed.ReadExactly(pixels);
        // The page must unpack to exactly four bytes for each pixel, with nothing after them.
        Assert.Equal(-1, packed.ReadByte());
        return Convert.ToHexString(pixels, (int)((entry[2] + y - entry[6]) * page.GetProperty("w").GetInt32() + entry[1] + x - entry[5]) * 4, 4);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    float[] Entry(string name) => [.. index.GetProperty("art").GetProperty(name).EnumerateArray().Select(number => number.GetSingle())];
}
