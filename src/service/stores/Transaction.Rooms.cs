/*
 * Stores rooms, their members, and the watches by which server processes follow a room for a
 * player. OneRoom loads a room and remembers its people, and PutRoom later compares them with the
 * current ones to change only the rows of those who came or went. Presence comes from three
 * tables: a member counts as there while recently seen, or while a process that still gives signs
 * of life holds a watch for them.
 */
namespace Quorvane.Service;

partial class Transaction
{
    /// <summary>
    /// The fullest room comes first and, among equally full ones, the one opened earliest;
    /// PutRoom's update leaves opened alone, so a room keeps its place.
    /// </summary>
    const string Waiting = "FROM rooms WHERE size = @size AND NOT started ORDER BY taken DESC, opened";

    /// <summary>
    /// With since 1000, a member last seen at 900 is absent, unless a watch on their room belongs
    /// to a process seen after 1000. Watches of a forgotten process find no partner in the join and
    /// so don't count. The text ends inside a WHERE, so that IsAbsent can add a condition.
    /// </summary>
    const string AbsentMembers = """
        SELECT player FROM members WHERE seen <= @since AND NOT EXISTS (
            SELECT 1 FROM watches JOIN processes ON processes.id = watches.process
            WHERE watches.room = members.room AND watches.player = members.player AND processes.seen > @since)
        """;

    public Task<Room?> Room(string id) => OneRoom("FROM rooms WHERE id = @id", new { id });
    public Task<Room?> RoomOf(string player) => OneRoom("FROM rooms WHERE id = (SELECT room FROM members WHERE player = @player)", new { player });
    public Task<string?> SeatOf(string player) => One<string>("SELECT room FROM members WHERE player = @player", new { player });
    public Task<Room?> FullestWaitingRoom(int size) => OneRoom(Waiting + " LIMIT 1", new { size });
    public Task<IEnumerable<(string, string)>> WaitingRooms(int size, int count) =>
        All<(string, string)>($"SELECT id, value {Waiting} LIMIT @count", new { size, count });
    public Task<IEnumerable<string>> RoomIds() => All<string>("SELECT id FROM rooms ORDER BY id");

    /// <summary>Stores the room and who has come and gone; without a state, removes it.</summary>
    public async Task PutRoom(Room room, string? state, DateTimeOffset time)
    {
        var (id, now, people) = (room.roomId, time.ToUnixTimeMilliseconds(), room.People().ToArray());
        // With A and B stored and B and C present now, A's rows go, C's is added, and B's row
        // keeps its seen time.
        foreach (var player in room.StoredPeople.Except(people))
            await Execute("DELETE FROM members WHERE player = @player; DELETE FROM watches WHERE room = @id AND player = @player", new { id, player });
        // The player alone is the key of members, so this fails if the player still has a seat in
        // another room.
        foreach (var player in people.Except(room.StoredPeople))
            await Execute("INSERT INTO members VALUES (@player, @id, @now)", new { id, player, now });
        // A second PutRoom in the same work must compare with what is stored by now.
        room.StoredPeople = people;
        // A room without an idle time gets this one, in the object as well as in the table.
        var idle = (room.IdleSince ??= time).ToUnixTimeMilliseconds();
        // Any person in the room clears the abandoned time; a room stored empty gets the current
        // one.
        var (missing, abandoned) = (string.Join(' ', room.Missing), people.Length == 0 ? now : (long?)null);

        if (state == null)
            await Execute("DELETE FROM rooms WHERE id = @id; DELETE FROM watches WHERE room = @id", new { id });
        else
            await Execute("""
                INSERT INTO rooms (id, size, taken, started, opened, revision, value, idle_since, missing, abandoned, had_idle_master)
                VALUES (@id, @size, @taken, @started, @now, @revision, @state, @idle, @missing, @abandoned, @HadIdleMaster)
                ON CONFLICT (id) DO UPDATE SET taken = @taken, started = @started, revision = @revision, value = @state, idle_since = @idle,
                    missing = @missing, abandoned = @abandoned, had_idle_master = @HadIdleMaster
                """, new
            {
                id, size = room.max, taken = room.players.Count, started = room.start, now, revision = room.Revision, state, idle, missing, abandoned,
                room.HadIdleMaster,
            });
        // Part of the same work, so PostgreSQL delivers the notice only if the work commits.
        await Announce(id);
    }

    public Task AddWatch(RoomWatch watch, string process, DateTimeOffset now) => Execute(
        "UPDATE members SET seen = @now WHERE player = @Player AND room = @Room; INSERT INTO watches VALUES (@Room, @Player, @Id, @process)",
        new { watch.Room, watch.Player, watch.Id, process, now = now.ToUnixTimeMilliseconds() });

    /// <summary>
    /// The time of leaving becomes the last seen time, from which absence is then counted; the
    /// comparison keeps it from moving backwards.
    /// </summary>
    public Task<int> RemoveWatch(RoomWatch watch, DateTimeOffset now) => Execute("""
        UPDATE members SET seen = @now WHERE player = @Player AND room = @Room AND seen < @now;
        DELETE FROM watches WHERE room = @Room AND player = @Player AND id = @Id
        """, new { watch.Room, watch.Player, watch.Id, now = now.ToUnixTimeMilliseconds() });

    public async Task<Dictionary<string, long>> RevisionsWatchedBy(string process) =>
        (await All<(string, long)>("SELECT id, revision FROM rooms WHERE id IN (SELECT room FROM watches WHERE process = @process)", new { process }))
        .ToDictionary();

    /// <summary>Notes that a process lives, and forgets those that have been silent since a time.</summary>
    public Task<int> SignOfLife(string process, DateTimeOffset now, DateTimeOffset since) => Execute(
        "DELETE FROM processes WHERE seen <= @since; INSERT INTO processes VALUES (@process, @now) ON CONFLICT (id) DO UPDATE SET seen = @now",
        new { process, now = now.ToUnixTimeMilliseconds(), since = since.ToUnixTimeMilliseconds() });

    public Task<bool> HasRooms() => One<bool>("SELECT TRUE FROM rooms LIMIT 1");

    /// <summary>The members who haven't watched their room since a time.</summary>
    public Task<IEnumerable<string>> Absent(DateTimeOffset since) => All<string>(AbsentMembers, new { since = since.ToUnixTimeMilliseconds() });

    /// <summary>
    /// Also false for a player who is no member of a room.
    /// </summary>
    public async Task<bool> IsAbsent(string player, DateTimeOffset since) =>
        await One<string>(AbsentMembers + " AND player = @player", new { player, since = since.ToUnixTimeMilliseconds() }) != null;

    /// <summary>The rooms in which several people wait for a master who has done nothing since a time.</summary>
    public Task<IEnumerable<string>> RoomsIdleSince(DateTimeOffset since) => All<string>(
        "SELECT id FROM rooms WHERE NOT started AND idle_since <= @since AND (SELECT COUNT(*) FROM members WHERE room = rooms.id) > 1",
        new { since = since.ToUnixTimeMilliseconds() });

    /// <summary>The rooms without a person since a time, to which somebody could have come back.</summary>
    public Task<IEnumerable<string>> RoomsAbandonedSince(DateTimeOffset since) =>
        All<string>("SELECT id FROM rooms WHERE abandoned <= @since", new { since = since.ToUnixTimeMilliseconds() });

    /// <summary>
    /// The clause goes into the SQL as it stands, so it must be fixed text, with what varies passed
    /// in values. The lock ends the query, after any LIMIT.
    /// </summary>
    async Task<Room?> OneRoom(string from, object values)
    {
        if (await One<(string?, long, long, string, bool)>($"SELECT value, revision, idle_since, missing, had_idle_master {from}{Locking}", values)
            is not ({ } value, var revision, var idle, var missing, var hadIdleMaster))
            return null;
        // StoredPeople is a list of its own, so that later changes to the room show as differences
        // in PutRoom.
        var room = Shapes.Read<Room>(value);
        (room.Revision, room.StoredPeople, room.IdleSince) = (revision, [.. room.People()], DateTimeOffset.FromUnixTimeMilliseconds(idle));
        room.HadIdleMaster = hadIdleMaster;
        // PutRoom joins these with spaces, so no entry may contain one; an empty column gives an
        // empty list.
        room.Missing = [.. missing.Split(' ', StringSplitOptions.RemoveEmptyEntries)];
        return room;
    }
}
