using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>What mouse and keyboard say, in the game's terms. Short presses are kept until a frame has heard of them.</summary>
sealed class DeviceReader
{
    static readonly (KeyboardKey From, Key To)[] keys = MapKeys();

    readonly ButtonReader left = new(MouseButton.Left, () => ClickCounter.Left), right = new(MouseButton.Right, () => ClickCounter.Right);
    KeySet pressed;
    string? typed;
    float wheel;
    bool fullScreenKey, hand;

    /// <summary>Asks the window for what has happened; called at least once a picture.</summary>
    public void Poll()
    {
        Raylib.PollInputEvents();
        wheel += Raylib.GetMouseWheelMove();
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
            foreach (var (from, to) in keys)
                if ((int)from == key)
                    pressed.Set(to, true);
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            typed += char.ConvertFromUtf32(letter);
    }

    /// <summary>The state for the next frame, with all that was pressed since the last one.</summary>
    public Devices Take(Rect view)
    {
        var now = new Devices { NoFocus = !Raylib.IsWindowFocused() || Raylib.IsWindowMinimized(), Keys = pressed, Typed = typed, Wheel = wheel };
        (pressed, typed, wheel) = (default, null, 0);
        foreach (var (from, to) in keys)
            if (Raylib.IsKeyDown(from))
                now.Keys.Set(to, true);

        var window = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var pixels = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var mouse = Raylib.GetMousePosition() / window * pixels;
        now.Pointer = (new Vector2(mouse.X, pixels.Y - mouse.Y) - view.Min) / view.Size * new Vector2(Screen.Width, Screen.Height);
        var inWindow = !now.NoFocus && Raylib.IsCursorOnScreen();
        now.Left = left.Read(inWindow);
        now.Right = right.Read(inWindow);
        return now;
    }

    /// <summary>F11 and Alt+Enter belong to the window; the game never sees the latter.</summary>
    public bool TakeFullScreen(ref Devices now)
    {
        var combined = now.Keys.Has(Key.Enter) && now.Keys.Has(Key.Alt);
        if (combined)
            now.Keys.Set(Key.Enter, false);
        var before = fullScreenKey;
        fullScreenKey = combined || now.Keys.Has(Key.F11);
        return fullScreenKey && !before;
    }

    /// <summary>A hand over what can be pressed.</summary>
    public void ShowCursor(bool overButton)
    {
        if (hand == overButton)
            return;
        hand = overButton;
        Raylib.SetMouseCursor(hand ? MouseCursor.PointingHand : MouseCursor.Default);
    }

    static (KeyboardKey, Key)[] MapKeys()
    {
        var map = new List<(KeyboardKey, Key)>
        {
            (KeyboardKey.LeftShift, Key.Shift), (KeyboardKey.RightShift, Key.Shift),
            (KeyboardKey.LeftControl, Key.Control), (KeyboardKey.RightControl, Key.Control),
            (KeyboardKey.LeftSuper, Key.Control), (KeyboardKey.RightSuper, Key.Control),
            (KeyboardKey.LeftAlt, Key.Alt), (KeyboardKey.RightAlt, Key.Alt), (KeyboardKey.KpEnter, Key.Enter),
        };
        for (var key = Key.Escape; key <= Key.End; key++)
            map.Add((Enum.Parse<KeyboardKey>(key.ToString()), key));
        for (var i = 0; i < 10; i++)
            map.Add((KeyboardKey.Zero + i, (Key)((int)Key.D0 + i)));
        for (var i = 0; i < 26; i++)
            map.Add((KeyboardKey.A + i, (Key)((int)Key.A + i)));
        for (var i = 0; i < 12; i++)
            map.Add((KeyboardKey.F1 + i, (Key)((int)Key.F1 + i)));
        return [.. map];
    }
}
