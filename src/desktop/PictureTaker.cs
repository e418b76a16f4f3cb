using System.IO;
using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>Saves the pictures of chosen frames, always in the same size whatever the window's is.</summary>
sealed class PictureTaker(Renderer renderer, IReadOnlyList<ProgramOptions.Shot> shots)
{
    const int Width = 1080, Height = 1920;

    readonly PictureTarget target = new();

    public bool Wants(long frame)
    {
        foreach (var shot in shots)
            if (shot.Frame == frame)
                return true;
        return false;
    }

    /// <summary>Saves the frame that has just run, if it was asked for.</summary>
    public void Take(Session session)
    {
        foreach (var shot in shots)
        {
            if (shot.Frame != Time.Frame)
                continue;
            target.Draw(renderer, session.Picture, Width, Height, true);
            var image = Raylib.LoadImageFromTexture(target.Texture);
            Raylib.ImageFlipVertical(ref image);
            Raylib.ImageFormat(ref image, PixelFormat.UncompressedR8G8B8);
            Save(image, shot.File);
            Raylib.UnloadImage(image);
        }
    }

    static unsafe void Save(Image image, string file)
    {
        int length;
        using var type = new Utf8Buffer(".png");
        var data = Raylib.ExportImageToMemory(image, type.AsPointer(), &length);
        if (data == null)
            throw new ProgramException("The picture could not be made");
        File.WriteAllBytes(file, new ReadOnlySpan<byte>(data, length));
        Raylib.MemFree(data);
    }
}
