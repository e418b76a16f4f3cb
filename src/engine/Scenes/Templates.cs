namespace Quorvane.Engine;

/// <summary>The builders of everything that is made more than once, by load path or by pool id.</summary>
public static class Templates
{
    static readonly Dictionary<string, Func<SceneObject>> byPath = new(StringComparer.Ordinal);
    static readonly Dictionary<int, Func<SceneObject>> byId = [];

    public static void Add(string path, Func<SceneObject> builder)
    {
        if (!byPath.TryAdd(path, builder))
            Log.Error($"There are two templates at {path}");
    }

    public static void Add(int poolId, Func<SceneObject> builder)
    {
        if (!byId.TryAdd(poolId, builder))
            Log.Error($"There are two templates with the pool id {poolId}");
    }

    public static bool Has(string path) => byPath.ContainsKey(path);
    public static bool Has(int poolId) => byId.ContainsKey(poolId);
    public static IEnumerable<string> Paths => byPath.Keys;
    public static IEnumerable<int> Ids => byId.Keys;

    /// <summary>A new copy, alive at once, or untouched until its first activation.</summary>
    public static SceneObject? Make(string path, SceneObject? parent = null, bool active = true)
    {
        if (byPath.TryGetValue(path, out var builder))
            return Make(builder, path, parent, active);
        Log.Warning($"There is no template at {path}");
        return null;
    }

    /// <summary>As the other, from the builder of a pool id.</summary>
    public static SceneObject? Make(int poolId, SceneObject? parent = null, bool active = true)
    {
        if (byId.TryGetValue(poolId, out var builder))
            return Make(builder, poolId.ToString(), parent, active);
        Log.Warning($"There is no template with the pool id {poolId}");
        return null;
    }

    /// <summary>As the others, from a builder that is registered nowhere; the name is for error messages.</summary>
    public static SceneObject? Make(Func<SceneObject> builder, string name, SceneObject? parent = null, bool active = true) => Life.Build(() =>
    {
        var made = builder();
        if (!active)
            made.SetActive(false);
        if (parent != null)
            made.SetParent(parent, false);
        return made;
    }, name);

    /// <summary>A copy for the pool: its creation has run, it was never enabled, and it is inactive.</summary>
    public static SceneObject? MakeParked(int poolId)
    {
        if (!byId.TryGetValue(poolId, out var builder))
        {
            Log.Warning($"There is no template with the pool id {poolId}");
            return null;
        }
        var made = Life.Build(() =>
        {
            var copy = builder();
            copy.CountedAlone = true;
            Life.KeepHeld(copy);
            return copy;
        }, "pool id " + poolId);
        if (made == null)
            return null;
        var active = made.ActiveSelf;
        made.SetActive(false);
        made.Held = false;
        if (active)
            Life.CreateParked(made);
        return made;
    }

    public static LoadOperation LoadAsync(string path)
    {
        if (!byPath.ContainsKey(path))
            Log.Warning($"There is no template at {path}");
        var operation = new LoadOperation(null);
        Scenes.Follow(operation);
        return operation;
    }

    internal static void Clear()
    {
        byPath.Clear();
        byId.Clear();
    }
}
