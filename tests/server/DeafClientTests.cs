using System.Linq;
using System.Threading.Tasks;
using Quorvane.Server;
using static Quorvane.Tests.Service.Records;

namespace Quorvane.Tests.Server;

// A class of its own, so that filling the system's buffers runs beside the other tests.
public class DeafClientTests
{
    [Fact]
    public async Task A_member_who_never_reads_holds_nobody_up_and_is_dropped()
    {
        await using var server = await TestServer.Start(Limits.None);
        using Wire deaf = await Wire.Player(server.Url), talker = await Wire.Player(server.Url);
        var room = await talker.Sit(6);
        await deaf.Sit(6);
        await talker.Try("Set", room, WithBots([.. Enumerable.Range(1, 4).Select(bot => $"{bot:D16}")]).Text);
        await deaf.Try("Watch", room);
        for (var i = 0; await deaf.Send("""{"type":6}"""); i++)
            Assert.True(i < 20_000 && await talker.Try("Set", $"{room}/playerChats/{talker.Id}", Chat($"{i}").Text) == "ok");
    }
}
