namespace Quorvane.Ship;

/// <summary>A muzzle: its place from the middle of the weapon, and the degrees it adds to a shot; 0 flies up, more to the left.</summary>
public readonly record struct Barrel(float X, float Y, float angle = 0)
{
    public Vector2 position => new(X, Y);
}
