/*
 * Checks the helpers for lines, random places, grid search, curves and stored paths against
 * results that can be worked out by hand. Most cases use the corners of a square of side 4 and go
 * through Check, which compares pairs of numbers as vectors. Results that are single numbers are
 * packed two to a vector, so one case may cover two calls.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Enemies;
using static Quorvane.Core.GetPosPlugin;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class GeometryTests
{
    static readonly Vector2 o = Vector2.Zero, right = new(4, 0), corner = new(4, 4), up = new(0, 4);
    static readonly Vector3[] bend = [o.WithZ(), right.WithZ(), corner.WithZ()];

    public GeometryTests() => _ = new Host(new HostOptions());

    /// <summary>
    /// Allows an error of 0.002 and prints the whole case on failure, so the first text of a case
    /// serves only to name it.
    /// </summary>
    static void Check(params (string What, Vector2 Wanted, Vector2 Found)[] cases) =>
        Assert.All(cases, one => Assert.True(Vector2.Distance(one.Wanted, one.Found) < 0.002f, $"{one}"));

    [Fact]
    public void Lines_cross_and_have_sides()
    {
        // Some cases have agreed answers for what can't be solved: pNull for parallels, zero for
        // an upright line asked by its x, and 100000 for the distance to a line whose two points
        // are the same.
        Check(
            ("diagonals", new(2, 2), GetPosIntersect(Line(o, corner), Line(right, up))),
            ("parallels", pNull, GetPosIntersect(Line(o, right), Line(up, corner))),
            ("beyond the end", new(3, 0), GetPosOutAB(o, new(1, 0), 2)),
            ("outside", new(0, 5), MyLib.GetOutSide(new(0, 1), new(0, 2), 3)),
            ("by its y", new(3, 1), GetPosInLineAB(TypeXY.Y, 1, right, up)),
            ("an upright line by its x", o, GetPosInLineAB(TypeXY.X, 4, right, corner)),
            ("distance, and of no line", new(3, 100000), new(DisWithLine(new(9, -3), Line(o, right)), DisWithLine(o, Line(up, up)))),
            ("left and right", new(1, -1), new(DirectLeftRight(o, right, up), DirectLeftRight(o, up, right))),
            ("both sides, and on it", new(-1, 0), new(PointsSameSide(o, corner, up, right), PointsSameSide(o, corner, up, new(1, 1)))));
        // Unlike GetPosIntersect, IsIntersect stops at the ends: the piece from (0, 0) to (1, 1)
        // doesn't reach the crossing at (2, 2).
        Assert.Equal((true, false), (IsIntersect(Line(o, corner), Line(right, up)), IsIntersect(Line(o, new(1, 1)), Line(right, up))));
        Assert.Equal((true, false), (IsPointInTriangle(new(3, 1), o, right, corner), IsPointInTriangle(new(1, 3), o, right, corner)));
    }

    [Fact]
    public void Random_places_keep_to_their_outlines()
    {
        for (var i = 0; i < 20; i++)
        {
            var place = MyPhysics2D.GetEllipseRandomizeVector(o, 2, 0.6f, 0.5f);
            // The outline is 2 high and 1.6 wide from its middle, where 1.6 = 2 * √(1 - 0.6²).
            // Dividing by both brings each place onto a circle of radius 1; 0.5 is the lowest y
            // allowed.
            Assert.True(place.Y >= 0.5f && Math.Abs((place / new Vector2(1.6f, 2)).Length() - 1) < 0.001f, $"{place}");
            Assert.True(GetPosRandomOutBackgroud(new(3, -1), 5) is { X: -5, Y: >= 0 and <= 5 });
        }
        var edge = MyPhysics2D.GetYElip(3, Vector3.Zero, 5);
        Assert.Equal((true, false),
            (MyPhysics2D.IsInRange(Vector3.Zero, new(3, edge - 0.01f, 0), 5), MyPhysics2D.IsInRange(Vector3.Zero, new(3, edge + 0.01f, 0), 5)));
    }

    [Fact]
    public void The_search_goes_round_a_gap_and_not_to_an_island()
    {
        // The place (1, 0) is missing, so the way to (2, 0) leads over y = 1. The island touches
        // (2, 1) only at a corner, which doesn't connect them. A result leaves out the start, is
        // empty if there is no way, and without a goal holds what can be reached.
        Vector2[] round = [new(0, 1), new(1, 1), new(2, 1), new(2, 0)], island = [new(3, 2)];
        Assert.Equal(round, BFS([o, .. island, .. round], o, round[^1]));
        Assert.Empty(BFS([.. round, .. island], o, island[0]));
        Assert.Equal(round, BFS([.. island, .. round], o));
    }

    [Fact]
    public void Curves_go_where_their_points_lead()
    {
        var controls = Bezier.PathControlPointGenerator(bend);
        // With the first point taken twice, the cubic curve at 0.5 has x = (3 * 4 + 4) / 8 = 2 and
        // y = 4 / 8 = 0.5. At 0.25 the spline is halfway to the bend: a mirrored point (-4, 0)
        // before the start gives x = (4 + 36 - 4) / 16 = 2.25.
        Check(
            ("the first point counts twice", new(2, 0.5f), B(0.5f, bend).XY()),
            ("drawn towards the bend", new(3, 1), Bezier.GetListPointCurve2(bend, 0.5f)[^1].XY()),
            ("through the bend", right, Bezier.Interp(controls, 0.5f).XY()),
            ("on the way there", new(2.25f, -0.25f), Bezier.Interp(controls, 0.25f).XY()),
            ("to the end", corner, GetLisPosTypeRoadMapDefense(bend)[^1].XY()),
            ("a loop begins at its last bend", corner, Bezier.PathControlPointGenerator([.. bend, bend[0]])[0].XY()));
        // Steps of 0.008 divide the curve into 125 pieces, which have 126 ends.
        Assert.Equal(126, GetLisPosBezier(bend, 0.008f).Count);

        var (route, angles) = (new List<Vector3>(), new List<float>());
        GetLisPointSmootAndLisAngleEachPoint([new(0, 0, 0), new(1, 1, 0), new(1, 9, 0)], route, 0.25f, true, angles);
        Assert.InRange(route.Count, 7, 9);
        Assert.Equal(45, angles[1], 0.01f);
        Assert.Equal(route.Count, angles.Count);
    }

    [Fact]
    public void The_later_path_of_an_id_is_kept_as_even_places()
    {
        // Both paths keep the same id, and the manager is added only when they exist. The second
        // is 1.05 long: places at 0, 0.1 up to 1 and the end itself make 12, the last step being
        // shorter. It runs to the right, so its left side is at y = 0.5.
        var paths = new SceneObject("Paths");
        foreach (var end in new[] { up, new Vector2(1.05f, 0) })
            new SceneObject("Path", paths).Add<Trellmark>().bezierPath = BezierPath.Through([o, end]);
        paths.Add<PathManager>();
        Check([.. PathManager.GetPathPoints(0, 0.5f)!.Select((place, i) => ("to the left", new Vector2(Math.Min(0.1f * i, 1.05f), 0.5f), place))]);
        Assert.Equal(12, PathManager.GetPathPoints(0)!.Length);
        Assert.Null(PathManager.GetPathPoints(1));
    }
}
