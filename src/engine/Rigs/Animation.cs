namespace Quorvane.Engine;

/// <summary>The frame's pass over all animators, in the order in which they were activated.</summary>
static class Animation
{
    static readonly Roll<Animator> running = new();

    public static void Add(Animator animator) => running.Add(animator);
    public static void Remove(Animator animator) => running.Remove(animator);

    public static void Run()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
            running[i]?.Advance();
        running.CloseHoles();
    }

    public static void Clear() => running.Clear();
}
