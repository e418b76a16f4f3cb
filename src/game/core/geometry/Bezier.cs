namespace Quorvane.Core;

/// <summary>Two kinds of curves: one that is drawn towards its points, and one that passes through them.</summary>
public static class Bezier
{
    /// <summary>A place on the curve that is drawn towards its points.</summary>
    public static Vector3 At(ReadOnlySpan<Vector3> points, float t)
    {
        Span<Vector3> blends = stackalloc Vector3[points.Length];
        points.CopyTo(blends);
        for (var left = blends.Length - 1; left > 0; left--)
            for (var i = 0; i < left; i++)
                blends[i] = Maths.Lerp(blends[i], blends[i + 1], t);
        return blends[0];
    }

    /// <summary>Places of that curve, a jump of its parameter apart, without its end.</summary>
    public static List<Vector3> GetListPointCurve2(ReadOnlySpan<Vector3> points, float jump)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(jump);
        var places = new List<Vector3>();
        for (var i = 0; i * jump < 1; i++)
            places.Add(At(points, i * jump));
        return places;
    }

    /// <summary>Places of the curve through the points; one over the jump of them for each point.</summary>
    public static List<Vector3> GetListPositionCurve(ReadOnlySpan<Vector3> points, float jump) => Through(points, points.Length * (int)(1 / jump));

    public static List<Vector3> GetListPointCurve(SceneObject[] transforms, float jump) =>
        GetListPositionCurve(Array.ConvertAll(transforms, one => one.Position), jump);

    /// <summary>Several such curves, each through places up to a distance beside the objects.</summary>
    public static List<Vector3>[] GetArrayListPointCurve(SceneObject[] transforms, float jump, int countRoad, float density)
    {
        var roads = new List<Vector3>[countRoad];
        for (var i = 0; i < countRoad; i++)
            roads[i] = GetListPositionCurve(Array.ConvertAll(transforms, one => one.Position + new Vector3(Stray(), Stray(), 0)), jump);
        return roads;

        float Stray() => Chance.Range(-density, density);
    }

    /// <summary>The points with one more at each end: straight on, or round again where the path is a loop.</summary>
    public static Vector3[] PathControlPointGenerator(ReadOnlySpan<Vector3> path) =>
        Maths.Same(path[0], path[^1]) ? [path[^2], .. path, path[1]] : [2 * path[0] - path[1], .. path, 2 * path[^1] - path[^2]];

    /// <summary>A place on the curve through all control points but the outer two.</summary>
    public static Vector3 Interp(ReadOnlySpan<Vector3> pts, float t)
    {
        var sections = pts.Length - 3;
        var k = Math.Min((int)(t * sections), sections - 1);
        var (a, b, c, d) = (pts[k], pts[k + 1], pts[k + 2], pts[k + 3]);
        return At([b, b + (c - a) / 6, c - (d - b) / 6, c], t * sections - k);
    }

    internal static List<Vector3> Through(ReadOnlySpan<Vector3> points, int stretches)
    {
        var controls = PathControlPointGenerator(points);
        var places = new List<Vector3>();
        for (var i = 0; i <= stretches; i++)
            places.Add(Interp(controls, i / (float)Math.Max(stretches, 1)));
        return places;
    }
}
