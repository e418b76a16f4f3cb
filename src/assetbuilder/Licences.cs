using System.Buffers.Binary;
using System.IO;
using System.Linq;
using System.Text;
using System.Xml.Linq;

namespace Quorvane.AssetBuilder;

/// <summary>
/// The licence notices of what a published folder carries: those that packages bring along, the text of the licence that a package
/// only names, and what fonts say about themselves. Equal texts appear once.
/// </summary>
static class Licences
{
    const int Copyright = 0, FontName = 4, FontLicence = 13;

    static readonly string[] notices = ["LICEN*", "NOTICE*", "THIRD*PARTY*", "COPYING*"];
    static readonly string rule = new('-', 80);

    /// <param name="Owner">What the text holds for, with its copyright.</param>
    readonly record struct Notice(string Owner, string Text);

    /// <param name="published">Files of packages, where the machine keeps them, and fonts. Files of neither are passed over.</param>
    public static string Gather(IEnumerable<string> published)
    {
        var files = published.ToLookup(file => Path.GetExtension(file).Equals(".ttf", StringComparison.OrdinalIgnoreCase));
        var found = files[false].Select(PackageOf).OfType<string>().Distinct().SelectMany(OfPackage)
            .Concat(Glyphs.GlyphBuilder.OwnFonts.Concat(files[true].Select(File.ReadAllBytes)).Select(OfFont));
        var text = new StringBuilder();
        foreach (var same in found.GroupBy(notice => notice.Text, notice => notice.Owner).OrderBy(same => same.Min(), StringComparer.OrdinalIgnoreCase))
            text.AppendJoin('\n', same.Distinct().Order(StringComparer.OrdinalIgnoreCase)).Append($"\n\n{same.Key}\n\n{rule}\n\n");
        return text.ToString();
    }

    /// <summary>The file that describes the package to which a file belongs; null for other files.</summary>
    static string? PackageOf(string file)
    {
        for (var folder = Path.GetDirectoryName(file); folder != null; folder = Path.GetDirectoryName(folder))
            if (Directory.Exists(folder) && Directory.EnumerateFiles(folder, "*.nuspec").FirstOrDefault() is { } found)
                return found;
        return null;
    }

    static IEnumerable<Notice> OfPackage(string description)
    {
        var about = XDocument.Load(description).Descendants().Where(element => !element.HasElements)
            .GroupBy(element => element.Name.LocalName).ToDictionary(same => same.Key, same => same.First().Value);
        var owner = $"{about["id"]} {about["version"]}: {about.GetValueOrDefault("copyright") ?? about["authors"]}";
        var brought = notices.SelectMany(name => Directory.EnumerateFiles(Path.GetDirectoryName(description)!, name,
            new EnumerationOptions { MatchCasing = MatchCasing.CaseInsensitive })).ToArray();
        foreach (var file in brought)
            yield return new(owner, Tidy(File.ReadAllText(file)));
        if (brought.Any(file => Path.GetFileName(file).StartsWith("LICEN", StringComparison.OrdinalIgnoreCase)))
            yield break;
        foreach (var licence in about.GetValueOrDefault("license", "none").Split(" AND "))
            yield return new(owner, Text(licence) ?? throw new InvalidDataException($"{about["id"]} brings no text of its licence, {licence}"));
    }

    static Notice OfFont(byte[] font)
    {
        var licence = Name(font, FontLicence);
        return new($"{Name(font, FontName)}: {Name(font, Copyright)}", licence.Contains("SIL Open Font License") ? Text("OFL-1.1")! : licence);
    }

    /// <summary>What a font says about itself, in English.</summary>
    static string Name(ReadOnlySpan<byte> font, int what)
    {
        const int Head = 12, Entry = 16, Record = 12, Windows = 3, English = 0x409;
        var place = Head;
        while (!font.Slice(place, 4).SequenceEqual("name"u8))
            place += Entry;
        var table = font[BinaryPrimitives.ReadInt32BigEndian(font[(place + 8)..])..];
        for (var i = 0; i < Number(table, 2); i++)
        {
            var record = table.Slice(6 + i * Record, Record);
            if (Number(record, 0) == Windows && Number(record, 4) == English && Number(record, 6) == what)
                return Tidy(Encoding.BigEndianUnicode.GetString(table.Slice(Number(table, 4) + Number(record, 10), Number(record, 8))));
        }
        return "";

        static int Number(ReadOnlySpan<byte> bytes, int at) => BinaryPrimitives.ReadUInt16BigEndian(bytes[at..]);
    }

    static string? Text(string licence)
    {
        using var resource = typeof(Licences).Assembly.GetManifestResourceStream($"Licences.{licence}");
        return resource == null ? null : Tidy(new StreamReader(resource).ReadToEnd());
    }

    static string Tidy(string text) => text.ReplaceLineEndings("\n").Trim('\n', ' ', '\uFEFF');
}
