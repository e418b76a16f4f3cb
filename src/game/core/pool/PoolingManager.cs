namespace Quorvane.Core;

/// <summary>
/// Hands out inactive copies of the templates by pool id and takes them back, oldest first.
/// Each scene has its own pool; the newest one serves all calls.
/// </summary>
public sealed class PoolingManager : Component
{
    const float FarAway = -255;

    static PoolingManager? instance;

    readonly Dictionary<int, Queue<SceneObject>> instanceLookup = [];
    readonly HashSet<SceneObject> parked = [];

    /// <summary>How many copies wait in the pool of this scene.</summary>
    public static int ParkedCount => Exists(instance) ? instance!.parked.Count : 0;

    /// <summary>A copy far outside the picture. It is inactive: place it, set it up, then switch it on.</summary>
    public static SceneObject? GetObject(int id) => GetObject(id, new Vector3(FarAway), 0);

    public static SceneObject? GetObject(int id, float x, float y, float z) => GetObject(id, new Vector3(x, y, z), 0);
    public static SceneObject? GetObject(int id, SceneObject at) => GetObject(id, at.Position, at.Angle);

    public static SceneObject? GetObject(int id, Vector3 position, float angle = 0)
    {
        if (!Templates.Has(id))
        {
            Log.Warning($"No object prefabs. [{id}]");
            return null;
        }
        if (Current() is not { } pool)
        {
            Log.Warning($"No pool in this scene to take {id} from");
            return null;
        }
        var copy = pool.Unpark(id) ?? Templates.MakeParked(id);
        copy?.Place(position, angle);
        return copy;
    }

    /// <summary>
    /// Switches an object off and keeps it for the next caller. One with an id below 1 is only switched off,
    /// and one made for a single use ends for good.
    /// </summary>
    public static void PoolObject(SceneObject? used)
    {
        if (!Exists(used))
            return;
        used!.SetActive(false);
        if (used.Get<IPooling>()?.GetID() is not { } id || id < 1)
            return;
        if (used.Get<ObjectPool>() is { singleUse: true })
            used.Destroy();
        else
            Current()?.Park(used, id);
    }

    /// <summary>Makes copies ahead of time until that many wait, so that their making doesn't hold up the battle.</summary>
    public static void Prepare(int id, int count = 1)
    {
        if (!Templates.Has(id) || Current() is not { } pool)
            return;
        for (var waiting = pool.instanceLookup.GetValueOrDefault(id)?.Count ?? 0; waiting < count && Templates.MakeParked(id) is { } copy; waiting++)
            pool.Park(copy, id);
    }

    public override void OnCreate() => instance = this;

    // Objects that are created before the pool of their scene find it too.
    static PoolingManager? Current()
    {
        if (!Exists(instance))
            instance = Scenes.First<PoolingManager>();
        return instance;
    }

    SceneObject? Unpark(int id)
    {
        if (instanceLookup.TryGetValue(id, out var waiting))
            while (waiting.TryDequeue(out var copy))
            {
                parked.Remove(copy);
                if (Exists(copy))
                    return copy;
            }
        return null;
    }

    void Park(SceneObject used, int id)
    {
        if (!parked.Add(used))
            return;
        if (!instanceLookup.TryGetValue(id, out var waiting))
            instanceLookup[id] = waiting = new Queue<SceneObject>();
        used.SetParent(Object);
        waiting.Enqueue(used);
    }

    [ProcessReset]
    static void ResetStatics() => instance = null;
}
