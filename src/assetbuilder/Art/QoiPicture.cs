/*
 * Packs a whole picture into one array in memory. The public Encode writes the 14-byte head, lets
 * the private Encode fill in the pixels and closes with the end mark. The private one walks the
 * pixels once and takes the first form that fits: a run, a place in the table of seen colours, or
 * what Write picks. A decoder repeats the same steps, so the table and the previous pixel must
 * change in exactly this order.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Quorvane.AssetBuilder.Art;

/// <summary>The QOI picture format: a little larger than PNG, but read in a third of the time, which the player waits for.</summary>
static class QoiPicture
{
    const byte Difference = 0x40, Luma = 0x80, Run = 0xC0, Opaque = 0xFE, Whole = 0xFF;
    const int LongestRun = 62;

    static ReadOnlySpan<byte> End => [0, 0, 0, 0, 0, 0, 0, 1];

    /// <summary>Packs RGBA pixels.</summary>
    public static byte[] Encode(ReadOnlySpan<byte> rgba, int width, int height)
    {
        // Sized for the worst case, five bytes for each pixel when every alpha differs from the
        // one before; the unused rest is cut off at the end.
        var file = new byte[14 + width * height * 5 + End.Length];
        "qoif"u8.CopyTo(file);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(4), width);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(8), height);
        file[12] = 4;
        var length = 14 + Encode(MemoryMarshal.Cast<byte, Pixel>(rgba), file.AsSpan(14));
        End.CopyTo(file.AsSpan(length));
        return file[..(length + End.Length)];
    }

    static int Encode(ReadOnlySpan<Pixel> pixels, Span<byte> to)
    {
        Span<Pixel> seen = stackalloc Pixel[64];
        var before = new Pixel(0, 0, 0, 255);
        int at = 0, run = 0;
        foreach (var pixel in pixels)
        {
            if (pixel == before)
            {
                // A run byte holds the length less one, so 62 gives 0xFD; 63 would give 0xFE,
                // which is Opaque.
                if (++run == LongestRun)
                    EndRun(to, ref at, ref run);
                continue;
            }
            EndRun(to, ref at, ref run);
            var place = (pixel.R * 3 + pixel.G * 5 + pixel.B * 7 + pixel.A * 11) % 64;
            if (seen[place] == pixel)
                to[at++] = (byte)place;
            else
                Write(pixel, before, to, ref at);
            seen[place] = before = pixel;
        }
        EndRun(to, ref at, ref run);
        return at;
    }

    static void EndRun(Span<byte> to, ref int at, ref int run)
    {
        if (run > 0)
            to[at++] = (byte)(Run | run - 1);
        run = 0;
    }

    static void Write(Pixel pixel, Pixel before, Span<byte> to, ref int at)
    {
        // The cast wraps round at 256, so a step from 255 to 0 counts as +1, and a decoder that
        // adds in bytes wraps the same way.
        int r = (sbyte)(pixel.R - before.R), g = (sbyte)(pixel.G - before.G), b = (sbyte)(pixel.B - before.B);
        if (pixel.A != before.A)
        {
            to[at++] = Whole;
            to[at++] = pixel.R;
            to[at++] = pixel.G;
            to[at++] = pixel.B;
            to[at++] = pixel.A;
        }
        else if (r is >= -2 and < 2 && g is >= -2 and < 2 && b is >= -2 and < 2)
        {
            to[at++] = (byte)(Difference | r + 2 << 4 | g + 2 << 2 | b + 2);
        }
        else if (g is >= -32 and < 32 && r - g is >= -8 and < 8 && b - g is >= -8 and < 8)
        {
            to[at++] = (byte)(Luma | g + 32);
            to[at++] = (byte)(r - g + 8 << 4 | b - g + 8);
        }
        else
        {
            to[at++] = Opaque;
            to[at++] = pixel.R;
            to[at++] = pixel.G;
            to[at++] = pixel.B;
        }
    }

    readonly record struct Pixel(byte R, byte G, byte B, byte A);
}
