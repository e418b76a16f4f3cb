/*
 * Draws each requested frame again into a target of its own, reads it back and writes it as a PNG.
 * Wants is asked before a frame runs, so that its picture gets made, and Take is called after it.
 * The target needs the card's calls, so GraphicsCard.Look must come before the constructor.
 */
using SDL;
using static SDL.SDL3;

namespace Quorvane.Desktop;

/// <summary>Saves the pictures of chosen frames, always in the same size whatever the window's is.</summary>
sealed unsafe class PictureTaker(Renderer renderer, IReadOnlyList<ProgramOptions.Shot> shots)
{
    const int Width = 1080, Height = 1920, RowLength = Width * 3;

    readonly PictureTarget target = new();
    byte[]? pixels;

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
            target.Read(pixels ??= new byte[RowLength * Height]);
            Save(shot.File);
        }
    }

    void Save(string file)
    {
        fixed (byte* start = pixels)
        {
            var picture = SDL_CreateSurfaceFrom(Width, Height, SDL_PixelFormat.SDL_PIXELFORMAT_RGB24, (nint)start, RowLength);
            // OpenGL gives the lowest row first, and PNG wants the highest. The flip works in the
            // shared buffer itself, which the next Read overwrites.
            SDL_FlipSurface(picture, SDL_FlipMode.SDL_FLIP_VERTICAL);
            var saved = SDL_SavePNG(picture, file);
            SDL_DestroySurface(picture);
            if (!saved)
                throw new ProgramException($"The picture could not be saved: {SDL_GetError()}");
        }
    }
}
