/*
 * Keeps a table of scene builders and replaces the current scene's objects when another scene is
 * asked for. Load only notes the index in next, and LoadAsync gets to Load once its operation is
 * done. SwitchIfAsked makes the change through Switch, which unloads, builds and then raises
 * Changed. Searches and unloading both get their objects from World through one shared list.
 */
namespace Quorvane.Engine;

/// <summary>The one current scene, and the way to the next.</summary>
public static class Scenes
{
    static readonly Dictionary<int, (string Name, Action Builder)> all = [];
    static readonly List<LoadOperation> operations = [];
    /// <summary>
    /// Scratch space that CollectRoots empties and refills; its content is good only until the next
    /// call.
    /// </summary>
    static readonly List<SceneObject> roots = [];
    /// <summary>
    /// Null while no switch is waiting; a later Load overwrites it.
    /// </summary>
    static int? next;

    public static int Index { get; private set; } = -1;
    public static string Name { get; private set; } = "";
    public static event Action? Changed;

    internal static bool LoadWaits => next != null;

    public static void Add(int index, string name, Action builder) => all[index] = (name, builder);

    /// <summary>The index of a scene by its name in any case, -1 if there is none.</summary>
    public static int Find(string name)
    {
        foreach (var (index, scene) in all)
            if (scene.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                return index;
        return -1;
    }

    public static IEnumerable<string> Names
    {
        get
        {
            foreach (var scene in all.Values)
                yield return scene.Name;
        }
    }

    /// <summary>Asks for a scene; the switch comes at the end of the frame, and of several requests the last wins.</summary>
    public static void Load(int index)
    {
        if (all.ContainsKey(index))
            next = index;
        else
            Log.Error($"There is no scene {index}");
    }

    public static LoadOperation LoadAsync(int index)
    {
        // The index is checked when the operation finishes, so an unknown scene is logged then and
        // not here.
        var operation = new LoadOperation(() => Load(index));
        operations.Add(operation);
        return operation;
    }

    public static T? First<T>() where T : class
    {
        CollectRoots();
        foreach (var root in roots)
            if (root.ActiveInTree && root.GetInChildren<T>() is { } found)
                return found;
        return null;
    }

    public static void All<T>(List<T> into) where T : class
    {
        CollectRoots();
        foreach (var root in roots)
            if (root.ActiveInTree)
                root.GetAll(into);
    }

    internal static void Follow(LoadOperation operation) => operations.Add(operation);

    internal static void AdvanceLoads()
    {
        for (var i = 0; i < operations.Count; i++)
            if (operations[i].Advance())
                operations.RemoveAt(i--);
    }

    internal static void SwitchIfAsked()
    {
        // Switch clears next before it builds, so a Load from the builder or a Changed handler is
        // carried out in this same call.
        while (next is { } index)
            Switch(index);
    }

    /// <summary>Ends all objects of the scene, also those that its own end makes.</summary>
    internal static void Unload()
    {
        // Discarding a root can bring new roots into being, so passes repeat until one finds
        // nothing to discard. Each pass walks a copy, since code run by an ending object may
        // refill the shared list.
        for (var again = true; again;)
        {
            again = false;
            CollectRoots();
            foreach (var root in roots.ToArray())
            {
                if (root.Survives || root.Gone)
                    continue;
                Life.Discard(root);
                again = true;
            }
        }
        World.CloseHoles();
    }

    internal static void Clear()
    {
        all.Clear();
        operations.Clear();
        next = null;
        Index = -1;
        Name = "";
        Changed = null;
    }

    static void Switch(int index)
    {
        Unload();
        // Comes after Unload, so scene requests made by ending objects are dropped, and before the
        // build, so those of the new scene count. The same holds for the operations.
        next = null;
        operations.Clear();
        Time.SceneChanged();
        Store.Flush();
        Store.Snapshot();
        (Index, Name) = (index, all[index].Name);
        // Index and Name are already those of the new scene when its builder runs.
        Life.Build(() =>
        {
            all[index].Builder();
            return "";
        }, "the scene " + Name);
        // A handler that throws keeps the later handlers from being called, but the new scene
        // stays.
        try
        {
            Changed?.Invoke();
        }
        catch (Exception e)
        {
            Log.Error($"The news of the scene {Name} failed: {e}");
        }
    }

    static void CollectRoots()
    {
        roots.Clear();
        World.Roots(roots);
    }
}
