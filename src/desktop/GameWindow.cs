using System.IO;
using System.Threading;
using Silk.NET.OpenGL;
using static Quorvane.Desktop.GraphicsCard;

namespace Quorvane.Desktop;

/// <summary>The portrait window: shows the game's pictures in its middle, and tells the game what the player does.</summary>
sealed class GameWindow : IDisposable
{
    const float Shape = 9 / 16f;
    const int RestMinimised = 16;

    readonly ProgramOptions options;
    readonly SystemWindow window = new("Quorvane", Shape);
    readonly DeviceReader devices;
    readonly Pacer pacer;
    readonly Renderer renderer;
    readonly PictureTaker pictures;
    readonly PictureTarget inside;
    readonly SoundOutput? sounds;
    readonly SideBackdrop sides = new();
    DeveloperNotes? notes;
    bool isFull;

    public GameWindow(ProgramOptions options)
    {
        this.options = options;
        GraphicsCard.Look();
        if (IsSoftware)
            (DrawList.TexturesPerBatch, DrawList.SplitsPlain) = (1, true);
        devices = new DeviceReader(window);
        pacer = new Pacer(window, !IsSoftware);
        renderer = new Renderer();
        pictures = new PictureTaker(renderer, options.Shots);
        inside = new PictureTarget();
        if (!Unseen)
            sounds = new SoundOutput();
        window.Open();
    }

    public Machine Machine { get; } = new DesktopMachine();

    /// <summary>Whether the run ends by itself on a virtual screen, where nobody sees or hears it.</summary>
    bool Unseen => options.EndsItself && ProgramOptions.ScreenIsVirtual;

    /// <summary>Runs the session until it is over or the window is closed.</summary>
    public void Show(Session session)
    {
        window.SetIcon(Path.Combine(Assets.Folder, "icon.ico"));
        if (Unseen)
            RunUnseen(session);
        else
            RunPaced(session);
    }

    public void Dispose()
    {
        sounds?.Dispose();
        window.Dispose();
    }

    void RunPaced(Session session)
    {
        double due = 0;
        while (!session.Over && !devices.Closing)
        {
            due += pacer.FramesDue() * options.Speed;
            devices.Poll();
            for (; due >= 1 && !session.Over; due--)
            {
                session.Frame(ReadDevices(), due < 2 || pictures.Wants(Time.Frame + 1));
                pictures.Take(session);
            }
            sounds?.Follow(session.Voices);
            // Nothing is drawn then, so no display makes the loop wait.
            if (window.IsMinimised)
            {
                Thread.Sleep(RestMinimised);
                continue;
            }
            devices.ShowCursor(Screen.OverButton);
            window.TakesText = Input.Entry is { State: TextEntryState.Open };
            Draw(session.Picture);
            pacer.Worked();
            window.Show();
            pacer.Shown();
        }
    }

    Devices ReadDevices()
    {
        if (options.IgnoresDevices)
            return default;
        var now = devices.Take(PlaceIn(window.Size));
        if (devices.TakeFullScreen(ref now))
            Screen.IsFull = !Screen.IsFull;
        if (Screen.IsFull != isFull)
            window.IsFull = isFull = Screen.IsFull;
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
        var size = window.Size;
        var view = PlaceIn(size);
        Gl.ClearColor(0, 0, 0, 1);
        Gl.Clear(ClearBufferMask.ColorBufferBit);
        sides.Draw(size, view);
        if (Screen.Detail >= 1)
        {
            Gl.Viewport((int)view.Min.X, (int)view.Min.Y, (uint)view.Size.X, (uint)view.Size.Y);
            renderer.Draw(picture, false);
        }
        else
        {
            inside.Draw(renderer, picture, (int)(view.Size.X * Screen.Detail), (int)(view.Size.Y * Screen.Detail), false);
            inside.ShowIn(view);
        }
        if (Screen.Notes.Count > 0)
            (notes ??= new DeveloperNotes()).Draw(Screen.Notes, view);
    }

    /// <summary>Where the game's picture lies in the window, in pixels of the card, y up.</summary>
    static Rect PlaceIn(Vector2 window)
    {
        var height = MathF.Min(window.Y, MathF.Floor(window.X / Shape));
        var size = new Vector2(MathF.Round(height * Shape), height);
        var corner = Vector2.Max((window - size) / 2, Vector2.Zero);
        corner = new Vector2(MathF.Floor(corner.X), MathF.Floor(corner.Y));
        return new Rect(corner, corner + size);
    }
}
