/*
 * Holds an object's place, turn and scale as an origin and two axis vectors, so that placing a
 * point takes two products and a sum. Make one from an object or take InWorld, call Into once if
 * results are wanted in a view, then use Point, Put or BoundsOf.
 */
using System.Runtime.CompilerServices;

namespace Quorvane.Engine;

/// <summary>Carries rectangles given in an object's own measures to the world, or into a view.</summary>
struct Placing
{
    Vector2 origin, right, up;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Placing(SceneObject at, bool flipX = false, bool flipY = false)
    {
        origin = at.Position.XY();
        var scale = at.WorldScale;
        if (flipX)
            scale.X = -scale.X;
        if (flipY)
            scale.Y = -scale.Y;
        var angle = at.Angle;
        // The same result as below with sine 0 and cosine 1, without working them out.
        if (angle == 0)
        {
            right = new Vector2(scale.X, 0);
            up = new Vector2(0, scale.Y);
            return;
        }
        var (sin, cos) = Maths.Turned(angle);
        right = new Vector2(cos, sin) * scale.X;
        up = new Vector2(-sin, cos) * scale.Y;
    }

    /// <summary>For points that are places in the world already.</summary>
    public static Placing InWorld => new() { right = Vector2.UnitX, up = Vector2.UnitY };

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public void Into(in View view)
    {
        // A second call would shift and scale again what is in the view already.
        origin = (origin - view.Centre) * view.Scale;
        right *= view.Scale;
        up *= view.Scale;
    }

    public readonly Vector2 Point(Vector2 local) => origin + right * local.X + up * local.Y;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public readonly void Put(ref Quad quad, Vector2 min, Vector2 max)
    {
        quad.Corner = Point(min);
        quad.Across = right * (max.X - min.X);
        quad.Up = up * (max.Y - min.Y);
    }

    public readonly Rect BoundsOf(Vector2 min, Vector2 max)
    {
        var centre = Point((min + max) / 2);
        // Absolute values allow for turned and flipped sides: a unit square turned by 45 degrees
        // gives (0.707 + 0.707) / 2 = 0.707 each way.
        var half = (Vector2.Abs(right * (max.X - min.X)) + Vector2.Abs(up * (max.Y - min.Y))) / 2;
        return new Rect(centre - half, centre + half);
    }
}
