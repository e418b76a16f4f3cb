namespace Quorvane.Pilot;

/// <summary>The hand of the automatic player: one finger that takes its time, and a few keys.</summary>
sealed class Finger
{
    /// <summary>Units of the frame that it covers in a frame of the game: 15 a second.</summary>
    const float Speed = 15 / 60f;
    const int KeyFrames = 4;

    Vector2? target;
    Key key;
    int keyLeft;

    /// <summary>Where it is, in units of the portrait frame.</summary>
    public Vector2 Place { get; private set; }
    public bool IsDown { get; private set; }
    public bool HasArrived => target is not { } to || Vector2.DistanceSquared(to, Place) < 1e-6f;

    public void Go(Vector2 to) => target = to;
    public void Press() => IsDown = true;
    public void Lift() => IsDown = false;

    public void Strike(Key key)
    {
        if (keyLeft <= 0)
            (this.key, keyLeft) = (key, KeyFrames);
    }

    public void Move(ref Devices devices)
    {
        if (target is { } to)
            Place = Maths.MoveTowards(Place, to, Speed);
        devices = default;
        devices.Pointer = new Vector2(Screen.Width, Screen.Height) / 2 + Place * UnitPixels;
        devices.Left = IsDown;
        if (keyLeft-- > KeyFrames / 2)
            devices.Keys.Set(key, true);
    }

    public static Vector2 ToFrame(Vector2 screenPoint) => (screenPoint - new Vector2(Screen.Width, Screen.Height) / 2) / UnitPixels;
    public static Vector2 ToScreen(Vector2 place) => new Vector2(Screen.Width, Screen.Height) / 2 + place * UnitPixels;

    static float UnitPixels => Screen.Height / 19.2f;
}
