namespace Quorvane.Engine;

/// <summary>A collider's shape where it stands in the world: a circle, or a box turned about its centre.</summary>
struct Shape
{
    public Vector2 Centre, Extent;
    public bool IsCircle;
    public float Radius, Cos, Sin;

    /// <summary>Half the size of a box before it is turned.</summary>
    public Vector2 Half;

    public readonly Rect Bounds => new(Centre - Extent, Centre + Extent);

    public static Shape Circle(Vector2 centre, float radius) =>
        new() { Centre = centre, Radius = radius, Extent = new Vector2(radius), IsCircle = true };

    public static Shape Box(Vector2 centre, Vector2 half, float angle)
    {
        var shape = new Shape { Centre = centre, Half = half, Cos = 1, Extent = half };
        if (angle % 180 == 0)
            return shape;
        (shape.Sin, shape.Cos) = MathF.SinCos(angle * Maths.Radians);
        var (cos, sin) = (MathF.Abs(shape.Cos), MathF.Abs(shape.Sin));
        shape.Extent = new Vector2(half.X * cos + half.Y * sin, half.X * sin + half.Y * cos);
        return shape;
    }

    /// <summary>Whether its bounds touch others, given by their centre and half their size.</summary>
    public readonly bool IsNear(Vector2 centre, Vector2 extent) =>
        MathF.Abs(Centre.X - centre.X) <= Extent.X + extent.X && MathF.Abs(Centre.Y - centre.Y) <= Extent.Y + extent.Y;

    public readonly bool Overlaps(in Shape other)
    {
        if (!IsNear(other.Centre, other.Extent))
            return false;
        if (IsCircle && other.IsCircle)
        {
            var reach = Radius + other.Radius;
            return Vector2.DistanceSquared(Centre, other.Centre) <= reach * reach;
        }
        if (IsCircle)
            return other.DistanceSquared(Centre) <= Radius * Radius;
        if (other.IsCircle)
            return DistanceSquared(other.Centre) <= other.Radius * other.Radius;
        if (Sin == 0 && other.Sin == 0)
            return true;
        return !Separates(this, other) && !Separates(other, this);
    }

    public readonly bool Contains(Vector2 point) =>
        IsCircle ? Vector2.DistanceSquared(Centre, point) <= Radius * Radius : DistanceSquared(point) <= 0;

    /// <summary>How far along a line of that length and direction it first meets the shape; false when it does not.</summary>
    public readonly bool Meets(Vector2 from, Vector2 direction, float length, out float distance)
    {
        distance = 0;
        if (Contains(from))
            return true;
        if (IsCircle)
        {
            var way = Centre - from;
            var along = Vector2.Dot(way, direction);
            var aside = way.LengthSquared() - along * along;
            if (aside > Radius * Radius)
                return false;
            distance = along - MathF.Sqrt(Radius * Radius - aside);
            return distance >= 0 && distance <= length;
        }
        var start = ToLocal(from);
        var heading = new Vector2(direction.X * Cos + direction.Y * Sin, direction.Y * Cos - direction.X * Sin);
        float near = 0, far = length;
        if (!Slab(start.X, heading.X, Half.X, ref near, ref far) || !Slab(start.Y, heading.Y, Half.Y, ref near, ref far))
            return false;
        distance = near;
        return true;
    }

    readonly Vector2 ToLocal(Vector2 point)
    {
        var way = point - Centre;
        return new Vector2(way.X * Cos + way.Y * Sin, way.Y * Cos - way.X * Sin);
    }

    // From a point to the nearest place of a box; 0 inside.
    readonly float DistanceSquared(Vector2 point)
    {
        var local = Vector2.Abs(ToLocal(point)) - Half;
        return Vector2.Max(local, Vector2.Zero).LengthSquared();
    }

    static bool Slab(float start, float heading, float half, ref float near, ref float far)
    {
        if (MathF.Abs(heading) < 1e-7f)
            return MathF.Abs(start) <= half;
        var first = (-half - start) / heading;
        var second = (half - start) / heading;
        if (first > second)
            (first, second) = (second, first);
        near = MathF.Max(near, first);
        far = MathF.Min(far, second);
        return near <= far;
    }

    // Whether one of the first box's own axes has a gap between the two.
    static bool Separates(in Shape a, in Shape b)
    {
        var way = b.Centre - a.Centre;
        var cos = MathF.Abs(a.Cos * b.Cos + a.Sin * b.Sin);
        var sin = MathF.Abs(a.Cos * b.Sin - a.Sin * b.Cos);
        return MathF.Abs(way.X * a.Cos + way.Y * a.Sin) > a.Half.X + b.Half.X * cos + b.Half.Y * sin
            || MathF.Abs(way.Y * a.Cos - way.X * a.Sin) > a.Half.Y + b.Half.X * sin + b.Half.Y * cos;
    }
}
