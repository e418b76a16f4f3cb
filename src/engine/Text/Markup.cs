/*
 * Breaks tags by putting a zero-width space after '<', except where IsIcon finds a sprite tag
 * numbered within the given range.
 */
using System.Globalization;
using System.Text;

namespace Quorvane.Engine;

/// <summary>Texts of other people inside our own.</summary>
public static class Markup
{
    /// <summary>Takes the meaning from all tags but the given icons.</summary>
    public static string Escape(string text, int firstIcon = 0, int lastIcon = -1)
    {
        var safe = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            // With icons 0 to 3, "<sprite=2>" stays whole, while "<sprite=4>" and "<b>" are
            // broken.
            if (text[i] != '<' || IsIcon(text.AsSpan(i), firstIcon, lastIcon))
                safe.Append(text[i]);
            else
                safe.Append("<\u200B");
        }
        return safe.ToString();
    }

    static bool IsIcon(ReadOnlySpan<char> from, int first, int last)
    {
        const string start = "<sprite=";
        var end = from.IndexOf('>');
        // The start has no '>', so once it matches, end is at least 8 and the slice is valid. Only
        // digits parse: "+2" or " 2" fails.
        return end > 0 && from.StartsWith(start, StringComparison.OrdinalIgnoreCase)
            && int.TryParse(from[start.Length..end], NumberStyles.None, CultureInfo.InvariantCulture, out var icon) && icon >= first && icon <= last;
    }
}
