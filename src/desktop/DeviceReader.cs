using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Quorvane.Desktop;

/// <summary>What mouse and keyboard say, in the game's terms. Short presses are kept until a frame has heard of them.</summary>
sealed unsafe class DeviceReader(SystemWindow window)
{
    readonly ButtonQueue left = new(), right = new();
    readonly SDL_Cursor* arrow = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT);
    readonly SDL_Cursor* pointingHand = SDL_CreateSystemCursor(SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER);
    KeySet pressed;
    string? typed;
    float wheel;
    bool fullScreenKey, hand;

    /// <summary>Whether the player wants to close the window.</summary>
    public bool Closing { get; private set; }

    /// <summary>Hears what has happened since the last picture.</summary>
    public void Poll()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
            Hear(e);
    }

    /// <summary>The state for the next frame, with all that was pressed since the last one.</summary>
    public Devices Take(Rect view)
    {
        var now = new Devices { NoFocus = !window.HasFocus || window.IsMinimised, Keys = pressed, Typed = typed, Wheel = wheel };
        (pressed, typed, wheel) = (default, null, 0);
        AddHeldKeys(ref now.Keys);
        if (now.NoFocus)
        {
            left.Clear();
            right.Clear();
        }
        Vector2 mouse;
        SDL_GetMouseState(&mouse.X, &mouse.Y);
        now.Right = right.Take(ref mouse);
        now.Left = left.Take(ref mouse);
        mouse *= window.Density;
        now.Pointer = (new Vector2(mouse.X, window.Size.Y - mouse.Y) - view.Min) / view.Size * new Vector2(Screen.Width, Screen.Height);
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
        SDL_SetCursor(hand ? pointingHand : arrow);
    }

    void Hear(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                Closing = true;
                break;
            // In its turn among the letters, and as often as they: an input method may take some back and write others at once.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when e.key.key == SDL_Keycode.SDLK_BACKSPACE:
                typed += '\b';
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when !e.key.repeat:
                pressed.Set(KeyOf(e.key.key), true);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                typed += Marshal.PtrToStringUTF8((nint)e.text.text);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                (e.button.Button switch { SDLButton.SDL_BUTTON_LEFT => left, SDLButton.SDL_BUTTON_RIGHT => right, _ => null })
                    ?.Add(e.button.down, new Vector2(e.button.x, e.button.y));
                // The next press would land on another program.
                if (Screen.PointerSteers && !e.button.down && e.button.Button == SDLButton.SDL_BUTTON_LEFT)
                    window.BringIn(new Vector2(e.button.x, e.button.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                wheel += e.wheel.y;
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED:
                SDL_OpenGamepad(e.gdevice.which);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED:
                SDL_CloseGamepad(SDL_GetGamepadFromID(e.gdevice.which));
                break;
            // The system has keys and buttons of its own for these.
            case SDL_EventType.SDL_EVENT_WINDOW_ENTER_FULLSCREEN:
                Screen.IsFull = true;
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN:
                Screen.IsFull = false;
                break;
        }
    }

    static void AddHeldKeys(ref KeySet keys)
    {
        int count;
        var held = new ReadOnlySpan<bool>(SDL_GetKeyboardState(&count), count);
        for (var i = 0; i < count; i++)
            if (held[i])
                keys.Set(KeyOf(SDL_GetKeyFromScancode((SDL_Scancode)i, SDL_Keymod.SDL_KMOD_NONE, true)), true);
    }

    // By what is printed on them, which is how the game's texts call them.
    static Key KeyOf(SDL_Keycode key) => key switch
    {
        >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z => Key.A + (byte)(key - SDL_Keycode.SDLK_A),
        >= SDL_Keycode.SDLK_0 and <= SDL_Keycode.SDLK_9 => Key.D0 + (byte)(key - SDL_Keycode.SDLK_0),
        >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 => Key.F1 + (byte)(key - SDL_Keycode.SDLK_F1),
        SDL_Keycode.SDLK_ESCAPE => Key.Escape,
        SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_TAB => Key.Tab,
        SDL_Keycode.SDLK_DELETE => Key.Delete,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => Key.Shift,
        SDL_Keycode.SDLK_LCTRL or SDL_Keycode.SDLK_RCTRL or SDL_Keycode.SDLK_LGUI or SDL_Keycode.SDLK_RGUI => Key.Control,
        SDL_Keycode.SDLK_LALT or SDL_Keycode.SDLK_RALT => Key.Alt,
        _ => Key.None,
    };
}
