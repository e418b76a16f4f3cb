using System.Globalization;
using System.Text;

namespace Quorvane.Engine;

/// <summary>Texts with places for values, and texts of other people inside our own.</summary>
public static class Markup
{
    /// <summary>Fills in the values; a pattern with a wrong place is returned as it is.</summary>
    public static string Format(string pattern, params object[] values)
    {
        try
        {
            return string.Format(CultureInfo.InvariantCulture, pattern, values);
        }
        catch (FormatException)
        {
            return pattern;
        }
    }

    /// <summary>Takes the meaning from all tags but the given icons.</summary>
    public static string Escape(string text, int firstIcon = 0, int lastIcon = -1)
    {
        var safe = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length; i++)
        {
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
        return end > 0 && from.StartsWith(start, StringComparison.OrdinalIgnoreCase)
            && int.TryParse(from[start.Length..end], NumberStyles.None, CultureInfo.InvariantCulture, out var icon) && icon >= first && icon <= last;
    }
}
