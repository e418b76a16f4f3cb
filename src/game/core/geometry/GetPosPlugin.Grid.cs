namespace Quorvane.Core;

// Ways over places that lie on a grid of whole units.
public static partial class GetPosPlugin
{
    /// <summary>A shortest way, from the first step after A to B; empty when there is none.</summary>
    public static List<Vector2> BFS(IReadOnlyList<Vector2> lisPosCanMove, Vector2 posA, Vector2 posB)
    {
        var parents = Search(lisPosCanMove, posA);
        var way = new List<Vector2>();
        if (!parents.ContainsKey(posB))
            Log.Message("Khong tim thay duong di");
        else
            for (var at = posB; at != posA; at = parents[at])
                way.Insert(0, at);
        return way;
    }

    /// <summary>All places that can be reached from A, the nearest first.</summary>
    public static List<Vector2> BFS(IReadOnlyList<Vector2> lisPosCanMove, Vector2 posA) => [.. Search(lisPosCanMove, posA).Keys];

    // Each place that was reached, and from where.
    static OrderedDictionary<Vector2, Vector2> Search(IReadOnlyList<Vector2> places, Vector2 start)
    {
        var parents = new OrderedDictionary<Vector2, Vector2>();
        var queue = new Queue<Vector2>([start]);
        while (queue.TryDequeue(out var at))
            foreach (var next in places)
                if (Vector2.Abs(next - at) is { X: 1, Y: 0 } or { X: 0, Y: 1 } && parents.TryAdd(next, at))
                    queue.Enqueue(next);
        return parents;
    }
}
