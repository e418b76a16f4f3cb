using System.Buffers.Binary;
using System.IO;
using SDL;
using static SDL.SDL3;

namespace Quorvane.Desktop;

/// <summary>The window as the system gives it, with a place on the graphics card to draw into.</summary>
sealed unsafe class SystemWindow : IDisposable
{
    const float ShareOfMonitor = 0.9f, Inside = 4;
    const int SmallestHeight = 480;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;
    SDL_Rect before;

    /// <param name="shape">Its width as a share of its height.</param>
    public SystemWindow(string title, float shape)
    {
        SDL_SetAppMetadata(title, App.Version, title.ToLowerInvariant());
        // The runtime ends the program on a signal. A click that brings the window to the front also counts.
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
        // With this extension of X, a click that is over at once comes twice.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0");
        if (SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO | SDL_InitFlags.SDL_INIT_GAMEPAD))
        {
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
            SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
            var height = FittingHeight(shape);
            window = SDL_CreateWindow(title, (int)MathF.Round(height * shape), height, SDL_WindowFlags.SDL_WINDOW_OPENGL
                | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
            context = window == null ? null : SDL_GL_CreateContext(window);
        }
        if (context == null)
            throw new ProgramException("No window could be opened: there is no screen, or its graphics driver does not offer OpenGL 3.3");
        SDL_SetWindowPosition(window, (int)SDL_WINDOWPOS_CENTERED, (int)SDL_WINDOWPOS_CENTERED);
        SDL_SetWindowMinimumSize(window, (int)(SmallestHeight * shape), SmallestHeight);
        FollowDisplay = true;
    }

    public bool HasFocus => Is(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);
    public bool IsMinimised => Is(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);

    /// <summary>In pixels of the card.</summary>
    public Vector2 Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return new Vector2(width, height);
        }
    }

    /// <summary>How many pixels of the card lie under one step of the mouse.</summary>
    public float Density => SDL_GetWindowPixelDensity(window);

    /// <summary>Whether <see cref="Show"/> waits for the display's rhythm.</summary>
    public bool FollowDisplay { set => SDL_GL_SetSwapInterval(value ? 1 : 0); }

    public bool IsFull
    {
        set
        {
            // A window manager may have done it already; then this size is not the old one.
            int x, y, width, height;
            if (value && !Is(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN)
                && SDL_GetWindowPosition(window, &x, &y) && SDL_GetWindowSize(window, &width, &height))
                before = new SDL_Rect { x = x, y = y, w = width, h = height };
            SDL_SetWindowFullscreen(window, value);
            if (value || before.h == 0)
                return;
            // Not every one gives the old place back by itself.
            SDL_SetWindowSize(window, before.w, before.h);
            SDL_SetWindowPosition(window, before.x, before.y);
            before = default;
        }
    }

    /// <summary>Whether letters are being written; only then they come as text, which may pass through an input method.</summary>
    public bool TakesText
    {
        set
        {
            if (value == SDL_TextInputActive(window))
                return;
            if (value)
                SDL_StartTextInput(window);
            else
                SDL_StopTextInput(window);
        }
    }

    /// <summary>Takes the largest picture of an icon file, which is the last in it. Windows finds the icon by itself.</summary>
    public void SetIcon(string file)
    {
        const int Head = 6, Entry = 16, Place = 12;
        if (OperatingSystem.IsWindows() || !File.Exists(file))
            return;
        var bytes = File.ReadAllBytes(file);
        var last = bytes.AsSpan(BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(Head + Entry * (bytes[4] - 1) + Place)));
        fixed (byte* start = last)
        {
            var picture = SDL_LoadPNG_IO(SDL_IOFromConstMem((nint)start, (nuint)last.Length), true);
            SDL_SetWindowIcon(window, picture);
            SDL_DestroySurface(picture);
        }
    }

    /// <summary>Puts a pointer that is beside the window just inside its nearest edge, where no button lies yet.</summary>
    public void BringIn(Vector2 pointer)
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        if (pointer.X < 0 || pointer.Y < 0 || pointer.X >= width || pointer.Y >= height)
            SDL_WarpMouseInWindow(window, Math.Clamp(pointer.X, Inside, width - Inside), Math.Clamp(pointer.Y, Inside, height - Inside));
    }

    public void Open() => SDL_ShowWindow(window);
    public void Show() => SDL_GL_SwapWindow(window);

    public void Dispose()
    {
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        // Quitting SDL as a whole would wait for the sound, which may never end.
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO | SDL_InitFlags.SDL_INIT_GAMEPAD);
    }

    bool Is(SDL_WindowFlags flag) => (SDL_GetWindowFlags(window) & flag) != 0;

    static int FittingHeight(float shape)
    {
        SDL_Rect free;
        return SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free)
            ? Math.Max(SmallestHeight, Math.Min((int)(free.h * ShareOfMonitor), (int)(free.w / shape))) : SmallestHeight;
    }
}
