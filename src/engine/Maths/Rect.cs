/*
 * Axis-aligned box arithmetic on two corners, where edges count as inside, so boxes that only
 * touch overlap; the tests presume that Min is not above Max on either axis.
 */
namespace Quorvane.Engine;

/// <summary>An upright rectangle, y up.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Max)
{
    public static Rect Around(Vector2 centre, Vector2 size) => new(centre - size / 2, centre + size / 2);

    public Vector2 Centre => (Min + Max) / 2;
    public Vector2 Size => Max - Min;
    public bool Contains(Vector2 point) => point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;
    public bool Overlaps(Rect other) => Min.X <= other.Max.X && Max.X >= other.Min.X && Min.Y <= other.Max.Y && Max.Y >= other.Min.Y;
    public Rect With(Rect other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));
}
