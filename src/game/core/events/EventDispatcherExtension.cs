namespace Quorvane.Core;

/// <summary>Lets every component listen and post as if it were the dispatcher of its scene.</summary>
public static class EventDispatcherExtension
{
    public static void RegisterListener(this Component listener, EventID id, Action<object?> callback) =>
        EventDispatcher.Instance.RegisterListener(id, callback);

    public static void PostEvent(this Component sender, EventID id, object? payload = null) =>
        EventDispatcher.Instance.PostEvent(id, payload);

    public static void RemoveListener(this Component listener, EventID id, Action<object?> callback) =>
        EventDispatcher.Instance.RemoveListener(id, callback);

    public static void RemoveListener(this Component listener, EventID id) =>
        EventDispatcher.Instance.RemoveListener(id);
}
