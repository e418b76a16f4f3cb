/*
 * Reads size, grid and data- attributes from the SVG text, paints it at full size and cuts out
 * what is visible. Draw checks the figures first, so that a bad one fails before anything is
 * painted, then passes the pixels of Paint through Trim and Cut and packs them into a Sprite.
 * Pivot and borders come in units of the drawing's grid and are turned into pixels here. A drawing
 * that fails one of the checks ends in a FormatException.
 */
using System.Globalization;
using System.Linq;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Quorvane.AssetBuilder.Art;

/// <summary>Turns the complete text of a drawing into a trimmed sprite.</summary>
static class Rasteriser
{
    /// <summary>Part of the cache key: count up when the same text gives other pixels or figures than before.</summary>
    public const string Version = "sprite 1";

    const int LargestSide = 4092;
    const float UsualPixelsPerUnit = 100;

    // Glow fades out over many pixels that nobody can see.
    const byte VisibleAlpha = 2;

    public static Sprite Draw(string text)
    {
        var root = XElement.Parse(text);
        var width = Numbers(root, "width", 1)?[0] ?? throw new FormatException("the drawing has no width");
        var height = Numbers(root, "height", 1)?[0] ?? throw new FormatException("the drawing has no height");
        // A part of a pixel takes a whole one: 10.2 becomes 11. The exact width still serves for
        // the scale and the pivot.
        var fullWidth = (int)MathF.Ceiling(width);
        var fullHeight = (int)MathF.Ceiling(height);
        if (fullWidth is < 1 or > LargestSide || fullHeight is < 1 or > LargestSide)
            throw new FormatException($"a drawing of {width} x {height} pixels doesn't fit a page");

        // The grid of the drawing keeps its proportions and sits in the middle, as the rasteriser places it.
        var grid = Numbers(root, "viewBox", 4) ?? [0, 0, width, height];
        // For 200 x 100 pixels and a grid of 0 0 50 50 the scale is 2, left is 50 and top is 0, so
        // a pivot of 25,25 lands at 100,50, the middle.
        var scale = MathF.Min(width / grid[2], height / grid[3]);
        var left = (width - grid[2] * scale) / 2 - grid[0] * scale;
        var top = (height - grid[3] * scale) / 2 - grid[1] * scale;
        var pivot = Numbers(root, "data-pivot", 2);
        var nine = Numbers(root, "data-nine", 4);
        var borders = nine == null ? default : new SliceBorders(nine[0] * scale, nine[1] * scale, nine[2] * scale, nine[3] * scale);
        if (borders.Left + borders.Right > fullWidth || borders.Top + borders.Bottom > fullHeight)
            throw new FormatException("the slice borders are wider than the drawing");

        var pixels = Paint(text, fullWidth, fullHeight);
        // Slices are cut from the whole drawing, so its borders stay.
        var part = nine != null ? (X: 0, Y: 0, Width: fullWidth, Height: fullHeight) : Trim(pixels, fullWidth, fullHeight);
        // The pivot counts from the corner of the whole drawing, not of the trimmed part; the
        // part's offset is stored beside it.
        return new(part.Width, part.Height, part.X, part.Y, fullWidth, fullHeight,
            Numbers(root, "data-ppu", 1)?[0] ?? UsualPixelsPerUnit,
            pivot == null ? width / 2 : pivot[0] * scale + left,
            pivot == null ? height / 2 : pivot[1] * scale + top,
            borders, Sprite.Pack(Cut(pixels, fullWidth, part)));
    }

    static byte[] Paint(string text, int width, int height)
    {
        using var drawing = new SKSvg();
        var picture = drawing.FromSvg(text) ?? throw new FormatException("the drawing can't be read");
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.DrawPicture(picture);
        canvas.Flush();
        // Copied, since the bitmap's memory is freed when the method ends.
        return bitmap.GetPixelSpan().ToArray();
    }

    // One clear pixel stays around the visible part, so that edges are smooth when the sprite is turned.
    static (int X, int Y, int Width, int Height) Trim(byte[] pixels, int width, int height)
    {
        // The box starts inside out, so the first visible pixel sets all four edges, and right
        // stays -1 when there is none.
        int left = width, top = height, right = -1, bottom = -1;
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                if (pixels[(y * width + x) * 4 + 3] < VisibleAlpha)
                    continue;
                left = Math.Min(left, x);
                right = Math.Max(right, x);
                top = Math.Min(top, y);
                bottom = y;
            }
        }
        if (right < 0)
            throw new FormatException("nothing is to be seen on the drawing");
        // The margin stops at the picture's edge: visible columns 0 to 4 of 10 give left 0, right
        // 5 and a width of 6.
        left = Math.Max(left - 1, 0);
        top = Math.Max(top - 1, 0);
        right = Math.Min(right + 1, width - 1);
        bottom = Math.Min(bottom + 1, height - 1);
        return (left, top, right - left + 1, bottom - top + 1);
    }

    static byte[] Cut(byte[] pixels, int width, (int X, int Y, int Width, int Height) part)
    {
        var cut = new byte[part.Width * part.Height * 4];
        for (var y = 0; y < part.Height; y++)
            pixels.AsSpan(((part.Y + y) * width + part.X) * 4, part.Width * 4).CopyTo(cut.AsSpan(y * part.Width * 4));
        return cut;
    }

    static float[]? Numbers(XElement root, string name, int count)
    {
        // A missing attribute gives null, so the caller can choose a default or refuse; one that
        // is there but malformed throws.
        if ((string?)root.Attribute(name) is not { } text)
            return null;
        var words = text.Replace("px", "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries);
        // A word that isn't a number becomes NaN, so that the check below has one message for
        // wrong words and wrong counts alike.
        var numbers = words.Select(word => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : float.NaN)
            .ToArray();
        if (numbers.Length != count || numbers.Any(float.IsNaN))
            throw new FormatException($"{name} needs {count} numbers");
        return numbers;
    }
}
