/*
 * Turns a glyph's path into short straight pieces and measures from them how far each pixel lies
 * from the edge. The constructor flattens the curves; Distances then finds the nearest piece for
 * each pixel and gets the sign by counting the edges crossed along its row. The pieces do not
 * change after construction.
 */
using System.Linq;
using SkiaSharp;

namespace Quorvane.AssetBuilder.Glyphs;

/// <summary>A letter's shape as straight pieces, in pixels, y down, the pen at the origin.</summary>
sealed class Outline
{
    const int PiecesPerCurve = 10;

    /// <summary>
    /// No piece has length zero, because LineTo drops those; Measure divides by the squared length.
    /// </summary>
    readonly List<(Vector2 From, Vector2 To)> pieces = [];

    public Outline(SKPath shape)
    {
        // Parts of a letter may overlap; their inner edges are none.
        using var path = shape.Simplify();
        using var steps = path.CreateRawIterator();
        var points = new SKPoint[4];
        Vector2 start = default, pen = default;
        while (steps.Next(points) is var verb && verb != SKPathVerb.Done)
        {
            switch (verb)
            {
                case SKPathVerb.Move:
                    start = pen = At(points[0]);
                    break;
                case SKPathVerb.Line:
                    LineTo(At(points[1]));
                    break;
                case SKPathVerb.Quad:
                    CurveTo(points.AsSpan(0, 3));
                    break;
                case SKPathVerb.Cubic:
                    CurveTo(points);
                    break;
                case SKPathVerb.Close:
                    LineTo(start);
                    break;
                default:
                    throw new NotSupportedException($"a letter with a {verb} curve");
            }
        }

        void LineTo(Vector2 to)
        {
            if (to != pen)
                pieces.Add((pen, to));
            pen = to;
        }

        // The points between the points between the points, down to the one on the curve.
        void CurveTo(ReadOnlySpan<SKPoint> corners)
        {
            // Starts at 1 because the pen already stands on the first corner. Corners (0,0),
            // (10,0), (10,10) at one half give (5,0) and (10,5), then (7.5,2.5).
            Span<Vector2> between = stackalloc Vector2[corners.Length];
            for (var i = 1; i <= PiecesPerCurve; i++)
            {
                for (var corner = 0; corner < corners.Length; corner++)
                    between[corner] = At(corners[corner]);
                for (var left = corners.Length - 1; left > 0; left--)
                    for (var corner = 0; corner < left; corner++)
                        between[corner] = Vector2.Lerp(between[corner], between[corner + 1], i / (float)PiecesPerCurve);
                LineTo(between[0]);
            }
        }
    }

    public bool IsEmpty => pieces.Count == 0;

    /// <summary>
    /// Starts are enough, since in a closed contour each piece's end is another's start. Without
    /// pieces the result stays at float.MaxValue.
    /// </summary>
    public Vector2 Least => pieces.Aggregate(new Vector2(float.MaxValue), (least, piece) => Vector2.Min(least, piece.From));

    public Vector2 Most => pieces.Aggregate(new Vector2(float.MinValue), (most, piece) => Vector2.Max(most, piece.From));

    /// <summary>
    /// The distance of each pixel's middle to the edge: 128 on it, more inside, and 0 or 255 where it is the spread or more.
    /// </summary>
    public byte[] Distances(int left, int top, int width, int height, int spread)
    {
        var squares = new float[width * height];
        // Squared distances start at the limit, so pixels that no piece reaches end up at 0 or
        // 255.
        Array.Fill(squares, spread * spread);
        // The middle of the upper left pixel; with it subtracted, pixel middles fall on whole
        // numbers in Measure.
        var corner = new Vector2(left + 0.5f, top + 0.5f);
        foreach (var (from, to) in pieces)
            Measure(squares, width, height, spread, from - corner, to - corner);

        var values = new byte[squares.Length];
        var crossings = new List<float>();
        for (var y = 0; y < height; y++)
        {
            FindCrossings(y + corner.Y, crossings);
            // Crossings are sorted, so this count only grows along the row; an odd count means
            // inside.
            var passed = 0;
            for (var x = 0; x < width; x++)
            {
                while (passed < crossings.Count && crossings[passed] < x + corner.X)
                    passed++;
                var distance = MathF.Sqrt(squares[y * width + x]) * (passed % 2 == 1 ? 1 : -1);
                // With a spread of 16, 8 pixels inside gives 127.5 + 63.75, so 191, and 8 outside
                // gives 64.
                values[y * width + x] = (byte)Math.Clamp(MathF.Round(127.5f + distance / spread * 127.5f), 0, 255);
            }
        }
        return values;
    }

    // Only pixels near the piece can be nearer to it than the spread.
    static void Measure(float[] squares, int width, int height, int spread, Vector2 from, Vector2 to)
    {
        var least = Vector2.Min(from, to) - new Vector2(spread);
        var most = Vector2.Max(from, to) + new Vector2(spread);
        var along = to - from;
        var scale = 1 / along.LengthSquared();
        for (var y = Math.Max(0, (int)least.Y); y <= Math.Min(height - 1, (int)most.Y); y++)
        {
            for (var x = Math.Max(0, (int)least.X); x <= Math.Min(width - 1, (int)most.X); x++)
            {
                var point = new Vector2(x, y) - from;
                // Clamping makes the ends count as nearest points. For a piece from (0,0) to
                // (10,0) and the point (13,4), t becomes 1 and the square 9 + 16 = 25.
                var t = Math.Clamp(Vector2.Dot(point, along) * scale, 0, 1);
                ref var square = ref squares[y * width + x];
                square = MathF.Min(square, (point - along * t).LengthSquared());
            }
        }
    }

    void FindCrossings(float y, List<float> crossings)
    {
        crossings.Clear();
        // An end exactly on the row counts as above it, so an edge running through a corner there
        // is counted once. Level pieces never pass the test, which also keeps the division from
        // zero.
        foreach (var (from, to) in pieces)
            if (from.Y <= y != to.Y <= y)
                crossings.Add(from.X + (y - from.Y) / (to.Y - from.Y) * (to.X - from.X));
        crossings.Sort();
    }

    static Vector2 At(SKPoint point) => new(point.X, point.Y);
}
