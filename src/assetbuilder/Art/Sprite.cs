/*
 * Holds a trimmed picture with its figures and moves it to and from bytes. Pack and Pixels are a
 * pair that compresses and restores the pixels; Save and Load are a pair for the whole record, in
 * which the pixels stay packed.
 */
using System.IO;
using System.IO.Compression;

namespace Quorvane.AssetBuilder.Art;

/// <summary>
/// A finished drawing without its transparent border. Pixels are premultiplied RGBA, packed;
/// places and sizes are in pixels of the whole drawing, y down.
/// </summary>
sealed record Sprite(
    int Width, int Height, int OffsetX, int OffsetY, int FullWidth, int FullHeight,
    float PixelsPerUnit, float PivotX, float PivotY, SliceBorders Borders, byte[] PackedPixels)
{
    public static byte[] Pack(ReadOnlySpan<byte> pixels)
    {
        using var packed = new MemoryStream();
        // The stream writes its last block when it is closed, so it must end before ToArray.
        using (var stream = new ZLibStream(packed, CompressionLevel.Fastest))
            stream.Write(pixels);
        return packed.ToArray();
    }

    public byte[] Pixels()
    {
        var pixels = new byte[Width * Height * 4];
        using var stream = new ZLibStream(new MemoryStream(PackedPixels), CompressionMode.Decompress);
        // Throws if the data holds fewer bytes than the sizes call for.
        stream.ReadExactly(pixels);
        return pixels;
    }

    public byte[] Save()
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        foreach (var number in (ReadOnlySpan<int>)[Width, Height, OffsetX, OffsetY, FullWidth, FullHeight])
            writer.Write(number);
        foreach (var number in (ReadOnlySpan<float>)[PixelsPerUnit, PivotX, PivotY, Borders.Left, Borders.Top, Borders.Right, Borders.Bottom])
            writer.Write(number);
        writer.Write(PackedPixels.Length);
        writer.Write(PackedPixels);
        return bytes.ToArray();
    }

    public static Sprite Load(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        int Whole() => reader.ReadInt32();
        float Real() => reader.ReadSingle();
        // Arguments are evaluated from left to right, so their order must match the order of
        // writing in Save: six whole numbers, seven real ones, the length, the pixels. Change both
        // together.
        return new(Whole(), Whole(), Whole(), Whole(), Whole(), Whole(),
            Real(), Real(), Real(), new(Real(), Real(), Real(), Real()), reader.ReadBytes(Whole()));
    }
}
