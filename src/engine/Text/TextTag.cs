/*
 * Decides whether a text begins with a known tag, what it asks for and how many letters it takes
 * up. TextLayout acts on the tag, while ReadingOrder only needs its length and whether it is an
 * icon; as both use Read, they agree on which letters are text. When Read returns false, they
 * treat the "<" as an ordinary letter and go on behind it.
 */
using System.Globalization;

namespace Quorvane.Engine;

enum TextTagKind { Icon, Color, Size, EndColor, EndSize }

/// <summary>A tag inside a text; anything that is not a known tag is shown as written.</summary>
readonly record struct TextTag(TextTagKind Kind, int Length, float Number = 0, Color Color = default)
{
    /// <summary>
    /// A name that is not listed makes the whole tag show as written.
    /// </summary>
    static readonly (string Name, Color Color)[] colors =
    [
        ("white", Color.White), ("black", Color.Black), ("red", Color.Hex("FF0000")), ("green", Color.Hex("008000")), ("lime", Color.Hex("00FF00")),
        ("blue", Color.Hex("0000FF")), ("yellow", Color.Hex("FFFF00")), ("orange", Color.Hex("FFA500")), ("cyan", Color.Hex("00FFFF")),
        ("magenta", Color.Hex("FF00FF")), ("purple", Color.Hex("800080")), ("grey", Color.Hex("808080")), ("gray", Color.Hex("808080")),
    ];

    /// <summary>Reads the tag with which a text begins.</summary>
    public static bool Read(ReadOnlySpan<char> text, out TextTag tag)
    {
        tag = default;
        var end = text.IndexOf('>');
        // Covers a missing ">", one at the start and the empty "<>". An empty text stops here too,
        // before its first letter is looked at.
        if (end < 2 || text[0] != '<')
            return false;
        var inside = text[1..end];
        // Counts both brackets: "<size=20>" is 9 long.
        var length = end + 1;
        if (inside.Equals("/color", StringComparison.OrdinalIgnoreCase))
            tag = new TextTag(TextTagKind.EndColor, length);
        else if (inside.Equals("/size", StringComparison.OrdinalIgnoreCase))
            tag = new TextTag(TextTagKind.EndSize, length);
        else if (Value(inside, "sprite=") is { IsEmpty: false } icon)
        {
            // Digits only: a sign, a space or a number too large for an int fails, so an icon
            // number is never negative.
            if (!int.TryParse(icon, NumberStyles.None, CultureInfo.InvariantCulture, out var number))
                return false;
            tag = new TextTag(TextTagKind.Icon, length, number);
        }
        else if (Value(inside, "size=") is { IsEmpty: false } size)
        {
            // "1.5" passes, but "-5" and "1e3" do not.
            if (!float.TryParse(size, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var number))
                return false;
            tag = new TextTag(TextTagKind.Size, length, number);
        }
        else if (Value(inside, "color=") is { IsEmpty: false } name)
        {
            if (!ReadColor(name, out var color))
                return false;
            tag = new TextTag(TextTagKind.Color, length, 0, color);
        }
        // Still 0 when no branch matched, which includes a tag with nothing behind its "=".
        return tag.Length > 0;
    }

    /// <summary>
    /// Empty both when the start differs and when nothing follows it; Read treats the two alike.
    /// </summary>
    static ReadOnlySpan<char> Value(ReadOnlySpan<char> inside, ReadOnlySpan<char> start) =>
        inside.StartsWith(start, StringComparison.OrdinalIgnoreCase) ? inside[start.Length..] : default;

    static bool ReadColor(ReadOnlySpan<char> text, out Color color)
    {
        color = default;
        // The caller has ruled out an empty text, so there is a first letter.
        if (text[0] == '#')
        {
            if (text.Length is not (7 or 9) || !uint.TryParse(text[1..], NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var value))
                return false;
            // Six digits lack the opacity, so full opacity is added as the lowest byte: "#FF8000"
            // becomes FF8000FF.
            if (text.Length == 7)
                value = value << 8 | 255;
            color = Color.Rgba(value);
            return true;
        }
        foreach (var (name, known) in colors)
        {
            if (!text.Equals(name, StringComparison.OrdinalIgnoreCase))
                continue;
            color = known;
            return true;
        }
        return false;
    }
}
