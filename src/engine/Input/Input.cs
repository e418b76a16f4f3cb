namespace Quorvane.Engine;

/// <summary>
/// Pointer, touches and keys of the frame. The left mouse button is the pointer and touch 0 at once, the right one
/// a second finger, which exists only while the first is down.
/// </summary>
public static class Input
{
    static readonly Touch[] touches = new Touch[2];
    static readonly Vector2[] places = new Vector2[2];
    static readonly bool[] down = new bool[2];
    static int touchCount;
    static KeySet keys, keysBefore;

    // What the devices said last, and what stays hidden from the game until it is let go.
    static KeySet pressed, hidden;
    static bool ignoreDevices;

    /// <summary>Asked for the devices' state each frame when set; a script comes first.</summary>
    public static InputDriver? Driver { get; set; }

    public static Vector2 Pointer { get; private set; }
    public static bool PointerDown { get; private set; }
    public static bool PointerHeld { get; private set; }

    /// <summary>Whether it was let go, not torn away with the focus.</summary>
    public static bool PointerUp { get; private set; }
    public static float Wheel { get; private set; }
    public static ReadOnlySpan<Touch> Touches => new(touches, 0, touchCount);
    public static TextEntry? Entry { get; private set; }

    internal static InputScript? Script { get; private set; }

    public static bool Down(Key key) => keys.Has(key) && !keysBefore.Has(key);
    public static bool Held(Key key) => keys.Has(key);
    public static bool Up(Key key) => !keys.Has(key) && keysBefore.Has(key);

    public static TextEntry BeginText(string text, int maxLength)
    {
        Entry?.Cancel();
        return Entry = new TextEntry(text, maxLength);
    }

    internal static void Read(Devices devices)
    {
        if (ignoreDevices)
            devices = new Devices { Pointer = Pointer };
        if (Script != null && (Driver == null || !Script.Over))
            Script.Drive(ref devices);
        else
            Driver?.Invoke(ref devices);
        if (devices.NoFocus)
            (devices.Left, devices.Right, devices.Keys) = (false, false, default);

        ReadKeys(devices);
        Pointer = devices.Pointer;
        PointerDown = devices.Left && !PointerHeld;
        PointerUp = !devices.Left && PointerHeld && !devices.NoFocus;
        PointerHeld = devices.Left;
        Wheel = devices.Wheel;

        touchCount = 0;
        ReadTouch(0, devices.Left, devices.Pointer, devices.NoFocus);
        ReadTouch(1, devices.Right && devices.Left, devices.SecondFinger ?? devices.Pointer, devices.NoFocus);
    }

    internal static void Reset(HostOptions options)
    {
        ignoreDevices = options.IgnoreDevices || options.InputScript != null;
        Script = options.InputScript is { } lines ? new InputScript(lines) : null;
        Driver = null;
        Entry = null;
        Pointer = new Vector2(Screen.Width, Screen.Height) / 2;
        PointerDown = PointerHeld = PointerUp = false;
        Wheel = 0;
        touchCount = 0;
        Array.Clear(down);
        keys = keysBefore = pressed = hidden = default;
    }

    static void ReadKeys(in Devices devices)
    {
        keysBefore = keys;
        if (Entry is { State: TextEntryState.Open } entry)
        {
            entry.Read(devices, pressed);
            // The key that ends an entry reaches the game only after it was let go.
            hidden = devices.Keys;
        }
        else
        {
            Entry = null;
            hidden = hidden.And(devices.Keys);
        }
        keys = devices.Keys.Without(hidden);
        pressed = devices.Keys;
    }

    static void ReadTouch(int id, bool isDown, Vector2 place, bool cancelled)
    {
        if (isDown)
        {
            var phase = !down[id] ? TouchPhase.Began : place != places[id] ? TouchPhase.Moved : TouchPhase.Still;
            touches[touchCount++] = new Touch(id, place, phase);
            places[id] = place;
        }
        else if (down[id])
            touches[touchCount++] = new Touch(id, places[id], cancelled ? TouchPhase.Cancelled : TouchPhase.Ended);
        down[id] = isDown;
    }
}
