/*
 * Tests what the server refuses to players, how it spells its answers and how it limits calls,
 * accounts, guesses and connections. Wire.Player gives a signed-in connection and Wire.Open one
 * that isn't; Call returns the whole answer, Try only its error, or "ok" or "closed". Data that
 * players may not write is put in place, and read back, through server.Rig.Operator. Tests that
 * need settings from the environment run a ServerProcess on a database of their own, the others a
 * TestServer.
 */
using System.Linq;
using System.Net.WebSockets;
using System.Threading.Tasks;
using Quorvane.Server;
using Quorvane.Tests.Service;
using static Quorvane.Tests.Service.Records;

namespace Quorvane.Tests.Server;

public class AttackTests
{
    /// <summary>
    /// Joins the text of five branches, read as the operator, so that two calls can be compared to
    /// show that nothing has changed. The order of the branches is fixed, as the comparison is one
    /// of plain text.
    /// </summary>
    static async Task<string> Everything(TestServer server)
    {
        var all = "";
        foreach (var branch in new[] { "GameConfig", "BackupDatas", "Backup", "GiftCode", "Rank" })
            all += (await server.Rig.Operator.Get(branch).Ok()).Value.Text;
        return all;
    }

    [Fact]
    public async Task Answers_and_reports_are_spelt_as_other_clients_expect()
    {
        await using var server = await TestServer.Start();
        using var player = await Wire.Player(server.Url);
        // Compares the whole text of an answer, so the order of its fields and the nulls that are
        // written out count too.
        async Task Expect(string answer, string call, string arguments) => Assert.Equal(answer, (await player.Call(call, arguments))!.ToJsonString());

        // A slash at the end is dropped from the path in the answer. An unknown code is no error
        // but a null value, and arguments of the wrong type get an answer without a path instead
        // of a closed connection.
        await Expect("""{"ok":false,"error":"denied","path":"GiftCode","revision":0,"value":null}""", "Get", "\"GiftCode/\"");
        await Expect("""{"ok":true,"error":null,"path":"GiftCode/A","revision":0,"value":null}""", "Get", "\"GiftCode/A\"");
        await Expect("""{"ok":false,"error":"invalid","path":null,"revision":0,"value":null}""", "Top", "7,[],\"x\"");
        var room = await player.Sit(2);
        await player.Try("Watch", room);
        var answer = (await player.Call("Set", $"\"{room}/playerChats/{player.Id}\",{Chat("Hi!").Text}"))!;
        // This is one more round trip on the same connection, which gives the report caused by Set
        // time to arrive before it is looked at.
        await player.Try("Unwatch", room);
        // A write below a room answers with the path, revision and value of the whole room, and
        // the report to those who watch carries the same three.
        Assert.Equal((room, 2, "Hi!"), ((string)answer["path"]!, (int)answer["revision"]!, (string)answer["value"]!["playerChats"]![player.Id]!["message"]!));
        Assert.Equal($$"""{"type":1,"target":"Changed","arguments":["{{room}}",2,{{answer["value"]!.ToJsonString()}}]}""",
            player.Reports.Single().ToJsonString());
    }

    [Fact]
    public async Task What_the_table_does_not_allow_is_refused_and_changes_nothing()
    {
        // Without this the many tries below could be answered with "limited" instead of the error
        // that is tested.
        await using var server = await TestServer.Start(Limits.None);
        using Wire victim = await Wire.Player(server.Url), rival = await Wire.Player(server.Url);
        using Wire outsider = await Wire.Player(server.Url), nobody = await Wire.Open(server.Url);
        // The outsider asks for another size and so waits in a different room. The rival asks for
        // 4 like the victim and joins that room, which the rows below rely on: a malformed score
        // of the rival's own is "invalid" there, not "denied".
        var (room, waiting) = (await victim.Sit(4), await outsider.Sit(6));
        await rival.Sit(4);
        await victim.Try("Set", room, WithBots(Bot, OtherBot).Text);
        await victim.Try("Set", "BackupDatas/" + victim.Id, Backup("secret").Text);
        await victim.Try("Set", $"{Entries}/{victim.Id}", Entry(9).Text);
        await server.Rig.Operator.Set("Backup/" + victim.Id, Backup("older")).Ok();
        await server.Rig.Operator.Set("GiftCode/ABC", Gift(5)).Ok();
        // Taken once all data is in place and before the first refused call.
        var before = await Everything(server);

        // These values are well formed, so a call that is denied with one of them is denied for
        // who asks or where it goes, not for its form.
        string? score = Score(99).Text, chat = Chat("x").Text, backup = Backup("x").Text, entry = Entry(0).Text;
        string theirs = "BackupDatas/" + victim.Id, mine = "BackupDatas/" + rival.Id;
        string myEntry = $"{Entries}/{rival.Id}", myScore = $"{room}/playerScores/{rival.Id}";
        (Wire, string, string, string?)[] denied =
        [
            (nobody, "Get", theirs, null), (nobody, "Get", Setup, null), (nobody, "Get", "GiftCode/ABC", null), (nobody, "Get", Rooms, null),
            (nobody, "Get", waiting, null), (nobody, "Set", AnyRoom, Seat(2).Text), (nobody, "Watch", room, null),
            (nobody, "Top", Entries, "\"countKilled\",5"),
            (nobody, "Set", "GameConfig", "{}"), (rival, "Set", "GameConfig", "{}"), (rival, "Set", "GameConfig/BackupAvailable", "0"),
            (rival, "Delete", "GameConfig", null),
            (rival, "Get", theirs, null), (rival, "Get", theirs + "/VersionProfile", null), (rival, "Set", theirs, backup), (rival, "Delete", theirs, null),
            (rival, "Get", "BackupDatas", null), (rival, "Set", mine + "/Version", "\"1\""), (rival, "Get", "Backup/" + victim.Id, null),
            (rival, "Delete", "Backup/" + victim.Id, null), (rival, "Set", "Backup/" + rival.Id, backup), (rival, "Get", "Rank", null),
            (rival, "Set", "Other", "1"),
            (rival, "Set", $"{Entries}/{victim.Id}", entry), (rival, "Delete", $"{Entries}/{victim.Id}", null), (rival, "Get", Entries, null),
            (rival, "Top", Entries, "\"goldCollected\",5"), (rival, "Top", "GiftCode", "\"max\",5"), (rival, "Delete", Setup, null),
            (rival, "Get", "GiftCode", null), (rival, "Get", "GiftCode/ABC/listReceived", null), (rival, "Set", "GiftCode/MINE", Gift(9).Text),
            (rival, "Set", "GiftCode/ABC/max", "9"), (rival, "Set", "GiftCode/ABC/listReceived/" + victim.Id, "\"x\""),
            (rival, "Delete", "GiftCode/ABC/listReceived/" + rival.Id, null), (rival, "Set", "GiftCode/NONE/listReceived/" + rival.Id, "\"x\""),
            (rival, "Set", $"{room}/playerScores/{victim.Id}", score), (rival, "Set", $"{room}/playerChats/{victim.Id}", chat), (victim, "Set", myScore, score),
            (rival, "Set", $"{room}/playerScores/{Bot}", score), (rival, "Delete", $"{room}/players/{victim.Id}", null),
            (victim, "Delete", $"{room}/players/{Bot}", null),
            (rival, "Set", room + "/master", $"\"{rival.Id}\""), (victim, "Delete", room, null), (rival, "Delete", Rooms, null), (rival, "Watch", Rooms, null),
            (outsider, "Get", room, null), (outsider, "Watch", room, null), (rival, "Watch", waiting, null), (outsider, "Set", room + "/start", "false"),
            (outsider, "Set", $"{room}/playerScores/{outsider.Id}", score), (outsider, "Set", $"{room}/playerChats/{outsider.Id}", chat),
        ];
        (Wire, string, string, string?)[] invalid =
        [
            .. new[] { "", "/", "/GameConfig", "GameConfig//", $"{mine}/../{victim.Id}", $"BackupDatas//{victim.Id}", "GiftCode/%",
                "GiftCode/A'--", "GiftCode/Ä", "GiftCode/A\n" }
                .Append("GiftCode/" + new string('A', 65)).Select(path => (rival, "Get", path, (string?)null)),
            .. new[] { "null", "[]", "7", "\"{}\"", """{"Gems":1}""", """{"KeyInt":{"a":"1"}}""", """{"KeyInt":{"a":1.5}}""", """{"KeyFloat":{"a":1e999}}""" }
                .Concat(["""{"Version":"1","Version":"2"}""", """{"Version":"\ud800"}"""])
                .Append(Of(new { KeyString = new { a = new string('x', 256 * 1024) } }).Text!)
                .Select(value => (rival, "Set", mine, (string?)value)),
            (rival, "Set", myEntry, "{}"), (rival, "Set", myEntry, """{"countKilled":-1}"""), (rival, "Set", myEntry, """{"countKilled":99999999999}"""),
            (rival, "Set", myEntry, Of(new { countKilled = 1, playerName = new string('x', 25) }).Text), (rival, "Top", Entries, "\"countKilled\",-1"),
            (rival, "Set", myScore, """{"scores":"9","isLife":true}"""), (rival, "Set", $"{room}/playerChats/{rival.Id}", Chat(new string('x', 81)).Text),
            (rival, "Set", room + "/start", "1"), (rival, "Set", "GiftCode/ABC/listReceived/" + rival.Id, "{}"),
            (rival, "Set", AnyRoom, Seat(3).Text), (rival, "Set", AnyRoom, "[]"), (rival, "Set", AnyRoom, """{"max":2,"\ud800ax":1}"""),
            (rival, "Set", AnyRoom, """{"max":2,"players":{"ID":{"playerName":7}}}""".Replace("ID", rival.Id)),
            (outsider, "Set", waiting, WithBots(victim.Id).Text), (outsider, "Set", waiting, """{"players":{"a":null}}"""),
        ];
        // "denied" stands for a missing right, "invalid" for a path or value of the wrong form,
        // mostly sent where the caller may write. Among the invalid ones are a path part of 65
        // characters, a name of 25, a chat of 81, a number too large for a double, a key given
        // twice and half of a surrogate pair. Call, path and value are compared with themselves
        // only so that a failure shows which row it was.
        foreach (var (error, attacks) in new[] { ("denied", denied), ("invalid", invalid) })
            foreach (var (who, call, path, value) in attacks)
                Assert.Equal((call, path, value, error), (call, path, value, await who.Try(call, path, value)));

        // Deleting entries that one doesn't have is allowed, but is no way to look into a match.
        Assert.Null((await outsider.Call("Delete", $"\"{room}/playerScores/{outsider.Id}\""))!["value"]);
        // A message this large, like the broken JSON after it, costs the connection instead of
        // getting an answer. Both come last because rival and outsider can't call any more
        // afterwards.
        Assert.Equal("closed", await rival.Try("Set", mine, Backup(new string('x', 512 * 1024)).Text));
        Assert.Equal("closed", await outsider.Try("Set", mine, "{]"));
        Assert.Equal(before, await Everything(server));
        // This comes after the comparison because it does change the data. It shows that 255 KB
        // still fit, while a text of 256 KB was invalid above, and that the victim is still
        // served.
        Assert.Equal("ok", await victim.Try("Set", theirs, Of(new { KeyString = new { a = new string('x', 255 * 1024) } }).Text));
    }

    [Fact]
    public async Task Of_fifty_players_one_gets_the_last_place_of_a_code()
    {
        await using var server = await TestServer.Start();
        await server.Rig.Operator.Set("GiftCode/LAST", Gift(1)).Ok();
        var crowd = await Task.WhenAll(Enumerable.Range(0, 50).Select(_ => Wire.Player(server.Url)));
        // The calls are sent together, so they compete for the single place that Gift(1) leaves.
        var errors = await Task.WhenAll(crowd.Select(player => player.Try("Set", "GiftCode/LAST/listReceived/" + player.Id, "\"me\"")));
        Assert.Equal(49, errors.Count(error => error == "full"));
        // The one who was told "ok" has to be the one who is on the list. Without any "ok" the
        // index would be -1 and the test would fail here.
        Assert.Equal([crowd[Array.IndexOf(errors, "ok")].Id], (await server.Rig.Operator.Get("GiftCode/LAST")).Keys("listReceived"));
        Array.ForEach(crowd, player => player.Dispose());
    }

    [Fact]
    public async Task A_flood_is_cut_off_and_others_are_served()
    {
        await using var server = await TestServer.Start(new Limits { CallsPerSecond = 2 });
        using Wire flooder = await Wire.Player(server.Url), other = await Wire.Player(server.Url);
        var path = $"{Entries}/{flooder.Id}";
        var errors = new List<string>();
        for (var i = 0; i < 200; i++)
            errors.Add(await flooder.Try("Set", path, Entry(i).Text));
        // Both answers have to occur and no other: the flooder is slowed down but not
        // disconnected.
        Assert.Equal(["limited", "ok"], errors.Distinct().Order());
        // Each try writes its own number, so the stored one has to be that of the last accepted
        // try. If 0, 1 and 90 were accepted, 90 is read, and a limited try has written nothing.
        Assert.Equal(errors.LastIndexOf("ok"), (int)(await other.Call("Get", $"\"{path}\""))!["value"]!["countKilled"]!);
    }

    [Fact]
    public async Task Accounts_and_guesses_are_counted_by_address_over_all_its_connections()
    {
        await using var server = await TestServer.Start(new Limits { NewAccountsPerHour = 8, WrongKeysPerMinute = 1, UnknownCodesPerMinute = 1 });
        await server.Rig.Operator.Set("GiftCode/REAL", Gift(9)).Ok();
        var crowd = await Task.WhenAll(Enumerable.Range(0, 8).Select(_ => Wire.Player(server.Url)));
        // The eight players have used up the accounts of their address. The header names another
        // one, but this server isn't set up to heed it, so the newcomer is counted with them.
        using var late = await Wire.Open(server.Url, ("X-Forwarded-For", "10.1.2.3"));
        Assert.Equal("limited", (string?)(await late.Call("SignIn", "null"))!["error"]);

        // Reading a code that exists doesn't count as a guess, so all eight succeed although only
        // one unknown code a minute is allowed.
        Assert.All(await Task.WhenAll(crowd.Select(one => one.Try("Get", "GiftCode/REAL"))), error => Assert.Equal("ok", error));
        Assert.Single(await Task.WhenAll(crowd.Select(one => one.Try("Get", "GiftCode/GUESS"))), error => error != "limited");
        await Task.Delay(300); // a fraction of a try has come back by now, which is not enough for one
        // With no guess left even the real code is refused. Otherwise its answer would differ from
        // that to a wrong one and give it away. After 300 ms only 0.005 of a try is back.
        Assert.Equal("limited", await crowd[0].Try("Set", "GiftCode/REAL/listReceived/" + crowd[0].Id, "\"me\""));
        Assert.Single(await Task.WhenAll(crowd.Select(one => one.Try("SignIn", "GUESS"))), error => error != "limited");
        // Wrong keys work the same way: the right key is refused as well, and over another
        // connection than those that guessed.
        Assert.Equal("limited", await late.Try("SignIn", ServiceRig.AdministratorKey));
        Array.ForEach(crowd, player => player.Dispose());
    }

    [Fact]
    public async Task An_address_has_only_so_many_connections_and_a_closed_one_gives_its_place_back()
    {
        using var database = new TestDatabase(TestDatabase.Sqlite);
        // ASP.NET Core reads these settings from the environment, where a double underscore
        // separates a section from its key. The first one makes the server heed the forwarded
        // headers.
        using var server = await ServerProcess.Start(database.Name, "ASPNETCORE_FORWARDEDHEADERS_ENABLED=true", "QUORVANE_LIMITS__CONNECTIONSPERADDRESS=2");
        using Wire first = await From("2001:db8::1"), second = await From("2001:db8::2");
        // The three IPv6 addresses differ only at their end and count as one, so the third
        // connection is over the limit of two. The stranger still gets in, and an open connection
        // goes on working.
        Assert.Contains("429", (await Assert.ThrowsAsync<WebSocketException>(() => From("2001:db8::3"))).Message);
        using var stranger = await From("203.0.113.1");
        Assert.Equal("ok", await second.Try("Get", "GameConfig"));

        first.Dispose();
        // The server may notice the closed connection late, so this tries again every 100 ms and
        // gives up after about 30 seconds.
        for (var tries = 0; await Record.ExceptionAsync(async () => (await From("2001:db8::3")).Dispose()) != null; await Task.Delay(100))
            Assert.True(++tries < 300, "The place never came back");

        Task<Wire> From(string address) => Wire.Open(server.Url, ("X-Forwarded-For", address), ("X-Forwarded-Proto", "https"));
    }

    [Fact]
    public async Task Behind_a_proxy_players_from_afar_need_https_and_are_counted_apart()
    {
        using var database = new TestDatabase(TestDatabase.Sqlite);
        using var server = await ServerProcess.Start(database.Name, "ASPNETCORE_FORWARDEDHEADERS_ENABLED=true", "QUORVANE_LIMITS__NEWACCOUNTSPERHOUR=1");
        // Refused when connecting, before any sign-in, so it doesn't use up the account that the
        // same address gets in the loop below.
        await Assert.ThrowsAsync<WebSocketException>(() => Wire.Open(server.Url, ("X-Forwarded-For", "203.0.113.1"), ("X-Forwarded-Proto", "http")));
        // With one account an hour, the IPv4 address and the first IPv6 address each get theirs.
        // The second IPv6 address is counted with the first and gets none.
        foreach (var (from, error) in new[] { ("203.0.113.1", null), ("2001:db8::1", null), ("2001:db8::2", "limited") })
        {
            using var wire = await Wire.Open(server.Url, ("X-Forwarded-For", from), ("X-Forwarded-Proto", "https"));
            Assert.Equal(error, (string?)(await wire.Call("SignIn", "null"))!["error"]);
        }
    }
}
