using System.Threading;
using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>The portrait window: shows the game's pictures in its middle, and tells the game what the player does.</summary>
sealed class GameWindow : IDisposable
{
    const float Shape = 9 / 16f, ShareOfMonitor = 0.9f;
    const int SmallestHeight = 480, RestMinimised = 16;

    readonly ProgramOptions options;
    readonly DeviceReader devices = new();
    readonly Pacer pacer;
    readonly Renderer renderer;
    readonly PictureTaker pictures;
    readonly PictureTarget inside = new();
    readonly SoundOutput sounds;
    readonly WindowIcon icon = new();
    readonly SideBackdrop sides = new();
    bool isFull;

    public GameWindow(ProgramOptions options)
    {
        this.options = options;
        // Without "always run" a minimised window stops before the game has heard of it, and a versus match would stand still.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.HighDpiWindow | ConfigFlags.VSyncHint | ConfigFlags.HiddenWindow
            | ConfigFlags.AlwaysRunWindow);
        WindowOpening.Open((int)(SmallestHeight * Shape), SmallestHeight, "Quorvane");
        Raylib.SetExitKey(KeyboardKey.Null);
        if (!options.IgnoresDevices)
            ClickCounter.Start();
        GraphicsCard.Look();
        if (GraphicsCard.IsSoftware)
            (DrawList.TexturesPerBatch, DrawList.SplitsPlain) = (1, true);
        pacer = new Pacer(!GraphicsCard.IsSoftware);
        renderer = new Renderer(new Textures());
        pictures = new PictureTaker(renderer, options.Shots);
        sounds = new SoundOutput(!Unseen);
        FitToMonitor();
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
    }

    public Machine Machine { get; } = new DesktopMachine();

    /// <summary>Whether the run ends by itself on a virtual screen, where nobody sees or hears it.</summary>
    bool Unseen => options.EndsItself && Environment.GetEnvironmentVariable("QUORVANE_UNSEEN") == "1";

    /// <summary>Runs the session until it is over or the window is closed.</summary>
    public void Show(Session session)
    {
        if (Unseen)
            RunUnseen(session);
        else
            RunPaced(session);
    }

    public void Dispose()
    {
        sounds.Dispose();
        Raylib.CloseWindow();
    }

    void RunPaced(Session session)
    {
        double due = 0;
        while (!session.Over && !Raylib.WindowShouldClose())
        {
            due += pacer.FramesDue() * options.Speed;
            devices.Poll();
            for (; due >= 1 && !session.Over; due--)
            {
                session.Frame(ReadDevices(), due < 2 || pictures.Wants(Time.Frame + 1));
                pictures.Take(session);
            }
            sounds.Follow(session.Voices);
            // Nothing is drawn then, so no display makes the loop wait.
            if (Raylib.IsWindowMinimized())
            {
                Thread.Sleep(RestMinimised);
                continue;
            }
            icon.Update();
            devices.ShowCursor(Screen.OverButton);
            Draw(session.Picture);
            for (var i = 0; i < Screen.Notes.Count; i++)
                Raylib.DrawText(Screen.Notes[i], 8, 8 + 20 * i, 20, Raylib_cs.Color.Green);
            Rlgl.DrawRenderBatchActive();
            pacer.Worked();
            Raylib.SwapScreenBuffer();
            pacer.Shown();
        }
    }

    Devices ReadDevices()
    {
        if (options.IgnoresDevices)
            return default;
        var now = devices.Take(PlaceOfView());
        if (devices.TakeFullScreen(ref now))
            Screen.IsFull = !Screen.IsFull;
        if (Screen.IsFull != isFull)
            Raylib.ToggleBorderlessWindowed();
        isFull = Screen.IsFull;
        return now;
    }

    // Nobody watches a virtual screen, so only the pictures that were asked for are drawn.
    void RunUnseen(Session session)
    {
        while (!session.Over)
        {
            session.FrameUnseen(pictures.Wants(Time.Frame + 1));
            pictures.Take(session);
        }
    }

    void Draw(DrawList picture)
    {
        var view = PlaceOfView();
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        sides.Draw(view);
        if (Screen.Detail >= 1)
        {
            Rlgl.Viewport((int)view.Min.X, (int)view.Min.Y, (int)view.Size.X, (int)view.Size.Y);
            renderer.Draw(picture, false);
            Rlgl.Viewport(0, 0, Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
            return;
        }
        inside.Draw(renderer, picture, (int)(view.Size.X * Screen.Detail), (int)(view.Size.Y * Screen.Detail), false);
        inside.ShowIn(view);
    }

    /// <summary>Where the game's picture lies in the window, in pixels of the card, y up.</summary>
    static Rect PlaceOfView()
    {
        var window = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var height = MathF.Min(window.Y, MathF.Floor(window.X / Shape));
        var size = new Vector2(MathF.Round(height * Shape), height);
        var corner = Vector2.Max((window - size) / 2, Vector2.Zero);
        corner = new Vector2(MathF.Floor(corner.X), MathF.Floor(corner.Y));
        return new Rect(corner, corner + size);
    }

    static void FitToMonitor()
    {
        var monitor = Raylib.GetCurrentMonitor();
        var (width, height) = (Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor));
        if (height <= 0)
            return;
        var wanted = Math.Max(SmallestHeight, Math.Min((int)(height * ShareOfMonitor), (int)(width / Shape)));
        var size = new Vector2(MathF.Round(wanted * Shape), wanted);
        var corner = Raylib.GetMonitorPosition(monitor) + (new Vector2(width, height) - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
        Raylib.SetWindowMinSize((int)(SmallestHeight * Shape), SmallestHeight);
    }
}
