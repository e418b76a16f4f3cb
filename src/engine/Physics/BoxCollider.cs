/*
 * Measures a box collider, turned with its object.
 */
namespace Quorvane.Engine;

public sealed class BoxCollider : Collider
{
    Vector2 size = Vector2.One;

    public Vector2 Size
    {
        get => size;
        set
        {
            size = value;
            ShapeChanged();
        }
    }

    /// <summary>
    /// Abs allows for a mirrored scale: size 2 at -3 gives half 3.
    /// </summary>
    private protected override Shape Measure(Vector2 centre, Vector2 scale) => Shape.Box(centre, Vector2.Abs(size * scale) / 2, Object.Angle);
}
