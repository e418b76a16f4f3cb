namespace Quorvane.Core;

/// <summary>Ways along curves, and the geometry of lines and grids.</summary>
public static partial class GetPosPlugin
{
    const int Samples = 125, SamplesPerPoint = 18;
    const float LeastStep = 0.01f;

    /// <summary>A place on the curve that leaves the first point slowly, for that counts twice, is drawn towards the others and ends at the last.</summary>
    public static Vector3 B(float t, ReadOnlySpan<Vector3> points) => Bezier.At([points[0], .. points], t);

    /// <summary>Places of that curve at equal steps of its parameter, and its end.</summary>
    public static List<Vector3> GetLisPosBezier(ReadOnlySpan<Vector3> points, float smoothPoint)
    {
        var samples = new List<Vector3>();
        for (var t = 0f; t <= 1; t += Math.Max(smoothPoint, 0.0001f))
            samples.Add(B(t, points));
        samples.Add(points[^1]);
        return samples;
    }

    /// <summary>Fills a route along that curve. A small step gives more places, a large one never fewer than the curve's own.</summary>
    public static void GetLisPosBezier(ReadOnlySpan<Vector3> points, List<Vector3> route, float step, bool isMoveRacing = false, List<float>? angles = null)
    {
        ReadOnlySpan<Vector3> controls = [points[0], .. points];
        Span<Vector3> samples = stackalloc Vector3[Samples + 1];
        for (var i = 0; i <= Samples; i++)
            samples[i] = Bezier.At(controls, i / (float)Samples);
        GetLisPointSmootAndLisAngleEachPoint(samples, route, step, isMoveRacing, angles);
    }

    /// <summary>Places of the curve that passes through all points.</summary>
    public static List<Vector3> GetLisPosTypeRoadMapDefense(ReadOnlySpan<Vector3> path) => Bezier.Through(path, SamplesPerPoint * path.Length);

    /// <summary>Fills a route along the curve that passes through all points.</summary>
    public static void GetLisPosTypeRoadMapDefense(
        ReadOnlySpan<Vector3> path, List<Vector3> route, float step, bool isMoveRacing = false, List<float>? angles = null) =>
        GetLisPointSmootAndLisAngleEachPoint([.. GetLisPosTypeRoadMapDefense(path)], route, step, isMoveRacing, angles);

    /// <summary>Walks from sample to sample in strides of at most one step, and notes each place.</summary>
    /// <param name="isMoveRacing">Whether the step is a share of each stretch instead of a length.</param>
    /// <param name="angles">Gets the heading at each place; where that is straight along an axis, or none, the one before stays.</param>
    public static void GetLisPointSmootAndLisAngleEachPoint(
        ReadOnlySpan<Vector3> samples, List<Vector3> route, float step, bool isMoveRacing, List<float>? angles = null)
    {
        step = Math.Max(step, LeastStep);
        var at = samples[0];
        route.Clear();
        route.Add(at);
        angles?.Clear();
        angles?.Add(Maths.AngleOf((samples[1] - at).XY()));
        foreach (var target in samples[1..])
        {
            var stride = isMoveRacing ? Math.Max(step * Vector3.Distance(at, target), LeastStep * LeastStep) : step;
            // What is left below one stride is carried over to the next stretch.
            do
            {
                at = Maths.MoveTowards(at, target, stride);
                route.Add(at);
                var ahead = (target - at).XY();
                angles?.Add(ahead.X == 0 || ahead.Y == 0 ? angles[^1] : Maths.AngleOf(ahead));
            }
            while (Vector3.Distance(at, target) >= stride);
        }
    }
}
