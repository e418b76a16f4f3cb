namespace Quorvane.Enemies;

/// <summary>Knows the paths below its object by their ids, as places at equal distances. Of two with one id the later counts.</summary>
public sealed class PathManager : Component
{
    static readonly Dictionary<int, (Vector2[] Points, bool IsClosed)> paths = [];

    public float spacing = 0.1f, resolution = 1;

    /// <summary>Null for an id that no path has.</summary>
    /// <param name="offset">How far to the left of the path.</param>
    public static Vector2[]? GetPathPoints(int idPath, float offset = 0) =>
        paths.TryGetValue(idPath, out var path) ? GetPathOffset(path.Points, path.IsClosed, offset) : null;

    public static Vector2[] GetPathOffset(Vector2[] points, bool isClosed, float pathWidth)
    {
        var shifted = new Vector2[points.Length];
        for (var i = 0; i < points.Length; i++)
            shifted[i] = GetOffsetPosition(points[i], points[i] + At(i + 1) - At(i - 1), pathWidth);
        return shifted;

        Vector2 At(int i) => points[isClosed ? (i + points.Length) % points.Length : Math.Clamp(i, 0, points.Length - 1)];
    }

    /// <summary>The place to the left of A, looking at B.</summary>
    public static Vector2 GetOffsetPosition(Vector2 pointA, Vector2 pointB, float width) =>
        pointA == pointB ? pointA : pointA + Maths.Up(Maths.AngleOf(pointB - pointA)) * width;

    public override void OnCreate()
    {
        paths.Clear();
        var marks = new List<Trellmark>();
        Object.GetAll(marks);
        foreach (var mark in marks)
            paths[mark.idPath] = (mark.bezierPath.CalculatePoints(spacing, resolution), mark.bezierPath.IsClosed);
    }

    [ProcessReset]
    static void ResetStatics() => paths.Clear();
}
