namespace Quorvane.Combat;

/// <summary>An upright field that something may not leave, or ends outside of.</summary>
public record struct Boundary(float xMin, float xMax, float yMin, float yMax)
{
    /// <summary>The field that every screen shows.</summary>
    public static readonly Boundary Screen = new(-5.4f, 5.4f, -9.6f, 9.6f);

    public readonly bool Holds(Vector3 place) =>
        place.Y <= yMax && place.Y >= yMin && place.X >= xMin && place.X <= xMax;

    public readonly Vector3 Clamp(Vector3 place) =>
        new(Math.Clamp(place.X, xMin, xMax), Math.Clamp(place.Y, yMin, yMax), place.Z);
}
