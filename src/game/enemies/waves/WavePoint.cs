/*
 * Reads numbers with the invariant culture, so a file means the same under any system language;
 * TryRead cuts off the angle at the @ first, then splits the place at its comma.
 */
using System.Globalization;

namespace Quorvane.Enemies;

/// <summary>A place as it stands in files: "x,y" or "x,y@angle".</summary>
public readonly record struct WavePoint(Vector2 Place, float Angle = 0)
{
    public static bool TryRead(ReadOnlySpan<char> text, out WavePoint point)
    {
        point = default;
        var angle = 0f;
        var at = text.IndexOf('@');
        if (at >= 0 && !TryNumber(text[(at + 1)..], out angle))
            return false;
        var places = at < 0 ? text : text[..at];
        var comma = places.IndexOf(',');
        // A second comma stays in the part for y and fails there, so "1,2,3" is refused.
        if (comma < 0 || !TryNumber(places[..comma], out var x) || !TryNumber(places[(comma + 1)..], out var y))
            return false;
        point = new WavePoint(new Vector2(x, y), angle);
        return true;
    }

    /// <summary>
    /// Exponents, blanks and thousands separators are not allowed: "1e3" fails.
    /// </summary>
    public static bool TryNumber(ReadOnlySpan<char> text, out float number) =>
        float.TryParse(text, NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out number);
}
