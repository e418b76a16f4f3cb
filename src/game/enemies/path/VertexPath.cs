/*
 * Cuts a BezierPath into straight pieces once, then answers where a follower is after a given
 * distance or share of the way. The constructor has Flatten collect the vertices with the running
 * length at each, and turns these lengths into shares from 0 to 1. GetPointAtDistance makes a
 * share of a distance and hands it to GetPoint, which finds the two vertices around it and blends
 * between them.
 */
namespace Quorvane.Enemies;

/// <summary>A path cut into straight pieces, short where it bends. All its followers share it.</summary>
public sealed class VertexPath
{
    const float MaxAngleError = 0.3f, MinVertexSpacing = 0.01f;
    const int StepsPerUnit = 10;

    readonly Vector3[] vertices;

    /// <summary>Share of the length that is reached at each vertex.</summary>
    readonly float[] times;

    public float length { get; }

    public VertexPath(BezierPath from)
    {
        var points = new List<Vector3>();
        var lengths = new List<float>();
        Flatten(from, points, lengths);
        vertices = [.. points];
        length = lengths[^1];
        times = new float[lengths.Count];
        // The first share stays 0. On a path without length the others become 1, which is also
        // what GetPointAtDistance then asks for, so with Stop the end is reached at once.
        for (var i = 1; i < times.Length; i++)
            times[i] = length > 0 ? lengths[i] / length : 1;
    }

    /// <param name="onEnded">Called whenever the answer is the end of the path.</param>
    public Vector3 GetPointAtDistance(float dst, EndOfPathInstruction instruction, Action? onEnded) =>
        GetPoint(length > 0 ? dst / length : 1, instruction, onEnded);

    public Vector3 GetPoint(float t, EndOfPathInstruction instruction, Action? onEnded)
    {
        // For t = 1.25 Loop gives 0.25, Reverse 0.75 and Stop 1. Loop turns exactly 1 into 0, the
        // start.
        t = instruction switch
        {
            EndOfPathInstruction.Loop => t - MathF.Floor(t),
            EndOfPathInstruction.Reverse => 1 - MathF.Abs(t - 2 * MathF.Floor(t / 2) - 1),
            EndOfPathInstruction.Stop => Math.Clamp(t, 0, 1),
            _ => t,
        };
        var (before, after) = (0, vertices.Length - 1);
        // The first guess takes the vertices as evenly spaced; from then on the range is halved
        // until both are neighbours.
        for (var i = (int)MathF.Round(t * after); after - before > 1; i = (before + after) / 2)
        {
            if (t <= times[i])
                after = i;
            else
                before = i;
        }
        var span = times[after] - times[before];
        var share = span > 0 ? Math.Clamp((t - times[before]) / span, 0, 1) : 0;
        var point = Vector3.Lerp(vertices[before], vertices[after], share);
        // Inner vertices can give a share of 1 too, hence the look at the place. The start of a
        // closed path has the same place, but a share of 0.
        if (onEnded != null && share == 1 && Maths.Same(point, vertices[^1]))
            onEnded();
        return point;
    }

    // A sample becomes a vertex where the curve has turned away from the last one.
    static void Flatten(BezierPath from, List<Vector3> points, List<float> lengths)
    {
        from.Segment(0, out var start, out _, out _, out _);
        points.Add(start);
        lengths.Add(0);
        var (prev, last, total, run) = (start, start, 0f, 0f);
        for (var segment = 0; segment < from.SegmentCount; segment++)
        {
            from.Segment(segment, out var a, out var b, out var c, out var d);
            var estimate = Vector3.Distance(a, d) + (Vector3.Distance(a, b) + Vector3.Distance(b, c) + Vector3.Distance(c, d)) / 2;
            var divisions = Math.Max(1, (int)MathF.Ceiling(estimate * StepsPerUnit));
            for (var i = 1; i <= divisions; i++)
            {
                var isEnd = i == divisions && segment == from.SegmentCount - 1;
                var p = Curve(a, b, c, d, i / (float)divisions);
                var next = Curve(a, b, c, d, MathF.Min(1, (i + 1) / (float)divisions));
                // The bend seen from the last vertex catches a slow curve whose single steps stay
                // below the limit. The final sample is kept even without a bend, so the path
                // reaches its end.
                if (isEnd || run >= MinVertexSpacing && MathF.Max(Bend(prev, p, next), Bend(last, p, next)) > MaxAngleError)
                {
                    // Measured along the straight piece, not the curve, because followers move on
                    // the pieces.
                    total += Vector3.Distance(last, p);
                    points.Add(p);
                    lengths.Add(total);
                    run = 0;
                    last = p;
                }
                else
                    run += Vector3.Distance(p, prev);
                prev = p;
            }
        }
    }

    static float Bend(Vector3 from, Vector3 at, Vector3 to) => 180 - Maths.AngleBetween((from - at).XY(), (to - at).XY());

    static Vector3 Curve(Vector3 a, Vector3 b, Vector3 c, Vector3 d, float t)
    {
        var u = 1 - t;
        return a * (u * u * u) + b * (3 * u * u * t) + c * (3 * u * t * t) + d * (t * t * t);
    }
}
