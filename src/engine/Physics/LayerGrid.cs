namespace Quorvane.Engine;

/// <summary>
/// The colliders of one layer. Small ones lie in the cell of their centre, large ones in a list of their own.
/// A moved collider is only noted; the next question files it anew.
/// </summary>
sealed class LayerGrid
{
    const float CellSize = 1.2f, SmallExtent = 0.6f;
    const int Columns = 13, Rows = 20, Large = Columns * Rows, FewMembers = 16;

    readonly List<Collider> members = [], large = [], noted = [];
    readonly Collider?[] cells = new Collider?[Columns * Rows];

    // Round all members, so that most questions end with one comparison while a layer holds little.
    Vector2 min, max;
    bool boundsOld;

    public int Count => members.Count;

    public void Add(Collider collider)
    {
        collider.MemberIndex = members.Count;
        members.Add(collider);
        Note(collider);
    }

    public void Remove(Collider collider)
    {
        var last = members[^1];
        members[collider.MemberIndex] = last;
        last.MemberIndex = collider.MemberIndex;
        members.RemoveAt(members.Count - 1);
        collider.MemberIndex = -1;
        boundsOld = true;
        Unfile(collider);
        // It may stay in the list of noted ones, and is passed over there.
    }

    public void Note(Collider collider)
    {
        if (collider.NotedBy == this) return;
        collider.NotedBy = this;
        noted.Add(collider);
    }

    /// <summary>Brings everything to where it stands now.</summary>
    public void File()
    {
        if (noted.Count == 0 && !boundsOld) return;
        foreach (var collider in noted)
        {
            if (collider.NotedBy != this) continue;
            collider.NotedBy = null;
            if (collider.MemberIndex < 0) continue;
            ref readonly var shape = ref collider.Fresh();
            var cell = shape.Extent.X > SmallExtent || shape.Extent.Y > SmallExtent ? Large : CellAt(shape.Centre);
            if (cell == collider.Cell) continue;
            Unfile(collider);
            collider.Cell = cell;
            if (cell == Large) large.Add(collider);
            else
            {
                collider.NextInCell = cells[cell];
                if (cells[cell] is { } first) first.LastInCell = collider;
                cells[cell] = collider;
            }
        }
        noted.Clear();
        boundsOld = false;
        if (members.Count > FewMembers) return;
        min = new Vector2(float.MaxValue);
        max = new Vector2(float.MinValue);
        foreach (var collider in members)
        {
            ref readonly var shape = ref collider.Fresh();
            min = Vector2.Min(min, shape.Centre - shape.Extent);
            max = Vector2.Max(max, shape.Centre + shape.Extent);
        }
    }

    /// <summary>Adds all whose bounds are near the shape. The layer must have been filed.</summary>
    public void Near(in Shape shape, List<Collider> into)
    {
        var from = shape.Centre - shape.Extent;
        var to = shape.Centre + shape.Extent;
        if (members.Count <= FewMembers)
        {
            if (from.X > max.X || from.Y > max.Y || to.X < min.X || to.Y < min.Y) return;
            foreach (var collider in members)
                if (shape.Near(collider.Shape)) into.Add(collider);
            return;
        }
        foreach (var collider in large)
            if (shape.Near(collider.Shape)) into.Add(collider);
        var (left, right) = (Column(from.X - SmallExtent), Column(to.X + SmallExtent));
        var (bottom, top) = (Row(from.Y - SmallExtent), Row(to.Y + SmallExtent));
        for (var row = bottom; row <= top; row++)
            for (var column = left; column <= right; column++)
                for (var collider = cells[row * Columns + column]; collider != null; collider = collider.NextInCell)
                    if (shape.Near(collider.Shape)) into.Add(collider);
    }

    public void Clear()
    {
        members.Clear();
        large.Clear();
        noted.Clear();
        Array.Clear(cells);
    }

    void Unfile(Collider collider)
    {
        if (collider.Cell < 0) return;
        if (collider.Cell == Large) large.Remove(collider);
        else
        {
            if (collider.LastInCell != null) collider.LastInCell.NextInCell = collider.NextInCell;
            else cells[collider.Cell] = collider.NextInCell;
            if (collider.NextInCell != null) collider.NextInCell.LastInCell = collider.LastInCell;
            collider.NextInCell = collider.LastInCell = null;
        }
        collider.Cell = -1;
    }

    static int CellAt(Vector2 point) => Row(point.Y) * Columns + Column(point.X);
    static int Column(float x) => Math.Clamp((int)MathF.Floor(x / CellSize + Columns / 2f), 0, Columns - 1);
    static int Row(float y) => Math.Clamp((int)MathF.Floor(y / CellSize + Rows / 2f), 0, Rows - 1);
}
