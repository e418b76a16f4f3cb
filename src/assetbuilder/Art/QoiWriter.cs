/*
 * Packs a picture row by row into a stream, so that beside the input it needs room for one packed
 * row. The static Write sends the head, calls Pack for the rows from top to bottom and sends each
 * result before the next call, which reuses the same buffer. The previous pixel, the table of seen
 * colours and an open run live in the writer and carry over from row to row; a run still open
 * after the last row is closed before the end mark.
 */
using System.Buffers.Binary;
using System.IO;
using System.Runtime.InteropServices;

namespace Quorvane.AssetBuilder.Art;

/// <summary>Writes the QOI picture format: a little larger than PNG, but read in a third of the time, which the player waits for.</summary>
sealed class QoiWriter
{
    const byte Difference = 0x40, Luma = 0x80, Run = 0xC0, Opaque = 0xFE, Whole = 0xFF;
    const int LongestRun = 62;

    readonly Pixel[] seen = new Pixel[64];
    readonly byte[] row;
    Pixel before = new(0, 0, 0, 255);
    int at;
    int run;

    /// <summary>
    /// Five bytes a pixel at worst, and one more for a run from the row above that ends at this
    /// row's first pixel.
    /// </summary>
    QoiWriter(int width) => row = new byte[width * 5 + 1];

    /// <summary>Writes RGBA pixels.</summary>
    public static void Write(ReadOnlySpan<byte> rgba, int width, int height, Stream file)
    {
        Span<byte> head = stackalloc byte[14];
        "qoif"u8.CopyTo(head);
        BinaryPrimitives.WriteInt32BigEndian(head[4..], width);
        BinaryPrimitives.WriteInt32BigEndian(head[8..], height);
        head[12] = 4;
        file.Write(head);

        var pixels = MemoryMarshal.Cast<byte, Pixel>(rgba);
        var writer = new QoiWriter(width);
        for (var y = 0; y < height; y++)
            file.Write(writer.Pack(pixels.Slice(y * width, width)));
        // The last row is already in the file, so the buffer starts afresh and gets at most one
        // run byte.
        writer.at = 0;
        writer.EndRun();
        file.Write(writer.row.AsSpan(0, writer.at));
        file.Write([0, 0, 0, 0, 0, 0, 0, 1]);
    }

    ReadOnlySpan<byte> Pack(ReadOnlySpan<Pixel> pixels)
    {
        at = 0;
        foreach (var pixel in pixels)
        {
            if (pixel == before)
            {
                if (++run == LongestRun)
                    EndRun();
                continue;
            }
            EndRun();
            var place = (pixel.R * 3 + pixel.G * 5 + pixel.B * 7 + pixel.A * 11) % 64;
            if (seen[place] == pixel)
                row[at++] = (byte)place;
            else
                Put(pixel);
            seen[place] = before = pixel;
        }
        return row.AsSpan(0, at);
    }

    void EndRun()
    {
        if (run > 0)
            row[at++] = (byte)(Run | run - 1);
        run = 0;
    }

    void Put(Pixel pixel)
    {
        int r = (sbyte)(pixel.R - before.R), g = (sbyte)(pixel.G - before.G), b = (sbyte)(pixel.B - before.B);
        if (pixel.A != before.A)
        {
            row[at++] = Whole;
            row[at++] = pixel.R;
            row[at++] = pixel.G;
            row[at++] = pixel.B;
            row[at++] = pixel.A;
        }
        else if (r is >= -2 and < 2 && g is >= -2 and < 2 && b is >= -2 and < 2)
        {
            // Sums bind before shifts and shifts before |, so steps of -1, 0 and 1 give 0x40 | 1
            // << 4 | 2 << 2 | 3 = 0x5B.
            row[at++] = (byte)(Difference | r + 2 << 4 | g + 2 << 2 | b + 2);
        }
        else if (g is >= -32 and < 32 && r - g is >= -8 and < 8 && b - g is >= -8 and < 8)
        {
            // Red and blue are stored relative to green: steps of 5, 4 and 3 give 0xA4 and 0x97.
            row[at++] = (byte)(Luma | g + 32);
            row[at++] = (byte)(r - g + 8 << 4 | b - g + 8);
        }
        else
        {
            row[at++] = Opaque;
            row[at++] = pixel.R;
            row[at++] = pixel.G;
            row[at++] = pixel.B;
        }
    }

    readonly record struct Pixel(byte R, byte G, byte B, byte A);
}
