namespace Quorvane.Core;

/// <summary>
/// Base of components of which one serves the whole program. The first access finds the one in the scene
/// or makes one that survives scene loads; after the end has begun there is none.
/// </summary>
public abstract class Singleton<T> : Component where T : Component, new()
{
    static T? _instance;
    static int run;

    public static T? Instance
    {
        get
        {
            if (SingletonRun.Quitting)
            {
                Log.Warning($"[Singleton] Instance '{typeof(T)}' already destroyed on application quit. Won't create again - returning null.");
                return null;
            }
            if (run != SingletonRun.Number || !Exists(_instance))
                _instance = Find() ?? Make();
            run = SingletonRun.Number;
            return _instance;
        }
    }

    /// <summary>Hangs the instance below the object of that name, which is made if there is none.</summary>
    public void SetParent(string parentGOName)
    {
        if (parentGOName == "")
            return;
        var all = new List<Component>();
        Scenes.All(all);
        Object.SetParent(all.Find(one => one.Object.Name == parentGOName)?.Object ?? new SceneObject(parentGOName));
    }

    public override void OnQuit() => SingletonRun.Quitting = true;

    static T? Find()
    {
        var found = new List<T>();
        Scenes.All(found);
        if (found.Count == 0)
            return null;
        if (found.Count > 1)
        {
            Log.Error("[Singleton] Something went really wrong  - there should never be more than 1 singleton! Reopening the scene might fix it.");
            found[0].Object.SurviveLoads();
        }
        else
            Log.Message($"[Singleton] Using instance already created: {found[0].Object.Name}");
        return found[0];
    }

    static T Make()
    {
        var home = new SceneObject($"(Singleton) {typeof(T)}");
        home.SurviveLoads();
        Log.Message($"[Singleton] An instance of {typeof(T)} is needed in the scene, so '{home}' was created with DontDestroyOnLoad.");
        return home.Add<T>();
    }
}
