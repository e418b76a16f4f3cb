namespace Quorvane.Online;

/// <summary>
/// A handle on a room, or on something inside one, for listening to it. A room is watched while anybody listens, across scene loads and
/// lost connections. Only members may watch, so listen once the request for a seat has been answered, to the room that it named.
/// Handlers belong to the path, not to the handle; they are called in the frame loop, never inside the call that adds them.
/// </summary>
public sealed class DbQuery(string path)
{
    /// <summary>
    /// Hears the whole node as it stands, then again after each change.
    /// No value: nothing is there, or the room is gone or closed to this player.
    /// </summary>
    public event Action<DbSnapshot> ValueChanged
    {
        add => FirebaseDatabaseManager.Instance.Rooms.Add(path, value, children: false);
        remove => FirebaseDatabaseManager.Instance.Rooms.Remove(path, value, children: false);
    }

    /// <summary>Hears each direct child whose content has changed; not those that come or go.</summary>
    public event Action<DbSnapshot> ChildChanged
    {
        add => FirebaseDatabaseManager.Instance.Rooms.Add(path, value, children: true);
        remove => FirebaseDatabaseManager.Instance.Rooms.Remove(path, value, children: true);
    }
}
