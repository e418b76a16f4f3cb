using System.IO;
using System.Text.Json;

namespace Quorvane.Engine;

/// <summary>The fonts of the glyph atlas. Measures are known without a window.</summary>
public static class Fonts
{
    const string Usual = "Medium";

    static readonly Dictionary<string, Font> all = [];
    static readonly Dictionary<Script, ShapedFont> shaped = [];
    static ArtPage? page;

    /// <summary>How far a distance of 1 in the atlas reaches, in heights of the letters.</summary>
    internal static float Reach { get; private set; } = 0.5f;
    internal static ArtPage Page => page ??= new ArtPage { Width = 1, Height = 1, IsLetters = true };

    internal static Font Get(string weight) => all.TryGetValue(weight, out var font) || all.TryGetValue(Usual, out font) ? font : Font.Empty;

    /// <summary>Whether the game can show a letter.</summary>
    public static bool Has(char letter) => all.Count == 0 ? letter >= ' ' : Shaped(letter)?.Has(letter) ?? Get(Usual).Has(letter);

    /// <summary>Whether the machine on which the game was built had a font for it.</summary>
    public static bool Has(Script script) => script == Script.Plain || shaped.ContainsKey(script);

    /// <summary>Null for plain letters, and where the font is missing.</summary>
    internal static ShapedFont? Shaped(char letter) => Scripts.Of(letter) is not Script.Plain and var script ? shaped.GetValueOrDefault(script) : null;

    internal static void Load(string folder)
    {
        all.Clear();
        shaped.Clear();
        page = null;
        var index = Path.Combine(folder, "glyphs.json");
        if (!File.Exists(index))
            return;
        using var json = JsonDocument.Parse(File.ReadAllBytes(index));
        var size = json.RootElement.GetProperty("size").GetSingle();
        var spread = json.RootElement.GetProperty("spread").GetSingle();
        Reach = 2 * spread / size;
        var file = Path.Combine(folder, "glyphs.png");
        var head = new byte[24];
        using (var image = File.OpenRead(file))
            image.ReadExactly(head);
        var (width, height) = ImageHeader.SizeOf(head)!.Value;
        page = new ArtPage { File = file, Width = width, Height = height, IsLetters = true, Spread = spread };
        foreach (var font in json.RootElement.GetProperty("fonts").EnumerateObject())
        {
            if (Enum.TryParse<Script>(font.Name, out var script))
                shaped[script] = new ShapedFont(new Font(font.Value, size, page), Path.Combine(folder, "fonts", font.Name + ".ttf"));
            else
                all[font.Name] = new Font(font.Value, size, page);
        }
    }
}
