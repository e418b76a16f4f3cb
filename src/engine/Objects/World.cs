namespace Quorvane.Engine;

/// <summary>The top level of the tree: what belongs to the scene, and what survives it, in order of creation.</summary>
static class World
{
    static readonly List<SceneObject?> roots = [];
    static int numbers, holes;

    public static int NextNumber() => ++numbers;

    public static void AddRoot(SceneObject root)
    {
        root.RootIndex = roots.Count;
        roots.Add(root);
    }

    public static void RemoveRoot(SceneObject root)
    {
        if (root.RootIndex < 0) return;
        roots[root.RootIndex] = null;
        root.RootIndex = -1;
        holes++;
    }

    public static int RootOrder(SceneObject root) => root.RootIndex;

    /// <summary>Adds the top-level objects in tree order, surviving ones last.</summary>
    public static void Roots(List<SceneObject> into)
    {
        for (var i = 0; i < roots.Count; i++)
            if (roots[i] is { Survives: false } root) into.Add(root);
        for (var i = 0; i < roots.Count; i++)
            if (roots[i] is { Survives: true } root) into.Add(root);
    }

    public static void CloseHoles()
    {
        if (holes == 0) return;
        holes = 0;
        var count = 0;
        for (var i = 0; i < roots.Count; i++)
        {
            if (roots[i] is not { } root) continue;
            root.RootIndex = count;
            roots[count++] = root;
        }
        roots.RemoveRange(count, roots.Count - count);
    }

    public static void Clear()
    {
        roots.Clear();
        holes = 0;
        numbers = 0;
    }
}
