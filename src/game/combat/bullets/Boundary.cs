namespace Quorvane.Combat;

/// <summary>An upright field that something may not leave, or ends outside of.</summary>
public record struct Boundary(float xMin, float xMax, float yMin, float yMax)
{
    public readonly bool Holds(Vector3 place) =>
        place.Y <= yMax && place.Y >= yMin && place.X >= xMin && place.X <= xMax;

    public readonly Vector3 Clamp(Vector3 place) =>
        new(Math.Clamp(place.X, xMin, xMax), Math.Clamp(place.Y, yMin, yMax), place.Z);
}
