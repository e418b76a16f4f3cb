using System.Buffers.Binary;

namespace Quorvane.Engine;

/// <summary>Reads how large an image file is, without decoding it.</summary>
static class ImageHeader
{
    const int Largest = 4096;

    public static (int Width, int Height)? SizeOf(ReadOnlySpan<byte> file)
    {
        var size = Png(file) ?? Jpeg(file);
        return size is ( > 0 and <= Largest, > 0 and <= Largest) ? size : null;
    }

    static (int, int)? Png(ReadOnlySpan<byte> file) =>
        file.Length >= 24 && file.StartsWith((ReadOnlySpan<byte>)[0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A])
            ? (BinaryPrimitives.ReadInt32BigEndian(file[16..]), BinaryPrimitives.ReadInt32BigEndian(file[20..]))
            : null;

    // The size stands in the frame segment; all segments before it are passed over by their length.
    static (int, int)? Jpeg(ReadOnlySpan<byte> file)
    {
        if (!file.StartsWith((ReadOnlySpan<byte>)[0xFF, 0xD8]))
            return null;
        for (var at = 2; at + 9 <= file.Length && file[at] == 0xFF;)
        {
            var kind = file[at + 1];
            if (kind is >= 0xC0 and <= 0xCF and not (0xC4 or 0xC8 or 0xCC))
                return (BinaryPrimitives.ReadUInt16BigEndian(file[(at + 7)..]), BinaryPrimitives.ReadUInt16BigEndian(file[(at + 5)..]));
            at += 2 + BinaryPrimitives.ReadUInt16BigEndian(file[(at + 2)..]);
        }
        return null;
    }
}
