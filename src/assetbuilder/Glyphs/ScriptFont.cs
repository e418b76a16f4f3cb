using System.IO;
using System.Linq;
using HarfBuzzSharp;

namespace Quorvane.AssetBuilder.Glyphs;

/// <summary>A script that the game's own font lacks: where the machine keeps a font for it, and which letters and marks it is written with.</summary>
sealed record ScriptFont(string Name, string Letters, string Marks, string Words, params string[] Files)
{
    const string Joiner = "\u200D";

    public static readonly ScriptFont[] All =
    [
        new("Arabic", Range('\u0621', '\u063A') + Range('\u0640', '\u064A') + Range('\u0660', '\u066C') + Range('\u06F0', '\u06F9') + "،؛؟۔ٱپچژکگیڤٹڈڑںھہۂے",
            Range('\u064B', '\u0655') + "\u0670", "الله لله", "NotoSansArabic-Bold.ttf", "segoeuib.ttf", "Tahoma Bold.ttf", "tahomabd.ttf"),
        new("Thai", Range('\u0E01', '\u0E30') + "\u0E32" + Range('\u0E3F', '\u0E46') + Range('\u0E4F', '\u0E5B'),
            "\u0E31" + Range('\u0E33', '\u0E3A') + Range('\u0E47', '\u0E4E'), "", "NotoSansThai-Bold.ttf", "LeelaUIb.ttf", "Tahoma Bold.ttf", "tahomabd.ttf"),
    ];

    /// <summary>Where Debian, other Linux systems, Windows and macOS keep their fonts; QUORVANE_FONTS names another folder instead.</summary>
    static string[] Folders => Environment.GetEnvironmentVariable("QUORVANE_FONTS") is { Length: > 0 } chosen ? [chosen] :
    [
        "/usr/share/fonts/truetype/noto", "/usr/share/fonts/noto", "/usr/share/fonts/google-noto",
        Environment.GetFolderPath(Environment.SpecialFolder.Fonts), "/System/Library/Fonts/Supplemental",
    ];

    /// <summary>Null when the machine has none.</summary>
    public string? FindFile() => Files.SelectMany(file => Folders.Select(folder => Path.Combine(folder, file))).FirstOrDefault(File.Exists);

    /// <summary>The glyphs that shaping makes of the letters: alone, joined, in pairs and under marks. A whole font would not fit the page.</summary>
    public unsafe ushort[] UsedGlyphs(byte[] fontFile)
    {
        fixed (byte* start = fontFile)
        {
            using var blob = new Blob((nint)start, fontFile.Length, MemoryMode.Duplicate);
            return UsedGlyphs(blob);
        }
    }

    ushort[] UsedGlyphs(Blob blob)
    {
        using var face = new Face(blob, 0);
        using var font = new Font(face);
        using var buffer = new HarfBuzzSharp.Buffer();
        var used = new SortedSet<ushort>();
        foreach (var letter in Letters)
        {
            var samples = Letters.Select(next => $"{letter}{next}").Append($"{letter}")
                .Concat(Marks.SelectMany(mark => Marks.Select(second => $"{letter}{mark}{second}").Append($"{letter}{mark}")));
            Shape(string.Join(' ', samples.Select(one => $"{one} {Joiner}{one} {one}{Joiner} {Joiner}{one}{Joiner}")));
        }
        Shape(Marks + " " + Words);
        used.Remove(0);
        return [.. used];

        void Shape(string text)
        {
            buffer.ClearContents();
            buffer.AddUtf16(text);
            buffer.Script = Script.Parse(Name[..4]);
            buffer.Direction = buffer.Script.HorizontalDirection;
            font.Shape(buffer);
            foreach (var glyph in buffer.GetGlyphInfoSpan())
                used.Add((ushort)glyph.Codepoint);
        }
    }

    static string Range(char first, char last) => string.Concat(Enumerable.Range(first, last - first + 1).Select(letter => (char)letter));
}
