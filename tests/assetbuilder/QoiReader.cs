/*
 * Decodes a QOI file into one array of red, green, blue and alpha for each pixel, row by row, and
 * asserts the signature and the end marker on the way.
 */
using System.Buffers.Binary;
using System.IO;

namespace Quorvane.Tests.AssetBuilder;

/// <summary>Reads atlas pages back, as any QOI reader does.</summary>
static class QoiReader
{
    public static (int Width, byte[][] Pixels) Read(string path)
    {
        var file = File.ReadAllBytes(path);
        Assert.Equal("qoif"u8, file.AsSpan(0, 4));
        var width = BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(4));
        var pixels = new byte[width * BinaryPrimitives.ReadInt32BigEndian(file.AsSpan(8))][];
        var seen = new byte[64][];
        byte[] pixel = [0, 0, 0, 255];
        // The header takes 14 bytes, of which only signature, width and height are read.
        var at = 14;
        for (var i = 0; i < pixels.Length; i++)
        {
            int head = file[at++], low = head & 63;
            // The order matters: 0xFE and 0xFF would otherwise count as runs. In the two-byte
            // difference, red and blue are relative to green: 0xA5 0x97 adds 6, 5 and 4. The first
            // read of that second byte must not advance, the last one does.
            pixel = head switch
            {
                0xFE => [file[at++], file[at++], file[at++], pixel[3]],
                0xFF => [file[at++], file[at++], file[at++], file[at++]],
                < 0x40 => seen[low] ?? [0, 0, 0, 0],
                < 0x80 => Add(pixel, (low >> 4) - 2, (low >> 2 & 3) - 2, (low & 3) - 2),
                < 0xC0 => Add(pixel, low - 40 + (file[at] >> 4), low - 32, low - 40 + (file[at++] & 15)),
                _ => pixel,
            };
            seen[(pixel[0] * 3 + pixel[1] * 5 + pixel[2] * 7 + pixel[3] * 11) % 64] = pixel;
            pixels[i] = pixel;
            // The pixel is already stored once, so a run adds just its low bits: 0xC2 makes three
            // in all.
            for (var run = head is >= 0xC0 and < 0xFE ? low : 0; run > 0; run--)
                pixels[++i] = pixel;
        }
        Assert.Equal([0, 0, 0, 0, 0, 0, 0, 1], file[at..]);
        return (width, pixels);
    }

    static byte[] Add(byte[] pixel, int r, int g, int b) =>
        [(byte)(pixel[0] + r), (byte)(pixel[1] + g), (byte)(pixel[2] + b), pixel[3]];
}
