namespace Quorvane.Core;

/// <summary>
/// Carries events between components of one scene. It is made on first use and goes with its scene,
/// and all listeners with it: whoever listens registers again in every scene.
/// </summary>
public sealed class EventDispatcher : Component
{
    static EventDispatcher? s_instance;

    readonly Dictionary<EventID, Action<object?>?> _listeners = [];

    public static EventDispatcher Instance
    {
        get
        {
            if (!Exists(s_instance))
            {
                s_instance = new SceneObject("Singleton - EventDispatcher").Add<EventDispatcher>();
                Log.Message($"Create singleton : {s_instance.Object.Name}");
            }
            return s_instance!;
        }
    }

    public static bool HasInstance() => Exists(s_instance);

    public override void OnCreate()
    {
        if (Exists(s_instance) && s_instance != this)
        {
            Log.Message($"An instance of EventDispatcher already exist : <{s_instance!.Object.Name}>, So destroy this instance : <{Object.Name}>!!");
            Object.Destroy();
            return;
        }
        s_instance = this;
    }

    public override void OnDestroy()
    {
        if (s_instance != this)
            return;
        ClearAllListener();
        s_instance = null;
    }

    public void RegisterListener(EventID id, Action<object?> callback)
    {
        _listeners.TryGetValue(id, out var listeners);
        _listeners[id] = listeners + callback;
    }

    /// <summary>
    /// Calls all listeners at once, in the order in which they registered. Those that come or go meanwhile count
    /// from the next post on; one that fails ends the post.
    /// </summary>
    public void PostEvent(EventID id, object? payload = null)
    {
        if (!_listeners.TryGetValue(id, out var listeners))
            Log.Message($"No listeners for this event : {id}");
        else if (listeners is not null)
            listeners(payload);
        else
        {
            Log.Message($"PostEvent {id}, but no listener remain, Remove this key");
            _listeners.Remove(id);
        }
    }

    public void RemoveListener(EventID id, Action<object?> callback)
    {
        if (_listeners.TryGetValue(id, out var listeners))
            _listeners[id] = listeners - callback;
        else
            Log.Warning($"RemoveListener, not found key : {id}");
    }

    public void RemoveListener(EventID id)
    {
        if (!_listeners.Remove(id))
            Log.Warning($"RemoveListener, not found key : {id}");
    }

    public void ClearAllListener() => _listeners.Clear();

    [ProcessReset]
    static void ResetStatics() => s_instance = null;
}
