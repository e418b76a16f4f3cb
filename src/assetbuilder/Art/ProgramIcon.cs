/*
 * Builds the bytes of an .ico file from SVG text. The public Draw parses the text once, has the
 * private Draw paint and pack it as PNG for each side in the list, then writes the head, one entry
 * per image and the images in the same order. The entries hold byte positions and lengths, so all
 * images must exist before the first entry is written.
 */
using System.IO;
using System.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Quorvane.AssetBuilder.Art;

/// <summary>Draws the icon of the program's file on Windows, in all sizes that the system shows it in.</summary>
static class ProgramIcon
{
    const int HeadLength = 6, EntryLength = 16;

    static readonly int[] sides = [16, 20, 24, 32, 40, 48, 64, 96, 256];

    public static byte[] Draw(string drawing)
    {
        using var svg = new SKSvg();
        var picture = svg.FromSvg(drawing)!;
        var images = sides.Select(side => Draw(picture, side)).ToArray();

        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        foreach (var number in (ReadOnlySpan<short>)[0, 1, (short)images.Length])
            writer.Write(number);
        // The first image lies right after the head and the entries: 6 + 16 * 9 = 150 bytes in
        // with nine sides.
        var place = HeadLength + EntryLength * images.Length;
        foreach (var (side, image) in sides.Zip(images))
        {
            // 256 is written as 0; after both sides come no colour table, one plane and 32 bits a pixel.
            foreach (var number in (ReadOnlySpan<byte>)[(byte)side, (byte)side, 0, 0, 1, 0, 32, 0])
                writer.Write(number);
            writer.Write(image.Length);
            writer.Write(place);
            place += image.Length;
        }
        foreach (var image in images)
            writer.Write(image);
        return bytes.ToArray();
    }

    static byte[] Draw(SKPicture picture, int side)
    {
        var whole = picture.CullRect;
        var scale = side / Math.Max(whole.Width, whole.Height);
        using var bitmap = new SKBitmap(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        // The longer side fills the icon and the shorter one is centred: a 20 x 10 drawing at side
        // 40 has scale 2 and moves down by 10.
        canvas.Translate((side - whole.Width * scale) / 2, (side - whole.Height * scale) / 2);
        canvas.Scale(scale);
        canvas.DrawPicture(picture);
        canvas.Flush();
        using var image = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return image.ToArray();
    }
}
