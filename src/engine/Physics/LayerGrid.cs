namespace Quorvane.Engine;

/// <summary>
/// The colliders of one layer. Small ones lie in the cell of their centre, large ones in a list of their own.
/// A moved collider is only noted; the next question files it anew.
/// </summary>
sealed class LayerGrid
{
    const float CellSize = 1.2f, SmallExtent = 0.6f;
    const int Columns = 13, Rows = 20, Large = Columns * Rows, FewMembers = 16;

    readonly List<Collider> members = [], large = [];
    readonly Collider?[] cells = new Collider?[Columns * Rows];

    // One bit for each member that has moved since it was filed.
    ulong[] moved = new ulong[4];
    bool anyMoved;

    // Round all members, so that most questions end with one comparison while a layer holds little.
    Vector2 min, max;

    public int Count => members.Count;

    public void Add(Collider collider)
    {
        collider.MemberIndex = members.Count;
        members.Add(collider);
        if (members.Count > moved.Length * 64)
            Array.Resize(ref moved, moved.Length * 2);
        Note(collider.MemberIndex);
    }

    public void Remove(Collider collider)
    {
        var (index, end) = (collider.MemberIndex, members.Count - 1);
        var last = members[end];
        members[index] = last;
        last.MemberIndex = index;
        members.RemoveAt(end);
        collider.MemberIndex = -1;
        Unfile(collider);
        // The last one may have moved and stands elsewhere now; besides, the rest needs new bounds.
        moved[end >> 6] &= ~(1UL << end);
        if (index < end)
            Note(index);
        else
            anyMoved = true;
    }

    /// <summary>The member of that index has moved.</summary>
    public void Note(int member)
    {
        moved[member >> 6] |= 1UL << member;
        anyMoved = true;
    }

    /// <summary>Adds all whose bounds are near.</summary>
    public void Near(Vector2 centre, Vector2 extent, List<Collider> into)
    {
        if (anyMoved)
            File();
        var (from, to) = (centre - extent, centre + extent);
        if (members.Count <= FewMembers)
        {
            if (from.X > max.X || from.Y > max.Y || to.X < min.X || to.Y < min.Y)
                return;
            foreach (var collider in members)
                if (collider.Shape.IsNear(centre, extent))
                    into.Add(collider);
            return;
        }
        foreach (var collider in large)
            if (collider.Shape.IsNear(centre, extent))
                into.Add(collider);
        var (left, right) = (Column(from.X - SmallExtent), Column(to.X + SmallExtent));
        var (bottom, top) = (Row(from.Y - SmallExtent), Row(to.Y + SmallExtent));
        for (var row = bottom; row <= top; row++)
            for (var column = left; column <= right; column++)
                for (var collider = cells[row * Columns + column]; collider != null; collider = collider.NextInCell)
                    if (collider.Shape.IsNear(centre, extent))
                        into.Add(collider);
    }

    // Brings everything to where it stands now.
    void File()
    {
        anyMoved = false;
        for (var word = 0; word < moved.Length; word++)
        {
            for (; moved[word] != 0; moved[word] &= moved[word] - 1)
                File(members[word << 6 | BitOperations.TrailingZeroCount(moved[word])]);
        }
        if (members.Count > FewMembers)
            return;
        min = new Vector2(float.MaxValue);
        max = new Vector2(float.MinValue);
        foreach (var collider in members)
        {
            ref readonly var shape = ref collider.Fresh();
            min = Vector2.Min(min, shape.Centre - shape.Extent);
            max = Vector2.Max(max, shape.Centre + shape.Extent);
        }
    }

    void File(Collider collider)
    {
        ref readonly var shape = ref collider.Fresh();
        var cell = shape.Extent.X > SmallExtent || shape.Extent.Y > SmallExtent ? Large : CellAt(shape.Centre);
        if (cell == collider.Cell)
            return;
        Unfile(collider);
        collider.Cell = cell;
        if (cell == Large)
        {
            large.Add(collider);
            return;
        }
        collider.NextInCell = cells[cell];
        if (cells[cell] is { } first)
            first.LastInCell = collider;
        cells[cell] = collider;
    }

    void Unfile(Collider collider)
    {
        if (collider.Cell < 0)
            return;
        if (collider.Cell == Large)
            large.Remove(collider);
        else
        {
            if (collider.LastInCell != null)
                collider.LastInCell.NextInCell = collider.NextInCell;
            else
                cells[collider.Cell] = collider.NextInCell;
            if (collider.NextInCell != null)
                collider.NextInCell.LastInCell = collider.LastInCell;
            collider.NextInCell = collider.LastInCell = null;
        }
        collider.Cell = -1;
    }

    static int CellAt(Vector2 point) => Row(point.Y) * Columns + Column(point.X);
    static int Column(float x) => Math.Clamp((int)MathF.Floor(x / CellSize + Columns / 2f), 0, Columns - 1);
    static int Row(float y) => Math.Clamp((int)MathF.Floor(y / CellSize + Rows / 2f), 0, Rows - 1);
}
