namespace Quorvane.Core;

/// <summary>What lies under a finger, crossings of lines, directions and random places.</summary>
public static class MyPhysics2D
{
    /// <summary>How flat a circle on the ground is seen.</summary>
    const float ratioElip = 0.3f;

    public static Collider? GetCol2D(Camera camera, Vector2 screenPoint, Layer mask) => Physics.At(camera.ToWorld(screenPoint), mask);

    /// <summary>Where two endless lines cross; (0, 0) and false when they are parallel.</summary>
    public static Vector2 GetIntersectionPointCoordinates(Vector2 A1, Vector2 A2, Vector2 B1, Vector2 B2, out bool found)
    {
        var (a, b) = (A2 - A1, B2 - B1);
        var den = a.Y * b.X - a.X * b.Y;
        found = den != 0;
        return found ? B1 + b * ((a.Y * (A1.X - B1.X) - a.X * (A1.Y - B1.Y)) / den) : Vector2.Zero;
    }

    public static Vector2 GetMultipleVector2(float degrees, float dist) => Maths.Right(degrees) * dist;
    public static Vector3 GetMultipleVector3(float degrees, float dist) => GetMultipleVector2(degrees, dist).WithZ();

    /// <summary>
    /// A random place on the outline of an ellipse, or inside it but at least <paramref name="minRadius"/> above or below its centre; more
    /// often above.
    /// </summary>
    public static Vector2 GetEllipseRandomizeVector(Vector2 center, float radius, bool inside, float eccentricity, float minRadius)
    {
        var x = Chance.Range(-radius, radius);
        var flat = MathF.Sqrt(radius * radius * (1 - eccentricity * eccentricity));
        var y = radius > 0 ? flat / radius * MathF.Sqrt(Math.Max(0, radius * radius - x * x)) : 0;
        if (inside)
            y = Chance.Range(Math.Min(minRadius, y), Math.Max(minRadius, y));
        return center + new Vector2(x, Chance.Range(0, 5) < 2 ? -y : y);
    }

    /// <summary>A random place on the outline of an upright ellipse, from a height upwards; more often on the right.</summary>
    public static Vector2 GetEllipseRandomizeVector(Vector2 center, float radius, float eccentricity, float minY)
    {
        if (Math.Abs(minY) >= radius)
            return center + new Vector2(0, radius);
        var y = Chance.Range(minY, radius);
        var x = MathF.Sqrt((1 - eccentricity * eccentricity) * Math.Max(0, radius * radius - y * y));
        return center + new Vector2(Chance.Range(0, 5) < 2 ? -x : x, y);
    }

    /// <summary>Whether a place lies in the flat ellipse of that half width.</summary>
    public static bool IsInRange(Vector3 centerPoint, Vector3 targetPoint, float checkRange) =>
        ((targetPoint - centerPoint).XY() / new Vector2(checkRange, checkRange * ratioElip)).LengthSquared() <= 1;

    /// <summary>Half the height of that ellipse at an x.</summary>
    public static float GetYElip(float x, Vector3 center, float radius) => MathF.Sqrt(radius * radius - (x - center.X) * (x - center.X)) * ratioElip;
}
