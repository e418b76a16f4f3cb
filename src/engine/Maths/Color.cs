/*
 * Holds a colour as four floats and derives new ones from it without changing it. Hex goes through
 * Rgba, which splits a packed number into channels.
 */
namespace Quorvane.Engine;

/// <summary>Red, green, blue and alpha from 0 to 1, not premultiplied.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    /// <summary>
    /// Clear is white without alpha, so blending from White to Clear fades without darkening:
    /// halfway is (1, 1, 1, 0.5).
    /// </summary>
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(1, 1, 1, 0);

    /// <summary>From RRGGBB or RRGGBBAA, with or without a leading #.</summary>
    public static Color Hex(string hex)
    {
        var digits = hex.AsSpan().TrimStart('#');
        var value = Convert.ToUInt32(digits.ToString(), 16);
        // Without alpha digits the number moves up a byte and becomes opaque: FF8000 turns into
        // FF8000FF.
        if (digits.Length <= 6)
            value = value << 8 | 255;
        return Rgba(value);
    }

    /// <summary>From 0xRRGGBBAA.</summary>
    public static Color Rgba(uint value) => new((value >> 24) / 255f, (value >> 16 & 255) / 255f, (value >> 8 & 255) / 255f, (value & 255) / 255f);

    public Color WithAlpha(float alpha) => this with { A = alpha };
    public Color Faded(float by) => this with { A = A * by };
    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Lerp(Color a, Color b, float t)
    {
        // Keeps the blend between a and b.
        t = Math.Clamp(t, 0, 1);
        return new Color(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);
    }
}
