namespace Quorvane.Core;

/// <summary>Lays out the items of a list, column by column from its upper left corner, and gives the content their size.</summary>
public sealed class ItemGrid : Component
{
    /// <summary>Number of items side by side.</summary>
    public int columns = 1;

    /// <summary>Distance from one item to the next; the first one stands half of it from the corner.</summary>
    public Vector2 pitch = new(1, 1.26f);

    /// <summary>Free space before the first and after the last row.</summary>
    public float margin;

    /// <summary>The list this grid is the content of.</summary>
    public ScrollView? view;
    public BoxCollider? boxContent;

    /// <summary>Makes an item at the end of the list. Call <see cref="Arrange"/> when all are there.</summary>
    public T Add<T>(Action<T>? setup = null) where T : Widget, new()
    {
        var item = Widget.Make<T>(Object);
        setup?.Invoke(item);
        return item;
    }

    /// <summary>
    /// Shows exactly so many items: makes what is missing, hides what is too much, and fills each with its number.
    /// </summary>
    public void Show<T>(int count, Action<T, int> fill) where T : Widget, new()
    {
        for (var i = 0; i < Math.Max(count, Object.ChildCount); i++)
        {
            if (i >= Object.ChildCount)
                Widget.Make<T>(Object);
            var item = Object.Child(i);
            item.SetActive(i < count);
            if (i < count)
                fill(item.Get<T>()!, i);
        }
        Arrange();
    }

    /// <summary>Places the items that are not hidden.</summary>
    public void Arrange()
    {
        var shown = 0;
        for (var i = 0; i < Object.ChildCount; i++)
        {
            var item = Object.Child(i);
            if (!item.ActiveSelf)
                continue;
            var (row, column) = Math.DivRem(shown++, columns);
            item.LocalPosition = new Vector3((column + 0.5f) * pitch.X, -(row + 0.5f) * pitch.Y - margin, item.LocalPosition.Z);
        }
        if (boxContent == null)
            return;
        var rows = shown == 0 ? 0 : (shown - 1) / columns + 1;
        boxContent.Size = new Vector2(Math.Min(columns, shown) * pitch.X, rows * pitch.Y + 2 * margin);
        boxContent.Offset = boxContent.Size / 2 * new Vector2(1, -1);
    }
}
