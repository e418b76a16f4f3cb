/*
 * Fills a room with two hand-driven clients and four bots, lets one client ping but never read,
 * and has the other write chats until the server takes the first out of the room. The chatting
 * client must get "ok" for each message meanwhile and keep its own seat.
 */
using System.Linq;
using System.Threading.Tasks;
using Quorvane.Server;
using static Quorvane.Tests.Service.Records;

namespace Quorvane.Tests.Server;

// A class of its own, so that filling the system's buffers runs beside the other tests.
public class DeafClientTests
{
    const string Ping = """{"type":6}""";

    [Fact]
    public async Task A_member_who_never_reads_holds_nobody_up_and_is_dropped()
    {
        await using var server = await TestServer.Start(Limits.None);
        using Wire deaf = await Wire.Player(server.Url), talker = await Wire.Player(server.Url);
        var room = await talker.Sit(6);
        await deaf.Sit(6);
        await talker.Try("Set", room, WithBots([.. Enumerable.Range(1, 4).Select(bot => $"{bot:D16}")]).Text);
        await deaf.Try("Watch", room);
        await talker.Try("Watch", room);

        // The pings keep it from being dropped for its silence.
        for (var i = 0; (await server.Rig.Operator.Get(room)).Keys("players").Contains(deaf.Id); await server.Rig.Pass(21))
        {
            // Each round adds 500 chats, so the limit is forty rounds. Pass(21) outlasts the
            // twenty seconds for which an unwatched seat is kept.
            Assert.True(i < 20_000, "It is still in the room");
            await deaf.Send(Ping);
            for (var last = i + 500; i < last; i++)
                Assert.Equal("ok", await talker.Try("Set", $"{room}/playerChats/{talker.Id}", Chat($"{i}").Text));
        }
        Assert.Contains(talker.Id, (await server.Rig.Operator.Get(room)).Keys("players"));
        await Eventually(() => !deaf.Send(Ping).Result);
    }
}
