/*
 * Keeps a state for each listened-to room and passes it to the room's listeners. Add starts a
 * coroutine that asks the link to watch a room, and Remove ends the watch with the last listener.
 * Service reports enter a queue through Arrive, from whatever thread, and Report drains it. Queued
 * reports, answers to writes and the answer to the watch itself go through Take, which drops what
 * isn't newer and otherwise tells the listeners. Only the queue is built for several threads; the
 * list of rooms and their listeners have no lock.
 */
using System.Collections.Concurrent;
using System.Text.Json;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>The rooms that somebody listens to, each with the newest state that has come of it.</summary>
sealed class WatchedRooms(FirebaseDatabaseManager gateway)
{
    const float PauseBeforeRetry = 1;

    sealed class Watched(string path)
    {
        public readonly string Path = path;
        public readonly List<RoomListener> Listeners = [];
        /// <summary>
        /// Starts at -1, below a first revision of 0, so zero or more means that a state is held.
        /// </summary>
        public long Revision = -1;
        public JsonElement State;
        public Routine Asking;
    }

    readonly List<Watched> rooms = [];
    readonly ConcurrentQueue<(string Path, long Revision, Json State)> arrived = new();
    bool hasNewListeners;

    /// <summary>May be called from any thread.</summary>
    public void Arrive(string path, long revision, Json state) => arrived.Enqueue((path, revision, state));

    public void Add(string path, Action<DbSnapshot> handler, bool children)
    {
        if (TreePath.Parse(path) is not { Room: { } roomPath } place)
        {
            // A path outside any room is never watched: a value handler gets one empty snapshot a
            // frame later, a children handler gets nothing.
            gateway.Begin(ReportNothing(children ? null : handler));
            return;
        }
        if (Find(roomPath) is not { } room)
        {
            // Listed before the asking begins, since Take finds rooms only through this list.
            rooms.Add(room = new Watched(roomPath));
            room.Asking = gateway.Begin(Watch(room));
        }
        var listener = new RoomListener(place, handler, children);
        room.Listeners.Add(listener);
        // A children listener hears a known state at once; others wait for the next Report.
        if (children && room.Revision >= 0)
            listener.Hear(room.State);
        hasNewListeners = true;
    }

    public void Remove(string path, Action<DbSnapshot> handler, bool children)
    {
        if (TreePath.Parse(path) is not { } place || Find(place.Room) is not { } room
            || room.Listeners.Find(one => one.Is(place, handler, children)) is not { } listener)
            return;
        listener.IsRemoved = true;
        room.Listeners.Remove(listener);
        if (room.Listeners.Count > 0)
            return;
        // Without this a pending retry would watch the room again after it was left.
        room.Asking.Stop();
        rooms.Remove(room);
        OnlineServer.Link?.Unwatch(room.Path);
    }

    /// <summary>Tells the listeners what has arrived.</summary>
    public void Report()
    {
        while (arrived.TryDequeue(out var report))
        {
            // A room that was left during an outage is watched again by the link, which would hold the seat.
            if (Find(report.Path) == null && report.State.Text != null)
                OnlineServer.Link?.Unwatch(report.Path);
            Take(report.Path, report.Revision, report.State);
        }
        if (!hasNewListeners)
            return;
        // Cleared before the telling, so that a listener added by a handler sets it again for the
        // next Report.
        hasNewListeners = false;
        foreach (var room in rooms.ToArray())
            if (room.Revision >= 0)
                Tell(room, room.Listeners.FindAll(listener => !listener.HasHeard));
    }

    /// <summary>The answer to a write in a room is a report too, and may overtake the one that the service sends.</summary>
    public void Report(Answer answer)
    {
        Report();
        if (answer is { Ok: true, Revision: > 0 })
            Take(answer.Path, answer.Revision, answer.Value);
    }

    Watched? Find(string? path) => rooms.Find(room => room.Path == path);

    void Take(string? path, long revision, Json state)
    {
        // Holding revision 5, a report of 4 or another 5 is dropped and 6 is taken.
        if (Find(path) is not { } room || revision <= room.Revision)
            return;
        (room.Revision, room.State) = (revision, RoomListener.Parse(state));
        // A copy, because a handler may add or remove listeners while the loop runs.
        Tell(room, [.. room.Listeners]);
    }

    static void Tell(Watched room, List<RoomListener> listeners)
    {
        foreach (var listener in listeners)
            listener.Hear(room.State);
    }

    IEnumerable<Wait> Watch(Watched room)
    {
        while (true)
        {
            var request = FirebaseDatabaseManager.Ask(link => link.Watch(room.Path));
            yield return FirebaseDatabaseManager.WaitTask(request);
            var answer = request.Result;
            if (answer.Error is not (Refusal.Unavailable or Refusal.Limited) || OnlineServer.Link == null)
            {
                // A lasting refusal is stored under the highest revision, so no later report
                // replaces it while this room stays listed.
                Take(room.Path, answer.Ok ? answer.Revision : long.MaxValue, answer.Value);
                yield break;
            }
            yield return Wait.RealSeconds(PauseBeforeRetry);
        }
    }

    static IEnumerable<Wait> ReportNothing(Action<DbSnapshot>? handler)
    {
        yield return Wait.Frame;
        handler?.Invoke(new DbSnapshot(null));
    }
}
