namespace Quorvane.Core;

// Lines, sides and crossings.
public static partial class GetPosPlugin
{
    const float epsilon = 0.01f, NoDistance = 100000;

    /// <summary>Where parallel lines cross.</summary>
    public static readonly Vector2 pNull = new(-10000, 10000);

    /// <summary>The place that lies a distance behind B, seen from A; (0, 0) when both are one.</summary>
    public static Vector2 GetPosOutAB(Vector2 A, Vector2 B, float g) => A == B ? Vector2.Zero : B + Vector2.Normalize(B - A) * g;

    public static LineAB Line(Vector2 pA, Vector2 pB) => new(pA, pB);

    public static float sign(Vector2 p1, Vector2 p2, Vector2 p3) => Line(p2, p3).ValueAt(p1);

    public static bool IsPointInTriangle(Vector2 pt, Vector2 v1, Vector2 v2, Vector2 v3) =>
        sign(pt, v1, v2) < 0 == sign(pt, v2, v3) < 0 && sign(pt, v2, v3) < 0 == sign(pt, v3, v1) < 0;

    /// <summary>1 when the third point lies left of the way from the first to the second, -1 right of it, 0 on it.</summary>
    public static int DirectLeftRight(Vector2 p1, Vector2 p2, Vector2 p3) => sign(p3, p1, p2) is var side && Math.Abs(side) < epsilon ? 0 : Math.Sign(side);

    /// <summary>1 on one side of the line, -1 on both, 0 when a point lies on it.</summary>
    public static int PointsSameSide(Vector2 a, Vector2 b, Vector2 p1, Vector2 p2) => DirectLeftRight(a, b, p1) * DirectLeftRight(a, b, p2);

    /// <summary>Whether the two stretches cross or touch.</summary>
    public static bool IsIntersect(LineAB one, LineAB other) =>
        one.ValueAt(other.pA) * one.ValueAt(other.pB) < epsilon && other.ValueAt(one.pA) * other.ValueAt(one.pB) < epsilon;

    public static Vector2 GetPosIntersect(LineAB one, LineAB other) => GetPosIntersect(one.a, one.b, one.c, other.a, other.b, other.c);

    public static Vector2 GetPosIntersect(float a1, float b1, float c1, float a2, float b2, float c2) =>
        a1 * b2 - b1 * a2 is var det && Math.Abs(det) > epsilon ? new Vector2(b1 * c2 - c1 * b2, a2 * c1 - a1 * c2) / det : pNull;

    public static float DisWithLine(Vector2 point, LineAB line) => DisWithLine(point, line.a, line.b, line.c);

    public static float DisWithLine(Vector2 point, float a, float b, float c)
    {
        var length = float.Hypot(a, b);
        if (length >= epsilon)
            return Math.Abs(a * point.X + b * point.Y + c) / length;
        Log.Message("Phuong trinh duong thang truyen vao co van de tra ve 100000");
        return NoDistance;
    }

    /// <summary>The point of a line that has a given x or y; (0, 0) when all or none have it.</summary>
    public static Vector2 GetPosInLineAB(TypeXY typeXY, float f, Vector2 A, Vector2 B)
    {
        var (from, to) = typeXY == TypeXY.X ? (A.X, B.X) : (A.Y, B.Y);
        return from == to ? Vector2.Zero : A + (B - A) * ((f - from) / (to - from));
    }

    /// <summary>A random place on the border of a square round the origin, on the side that faces away from a point.</summary>
    public static Vector2 GetPosRandomOutBackgroud(Vector2 mousePosition, float mapBackgroundHeigh)
    {
        var (h, r, isFurtherRight) = (mapBackgroundHeigh, Chance.Range(0, mapBackgroundHeigh), mousePosition.X > mousePosition.Y);
        return (mousePosition.X > 0, mousePosition.Y > 0) switch
        {
            (true, true) => isFurtherRight ? new(-h, -r) : new(-r, -h),
            (true, false) => new(-h, r),
            (false, true) => new(r, -h),
            _ => isFurtherRight ? new(h, r) : new(r, h),
        };
    }
}
