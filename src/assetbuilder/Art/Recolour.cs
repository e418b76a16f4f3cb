/*
 * Rewrites the colours inside a text by pattern, without parsing the rest. Apply finds each
 * colour; Turn works out its hue, adds the angle for accents or for hull, and writes it back with
 * the same highest and lowest channel value.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Quorvane.AssetBuilder.Art;

/// <summary>A colour set: turns the hue of hull colours and of accents, each by its own angle in degrees.</summary>
readonly partial record struct Recolour(float Hull, float Accent)
{
    public bool Changes => Hull != 0 || Accent != 0;

    public static Recolour operator +(Recolour a, Recolour b) => new(a.Hull + b.Hull, a.Accent + b.Accent);

    /// <summary>Every six-digit colour in the text turned; shorter or longer ones stay.</summary>
    public string Apply(string text)
    {
        var set = this;
        return SixDigits().Replace(text, found => set.Turn(found.ValueSpan[1..]));
    }

    string Turn(ReadOnlySpan<char> digits)
    {
        var rgb = int.Parse(digits, NumberStyles.HexNumber, CultureInfo.InvariantCulture);
        float r = rgb >> 16, g = rgb >> 8 & 255, b = rgb & 255;
        var value = MathF.Max(r, MathF.Max(g, b));
        var spread = value - MathF.Min(r, MathF.Min(g, b));
        // Black gives 0 / 0, which is NaN and fails the comparisons in IsAccent; the spread of 0
        // then returns it as it came.
        var turn = IsAccent(spread / value, value / 255) ? Accent : Hull;
        if (spread == 0 || turn == 0)
            return $"#{digits}";

        // Hue counts in sixths of the circle, red 0, green 2, blue 4: #FF0000 turned by 120
        // degrees goes from 0 to 2 and becomes #00FF00.
        var hue = value == r ? (g - b) / spread : value == g ? 2 + (b - r) / spread : 4 + (r - g) / spread;
        hue = (hue + turn / 60) % 6;
        return $"#{Channel(5):X2}{Channel(3):X2}{Channel(1):X2}";

        int Channel(int shift)
        {
            // The 6 is added because % keeps the sign of a negative hue.
            var k = (shift + hue + 6) % 6;
            return (int)MathF.Round(value - spread * Math.Clamp(MathF.Min(k, 4 - k), 0, 1));
        }
    }

    static bool IsAccent(float saturation, float value) =>
        saturation >= 0.5f && value >= 0.3f || saturation >= 0.2f && value >= 0.95f;

    /// <summary>
    /// The test for a bracket spares references such as url(#aabbcc).
    /// </summary>
    [GeneratedRegex(@"(?<!\()#[0-9A-Fa-f]{6}(?![0-9A-Za-z_-])")]
    private static partial Regex SixDigits();
}
