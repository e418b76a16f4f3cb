/*
 * Tests the life of a room: finding a seat, filling up with people or bots, the match with its
 * scores, and how members are lost, return or leave. Sit takes a seat and starts the watch that
 * keeps it, and most tests then move time with rig.Pass and read the room again. Sessions on
 * rig.Another stand for players on another process with the same database. Revisions rise by one
 * with each change to a room, so an equal revision shows that a call changed nothing.
 */
using System.Collections.Concurrent;
using System.Linq;
using System.Threading.Tasks;
using Quorvane.Service;
using static Quorvane.Tests.Service.Records;

namespace Quorvane.Tests.Service;

public class RoomTests
{
    /// <summary>
    /// Needs a session that has signed in, as Caller is null before.
    /// </summary>
    static string Id(Session player) => player.Caller!.id;

    static async Task<string> Sit(Session player, int max, string room = AnyRoom)
    {
        // The path in the answer counts, not the one asked for: the service chooses the room, and
        // the watch must go to that one.
        room = (await player.Set(room, Seat(max)).Ok()).Path!;
        await player.Watch(room).Ok();
        return room;
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task People_who_press_together_meet_whichever_process_serves_them(string store)
    {
        using var rig = new ServiceRig(store);
        var second = rig.Another();
        var players = await Task.WhenAll(Enumerable.Range(0, 39).Select(i => rig.Player(i % 2 == 0 ? second : null)));
        // The sizes are 2, 4 and 6 in turn, thirteen players for each. Everyone names a different
        // room, and they must be brought together all the same.
        await Task.WhenAll(players.Select((player, i) => Sit(player, 2 + i % 3 * 2, $"{Rooms}/{i}")));

        var rooms = (await rig.Operator.Get(Rooms)).At()!.AsObject().Select(room => room.Value!).ToArray();
        // Equal sorted lists mean that each player sits in exactly one room.
        Assert.Equal(players.Select(Id).Order(), rooms.SelectMany(room => room["players"]!.AsObject().Select(member => member.Key)).Order());
        // A started room is full, and a waiting one holds the single player left over from its
        // size.
        Assert.All(rooms, room => Assert.Equal((bool)room["start"]! ? (int)room["max"]! : 1, room["players"]!.AsObject().Count));
        // Thirteen players fill six rooms of 2, three of 4 or two of 6, with one left over each
        // time. That makes 11 full rooms and 3 waiting, and a player's list has just 3.
        Assert.Equal((6 + 3 + 2 + 3, 3), (rooms.Length, (await players[0].Get(Rooms)).Keys().Length));
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task A_request_for_a_seat_brings_only_a_name_and_gives_up_the_old_seat(string store)
    {
        using var rig = new ServiceRig(store);
        var (ann, ben) = (await rig.Player(), await rig.Player());
        // Everything here is made up except the name: points, the bot flags, and below them the
        // master, the start and the room's id. The answer keeps the name and max alone.
        var players = new Dictionary<string, object> { [Id(ann)] = new { playerName = "Änn", points = 99, isBot = true }, [Bot] = new { isBot = true } };
        var seat = await ann.Set(AnyRoom, Of(new { roomId = "mine", master = Bot, max = 4, start = true, players }));
        Assert.Matches(@"^Rank/PVP/Rooms/\d{8}$", seat.Path);
        var expected = """
            {"roomId":"ROOM","master":"ANN","max":4,"start":false,"players":{"ANN":{"playerId":"ANN","playerName":"Änn","points":0,"isBot":false}},
            "playerChats":{"ANN":{"playerId":"ANN","playerName":"Änn","message":null,"idMessage":null}},
            "playerScores":{"ANN":{"playerId":"ANN","playerName":"Änn","scores":0,"isLife":true}}}
            """;
        // Compared as text, so the order of the fields and the unescaped Ä count too.
        Assert.Equal(expected.Replace("\n", "").Replace("ANN", Id(ann)).Replace("ROOM", seat.Path![^8..]), seat.Value.Text);

        var small = await Sit(ben, 2);
        // Naming an existing room leads into it, though Ben asks for six seats and it has four.
        // His old room had nobody else and is gone.
        Assert.Equal(seat.Path, await Sit(ben, 6, seat.Path));
        Assert.Null((await ben.Get(small)).At());
        Assert.Equal([Id(ann), Id(ben)], (await ben.Get(seat.Path)).Keys("players"));
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task A_match_from_the_first_bot_to_the_last_leaver(string store)
    {
        using var rig = new ServiceRig(store);
        var heard = new ConcurrentQueue<long>();
        var (ann, ben, cy) = (await rig.Player(changed: (_, revision, _) => heard.Enqueue(revision)), await rig.Player(), await rig.Player());
        var room = await Sit(ann, 4);
        await Sit(ben, 4);
        await Sit(cy, 4);
        // Awaiting the same task twice gives the same answer and doesn't repeat the call.
        async Task ChangesNothing(Task<Answer> call, long revision) => Assert.Equal((room, revision), ((await call.Ok()).Path, (await call).Revision));

        // The three seats made revisions 1 to 3. Ben is not the master, so his bots and his start
        // are answered with the unchanged room.
        await ChangesNothing(ben.Set(room, WithBots(Bot)), 3);
        await ChangesNothing(ben.Set(room + "/start", Of(true)), 3);
        Assert.Equal(Refusal.Denied, (await ben.Set($"{room}/playerScores/{Id(ben)}", Score(1))).Error);
        // Two bots are offered for one free seat: the first gets it, the room is full and the
        // match starts as revision 4. The max of 6 that WithBots sends doesn't enlarge it.
        var full = await ann.Set(room, WithBots(Bot, OtherBot));
        Assert.Equal([Id(ann), Id(ben), Id(cy), Bot], full.Keys("players"));
        Assert.Equal(("true", "4"), (full.Text("start"), full.Text("max")));

        await ann.Set($"{room}/playerScores/{Bot}", Score(30, isLife: false)).Ok();
        Assert.Equal(Id(ann), (await ann.Set($"{room}/playerScores/{Id(ann)}", Score(50))).Text($"playerScores/{Id(ann)}/playerId"));
        // A lower score is ignored as a whole, its isLife included, so Ann stays alive with 50.
        await ChangesNothing(ann.Set($"{room}/playerScores/{Id(ann)}", Score(49, isLife: false)), 6);
        // The bot ended with 30, and a higher score doesn't bring it back.
        await ChangesNothing(ann.Set($"{room}/playerScores/{Bot}", Score(31)), 6);
        await ChangesNothing(ann.Set(room + "/start", Of(false)), 6);
        await ChangesNothing(ann.Delete($"{room}/playerScores/{Id(ann)}"), 6);

        var left = await ann.Delete($"{room}/players/{Id(ann)}");
        Assert.Equal((Id(ben), "true"), (left.Text("master"), left.Text("start")));
        // Leaving a match takes Ann from the players but keeps her score, marked as out.
        Assert.Equal(("50", "false"), (left.Text($"playerScores/{Id(ann)}/scores"), left.Text($"playerScores/{Id(ann)}/isLife")));
        await ChangesNothing(ann.Delete($"{room}/playerChats/{Id(ann)}"), 7);
        await ChangesNothing(ben.Set(room, WithBots(OtherBot)), 7);
        await ben.Set($"{room}/playerChats/{Bot}", Chat("Hi!")).Ok();
        // Ann's watch began after revision 1, and she hears her own changes as well. She left with
        // revision 7, so neither that nor the later chat reaches her.
        Assert.Equal([2, 3, 4, 5, 6], heard);

        await cy.Delete($"{room}/players/{Id(cy)}").Ok();
        // Ben was the last person, and the bot that remains doesn't keep the room. The delete that
        // a client sends after this must still be ok.
        Assert.Null((await ben.Delete($"{room}/players/{Id(ben)}")).At());
        await ben.Delete($"{room}/playerScores/{Id(ben)}").Ok();
        Assert.Null((await rig.Operator.Get(Rooms)).At());
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task A_client_may_leave_out_what_is_null_or_usual_and_read_parts_of_its_room(string store)
    {
        using var rig = new ServiceRig(store);
        var (ann, stranger) = (await rig.Player(), await rig.Player());
        var room = await Sit(ann, 2);
        static Dictionary<string, object> OfBot(object entry) => new() { [Bot] = entry };
        await ann.Set(room, Of(new { players = OfBot(new { isBot = true }), playerChats = OfBot(new { playerId = Bot }) })).Ok();
        // isLife is left out and counts as true.
        await ann.Set($"{room}/playerScores/{Bot}", Of(new { scores = 5 })).Ok();
        var score = await ann.Get($"{room}/playerScores/{Bot}");
        Assert.Equal(("5", "true"), (score.Text("scores"), score.Text("isLife")));
        Assert.Equal(Refusal.Denied, (await stranger.Get(room + "/playerScores")).Error);
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task Twenty_seconds_without_a_watch_is_leaving(string store)
    {
        using var rig = new ServiceRig(store);
        var (gone, idle, back, steady) = (await rig.Player(), await rig.Player(), await rig.Player(), rig.Service.Connect());
        var key = (await steady.SignIn(null)).Text("key");
        var room = await Sit(gone, 6);
        await Sit(back, 6);
        await Sit(steady, 6);
        // Thirty seconds cost nobody a seat as long as the watches last.
        await rig.Pass(30);

        // The end of a second connection doesn't count against a player whose first one watches on.
        var twin = rig.Service.Connect();
        await twin.SignIn(key).Ok();
        await twin.Watch(room).Ok();
        // Four ways to be without a watch or seem so: a second connection closes, the only one
        // closes, a watch is given up, and a seat is taken but never watched.
        await Task.WhenAll(twin.Close(), gone.Close(), back.Unwatch(room), idle.Set(room, Seat(6)));
        await rig.Pass(19);
        // After 19 seconds all four still sit there, and Back watches again just in time. One
        // second later those without a watch are out.
        Assert.Equal(4, (await back.Watch(room)).Keys("players").Length);
        await rig.Pass(1);
        var after = await steady.Get(room);
        // The room is still waiting, so the scores of those who left go too, unlike in a match.
        Assert.Equal([Id(back), Id(steady)], after.Keys("playerScores"));
        Assert.Equal(Id(back), after.Text("master"));
        Assert.Equal(Refusal.Denied, (await idle.Watch(room)).Error);
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task The_players_of_a_dead_process_have_their_twenty_seconds_and_after_an_outage_anew(string store)
    {
        using var rig = new ServiceRig(store);
        var dying = rig.Another();
        var (lost, here) = (await rig.Player(dying), await rig.Player());
        var room = await Sit(lost, 2);
        await Sit(here, 2);
        // The last pass for the dying service. From here it gives no sign of life, and its
        // player's time begins to run.
        await rig.Pass(3, dying);
        await rig.Pass(15);
        // An hour in which no service runs a pass. The fifteen seconds before it no longer count:
        // the player is still alive 20 seconds after it and out at 21.
        rig.Clock.Advance(TimeSpan.FromHours(1));
        await rig.Pass(20);
        Assert.Equal("true", (await here.Get(room)).Text($"playerScores/{Id(lost)}/isLife"));
        await rig.Pass(1);
        Assert.Equal("false", (await here.Get(room)).Text($"playerScores/{Id(lost)}/isLife"));

        var restarted = rig.Another();
        // Now only the restarted service gets passes, so the first one counts as dead, and its
        // player is out after 19 + 1 seconds.
        await rig.Pass(19, restarted);
        Assert.Equal([Id(here)], (await here.Get(room)).Keys("players"));
        await rig.Pass(1, restarted);
        // Keys is empty for a missing room as well, so this shows only that nobody sits there.
        Assert.Empty((await rig.Operator.Get(room)).Keys("players"));
        await rig.Operator.Delete(room).Ok();
        Assert.Null((await rig.Operator.Get(room)).At());
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task Who_was_lost_in_a_match_is_back_in_with_the_next_watch_and_the_last_one_has_two_minutes(string store)
    {
        using var rig = new ServiceRig(store);
        var (lost, rival) = (await rig.Player(), await rig.Player());
        var room = await Sit(lost, 2);
        await Sit(rival, 2);
        await lost.Set($"{room}/playerScores/{Id(lost)}", Score(50)).Ok();
        await lost.Unwatch(room).Ok();
        // More than the twenty seconds, so the lost player is marked as out and the rival becomes
        // master.
        await rig.Pass(25);
        Assert.Equal((Id(rival), "false"), (await Master(), (await rival.Get(room)).Text($"playerScores/{Id(lost)}/isLife")));
        // The rival leaves by choice, and the match has no members left. It is kept for the lost
        // player, who finds the score of 50 and is master again a minute later.
        await rival.Delete($"{room}/players/{Id(rival)}").Ok();

        await rig.Pass(60);
        var back = await lost.Watch(room);
        Assert.Equal(("50", "true"), (back.Text($"playerScores/{Id(lost)}/scores"), back.Text($"playerScores/{Id(lost)}/isLife")));
        Assert.Equal((Id(lost), 1), (await Master(), back.Keys("players").Length));
        await lost.Set($"{room}/playerScores/{Id(lost)}", Score(60)).Ok();

        await lost.Unwatch(room).Ok();
        await rig.Pass(119);
        await Sit(rival, 2);
        // Who left by choice doesn't get back in by watching, even while the match is kept.
        Assert.Equal(Refusal.Denied, (await rival.Watch(room)).Error);
        // After 119 seconds the watch still succeeds and the time starts anew. At 120 the match is
        // gone, for the operator too.
        await lost.Watch(room).Ok();
        await lost.Unwatch(room).Ok();
        await rig.Pass(120);
        Assert.Equal(Refusal.Denied, (await lost.Watch(room)).Error);
        Assert.Null((await rig.Operator.Get(room)).At());

        async Task<string?> Master() => (await rig.Operator.Get(room)).Text("master");
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task A_fourth_watch_of_a_player_ends_its_oldest_and_nobody_else_s(string store)
    {
        using var rig = new ServiceRig(store);
        var heard = new ConcurrentQueue<int>();
        var other = await rig.Player(changed: (_, _, _) => heard.Enqueue(-1));
        var room = await Sit(other, 4);
        // Each call of the lambda has its own i, so a session reports under its own number.
        var sessions = Enumerable.Range(0, 5).Select(i => rig.Service.Connect((_, _, _) => heard.Enqueue(i))).ToArray();
        var key = (await sessions[0].SignIn(null)).Text("key");
        foreach (var session in sessions)
        {
            // All five sign in with one key and are the same player, so the fourth and fifth
            // watches end those of sessions 0 and 1.
            await session.SignIn(key).Ok();
            await Sit(session, 4, room);
        }
        heard.Clear();
        await other.Set($"{room}/playerChats/{Id(other)}", Chat("hi")).Ok();
        // Every remaining watch hears the chat once. Sorting is needed because the order of
        // delivery is not fixed.
        Assert.Equal([-1, 2, 3, 4], heard.Order());

        // The watches that were ended hold the seat no longer.
        await Task.WhenAll(sessions[2..].Select(session => session.Close()));
        await rig.Pass(21);
        Assert.Equal([Id(other)], (await other.Get(room)).Keys("players"));
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task A_master_who_adds_no_bots_gives_way_and_one_who_does_stays(string store)
    {
        using var rig = new ServiceRig(store);
        var (idle, next, guest) = (await rig.Player(), await rig.Player(), await rig.Player());
        var room = await Sit(idle, 6);
        // Alone in the room, a master keeps the role however long it takes. The time is counted
        // all the same, so the next to sit down takes over within a second.
        Assert.Equal(Id(idle), await MasterAfter(60));
        await Sit(next, 6);
        Assert.Equal(Id(next), await MasterAfter(1));

        Assert.Equal(Id(next), await MasterAfter(30));
        // The bot comes after 30 seconds and starts the count anew, which is why the next 30 don't
        // cost Next the role.
        Assert.Contains(Bot, (await next.Set(room, WithBots(Bot))).Keys("players"));
        Assert.Equal(Id(next), await MasterAfter(30));
        // Those who come and go win a master no time.
        await Sit(guest, 6);
        await guest.Delete($"{room}/players/{Id(guest)}").Ok();
        // 30 + 10 makes the forty seconds without a new bot after which the master gives way. The
        // guest's visit has not reset them.
        Assert.Equal(Id(idle), await MasterAfter(10));

        // Two people, the first bot and three more make six, so the match starts.
        Assert.Equal("true", (await idle.Set(room, WithBots([.. Enumerable.Range(2, 3).Select(bot => $"{bot:D16}")]))).Text("start"));
        // Once the match runs, the forty seconds without bots no longer matter.
        Assert.Equal(Id(idle), await MasterAfter(60));

        async Task<string?> MasterAfter(int seconds)
        {
            await rig.Pass(seconds);
            return (await idle.Get(room)).Text("master");
        }
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task After_an_idle_master_any_member_may_add_bots(string store)
    {
        using var rig = new ServiceRig(store);
        var players = await Task.WhenAll(Enumerable.Range(0, 5).Select(_ => rig.Player()));
        var room = "";
        foreach (var player in players)
            room = await Sit(player, 6);
        // One second short of forty the last member's bot is ignored and five remain. At forty the
        // same request is accepted, though it doesn't come from the next in line, and the sixth
        // seat starts the match.
        await rig.Pass(39);
        Assert.Equal(5, (await players[4].Set(room, WithBots(Bot))).Keys("players").Length);
        await rig.Pass(1);
        Assert.Equal("true", (await players[4].Set(room, WithBots(Bot))).Text("start"));
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task Who_reports_no_score_for_a_minute_of_a_match_counts_as_out_until_the_next_report(string store)
    {
        using var rig = new ServiceRig(store);
        var (idle, flying) = (await rig.Player(), await rig.Player());
        var room = await Sit(idle, 2);
        // The wait before the match is longer than a minute but doesn't count. The minute starts
        // with the match.
        await rig.Pass(70);
        await Sit(flying, 2);
        Assert.Equal((Id(idle), "true", "true"), await After(55));
        // 55 + 10 seconds without a report pass the minute: Idle is out and the role of master
        // moves on.
        Assert.Equal((Id(flying), "false", "true"), await After(10));
        Assert.Equal((Id(flying), "false", "true"), await After(70));
        // A score of 0 changes nothing in the number but is a report, so Idle is back in. The
        // master's role doesn't return.
        await idle.Set($"{room}/playerScores/{Id(idle)}", Score(0)).Ok();
        Assert.Equal((Id(flying), "true", "true"), await After(55));
        // This time the player reports the end itself, and that is final: the 6 that follows
        // doesn't revive it.
        await idle.Set($"{room}/playerScores/{Id(idle)}", Score(5, isLife: false)).Ok();
        await idle.Set($"{room}/playerScores/{Id(idle)}", Score(6)).Ok();
        Assert.Equal((Id(flying), "false", "true"), await After(10));

        async Task<(string?, string?, string?)> After(int seconds)
        {
            // Steps of five seconds keep Flying well within the minute. The score stays at 9, as a
            // repeated report counts too.
            for (; seconds > 0; seconds -= 5)
            {
                await rig.Pass(5);
                await flying.Set($"{room}/playerScores/{Id(flying)}", Score(9)).Ok();
            }
            var state = await flying.Get(room);
            return (state.Text("master"), state.Text($"playerScores/{Id(idle)}/isLife"), state.Text($"playerScores/{Id(flying)}/isLife"));
        }
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task Watchers_learn_what_another_process_did_to_their_room(string store)
    {
        using var rig = new ServiceRig(store);
        var heard = new ConcurrentQueue<(long, bool)>();
        var room = await Sit(await rig.Player(changed: (_, revision, state) => heard.Enqueue((revision, state.Text != null))), 4);
        var other = rig.Another();
        await Sit(await rig.Player(other), 4);
        // On SQLite the first service learns of the change only in a pass, whereas PostgreSQL
        // notifies it without one.
        if (store == TestDatabase.Sqlite)
            await rig.Pass(1);
        await Eventually(() => !heard.IsEmpty);
        await other.ConnectAsOperator().Delete(room).Ok();
        await rig.Pass(2);
        // The deleted room arrives as a last revision whose state has no text.
        Assert.Equal([(2, true), (3, false)], heard);
    }

    [Theory, OnPostgres]
    public async Task Cut_connections_to_the_database_are_made_anew(string store)
    {
        using var rig = new ServiceRig(store);
        // The last revision heard: the second player's seat makes it 2, and the loop at the end
        // waits for a later one.
        long heard = 0;
        await Sit(await rig.Player(changed: (_, revision, _) => heard = revision), 4);
        // Ends every other connection with this application name, and waits up to five seconds for
        // each to be gone. The connection that runs the query spares itself.
        rig.Database.Execute("""
            SELECT pg_terminate_backend(pid, 5000) FROM pg_stat_activity
            WHERE application_name = current_setting('application_name') AND pid <> pg_backend_pid()
            """);
        var other = await rig.Player(rig.Another());
        var room = await Sit(other, 4);
        // The notice of the new seat may have been lost with the connection, so passes must bring
        // revision 2.
        await rig.Pass(5);
        Assert.Equal(2, heard);
        rig.Failures.Clear();

        // Notices come again, without a sweep.
        for (var i = 0; heard == 2; await Task.Delay(100))
            Assert.True(await other.Set($"{room}/playerChats/{Id(other)}", Chat($"{i++}")) is { Ok: true } && i < 200);
    }
}
