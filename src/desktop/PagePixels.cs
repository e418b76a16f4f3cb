using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>
/// The colours of a page in its own size and in all halved ones, one after the other, ready for the graphics card.
/// Made beside the game, so that only the copying itself takes the window's time.
/// </summary>
sealed unsafe class PagePixels
{
    const uint EveryOther = 0x00FF00FF, Half = 0x00020002;

    byte* pixels;

    public int Width { get; private init; }
    public int Height { get; private init; }
    public int Sizes { get; private set; } = 1;
    public PixelFormat Format { get; private init; }
    public void* Start => pixels;

    public static PagePixels Read(ArtPage page)
    {
        var image = Load(page);
        var read = new PagePixels { Width = image.Width, Height = image.Height, Format = image.Format };
        read.AddSizes((byte*)image.Data, image.Format == PixelFormat.UncompressedGrayscale ? 1 : 4);
        Raylib.UnloadImage(image);
        return read;
    }

    public void Free()
    {
        NativeMemory.Free(pixels);
        pixels = null;
    }

    static Image Load(ArtPage page)
    {
        Image image = default;
        if (page.File != null)
            image = Raylib.LoadImage(page.File);
        else if (page.Image is { Length: > 0 } bytes)
            image = Raylib.LoadImageFromMemory(bytes[0] == 0x89 ? ".png" : ".jpg", bytes);
        if (image.Data == null)
        {
            App.Post(() => Log.Warning($"The picture {page.File ?? "that was received"} can't be read"));
            return Raylib.GenImageColor(1, 1, Raylib_cs.Color.Blank);
        }
        if (page.IsLetters)
            return image;
        if (image.Format != PixelFormat.UncompressedR8G8B8A8)
            Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8A8);
        if (page.File == null)
            Raylib.ImageAlphaPremultiply(ref image);
        return image;
    }

    void AddSizes(byte* largest, int bytes)
    {
        long total = 0;
        for (int w = Width, h = Height; ; w = Math.Max(w / 2, 1), h = Math.Max(h / 2, 1))
        {
            total += (long)w * h * bytes;
            if (w == 1 && h == 1)
                break;
            Sizes++;
        }
        pixels = (byte*)NativeMemory.Alloc((nuint)total);
        var length = (long)Width * Height * bytes;
        Buffer.MemoryCopy(largest, pixels, total, length);
        var from = pixels;
        for (int w = Width, h = Height; w > 1 || h > 1;)
        {
            var to = from + (long)w * h * bytes;
            if (bytes == 4)
                HalveColors((uint*)from, (uint*)to, w, h);
            else
                HalveGrey(from, to, w, h);
            from = to;
            (w, h) = (Math.Max(w / 2, 1), Math.Max(h / 2, 1));
        }
    }

    // Two channels at a time, each with room for the sum of four.
    static void HalveColors(uint* from, uint* to, int width, int height)
    {
        var (right, below) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        for (var y = 0; y < Math.Max(height / 2, 1); y++)
        {
            var row = from + (long)y * 2 * width;
            for (var x = 0; x < Math.Max(width / 2, 1); x++, row += 2)
            {
                uint a = row[0], b = row[right], c = row[below], d = row[below + right];
                var low = (a & EveryOther) + (b & EveryOther) + (c & EveryOther) + (d & EveryOther) + Half;
                var high = (a >> 8 & EveryOther) + (b >> 8 & EveryOther) + (c >> 8 & EveryOther) + (d >> 8 & EveryOther) + Half;
                *to++ = low >> 2 & EveryOther | (high >> 2 & EveryOther) << 8;
            }
        }
    }

    static void HalveGrey(byte* from, byte* to, int width, int height)
    {
        var (right, below) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        for (var y = 0; y < Math.Max(height / 2, 1); y++)
        {
            var row = from + (long)y * 2 * width;
            for (var x = 0; x < Math.Max(width / 2, 1); x++, row += 2)
                *to++ = (byte)((row[0] + row[right] + row[below] + row[below + right] + 2) / 4);
        }
    }
}
