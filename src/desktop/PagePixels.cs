/*
 * Loads a picture and builds its chain of halved copies in one block of native memory. Read fills
 * the first size through Unpack or Decode, then AddSizes makes each further size from the one
 * before it. A picture that can't be read gives a warning and a single pixel, so the caller still
 * gets a usable object. Dispose frees the block, and with it the memory behind the pointers that
 * Of has given out.
 */
using System.IO;
using System.IO.Compression;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quorvane.Desktop;

/// <summary>
/// The colours of a page in its own size and in all halved ones, one after the other, ready for the graphics card.
/// Made beside the game, so that only the copying itself takes the window's time.
/// </summary>
sealed unsafe class PagePixels : IDisposable
{
    const uint EveryOther = 0x00FF00FF, Half = 0x00020002;

    readonly int width, height, bytes;
    readonly byte* pixels;

    PagePixels(int width, int height, int bytes)
    {
        (this.width, this.height, this.bytes) = (width, height, bytes);
        // A 5 by 3 page has Log2(5) + 1 = 3 sizes: 5 by 3, 2 by 1 and 1 by 1.
        Sizes = BitOperations.Log2((uint)Math.Max(width, height)) + 1;
        // The field is still null here, so Of(Sizes) gives the length of all sizes together as an
        // address; Sizes must be set before. A 4 by 2 page in colour takes (8 + 2 + 1) * 4 = 44
        // bytes.
        pixels = (byte*)NativeMemory.Alloc((nuint)(Of(Sizes) - (byte*)null));
    }

    public int Sizes { get; }
    public bool IsGrey => bytes == 1;

    public (int Width, int Height) SizeOf(int size) => (Math.Max(width >> size, 1), Math.Max(height >> size, 1));

    /// <summary>Where the pixels of a size begin; each is half as large as the one before.</summary>
    public byte* Of(int size)
    {
        var start = pixels;
        for (var before = 0; before < size; before++)
        {
            var (width, height) = SizeOf(before);
            start += (long)width * height * bytes;
        }
        return start;
    }

    public static PagePixels Read(ArtPage page)
    {
        try
        {
            var read = page is { File: { } file, IsLetters: false } ? Unpack(file, page.Width, page.Height) : Decode(page);
            read.AddSizes();
            return read;
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            App.Post(() => Log.Warning($"The picture {page.File ?? "that was received"} can't be read: {e.Message}"));
            return Clear();
        }
    }

    /// <summary>A single pixel that nobody sees.</summary>
    public static PagePixels Clear()
    {
        var one = new PagePixels(1, 1, 4);
        *(uint*)one.pixels = 0;
        return one;
    }

    public void Dispose() => NativeMemory.Free(pixels);

    static PagePixels Unpack(string file, int width, int height)
    {
        using var packed = new BrotliStream(File.OpenRead(file), CompressionMode.Decompress);
        // No size is read from the data, so the page's own must match it; too little data throws
        // an EndOfStreamException, which Read catches as an IOException.
        var page = new PagePixels(width, height, 4);
        packed.ReadExactly(new Span<byte>(page.pixels, width * height * 4));
        return page;
    }

    static PagePixels Decode(ArtPage page)
    {
        SDL_Surface* picture;
        if (page.File != null)
            picture = SDL_LoadPNG(page.File);
        else
            fixed (byte* image = page.Image)
                picture = SDL_LoadSurface_IO(SDL_IOFromConstMem((nint)image, (nuint)(page.Image?.Length ?? 0)), true);
        if (picture == null)
            throw new InvalidDataException(SDL_GetError());
        var (width, height, pitch) = (picture->w, picture->h, picture->pitch);
        var read = new PagePixels(width, height, page.IsLetters ? 1 : 4);
        // Letters are copied row by row because the pitch can exceed the width. Colours are
        // multiplied by their alpha, so that averaging them later doesn't let the colour of clear
        // pixels bleed in.
        if (page.IsLetters)
            for (var y = 0; y < height; y++)
                new Span<byte>((byte*)picture->pixels + y * pitch, width).CopyTo(new Span<byte>(read.pixels + y * width, width));
        else
            SDL_PremultiplyAlpha(width, height, picture->format, picture->pixels, pitch, SDL_PIXELFORMAT_RGBA32, (nint)read.pixels, width * 4, false);
        SDL_DestroySurface(picture);
        return read;
    }

    void AddSizes()
    {
        for (var size = 1; size < Sizes; size++)
        {
            var (width, height) = SizeOf(size - 1);
            if (IsGrey)
                HalveGrey(Of(size - 1), Of(size), width, height);
            else
                HalveColors((uint*)Of(size - 1), (uint*)Of(size), width, height);
        }
    }

    // Two channels at a time, each with room for the sum of four.
    static void HalveColors(uint* from, uint* to, int width, int height)
    {
        // On a side of one pixel the offset is 0, so that pixel counts twice and nothing beyond it
        // is read.
        var (right, below) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        for (var y = 0; y < Math.Max(height / 2, 1); y++)
        {
            // With an odd width the last column is left out: 5 pixels give 2.
            var row = from + (long)y * 2 * width;
            for (var x = 0; x < Math.Max(width / 2, 1); x++, row += 2)
            {
                uint a = row[0], b = row[right], c = row[below], d = row[below + right];
                // Each channel has 16 bits to itself: four times 255 plus 2 is 1022, and the shift
                // by 2 gives 255 again. The 2 rounds to nearest, and the mask removes bits that
                // slid in from the channel above.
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
