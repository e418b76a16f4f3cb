namespace Quorvane.Desktop;

/// <summary>Presses and releases of a mouse button that no frame has heard of yet. A frame takes one, so a quick click lasts for two.</summary>
sealed class ButtonQueue
{
    readonly Queue<(bool Down, Vector2 Place)> waiting = new();
    bool down;

    public void Add(bool isDown, Vector2 place) => waiting.Enqueue((isDown, place));

    /// <summary>Whether it is down in this frame. A change happens where the pointer was at that moment.</summary>
    public bool Take(ref Vector2 pointer)
    {
        if (waiting.TryDequeue(out var next))
            (down, pointer) = next;
        return down;
    }

    public void Clear()
    {
        waiting.Clear();
        down = false;
    }
}
