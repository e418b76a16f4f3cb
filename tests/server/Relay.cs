/*
 * Accepts connections on a loopback port and copies bytes both ways between each client and one of
 * the current Servers. Servers and Swallows can be changed while it runs: the first counts for new
 * connections, the second at once for open ones.
 */
using System.Net;
using System.Net.Sockets;
using System.Threading;
using System.Threading.Tasks;

namespace Quorvane.Tests.Server;

/// <summary>One address in front of servers, as a load balancer is: it takes them in turn, and can lose its connections or swallow what they carry.</summary>
sealed class Relay : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    CancellationTokenSource connections = new();
    int turn;

    public Relay(params string[] servers)
    {
        Servers = servers;
        listener.Start();
        _ = Task.Run(async () =>
        {
            while (true)
                _ = Carry(await listener.AcceptTcpClientAsync(), connections.Token);
        });
    }

    public string Url => $"http://{listener.LocalEndpoint}";
    public string[] Servers { get; set; }
    public bool Swallows { get; set; }

    /// <summary>
    /// The new source is in place before the old one is cancelled, so connections accepted
    /// afterwards are not cut.
    /// </summary>
    public void Cut() => Interlocked.Exchange(ref connections, new()).Cancel();

    public void Dispose()
    {
        listener.Dispose();
        Cut();
    }

    async Task Carry(TcpClient client, CancellationToken cut)
    {
        using (client)
        using (var server = new TcpClient())
        {
            var servers = Servers;
            if (servers.Length == 0)
                return;
            // The turn is raised before use: with two servers the first connection goes to index
            // 1, the next to index 0.
            await server.ConnectAsync(IPAddress.Loopback, new Uri(servers[Interlocked.Increment(ref turn) % servers.Length]).Port, cut);
            (client.NoDelay, server.NoDelay) = (true, true);
            // When either direction ends, both sockets are disposed, so a hang-up on one side
            // reaches the other.
            await Task.WhenAny(Copy(client.GetStream(), server.GetStream()), Copy(server.GetStream(), client.GetStream()));
        }

        async Task Copy(NetworkStream from, NetworkStream to)
        {
            var bytes = new byte[16384];
            while (await from.ReadAsync(bytes, cut) is > 0 and var count)
                if (!Swallows)
                    await to.WriteAsync(bytes.AsMemory(0, count), cut);
        }
    }
}
