namespace Quorvane.Engine;

/// <summary>The frame's pass over all animators, in the order in which they were activated.</summary>
static class Animation
{
    static readonly List<Animator?> running = [];

    public static void Add(Animator animator) => running.Add(animator);

    public static void Remove(Animator animator)
    {
        var index = running.IndexOf(animator);
        if (index >= 0) running[index] = null;
    }

    public static void Run()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++) running[i]?.Advance();
        running.RemoveAll(static animator => animator == null);
    }

    public static void Clear() => running.Clear();
}
