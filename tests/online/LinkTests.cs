/*
 * Puts the same calls to both kinds of ILink, the one that runs the service in the process and the
 * one that goes over the network, and then disturbs the network under the second. Open gives
 * either kind for the same TestServer, so both must answer alike. Listen gathers reported changes,
 * which come in their own time, so the tests wait for them with Eventually. A Relay between link
 * and server can cut the connection or swallow calls, and LyingHub sends back whatever reply a
 * test hands it.
 */
using System.Collections.Concurrent;
using System.Linq;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Logging;
using Quorvane.Online;
using Quorvane.Service;
using Quorvane.Tests.Server;
using Quorvane.Tests.Service;
using static Quorvane.Tests.Service.Records;

namespace Quorvane.Tests.Online;

public class LinkTests
{
    public static readonly TheoryData<string> Links = ["embedded", "remote"];

    /// <summary>Answers a read with the JSON that stands in its path.</summary>
    sealed class LyingHub : Hub
    {
        public Json Get(string path) => new(path);
        /// <summary>
        /// Without a key the reply is an account whose own key holds a line break, which the link
        /// must not accept.
        /// </summary>
        public Answer SignIn(string? key) => Answer.Done(key ?? """{"id":"a","name":"","key":"two\nlines"}""");
    }

    /// <summary>
    /// Several embedded links share the service of one server, so none may own it, or disposing one
    /// would end it for the others.
    /// </summary>
    static ILink Open(string kind, TestServer server) =>
        kind == "remote" ? new RemoteLink(server.Url) : new EmbeddedLink(() => server.Rig.Service, server.Rig.Clock, ownsService: false);

    /// <summary>
    /// Changes can come in while the test reads, hence the concurrent queue. Each state is wrapped
    /// as an Answer so that the tests can look into it with the same helpers as into replies.
    /// </summary>
    static ConcurrentQueue<(string Path, long Revision, Answer State)> Listen(ILink link)
    {
        var heard = new ConcurrentQueue<(string, long, Answer)>();
        link.Changed += (path, revision, state) => heard.Enqueue((path, revision, Answer.Done(state.Text)));
        return heard;
    }

    [Theory, MemberData(nameof(Links))]
    public async Task Calls_run_in_the_order_in_which_they_were_made_and_mistakes_are_answers(string kind)
    {
        await using var server = await TestServer.Start();
        using ILink link = Open(kind, server), second = Open(kind, server);
        // Nothing is awaited in between, so the second read succeeds only if the sign-in before it
        // has run first. The wrong key at the end is refused but leaves the player signed in, as
        // the next lines use link.Player.
        var early = new[] { link.Get(Setup), link.SignIn(null), link.Get(Setup), link.SignIn("wrong") };
        Assert.Equal([Refusal.Denied, null, null, Refusal.Denied], (await Task.WhenAll(early)).Select(answer => answer.Error));

        var mine = $"{Entries}/{link.Player!.id}";
        // Each write is paired with a read made right after it, and only the read is kept. Read
        // number i must find i and not a later count, which shows that all 80 calls ran in turn.
        var reads = Enumerable.Range(0, 40).Select(i => (link.Set(mine, Entry(i)), link.Top(Entries, "countKilled", 1)).Item2).ToArray();
        Assert.Equal(Enumerable.Range(0, 40), (await Task.WhenAll(reads)).Select(top => (int)top.At(link.Player.id + "/countKilled")!));
        // Broken JSON, a text of 600,000 letters and a path with an empty part are Invalid.
        // AnyRoom serves for taking a seat and not for watching, so that is Denied.
        var wrong = await Task.WhenAll(link.Set(mine, new Json("{broken")), link.Set(mine, Of(new string('x', 600_000))),
            link.Delete("a//b"), link.Watch(AnyRoom));
        Assert.Equal([Refusal.Invalid, Refusal.Invalid, Refusal.Invalid, Refusal.Denied], wrong.Select(answer => answer.Error));

        // What is under way when the program ends still arrives.
        await second.SignIn(link.Player.key).Ok();
        // Left without an await on purpose: Dispose comes at once, and the write must still be
        // found through the other link of the same account.
        _ = second.Set("BackupDatas/" + second.Player!.id, Backup("Привет 🚀"));
        second.Dispose();
        Assert.Equal("Привет 🚀", (await link.Get("BackupDatas/" + link.Player.id)).Text("VersionProfile"));

        link.SignOut();
        await link.Get("GameConfig");
        await Eventually(() => link.IsUp);
        Assert.Equal((null, Refusal.Denied), (link.Player, (await link.Get(mine)).Error));
    }

    [Theory, MemberData(nameof(Links))]
    public async Task A_room_is_reported_from_the_watch_to_its_end(string kind)
    {
        await using var server = await TestServer.Start();
        using ILink ann = Open(kind, server), ben = Open(kind, server);
        var heard = Listen(ann);
        await Task.WhenAll(ann.SignIn(null), ben.SignIn(null));
        var room = (await ann.Set(AnyRoom, Seat(4))).Path!;
        // The slash at the end must not matter, as the changes are later expected under the path
        // without it.
        Assert.Equal(1, (await ann.Watch(room + "/")).Revision);
        await ben.Set(AnyRoom, Seat(4)).Ok();
        await ann.Unwatch(room).Ok();
        // Raises the room to revision 3 while ann isn't watching, which is why she hears 2 and
        // then 4.
        await ben.Set($"{room}/playerChats/{ben.Player!.id}", Chat("unheard")).Ok();
        await ann.Watch(room).Ok();
        await server.Rig.Operator.Delete($"{room}/players/{ann.Player!.id}").Ok();
        await Eventually(() => heard.Count == 2);
        // Ben still sits in the room at revision 4. The 0 players mean that ann, once removed, is
        // told of the end but no longer shown the room.
        Assert.Equal([(room, 2, 2), (room, 4, 0)], heard.Select(one => (one.Path, one.Revision, one.State.Keys("players").Length)));
    }

    [Fact]
    public async Task After_a_lost_connection_the_link_signs_in_and_watches_again_and_sends_nothing_old()
    {
        await using var server = await TestServer.Start();
        using var relay = new Relay(server.Url);
        using var link = new RemoteLink(relay.Url);
        var heard = Listen(link);
        await link.SignIn(null).Ok();
        var room = (await link.Set(AnyRoom, Seat(4))).Path!;
        await link.Watch(room).Ok();

        // Clears the queue so that only what the reconnection brings is counted. The relay loses
        // its servers before the cut, or the link could be back before anything has happened.
        async Task WhileAway(Func<Task> happens)
        {
            heard.Clear();
            relay.Servers = [];
            relay.Cut();
            await Eventually(() => !link.IsUp);
            await happens();
            relay.Servers = [server.Url];
            await Eventually(() => link.IsUp);
        }

        var backup = "BackupDatas/" + link.Player!.id;
        await WhileAway(async () =>
        {
            Assert.Equal(Refusal.Unavailable, (await link.Set(backup, Backup("too late"))).Error);
            await (await server.Rig.Player()).Set(room, Seat(4)).Ok();
        });
        // One report with both players shows that the link has signed in and watched the room
        // again by itself.
        Assert.Equal(2, heard.Single().State.Keys("players").Length);
        Assert.Null((await link.Get(backup)).At());

        await WhileAway(() => server.Rig.Operator.Delete($"{room}/players/{link.Player.id}"));
        Assert.Null(heard.Single().State.At());
        // With the accounts gone, the renewed sign-in fails and the link must give up its player.
        await WhileAway(() => Task.Run(() => server.Rig.Database.Execute("DELETE FROM accounts")));
        Assert.Null(link.Player);
    }

    [Fact]
    public async Task Calls_to_a_server_that_hangs_fail_in_time_and_are_never_sent_later()
    {
        await using var server = await TestServer.Start();
        using var relay = new Relay(server.Url);
        using var link = new RemoteLink(relay.Url) { Patience = TimeSpan.FromSeconds(4) };
        await link.SignIn(null).Ok();
        var backup = "BackupDatas/" + link.Player!.id;
        relay.Swallows = true;
        // The second call waits behind the one that hangs. It must fail too, even though the relay
        // lets calls through again by then, and the null backup at the end shows that it never
        // arrived.
        Task<Answer> hanging = link.Get("GameConfig"), behind = link.Set(backup, Backup("too late"));
        Assert.Equal(Refusal.Unavailable, (await hanging).Error);
        relay.Swallows = false;
        Assert.Equal(Refusal.Unavailable, (await behind).Error);
        await Eventually(() => link.IsUp);
        Assert.Null((await link.Get(backup)).At());
    }

    [Fact]
    public async Task A_server_that_is_not_there_is_waited_for_only_once()
    {
        using var relay = new Relay();
        using var link = new RemoteLink(relay.Url);
        Assert.Equal((Refusal.Unavailable, false), ((await link.Get("GameConfig")).Error, link.IsUp));
        // No server has told its time, so the link goes by the local clock.
        Assert.Equal(DateTime.UtcNow, link.UtcNow, TimeSpan.FromSeconds(5));
    }

    [Fact]
    public async Task Nonsense_from_a_server_is_a_failed_call_but_its_clock_is_believed()
    {
        var builder = WebApplication.CreateSlimBuilder(["--hostBuilder:reloadConfigOnChange=false"]);
        // Port 0 lets the system pick a free one; app.Urls holds the real address only after the
        // start.
        builder.WebHost.UseUrls("http://127.0.0.1:0");
        builder.Logging.ClearProviders().Services.AddSignalR();
        await using var app = builder.Build();
        app.MapHub<LyingHub>("/hub");
        // The link takes the server's time from this Date header, set far ahead so that it can't
        // be mistaken for the local clock.
        app.MapGet("/health", (HttpResponse response) => { response.Headers.Date = "Sun, 01 Jan 2040 00:00:00 GMT"; });
        await app.StartAsync();

        using var link = new RemoteLink(app.Urls.Single());
        // The path itself is the reply. The last two are well-formed JSON, but one reports success
        // together with an error and the other an error unknown to the link.
        foreach (var lie in new[] { "null", "7", "{}", """{"ok":"yes"}""", """{"ok":true,"error":"full"}""", """{"ok":false,"error":"other"}""" })
            Assert.Equal((lie, Refusal.Unavailable), (lie, (await link.Get(lie)).Error));
        foreach (var account in new[] { null, "[]", "{}", """{"id":"../other","name":""}""" })
            Assert.Equal((Refusal.Unavailable, null), ((await link.SignIn(account)).Error, link.Player));
        // A proper reply over the same link succeeds, so the failures above came from the content
        // and not from the connection.
        await link.Get("""{"ok":true}""").Ok();
        await Eventually(() => link.UtcNow.Year == 2040);
    }

    [Theory]
    [InlineData("http://192.168.1.20:7460/", "http://192.168.1.20:7460")]
    [InlineData("http://[::1]:7460", "http://[::1]:7460")]
    [InlineData("HTTPS://Games.Example:443/quorvane/", "https://games.example/quorvane")]
    [InlineData("http://172.32.0.1", null)]
    [InlineData("http://127.0.0.1.example", null)]
    [InlineData("http://127.0.0.1@games.example", null)]
    [InlineData("127.0.0.1:7460", null)]
    public void Keys_travel_in_the_clear_only_nearby(string typed, string? filed)
    {
        // HTTPS is taken for any host and filed in lower case, without its default port or last
        // slash. Plain HTTP passes only for loopback and private addresses: the fourth row lies
        // just past the private 172 range, and a loopback address that merely starts a name or
        // stands before an @ leads elsewhere. An address without a scheme is refused too.
        if (filed == null)
            Assert.Throws<FormatException>(() => ServerAddress.Check(typed));
        else
            Assert.Equal(filed, ServerAddress.Check(typed));
    }
}
