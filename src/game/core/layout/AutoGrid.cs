namespace Quorvane.Core;

/// <summary>Keeps the children that are shown in rows of equal length.</summary>
public sealed class AutoGrid : Component
{
    /// <summary>Whether the grid is shifted towards the middle of its object.</summary>
    public bool symmetry;

    /// <summary>From column to column, and from row to row.</summary>
    public float distance = 0.3f, line = 0.5f;
    public int numberInRow = 8;

    public override void OnFrame()
    {
        var count = 0;
        for (var i = 0; i < Object.ChildCount; i++)
            count += Object.Child(i).ActiveSelf ? 1 : 0;
        var (rows, rest) = Math.DivRem(count, numberInRow);
        var shift = symmetry ? new Vector3(-distance * rest / 2, line * (rows - 1) / 2, 0) : Vector3.Zero;
        for (int i = 0, placed = 0; i < Object.ChildCount; i++)
        {
            if (!Object.Child(i).ActiveSelf)
                continue;
            var (row, column) = Math.DivRem(placed++, numberInRow);
            Object.Child(i).LocalPosition = new Vector3(distance * column, -line * row, 0) + shift;
        }
    }
}
