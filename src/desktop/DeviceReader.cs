using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>What mouse and keyboard say, in the game's terms.</summary>
sealed class DeviceReader
{
    static readonly (KeyboardKey From, Key To)[] keys = MapKeys();

    bool hand;

    public Devices Read(Rect view)
    {
        var read = new Devices { NoFocus = !Raylib.IsWindowFocused() };
        var window = new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        var pixels = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        var mouse = Raylib.GetMousePosition() / window * pixels;
        read.Pointer = (new Vector2(mouse.X, pixels.Y - mouse.Y) - view.Min) / view.Size * new Vector2(Screen.Width, Screen.Height);
        read.Left = IsDown(MouseButton.Left);
        read.Right = IsDown(MouseButton.Right);
        read.Wheel = Raylib.GetMouseWheelMove();
        foreach (var (from, to) in keys)
            if (Raylib.IsKeyDown(from)) read.Keys.Set(to, true);
        for (var pressed = Raylib.GetKeyPressed(); pressed != 0; pressed = Raylib.GetKeyPressed())
            foreach (var (from, to) in keys)
                if ((int)from == pressed) read.Keys.Set(to, true);
        for (var letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed()) read.Typed += char.ConvertFromUtf32(letter);
        return read;
    }

    /// <summary>A hand over what can be pressed.</summary>
    public void ShowCursor(bool overButton)
    {
        if (hand == overButton) return;
        hand = overButton;
        Raylib.SetMouseCursor(hand ? MouseCursor.PointingHand : MouseCursor.Default);
    }

    static bool IsDown(MouseButton button) => Raylib.IsMouseButtonDown(button) || Raylib.IsMouseButtonPressed(button);

    static (KeyboardKey, Key)[] MapKeys()
    {
        var map = new List<(KeyboardKey, Key)>
        {
            (KeyboardKey.LeftShift, Key.Shift), (KeyboardKey.RightShift, Key.Shift),
            (KeyboardKey.LeftControl, Key.Control), (KeyboardKey.RightControl, Key.Control),
            (KeyboardKey.LeftSuper, Key.Control), (KeyboardKey.RightSuper, Key.Control),
            (KeyboardKey.LeftAlt, Key.Alt), (KeyboardKey.RightAlt, Key.Alt), (KeyboardKey.KpEnter, Key.Enter),
        };
        for (var key = Key.Escape; key <= Key.End; key++) map.Add((Enum.Parse<KeyboardKey>(key.ToString()), key));
        for (var i = 0; i < 10; i++) map.Add((KeyboardKey.Zero + i, (Key)((int)Key.D0 + i)));
        for (var i = 0; i < 26; i++) map.Add((KeyboardKey.A + i, (Key)((int)Key.A + i)));
        for (var i = 0; i < 12; i++) map.Add((KeyboardKey.F1 + i, (Key)((int)Key.F1 + i)));
        return [.. map];
    }
}
