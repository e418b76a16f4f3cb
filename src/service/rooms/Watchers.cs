namespace Quorvane.Service;

/// <summary>The watches that this process serves. Each hears its room's states in the order of their revisions, for as long as it is a member's.</summary>
sealed class Watchers
{
    /// <summary>Room for a game that reconnects before its old connections are known to be dead.</summary>
    const int MostOfAPlayer = 3;

    readonly Lock gate = new();
    readonly Dictionary<string, List<RoomWatch>> byRoom = [];

    public bool Any => byRoom.Count > 0;

    /// <summary>Null when that connection watches the room already.</summary>
    public RoomWatch? Add(Session session, string player, Room room)
    {
        lock (gate)
        {
            if (session.Watches.Exists(watch => watch.Room == room.roomId))
                return null;
            var watch = new RoomWatch(session, player, room.roomId, room.Revision) { IsMatch = room.start };
            if (!byRoom.TryGetValue(room.roomId, out var watches))
                byRoom[room.roomId] = watches = [];
            watches.Add(watch);
            session.Watches.Add(watch);
            return watch;
        }
    }

    /// <summary>Ends the oldest watch of a player who has too many on a room, and says which that was.</summary>
    public RoomWatch? RemoveSurplus(string player, string room)
    {
        lock (gate)
        {
            if (byRoom.GetValueOrDefault(room)?.FindAll(watch => watch.Player == player) is not { Count: > MostOfAPlayer } own)
                return null;
            End(own[0]);
            return own[0];
        }
    }

    /// <summary>Ends a connection's watch on the room at a path, or all of them, and says which those were.</summary>
    public List<RoomWatch> Remove(Session session, string? path)
    {
        lock (gate)
        {
            var ended = session.Watches.FindAll(watch => path == null || Room.PathOf(watch.Room) == path);
            ended.ForEach(End);
            return ended;
        }
    }

    /// <summary>The oldest revision that a watch of the room has; null when nobody watches it.</summary>
    public long? RevisionOf(string room)
    {
        lock (gate)
            return byRoom.GetValueOrDefault(room)?.Min(watch => watch.Revision);
    }

    public List<(string Room, long Revision)> Revisions()
    {
        lock (gate)
            return [.. byRoom.Select(room => (room.Key, room.Value.Min(watch => watch.Revision)))];
    }

    public void NoteReport(string player, string room, DateTimeOffset now)
    {
        lock (gate)
            foreach (var watch in byRoom.GetValueOrDefault(room) ?? [])
                if (watch.Player == player)
                    watch.LastReport = now;
    }

    /// <summary>Who watches a match and has told it no score for that long; each is named once in that time.</summary>
    public List<(string Player, string Room)> Silent(DateTimeOffset now, TimeSpan patience)
    {
        var silent = new List<(string, string)>();
        lock (gate)
            foreach (var watch in byRoom.Values.SelectMany(watches => watches))
                if (watch.IsMatch && now - (watch.LastReport ??= now) >= patience)
                {
                    watch.LastReport = now;
                    silent.Add((watch.Player, watch.Room));
                }
        return silent;
    }

    /// <summary>Whoever is no member any more is told that there is no room, unless it was their own doing.</summary>
    public void Publish(Room room, string? state, Session? by)
    {
        lock (gate)
        {
            foreach (var watch in byRoom.GetValueOrDefault(room.roomId)?.FindAll(watch => watch.Revision < room.Revision) ?? [])
            {
                (watch.Revision, watch.IsMatch) = (room.Revision, room.start);
                var goesOn = state != null && (room.Has(watch.Player) || watch.Player == Account.AdministratorId);
                if (goesOn || watch.Session != by)
                    watch.Session.Report(room.roomId, room.Revision, goesOn ? state : null);
                if (!goesOn)
                    End(watch);
            }
        }
    }

    void End(RoomWatch watch)
    {
        watch.Session.Watches.Remove(watch);
        var watches = byRoom[watch.Room];
        watches.Remove(watch);
        if (watches.Count == 0)
            byRoom.Remove(watch.Room);
    }
}
