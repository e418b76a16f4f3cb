/*
 * Measures a circle collider, which stays round under uneven scale.
 */
namespace Quorvane.Engine;

public sealed class CircleCollider : Collider
{
    float radius = 0.5f;

    public float Radius
    {
        get => radius;
        set
        {
            radius = value;
            ShapeChanged();
        }
    }

    /// <summary>
    /// The larger scale counts: radius 0.5 at (2, -3) gives 1.5.
    /// </summary>
    private protected override Shape Measure(Vector2 centre, Vector2 scale) =>
        Shape.Circle(centre, radius * MathF.Max(MathF.Abs(scale.X), MathF.Abs(scale.Y)));
}
