/*
 * Turns a row of points into quads, cut at the points and wherever the texture starts anew. Draw
 * first measures the whole way, because texture, width and colour depend on the share of it that
 * is done. Across and Corner give the sideways vectors at the ends of a stretch, and the next
 * stretch starts with the one the last ended on, so that their edges meet. Cut then picks the
 * piece of texture, and Put writes the corners in the view's measures.
 */
namespace Quorvane.Engine;

/// <summary>Draws a strip along a way: lines and trails.</summary>
static class Ribbon
{
    /// <summary>
    /// Compared with the squared cosine of half the turn, so turns beyond about 114 degrees get no
    /// shared slanting edge.
    /// </summary>
    const float SharpestCorner = 0.3f;

    /// <summary>
    /// Shared by all strips and not cleared: a span from Points holds old values until it is
    /// filled, and the next call may hand out the same room.
    /// </summary>
    static Vector2[] way = new Vector2[64];

    /// <summary>Room for the points of the next strip.</summary>
    public static Span<Vector2> Points(int count)
    {
        if (way.Length < count)
            way = new Vector2[count * 2];
        return way.AsSpan(0, count);
    }

    /// <summary>Thickness of the art: it runs along its longer side.</summary>
    public static float Thickness(Art? art) => art == null ? 1 : Math.Min(art.Size.X, art.Size.Y);

    /// <summary>
    /// Draws along points in the world. The texture repeats that often over the whole way; colour and width change evenly
    /// from the first point to the last.
    /// </summary>
    public static void Draw(DrawList list, in View view, Quad style, Art? art, ReadOnlySpan<Vector2> points,
        (float From, float To) width, (Color From, Color To) color, float tiling = 1, float offset = 0)
    {
        var length = 0f;
        for (var i = 1; i < points.Length; i++)
            length += Vector2.Distance(points[i - 1], points[i]);
        // Also catches fewer than two points; the length is a divisor below.
        if (length < 1e-4f)
            return;
        style.Kind = art == null ? QuadKind.Smooth : art.Size.X > art.Size.Y ? QuadKind.Turned : QuadKind.Picture;
        var placing = Placing.InWorld;
        placing.Into(view);
        var repeats = art == null ? 0 : tiling / length;
        var shift = offset - MathF.Floor(offset);
        var done = 0f;
        var side = Vector2.Zero;
        for (var i = 1; i < points.Length; i++)
        {
            var (from, to) = (points[i - 1], points[i]);
            var step = Vector2.Distance(from, to);
            // Points that coincide have no direction to normalize.
            if (step < 1e-5f)
                continue;
            var across = Across(from, to);
            if (side == Vector2.Zero)
                side = across;
            var next = i + 1 < points.Length ? Corner(across, to, points[i + 1]) : across;

            // One quad for each repetition of the texture that lies on this stretch.
            for (var at = 0f; at < step;)
            {
                var texture = (done + at) * repeats + shift;
                // The small addition counts a place just short of a whole number as the next
                // repetition; otherwise an almost empty piece would be cut there.
                var tile = MathF.Floor(texture + 1e-4f);
                // With length 4 and tiling 2, repeats is 0.5: a first stretch of 3 is cut at 2,
                // where the next repetition begins, and then runs on to 3.
                var end = repeats > 0 ? Math.Min(step, (tile + 1 - shift) / repeats - done) : step;
                // Makes sure that the loop moves on, and leaves no sliver at the end of the
                // stretch.
                if (end <= at + 1e-5f || end > step - 1e-4f)
                    end = step;
                var (first, last) = ((done + at) / length, (done + end) / length);
                ref var quad = ref list.Next(art?.Page ?? Fonts.Page, style);
                Put(ref quad, placing, Vector2.Lerp(from, to, at / step), Vector2.Lerp(from, to, end / step),
                    Vector2.Lerp(side, next, at / step) * Between(width, first), Vector2.Lerp(side, next, end / step) * Between(width, last));
                if (art != null)
                    quad.OnPage = Cut(art, texture - tile, (done + end) * repeats + shift - tile);
                quad.Lower = DrawList.Pack(Color.Lerp(color.From, color.To, first));
                quad.Upper = DrawList.Pack(Color.Lerp(color.From, color.To, last));
                at = end;
            }
            done += step;
            side = next;
        }
    }

    static float Between((float From, float To) width, float share) => (width.From + (width.To - width.From) * share) / 2;

    static Vector2 Across(Vector2 from, Vector2 to)
    {
        var way = Vector2.Normalize(to - from);
        return new Vector2(way.Y, -way.X);
    }

    // Both stretches end on the line that halves their angle, unless the turn is too sharp for that.
    static Vector2 Corner(Vector2 across, Vector2 at, Vector2 next)
    {
        if (Vector2.DistanceSquared(at, next) < 1e-10f)
            return across;
        // The middle is as long as the cosine of half the turn. Dividing by its square keeps the
        // strip's width through the corner: at a right angle 0.707 / 0.5 = 1.414.
        var middle = (across + Across(at, next)) / 2;
        var share = middle.LengthSquared();
        return share < SharpestCorner ? across : middle / share;
    }

    static void Put(ref Quad quad, in Placing placing, Vector2 from, Vector2 to, Vector2 fromSide, Vector2 toSide)
    {
        var (left, right) = (placing.Point(from - fromSide), placing.Point(from + fromSide));
        var (farLeft, farRight) = (placing.Point(to - toSide), placing.Point(to + toSide));
        quad.Corner = left;
        quad.Across = right - left;
        quad.Up = farLeft - left;
        // Zero when both ends are parallel and equally wide.
        quad.Slant = farRight - right - quad.Up;
    }

    static Vector4 Cut(Art art, float from, float to)
    {
        var page = art.OnPage;
        (from, to) = (Math.Clamp(from, 0, 1), Math.Clamp(to, 0, 1));
        // The way follows x on wide art and y on the rest: from 0.5 to 1 on a page span of 0.2 to
        // 0.6 gives 0.4 to 0.6.
        if (art.Size.X > art.Size.Y)
            return new Vector4(page.X + (page.Z - page.X) * from, page.Y, page.X + (page.Z - page.X) * to, page.W);
        return new Vector4(page.X, page.Y + (page.W - page.Y) * from, page.Z, page.Y + (page.W - page.Y) * to);
    }
}
