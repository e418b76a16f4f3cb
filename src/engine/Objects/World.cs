namespace Quorvane.Engine;

/// <summary>The top level of the tree: what belongs to the scene, and what survives it, in order of creation.</summary>
static class World
{
    static readonly Roll<SceneObject> roots = new();
    static int numbers;

    public static int NextNumber() => ++numbers;
    public static void AddRoot(SceneObject root) => roots.Add(root);
    public static void RemoveRoot(SceneObject root) => roots.Remove(root);
    public static void CloseHoles() => roots.CloseHoles();

    /// <summary>Grows from root to root in tree order: surviving ones come last.</summary>
    public static long Order(SceneObject root) => (root.Survives ? 1L << 32 : 0) + ((IEnrolled)root).Place;

    /// <summary>Adds the top-level objects in tree order.</summary>
    public static void Roots(List<SceneObject> into)
    {
        for (var i = 0; i < roots.Count; i++)
            if (roots[i] is { Survives: false } root)
                into.Add(root);
        for (var i = 0; i < roots.Count; i++)
            if (roots[i] is { Survives: true } root)
                into.Add(root);
    }

    public static void Clear()
    {
        roots.Clear();
        numbers = 0;
    }
}
