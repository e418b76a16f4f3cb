using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>A chain of cubic curves: anchor, two controls, anchor, and so on; a closed one ends with the controls back to its start.</summary>
public sealed class BezierPath(Vector3[] points, bool isClosed)
{
    VertexPath? vertices;
    BezierPath? mirrored;

    public Vector2 End => points[isClosed ? 0 : ^1].XY();

    public bool IsClosed => isClosed;
    public int SegmentCount => points.Length / 3;

    /// <summary>The path as its movers use it, made once for all of them.</summary>
    public VertexPath Vertices => vertices ??= new VertexPath(this);

    /// <summary>The same path with left and right exchanged.</summary>
    public BezierPath Mirrored => mirrored ??= new BezierPath(Array.ConvertAll(points, point => point with { X = -point.X }), isClosed) { mirrored = this };

    /// <summary>A smooth path through places in the world.</summary>
    public static BezierPath Through(ReadOnlySpan<Vector2> places, bool isClosed = false)
    {
        var count = places.Length;
        var points = new List<Vector3>();
        for (var i = 0; i < (isClosed ? count : count - 1); i++)
        {
            var next = (i + 1) % count;
            points.Add(places[i].WithZ());
            points.Add((places[i] + Slope(places, i, isClosed)).WithZ());
            points.Add((places[next] - Slope(places, next, isClosed)).WithZ());
        }
        if (!isClosed)
            points.Add(places[^1].WithZ());
        return new BezierPath([.. points], isClosed);
    }

    /// <summary>From text such as "loop -3,6 0,8 3,6"; null when it is not a path.</summary>
    public static BezierPath? Parse(string text)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var isClosed = words is ["loop", ..];
        var places = new List<Vector2>();
        foreach (var word in isClosed ? words[1..] : words)
        {
            if (!WavePoint.TryRead(word, out var point))
                return null;
            places.Add(point.Place);
        }
        return places.Count < 2 ? null : Through([.. places], isClosed);
    }

    public void Segment(int index, out Vector3 a, out Vector3 b, out Vector3 c, out Vector3 d)
    {
        (a, b, c) = (points[index * 3], points[index * 3 + 1], points[index * 3 + 2]);
        d = points[isClosed && index == SegmentCount - 1 ? 0 : index * 3 + 3];
    }

    /// <summary>Places at equal distances along the path, and its end.</summary>
    /// <param name="resolution">Tens of samples for each unit of its length.</param>
    public Vector2[] CalculatePoints(float spacing, float resolution)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(spacing);
        var (before, since) = (points[0].XY(), 0f);
        List<Vector2> even = [before];
        for (var segment = 0; segment < SegmentCount; segment++)
        {
            Segment(segment, out var a, out var b, out var c, out var d);
            var length = ((b - a).Length() + (c - b).Length() + (d - c).Length()) / 2 + (d - a).Length();
            var divisions = (int)MathF.Ceiling(length * resolution * 10);
            for (var i = 1; i <= divisions; i++)
            {
                var at = Bezier.At([a, b, c, d], i / (float)divisions).XY();
                for (since += Vector2.Distance(before, at); since >= spacing; since -= spacing)
                    even.Add(Maths.MoveTowards(at, before, since - spacing));
                before = at;
            }
        }
        return [.. even, End];
    }

    // A sixth of the way between both neighbours; the ends have only one.
    static Vector2 Slope(ReadOnlySpan<Vector2> places, int i, bool isClosed)
    {
        var count = places.Length;
        var before = isClosed ? places[(i + count - 1) % count] : places[Math.Max(i - 1, 0)];
        var after = isClosed ? places[(i + 1) % count] : places[Math.Min(i + 1, count - 1)];
        return (after - before) / 6;
    }
}
