/*
 * Turns art.json into ArtPage and Art objects and puts them into Assets, pages under their file
 * path and drawings under their entry name. Pages are read first, because a drawing names its page
 * by its index in that list. Without the index file nothing is loaded.
 */
using System.IO;
using System.Text.Json;

namespace Quorvane.Engine;

/// <summary>Reads where every drawing lies on the atlas pages.</summary>
static class ArtLoader
{
    public static void Load(string folder)
    {
        var index = Path.Combine(folder, "art.json");
        if (!File.Exists(index))
            return;
        using var json = JsonDocument.Parse(File.ReadAllBytes(index));
        var pages = new List<ArtPage>();
        foreach (var page in json.RootElement.GetProperty("pages").EnumerateArray())
        {
            pages.Add(new ArtPage
            {
                File = Path.Combine(folder, page.GetProperty("file").GetString()!),
                Width = page.GetProperty("w").GetInt32(),
                Height = page.GetProperty("h").GetInt32(),
                IsEverywhere = page.TryGetProperty("everywhere", out _),
            });
            Assets.Put(pages[^1].File!, pages[^1]);
        }
        // One buffer serves all entries and isn't cleared between them, so each entry must bring
        // exactly sixteen numbers, in the order used below; a seventeenth would throw.
        Span<float> n = stackalloc float[16];
        foreach (var entry in json.RootElement.GetProperty("art").EnumerateObject())
        {
            var count = 0;
            foreach (var number in entry.Value.EnumerateArray())
                n[count++] = number.GetSingle();
            // The key stays whole while Name keeps what follows the last slash:
            // "ships/10001/portrait" gives "portrait".
            Assets.Put(entry.Name, new Art
            {
                Name = entry.Name[(entry.Name.LastIndexOf('/') + 1)..],
                Page = pages[(int)n[0]],
                Place = new Vector2(n[1], n[2]),
                TrimmedSize = new Vector2(n[3], n[4]),
                TrimmedAt = new Vector2(n[5], n[6]),
                Pixels = new Vector2(n[7], n[8]),
                PixelsPerUnit = n[9],
                Pivot = new Vector2(n[10], n[11]),
                Border = new Edges(n[12], n[13], n[14], n[15]),
            });
        }
    }
}
