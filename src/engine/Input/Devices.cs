namespace Quorvane.Engine;

/// <summary>
/// What mouse, keys and window say in one frame. A button or key that went down and up since the last frame
/// is passed as down once, so that no press is lost.
/// </summary>
public struct Devices
{
    /// <summary>Pixels of the screen, origin bottom left.</summary>
    public Vector2 Pointer;
    public bool Left, Right;

    /// <summary>The second finger's own place; without one it is where the pointer is.</summary>
    public Vector2? SecondFinger;

    /// <summary>Notches, positive away from the player.</summary>
    public float Wheel;
    public KeySet Keys;

    /// <summary>In the order in which it was typed; \b takes a letter back.</summary>
    public string? Typed;
    public bool NoFocus;
}

/// <summary>Takes the place of the devices: a script, or an automatic player.</summary>
public delegate void InputDriver(ref Devices devices);
