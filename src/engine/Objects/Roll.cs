namespace Quorvane.Engine;

/// <summary>What stands in a <see cref="Roll{T}"/> and knows its place there; -1 outside.</summary>
interface IEnrolled
{
    int Place { get; set; }
}

/// <summary>Things in the order in which they joined. Who leaves makes a hole that is closed later, so nothing is ever searched.</summary>
sealed class Roll<T> where T : class, IEnrolled
{
    T?[] items = new T?[64];
    int holes;

    /// <summary>With the holes, which are null.</summary>
    public int Count { get; private set; }
    public T? this[int place] => items[place];

    public void Add(T item)
    {
        if (Count == items.Length)
            Array.Resize(ref items, Count * 2);
        item.Place = Count;
        items[Count++] = item;
    }

    public void Remove(T item)
    {
        if (item.Place < 0)
            return;
        items[item.Place] = null;
        item.Place = -1;
        holes++;
    }

    /// <summary>Only while nobody walks through them.</summary>
    public void CloseHoles()
    {
        if (holes == 0)
            return;
        var kept = 0;
        for (var i = 0; i < Count; i++)
        {
            if (items[i] is not { } item)
                continue;
            item.Place = kept;
            items[kept++] = item;
        }
        Array.Clear(items, kept, Count - kept);
        (Count, holes) = (kept, 0);
    }

    public void Clear()
    {
        for (var i = 0; i < Count; i++)
            if (items[i] is { } item)
                Remove(item);
        CloseHoles();
    }
}
