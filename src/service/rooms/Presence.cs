using System.Collections.Concurrent;

namespace Quorvane.Service;

/// <summary>
/// Who watches which room, and what becomes of those who don't. A watch is a row in the database that counts while its process gives signs of life;
/// so any process can take out the players of one that died, and those can come back through any other.
/// </summary>
sealed class Presence(IStore store, TimeProvider clock)
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(20), outage = TimeSpan.FromSeconds(5);

    /// <summary>How long a match without a person waits for those it has lost; with the time that it took to miss them, two minutes.</summary>
    static readonly TimeSpan patienceWithLost = TimeSpan.FromMinutes(2) - patience;

    /// <summary>Twice the time after which a game adds its first bot.</summary>
    static readonly TimeSpan patienceWithMaster = TimeSpan.FromSeconds(40);

    /// <summary>A game reports its score every ten seconds.</summary>
    static readonly TimeSpan patienceWithScore = TimeSpan.FromSeconds(60);

    readonly string process = Guid.NewGuid().ToString("N");
    readonly Watchers watchers = new();
    readonly ConcurrentQueue<(RoomWatch Watch, DateTimeOffset At)> endsNotStored = new();
    DateTimeOffset lastSweep = clock.GetUtcNow(), upSince = clock.GetUtcNow();
    volatile bool hasSaved = true, hadRooms;

    public bool MayHaveRooms => hasSaved || hadRooms;

    /// <summary>Stores a changed room under its next revision, and tells the watchers once that is durable.</summary>
    public async Task Save(Transaction db, Room room, DateTimeOffset now, Session? by)
    {
        room.Revision++;
        var state = room.State();
        await db.PutRoom(room, state, now);
        db.AfterCommit(() =>
        {
            hasSaved = true;
            watchers.Publish(room, state, by);
        });
    }

    /// <summary>Begins while the room is locked, so that no change falls between the answer and the first report.</summary>
    public async Task Watch(Call call, Room room)
    {
        if (watchers.Add(call.Session, call.CallerId, room) is not { } watch)
            return;
        call.Db.AfterFailure(() =>
        {
            watchers.Remove(call.Session, call.Path.Text);
            endsNotStored.Enqueue((watch, call.Now)); // a commit that failed on its way back has left the row
        });
        await call.Db.AddWatch(watch, process, call.Now);
        if (watchers.RemoveSurplus(call.CallerId, room.roomId) is not { } oldest)
            return;
        call.Db.AfterFailure(() => endsNotStored.Enqueue((oldest, call.Now)));
        await call.Db.RemoveWatch(oldest, call.Now);
    }

    /// <summary>Without a path, ends all watches of the connection.</summary>
    public async Task Unwatch(Session session, string? path)
    {
        var now = clock.GetUtcNow();
        await Task.WhenAll(watchers.Remove(session, path).Select(watch => StoreEnd(watch, now)));
    }

    public void NoteReport(string player, Room room, DateTimeOffset now) => watchers.NoteReport(player, room.roomId, now);

    /// <summary>Reads a watched room that somebody else may have changed.</summary>
    public async Task Refresh(string id)
    {
        if (watchers.RevisionOf(id) is not { } known)
            return;
        var room = await store.Read(db => db.Room(id)) ?? new Room { roomId = id, Revision = known + 1 };
        watchers.Publish(room, room.State(), null);
    }

    public async Task Sweep()
    {
        var now = clock.GetUtcNow();
        var since = now - patience;
        if (watchers.Any)
            await store.Write(db => db.SignOfLife(process, now, since));
        for (var left = endsNotStored.Count; left > 0 && endsNotStored.TryDequeue(out var end); left--)
            await StoreEnd(end.Watch, end.At);
        await CatchUp();

        hasSaved = false;
        hadRooms = await store.Read(db => db.HasRooms());

        // Nobody could watch while the service was away, so after a gap between two sweeps everybody's time begins anew.
        if ((now - lastSweep).Duration() > outage)
            upSince = now;
        lastSweep = now;
        if (!hadRooms || upSince > since)
            return;
        await Task.WhenAll((await store.Read(db => db.Absent(since))).Select(player => TakeOut(player, since, now)));
        await Task.WhenAll((await store.Read(db => db.RoomsIdleSince(now - patienceWithMaster))).Select(room => ReplaceMaster(room, now)));
        await Task.WhenAll((await store.Read(db => db.RoomsAbandonedSince(now - patienceWithLost))).Select(room => Close(room, now)));
        await Task.WhenAll(watchers.Silent(now, patienceWithScore).Select(one => CountOut(one.Player, one.Room, now)));
    }

    async Task StoreEnd(RoomWatch watch, DateTimeOffset at)
    {
        try
        {
            await store.Write(db => db.RemoveWatch(watch, at));
        }
        catch
        {
            // Its row would keep the player in the room for as long as this process lives.
            endsNotStored.Enqueue((watch, at));
            throw;
        }
    }

    // For changes that nobody announced: the operator's on a file, or those made while the database's notices didn't reach us.
    async Task CatchUp()
    {
        var known = watchers.Revisions();
        if (known.Count == 0)
            return;
        var stored = await store.Read(db => db.RevisionsWatchedBy(process));
        foreach (var (room, revision) in known)
            if (stored.GetValueOrDefault(room, long.MaxValue) > revision)
                await Refresh(room);
    }

    Task TakeOut(string player, DateTimeOffset since, DateTimeOffset now) => store.Write(async db =>
    {
        if (await db.RoomOf(player) is not { } room || !await db.IsAbsent(player, since) || !room.Lose(player))
            return false;
        await Save(db, room, now, null);
        return true;
    });

    Task ReplaceMaster(string id, DateTimeOffset now) => store.Write(async db =>
    {
        if (await db.Room(id) is not { } room || room.IdleSince > now - patienceWithMaster || !room.GiveWay())
            return false;
        await Save(db, room, now, null);
        return true;
    });

    Task CountOut(string player, string id, DateTimeOffset now) => store.Write(async db =>
    {
        if (await db.Room(id) is not { } room || !room.CountOut(player))
            return false;
        await Save(db, room, now, null);
        return true;
    });

    Task Close(string id, DateTimeOffset now) => store.Write(async db =>
    {
        if (await db.Room(id) is not { } room || room.People().Any())
            return false;
        room.Close();
        await Save(db, room, now, null);
        return true;
    });
}
