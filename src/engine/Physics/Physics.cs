/*
 * Keeps active colliders in one grid per layer bit and answers what lies at a point, in a shape or
 * on a line. A question goes through Search, which fills the shared list near by bounds alone and
 * brings moved shapes up to date; the exact test and the ordering follow. Add, Remove, Moved and
 * Shifted keep the grids and the contact hearers in step with the objects. Since near and found
 * are shared, one question must be done with them before the next begins.
 */
using System.Numerics;

namespace Quorvane.Engine;

/// <summary>Overlaps, lines and contacts between colliders that code moves. Nothing is ever pushed.</summary>
public static class Physics
{
    /// <summary>
    /// Near indexes these by layer bit without wrapping, so Layer.All must not reach beyond the
    /// sixth bit.
    /// </summary>
    static readonly LayerGrid[] grids = [new(), new(), new(), new(), new(), new()];
    static readonly List<Collider> near = [], found = [];
    static readonly Comparison<Collider> byNumber = (a, b) => a.Number.CompareTo(b.Number);
    static readonly Comparison<Collider> byNearness = Nearer;
    /// <summary>
    /// List.Sort is not stable, so equal distances are settled by Number, the order of creation.
    /// </summary>
    static readonly Comparison<Hit> byDistance = (a, b) =>
        a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Collider.Number.CompareTo(b.Collider.Number);

    /// <summary>The collider at a point that is nearest to the viewer.</summary>
    public static Collider? At(Vector2 point, Layer mask)
    {
        Collider? best = null;
        // A circle of radius 0 has no extent, so near gets just those whose bounds hold the point.
        Search(Shape.Circle(point, 0), mask);
        foreach (var collider in near)
            if (collider.Shape.Contains(point) && IsSeen(collider, point) && (best == null || Nearer(collider, best) < 0))
                best = collider;
        return best;
    }

    /// <summary>
    /// Of several overlapping colliders this gives the one created first, not the nearest.
    /// </summary>
    public static Collider? InBox(Vector2 centre, Vector2 size, float angle, Layer mask) => First(Shape.Box(centre, Vector2.Abs(size) / 2, angle), mask);
    public static Collider? InCircle(Vector2 centre, float radius, Layer mask) => First(Shape.Circle(centre, radius), mask);

    /// <summary>The first collider on the way from one place to another.</summary>
    public static bool Line(Vector2 from, Vector2 to, Layer mask, out Hit first)
    {
        first = default;
        var any = false;
        var length = SearchLine(from, to, mask, out var direction);
        foreach (var collider in near)
        {
            if (!collider.Shape.Meets(from, direction, length, out var distance))
                continue;
            // Until any is true, first is a default with distance 0 and no collider, so it must
            // not be compared with.
            if (any && (distance > first.Distance || distance == first.Distance && collider.Number > first.Collider.Number))
                continue;
            any = true;
            first = new Hit(collider, from + direction * distance, distance);
        }
        return any;
    }

    public static int AllAt(Vector2 point, Layer mask, List<Collider> into, int max = int.MaxValue)
    {
        Search(Shape.Circle(point, 0), mask);
        found.Clear();
        foreach (var collider in near)
            if (collider.Shape.Contains(point) && IsSeen(collider, point))
                found.Add(collider);
        // Sorted before Give cuts the list, so that max keeps those nearest to the viewer.
        found.Sort(byNearness);
        return Give(into, max);
    }

    public static int AllInBox(Vector2 centre, Vector2 size, float angle, Layer mask, List<Collider> into, int max = int.MaxValue) =>
        All(Shape.Box(centre, Vector2.Abs(size) / 2, angle), mask, into, max);

    public static int AllInCircle(Vector2 centre, float radius, Layer mask, List<Collider> into, int max = int.MaxValue) =>
        All(Shape.Circle(centre, radius), mask, into, max);

    public static int AllOnLine(Vector2 from, Vector2 to, Layer mask, List<Hit> into, int max = int.MaxValue)
    {
        into.Clear();
        var length = SearchLine(from, to, mask, out var direction);
        foreach (var collider in near)
            if (collider.Shape.Meets(from, direction, length, out var distance))
                into.Add(new Hit(collider, from + direction * distance, distance));
        into.Sort(byDistance);
        // Cut after sorting: hits at 3, 1 and 2 with a max of 2 leave 1 and 2. Here max must not
        // be negative.
        if (into.Count > max)
            into.RemoveRange(max, into.Count - max);
        return into.Count;
    }

    /// <summary>Adds all on the mask whose bounds touch those of a centre and half a size.</summary>
    internal static void Near(Vector2 centre, Vector2 extent, Layer mask, List<Collider> into)
    {
        // Each round clears the lowest bit: a mask of binary 101 asks grid 0, then grid 2. Results
        // are appended, so the caller empties the list.
        for (var bits = (uint)(mask & Layer.All); bits != 0; bits &= bits - 1)
        {
            var grid = grids[BitOperations.TrailingZeroCount(bits)];
            if (grid.Count > 0)
                grid.Near(centre, extent, into);
        }
    }

    /// <summary>An object has changed its place only.</summary>
    internal static void Shifted(SceneObject moved, Vector2 to)
    {
        for (var collider = moved.FirstCollider; collider != null; collider = collider.NextOnObject)
        {
            // Comes before Note, which copies the shape's centre into the ear. Inactive colliders
            // are shifted too, but stand in no grid to be noted in.
            collider.Shift(to);
            if (collider.On)
                Note(collider);
        }
    }

    /// <summary>An object has moved, turned or changed its size.</summary>
    internal static void Moved(SceneObject moved)
    {
        for (var collider = moved.FirstCollider; collider != null; collider = collider.NextOnObject)
        {
            // Set before Note, which reads it to decide whether the ear is still current.
            collider.Stale = true;
            if (collider.On)
                Note(collider);
        }
    }

    /// <summary>
    /// Only for active colliders: the others have no grid and a member index of -1.
    /// </summary>
    internal static void Note(Collider collider)
    {
        collider.Grid!.Note(collider.MemberIndex);
        Contacts.Note(collider);
    }

    internal static void Add(Collider collider)
    {
        // A new life keeps contacts and notices from an earlier stay from matching this one.
        collider.Life++;
        collider.Stale = true;
        File(collider);
        Contacts.Add(collider);
    }

    internal static void Remove(Collider collider)
    {
        // Notices already gathered for this life no longer hold as a hearer's, and its own
        // contacts are dropped without an End.
        collider.Life++;
        collider.Grid?.Remove(collider);
        collider.Grid = null;
        Contacts.Remove(collider);
    }

    /// <summary>An object changed its layer, or got a component that listens.</summary>
    internal static void Renew(SceneObject changed)
    {
        for (var collider = changed.FirstCollider; collider != null; collider = collider.NextOnObject)
        {
            if (!collider.On)
                continue;
            // Both calls do nothing where nothing has changed. The life stays the same, so
            // contacts outlast a change of layer.
            File(collider);
            Contacts.Add(collider);
        }
    }

    internal static void Notify() => Contacts.Notify();

    internal static void Clear()
    {
        // A collider that is still active keeps its old grid, so removing it later leaves the new
        // grids alone.
        for (var i = 0; i < grids.Length; i++)
            grids[i] = new LayerGrid();
        Contacts.Clear();
    }

    static void File(Collider collider)
    {
        // The lowest layer bit picks the grid: layer value 4 gives 2. A layer of 0 counts 32
        // zeros, and 32 % 6 gives 2 as well.
        var grid = grids[BitOperations.TrailingZeroCount((uint)collider.Object.Layer) % grids.Length];
        if (grid == collider.Grid)
            return;
        // Must precede the Add below, since both grids write the same index and cell fields of the
        // collider.
        collider.Grid?.Remove(collider);
        collider.Grid = grid;
        grid.Add(collider);
    }

    static void Search(in Shape shape, Layer mask)
    {
        near.Clear();
        Near(shape.Centre, shape.Extent, mask, near);
    }

    static float SearchLine(Vector2 from, Vector2 to, Layer mask, out Vector2 direction)
    {
        var way = to - from;
        var length = way.Length();
        // A line without length gets any unit direction, since dividing by 0 would give NaN. From
        // (0, 0) to (3, 4) the length is 5, the direction (0.6, 0.8), and the box searched has
        // half size (1.5, 2).
        direction = length > 0 ? way / length : Vector2.UnitY;
        Search(Shape.Box((from + to) / 2, Vector2.Abs(way) / 2, 0), mask);
        return length;
    }

    static Collider? First(in Shape shape, Layer mask)
    {
        Collider? best = null;
        Search(shape, mask);
        // The order in near depends on cells and moves, so the lowest Number decides; comparing it
        // first also saves overlap tests.
        foreach (var collider in near)
            if ((best == null || collider.Number < best.Number) && shape.Overlaps(collider.Shape))
                best = collider;
        return best;
    }

    static int All(in Shape shape, Layer mask, List<Collider> into, int max)
    {
        Search(shape, mask);
        found.Clear();
        foreach (var collider in near)
            if (shape.Overlaps(collider.Shape))
                found.Add(collider);
        found.Sort(byNumber);
        return Give(into, max);
    }

    /// <summary>
    /// Replaces what the list held; a max of 0 or less leaves it empty.
    /// </summary>
    static int Give(List<Collider> into, int max)
    {
        into.Clear();
        for (var i = 0; i < found.Count && i < max; i++)
            into.Add(found[i]);
        return into.Count;
    }

    // A button that a list's window has cut off can't be pressed.
    static bool IsSeen(Collider collider, Vector2 point)
    {
        if (collider.Object.Layer != Layer.UI)
            return true;
        if (collider.GetInChildren<Drawable>() is not { Mask: not MaskMode.None } drawable)
            return true;
        if (MaskArea.Of(drawable) is not { } area)
            return true;
        // Inside the area an Inside mask gives true == true, so it is seen; the other masking mode
        // gives true == false and is seen only outside.
        return area.Bounds.Contains(point) == (drawable.Mask == MaskMode.Inside);
    }

    /// <summary>
    /// Negative when a is nearer: the lower Z wins. At equal Z the swapped arguments favour the one
    /// later in the tree.
    /// </summary>
    static int Nearer(Collider a, Collider b)
    {
        var order = a.Position.Z.CompareTo(b.Position.Z);
        return order != 0 ? order : SceneObject.CompareInTree(b.Object, a.Object);
    }
}
