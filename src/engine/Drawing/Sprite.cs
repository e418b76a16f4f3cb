/*
 * Turns a piece of art into quads in a draw list. Draw first rejects what can't show, then either
 * writes a single quad through DrawPlain or lets DrawSliced and DrawTiled cut the art into parts,
 * which DrawPiece clips and places one by one. Positions are worked out at scale 1 round the
 * object's place, and Placing puts them into the view. Pixels of the art are counted from the top
 * down, units and shares from the bottom up, so y is turned over between them.
 */
using System.Runtime.CompilerServices;

namespace Quorvane.Engine;

public enum Fit { Plain, Sliced, Tiled }
/// <summary>
/// SetLook adds these values to QuadKind.FillLeft, so their order must match that of the quad
/// kinds.
/// </summary>
public enum FillMode { Left, Bottom, Ring }

/// <summary>A picture on its object.</summary>
public sealed class Sprite : Drawable
{
    /// <summary>
    /// Limit for each axis, so a huge Tiling can't flood the draw list; tiles past it are left out.
    /// </summary>
    const int MostTiles = 64;

    public Art? Art { get; set; }
    public Fit Fit { get; set; }

    /// <summary>Drawn size at scale 1; null follows the art.</summary>
    public Vector2? Size { get; set; }
    public bool FlipX { get; set; }
    public bool FlipY { get; set; }
    /// <summary>
    /// How often the art repeats across the whole size when tiled; the sign is ignored.
    /// </summary>
    public Vector2 Tiling { get; set; } = Vector2.One;
    /// <summary>
    /// Shift of the tiles, counted in tiles; whole numbers change nothing.
    /// </summary>
    public Vector2 Offset { get; set; }

    /// <summary>Visible share, 0 to 1. A ring grows clockwise from the top, a flipped one the other way.</summary>
    public float Fill { get; set; } = 1;
    public FillMode FillMode { get; set; }

    /// <summary>Place of the light band, 0 to 1; none at the ends.</summary>
    public float Shine { get; set; }

    public override Rect Bounds
    {
        get
        {
            if (Art == null)
                return Rect.Around(Position.XY(), Vector2.Zero);
            var whole = Whole(Art);
            return new Placing(Object, FlipX, FlipY).BoundsOf(whole.Min, whole.Max);
        }
    }

    internal override void Draw(DrawList list, in View view)
    {
        var art = Art;
        if (art == null || Fill <= 0)
            return;
        var at = Object;
        var scale = Vector2.Abs(at.WorldScale);
        // A cheap test with one distance for both axes: the larger scale, and below the larger
        // stretch, keep it from being too small. A Size of 4 by 1 for art of 2 by 1 doubles the
        // reach.
        var reach = art.Reach * Math.Max(scale.X, scale.Y);
        if (Size is { } size)
        {
            if (size.X <= 0 || size.Y <= 0)
                return;
            reach *= Math.Max(size.X / art.Size.X, size.Y / art.Size.Y);
        }
        if (reach == 0 || !view.Sees(at.Position.XY(), reach))
            return;
        var placing = new Placing(at, FlipX, FlipY);
        placing.Into(view);
        if (Fit == Fit.Plain)
        {
            // Begin writes straight into the list's next quad, which saves a copy. When it
            // declines, the quad has to be taken back or it would stay in the list unfinished.
            ref var quad = ref list.Next();
            if (Begin(out quad, view))
                DrawPlain(ref quad, list.IndexOf(art.Page), art, placing);
            else
                list.TakeBack();
            return;
        }
        if (!Begin(out var style, view))
            return;
        // Every piece starts from this one style, so fill and shine are set once, before the
        // cutting.
        SetLook(ref style);
        if (Fit == Fit.Sliced)
            DrawSliced(list, art, placing, style);
        else
            DrawTiled(list, art, placing, style);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    void DrawPlain(ref Quad quad, ushort page, Art art, in Placing placing)
    {
        quad.Page = page;
        quad.OnPage = art.OnPage;
        ref readonly var shown = ref art.Trimmed;
        if (Size is { } size)
        {
            // The trimmed rectangle is measured at the art's own size, so another Size stretches
            // it about the pivot.
            var stretch = size / art.Size;
            placing.Put(ref quad, shown.Min * stretch, shown.Max * stretch);
        }
        else
            placing.Put(ref quad, shown.Min, shown.Max);
        if (Fill >= 1 && Shine == 0)
            return;
        SetLook(ref quad);
        // Fill and shine are measured over the untrimmed art. With 100 pixels of height, trimmed
        // at 10 and 60 high, the quad covers 0.3 to 0.9 from the bottom.
        var part = art.TrimmedAt / art.Pixels;
        var end = (art.TrimmedAt + art.TrimmedSize) / art.Pixels;
        SetPart(ref quad, new Vector2(part.X, 1 - end.Y), new Vector2(end.X, 1 - part.Y));
    }

    /// <summary>
    /// Leaves the quad as Begin made it where fill is full and shine stands at an end, so plain
    /// quads need no extra look.
    /// </summary>
    void SetLook(ref Quad quad)
    {
        if (Shine > 0 && Shine < 1)
            quad.Shine = DrawList.Share(Shine);
        if (Fill >= 1)
            return;
        quad.Kind = (QuadKind)((int)QuadKind.FillLeft + (int)FillMode);
        quad.Amount = DrawList.FineShare(Fill);
    }

    // Three columns and rows, of which only the middle ones stretch. What was trimmed off the art is left out of the outer ones.
    void DrawSliced(DrawList list, Art art, in Placing placing, in Quad style)
    {
        var whole = Whole(art);
        var unit = 1 / art.PixelsPerUnit;
        var border = art.Border;
        // Borders that don't fit shrink together. Two of 20 pixels at 100 per unit need 0.4; in a
        // width of 0.2 the factor is 0.5, each gets 0.1 and the middle vanishes. The tiny minimum
        // avoids a division by zero without borders.
        var shrink = Math.Min(1, Math.Min(whole.Size.X / Math.Max((border.Left + border.Right) * unit, 1e-6f),
            whole.Size.Y / Math.Max((border.Top + border.Bottom) * unit, 1e-6f)));
        Span<float> fromX = [0, border.Left, art.Pixels.X - border.Right, art.Pixels.X];
        // Runs from the bottom pixel row up to 0, to match toY, which rises.
        Span<float> fromY = [art.Pixels.Y, art.Pixels.Y - border.Bottom, border.Top, 0];
        Span<float> toX = [whole.Min.X, whole.Min.X + border.Left * unit * shrink, whole.Max.X - border.Right * unit * shrink, whole.Max.X];
        Span<float> toY = [whole.Min.Y, whole.Min.Y + border.Bottom * unit * shrink, whole.Max.Y - border.Top * unit * shrink, whole.Max.Y];
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                DrawPiece(list, art, placing, style, whole, new Vector2(fromX[column], fromY[row]), new Vector2(fromX[column + 1], fromY[row + 1]),
                    new Rect(new Vector2(toX[column], toY[row]), new Vector2(toX[column + 1], toY[row + 1])));
            }
        }
    }

    void DrawTiled(DrawList list, Art art, in Placing placing, in Quad style)
    {
        var whole = Whole(art);
        var tile = whole.Size / Vector2.Max(Vector2.Abs(Tiling), new Vector2(1e-3f));
        // Only the fraction counts, and Floor keeps it from 0 up to 1 for negative offsets too:
        // -0.25 becomes 0.75. The first tile thus starts at or before the edge and leaves no gap.
        var start = new Vector2(Offset.X - MathF.Floor(Offset.X), Offset.Y - MathF.Floor(Offset.Y));
        for (var row = 0; row < MostTiles; row++)
        {
            var y = whole.Min.Y + (row - start.Y) * tile.Y;
            // The small margin keeps rounding from adding a sliver of one more tile at the edge.
            if (y >= whole.Max.Y - 1e-4f)
                break;
            for (var column = 0; column < MostTiles; column++)
            {
                var x = whole.Min.X + (column - start.X) * tile.X;
                if (x >= whole.Max.X - 1e-4f)
                    break;
                // Tiles over the edge are cut. At a width of 4, a Tiling of 2 and an Offset of
                // 0.25, tiles start at -0.5, 1.5 and 3.5; the first loses 0.5 and the last keeps
                // 0.5.
                var min = Vector2.Max(new Vector2(x, y), whole.Min);
                var max = Vector2.Min(new Vector2(x, y) + tile, whole.Max);
                if (max.X <= min.X || max.Y <= min.Y)
                    continue;
                var perUnit = art.Pixels / tile;
                DrawPiece(list, art, placing, style, whole, new Vector2((min.X - x) * perUnit.X, art.Pixels.Y - (min.Y - y) * perUnit.Y),
                    new Vector2((max.X - x) * perUnit.X, art.Pixels.Y - (max.Y - y) * perUnit.Y), new Rect(min, max));
            }
        }
    }

    /// <summary>Draws a part of the art, given by its lower left and upper right corner in pixels, into a rectangle.</summary>
    void DrawPiece(DrawList list, Art art, in Placing placing, in Quad style, Rect whole, Vector2 from, Vector2 to, Rect into)
    {
        var least = art.TrimmedAt;
        var most = art.TrimmedAt + art.TrimmedSize;
        // Keeps only what survived trimming. An empty source, such as a border of 0, ends here
        // too, before its size is divided by.
        var (left, right) = (Math.Max(from.X, least.X), Math.Min(to.X, most.X));
        var (bottom, top) = (Math.Min(from.Y, most.Y), Math.Max(to.Y, least.Y));
        if (right <= left || bottom <= top)
            return;
        var stretch = into.Size / new Vector2(to.X - from.X, from.Y - to.Y);
        // The target loses the same share as the source. If 20 pixels go into 0.2 units and the
        // first 5 were trimmed, the left edge moves in by 0.05.
        var min = into.Min + new Vector2(left - from.X, from.Y - bottom) * stretch;
        var max = into.Max - new Vector2(to.X - right, top - to.Y) * stretch;
        if (max.X <= min.X || max.Y <= min.Y)
            return;

        ref var quad = ref list.Next(art.Page, style);
        placing.Put(ref quad, min, max);
        // Leads from a pixel of the untrimmed art to its pixel on the page.
        var shift = art.Place - art.TrimmedAt;
        var page = new Vector2(art.Page.Width, art.Page.Height);
        var lower = (new Vector2(left, bottom) + shift) / page;
        var upper = (new Vector2(right, top) + shift) / page;
        quad.OnPage = new Vector4(lower, upper.X, upper.Y);
        // Shares of the whole drawing, not of the piece, so that fill and shine run across all
        // pieces as one.
        SetPart(ref quad, (min - whole.Min) / whole.Size, (max - whole.Min) / whole.Size);
    }

    static void SetPart(ref Quad quad, Vector2 from, Vector2 to)
    {
        (quad.PartLeft, quad.PartBottom) = (DrawList.FineShare(from.X), DrawList.FineShare(from.Y));
        (quad.PartRight, quad.PartTop) = (DrawList.FineShare(to.X), DrawList.FineShare(to.Y));
    }

    /// <summary>The whole drawing round the object's place, at scale 1.</summary>
    Rect Whole(Art art)
    {
        var size = Size ?? art.Size;
        // The pivot is in pixels from the top left. In art of 100 by 100, (50, 100) becomes (0.5,
        // 0), and a size of 2 by 2 then spans -1 to 1 across and 0 to 2 up.
        var pivot = new Vector2(art.Pivot.X / art.Pixels.X, 1 - art.Pivot.Y / art.Pixels.Y);
        return new Rect(-pivot * size, (Vector2.One - pivot) * size);
    }
}
