/*
 * Holds a connection that never completes a message after its handshake, and expects the server to
 * ping it a few times and then hang up, while a regular link stays up.
 */
using System.Threading.Tasks;
using Quorvane.Online;
using Quorvane.Tests.Service;

namespace Quorvane.Tests.Server;

// A class of its own, so that its waiting runs beside the other tests.
public class SilenceTests
{
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_client_that_never_ends_a_message_is_dropped_and_one_that_pings_is_not(bool trickles)
    {
        await using var server = await TestServer.Start();
        using var link = new RemoteLink(server.Url);
        await link.Get("GameConfig").Ok();
        using var silent = await Wire.Open(server.Url);
        var pings = 0;
        for (; await silent.Receive() is { } message; pings += (int)message["type"]! == 6 ? 1 : 0)
        {
            Assert.True(link.IsUp && pings < 6);
            // The space arrives without the end character, so bytes flow but no message is ever
            // complete.
            if (trickles)
                await silent.SendPart(" ");
        }
        Assert.True(pings > 0);
        await link.Get("GameConfig").Ok();
    }
}
