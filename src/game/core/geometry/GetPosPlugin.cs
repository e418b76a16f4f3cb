namespace Quorvane.Core;

/// <summary>Ways along a curve.</summary>
public static class GetPosPlugin
{
    const int Samples = 125;
    const float LeastStep = 0.01f;

    /// <summary>
    /// Fills the list with places at most one step apart along the curve that leaves the first point slowly,
    /// is drawn towards the second and ends at the third. A small step gives more places, a large one never fewer than the curve's own.
    /// </summary>
    public static void GetLisPosBezier(Vector3 start, Vector3 towards, Vector3 end, List<Vector3> route, float step)
    {
        step = Math.Max(step, LeastStep);
        route.Clear();
        route.Add(start);
        var at = start;
        for (var i = 1; i <= Samples; i++)
        {
            var target = Curve(start, towards, end, i / (float)Samples);
            // What is left below one step is carried over to the next stretch.
            do
            {
                at = Maths.MoveTowards(at, target, step);
                route.Add(at);
            }
            while (Vector3.Distance(at, target) >= step);
        }
    }

    // The start counts twice, which makes the curve a cubic one.
    static Vector3 Curve(Vector3 start, Vector3 towards, Vector3 end, float t)
    {
        var u = 1 - t;
        return start * (u * u * u + 3 * u * u * t) + towards * (3 * u * t * t) + end * (t * t * t);
    }
}
