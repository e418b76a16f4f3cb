/*
 * Turns calls on the list of rooms, on one room or on an entry in it into changes by the room's
 * own rules. Load must run first: it takes the lock that seating needs, then reads the room into
 * the call for Run to work on. Run sends a newcomer's write to GiveSeat and other writes inside a
 * room to Change, and leaves the rest to the base class. What changed goes through Presence.Save,
 * which raises the revision and tells the watchers after the commit.
 */
using System.Security.Cryptography;

namespace Quorvane.Service;

/// <summary>The rooms. Nobody overwrites one: every write is a wish that the room's rules turn into a change, or into none.</summary>
sealed class RoomShelf(Presence presence) : Shelf(TreePath.Rooms, hasMany: true)
{
    const int ListedOfEachSize = 20, IdLength = 8;

    public override async Task<Call> Load(Call call)
    {
        if (call.Path.Keys is not [_, _, _, var id, .. var inside])
            return call;
        // A seat may lock several rooms, so seats are given one at a time: nobody else ever waits for a second room.
        if (call.Verb == Verb.Set && inside.Length == 0 || call.Verb == Verb.Watch && await call.Db.SeatOf(call.CallerId) == null)
            await call.Db.Lock(SharedLock.Seats);
        return call with { Room = await call.Db.Room(id) };
    }

    public override async Task<Answer> Run(Call call)
    {
        if (call.Path.Room == null)
            return call is { Verb: Verb.Get, IsAdministrator: false } ? await ListWaiting(call.Db) : await base.Run(call);
        // A member's write of the whole room passes this by and ends in Change, where it can only
        // add bots.
        if (call is { Verb: Verb.Set, Path.InRoom: [] } && call.Room?.Has(call.CallerId) != true)
            return await GiveSeat(call);
        if (call.Room is not { } room)
            return call.Verb is Verb.Get or Verb.Delete ? Answer.Done() with { Path = call.Path.Room } : Answer.Refused(Refusal.Invalid);

        switch (call)
        {
            case { Verb: Verb.Get, Path.InRoom: [] }:
                return StateOf(room);
            case { Verb: Verb.Get } or { Verb: Verb.Delete, Path.InRoom: [] }:
                return await base.Run(call) with { Revision = room.Revision };
            case { Verb: Verb.Watch, Path.InRoom: [] }:
                if (!room.Has(call.CallerId) && !call.IsAdministrator)
                {
                    // Who has a seat elsewhere has given up this match.
                    if (await call.Db.SeatOf(call.CallerId) != null || !room.Return(call.CallerId))
                        return Answer.Refused(Refusal.Denied);
                    // Saving comes before watching, so the new watch starts at the raised
                    // revision: from 7 the room goes to 8, the watch begins at 8, and Publish
                    // skips it, as the answer already carries that state.
                    await presence.Save(call.Db, room, call.Now, call.Session);
                }
                await presence.Watch(call, room);
                return StateOf(room);
        }
        // Somebody outside may delete the entries that they don't have, but learns nothing by it.
        var maySee = call.IsAdministrator || room.IsOpenTo(call.CallerId) || room.playerScores.ContainsKey(call.CallerId);
        // False means nothing is stored and the revision stays, yet the caller still gets the
        // current state and can correct its own.
        if (Change(call, room))
            await presence.Save(call.Db, room, call.Now, call.Session);
        return maySee ? StateOf(room) : Answer.Done() with { Path = call.Path.Room };
    }

    protected override async Task<string?> Read(Call call, string key) => (await call.Db.Room(key))?.State();
    protected override Task Write(Call call, string key, string? json) => throw new ShapeException();
    protected override Task<IEnumerable<string>> Keys(Transaction db) => db.RoomIds();

    protected override async Task Remove(Call call, string key)
    {
        if (call.Room == null)
            await call.Db.Lock(SharedLock.Seats);
        if ((call.Room ?? await call.Db.Room(key)) is not { } room)
            return;
        // With neither players nor missing ones State() gives null, so Save tells the other
        // watchers that the room is gone and ends their watches.
        room.Close();
        await presence.Save(call.Db, room, call.Now, call.Session);
    }

    static Answer StateOf(Room room) => new(true, null, Room.PathOf(room.roomId), room.Revision, new Json(room.State()));

    bool Change(Call call, Room room)
    {
        switch (call.Verb, call.Path.InRoom.ToArray())
        {
            case (Verb.Set, []):
                var sent = Shapes.Check<Room>(call.Value);
                return room.MayAddBots(call.CallerId) && room.AddBotsOf(sent);
            // Accepted but without effect, since only Room.Seat starts a match, when the last
            // place is taken.
            case (Verb.Set, [nameof(Room.start)]):
                Shapes.Check<bool>(call.Value);
                return false;
            // The report is noted before Post judges it, so even a score that is turned down keeps
            // the player from being counted out as silent.
            case (Verb.Set, [nameof(Room.playerScores), var id]) when room.Has(id):
                presence.NoteReport(id, room, call.Now);
                return room.Post(id, Shapes.Check<Score>(call.Value));
            case (Verb.Set, [nameof(Room.playerChats), var id]) when room.Has(id):
                return room.Say(id, Shapes.Check<Chat>(call.Value));
            case (Verb.Delete, [nameof(Room.players), var id]):
                return room.Leave(id);
            case (Verb.Delete, [nameof(Room.playerScores) or nameof(Room.playerChats), _]):
                return false;
            default:
                throw new ShapeException();
        }
    }

    async Task<Answer> GiveSeat(Call call)
    {
        var (db, wish) = (call.Db, SeatRequest.Read(call.Value, call.Caller!));
        if (await db.RoomOf(call.CallerId) is { } old && old.Leave(call.CallerId))
            await presence.Save(db, old, call.Now, call.Session);

        // A named room that still waits wins over the wished size: a wish for 4 that names a
        // waiting room for 2 gets a seat there. If it has started or doesn't exist, the wished
        // size decides.
        var room = call.Room is { start: false } ? call.Room
            : await db.FullestWaitingRoom(wish.Size) ?? new Room { roomId = await DrawId(db), max = wish.Size };
        room.Seat(call.CallerId, wish.Name);
        await presence.Save(db, room, call.Now, call.Session);
        return StateOf(room);
    }

    static async Task<string> DrawId(Transaction db)
    {
        while (true)
        {
            // The seat lock from Load is still held, so no other call can take a free number
            // before this room is saved.
            var id = RandomNumberGenerator.GetString("0123456789", IdLength);
            if (await db.Room(id) == null)
                return id;
        }
    }

    static async Task<Answer> ListWaiting(Transaction db)
    {
        var rooms = new List<(string, string)>();
        foreach (var size in Room.Sizes)
            rooms.AddRange(await db.WaitingRooms(size, ListedOfEachSize));
        return Answer.Done(Shapes.Join(rooms));
    }
}
