using System.IO;
using System.Net.Http;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Threading;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.Http.Connections.Client;
using Microsoft.AspNetCore.SignalR.Client;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>
/// One connection to a server, from its opening until it is lost.
/// Nothing that the server does, or fails to do, comes out of it as an exception.
/// </summary>
sealed class ServerConnection : IAsyncDisposable
{
    static readonly TimeSpan mostClockError = TimeSpan.FromDays(100 * 365);

    readonly string address;
    readonly HttpMessageInvoker web;
    readonly HubConnection hub;
    readonly TaskCompletionSource lost = new(TaskCreationOptions.RunContinuationsAsynchronously);
    ClientWebSocket? socket;

    public ServerConnection(string address, Action<string?, long, Json> changed)
    {
        this.address = address;
        // The key goes to this address and no other: no redirect is followed, and no proxy sees it in the clear.
        web = new HttpMessageInvoker(new SocketsHttpHandler
        {
            AllowAutoRedirect = false,
            UseProxy = address.StartsWith("https:", StringComparison.Ordinal),
            ConnectCallback = OpenStream,
        });
        hub = new HubConnectionBuilder()
            .WithUrl(address + Addresses.Hub, HttpTransportType.WebSockets, options => (options.SkipNegotiation, options.WebSocketFactory) = (true, OpenSocket))
            .WithKeepAliveInterval(Addresses.Ping)
            .WithServerTimeout(Addresses.Silence)
            .Build();
        hub.On(nameof(ILink.Changed), changed);
        hub.Closed += _ => Task.FromResult(lost.TrySetResult());
    }

    public Task Lost => lost.Task;
    public bool IsLost => Lost.IsCompleted;

    public async Task<bool> Open(TimeSpan patience, CancellationToken ending)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(ending);
        limit.CancelAfter(patience);
        var opening = hub.StartAsync(limit.Token);
        await opening.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        return opening.IsCompletedSuccessfully;
    }

    public async Task<Answer> Call(string call, object?[] arguments, CancellationToken limit)
    {
        try
        {
            if (!IsLost && await hub.InvokeCoreAsync<Answer?>(call, arguments, limit) is { } answer && answer.Ok == (answer.Error == null))
                return answer;
        }
        catch (Exception)
        {
            // All later calls would stand behind one that hangs, and it must not arrive after it was reported as failed.
            if (limit.IsCancellationRequested)
                Drop();
        }
        return Answer.Refused(Refusal.Unavailable);
    }

    public void Drop()
    {
        lost.TrySetResult();
        socket?.Abort();
    }

    /// <summary>How far the server's clock is ahead of ours; null when it doesn't tell.</summary>
    public async Task<TimeSpan?> ReadClock(TimeSpan patience)
    {
        try
        {
            using var limit = new CancellationTokenSource(patience);
            using var request = new HttpRequestMessage(HttpMethod.Get, address + Addresses.Health) { Headers = { ConnectionClose = true } };
            using var response = await web.SendAsync(request, limit.Token);
            // The header drops the fraction of its second.
            var ahead = response.Headers.Date - DateTimeOffset.UtcNow + TimeSpan.FromSeconds(0.5);
            return ahead?.Duration() < mostClockError ? ahead : null;
        }
        catch (Exception)
        {
            return null;
        }
    }

    public async ValueTask DisposeAsync()
    {
        await hub.DisposeAsync().AsTask().ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        socket?.Dispose();
        web.Dispose();
    }

    async ValueTask<WebSocket> OpenSocket(WebSocketConnectionContext context, CancellationToken limit)
    {
        socket = new ClientWebSocket();
        await socket.ConnectAsync(context.Uri, web, limit);
        return socket;
    }

    // Without lingering, the system drops what it couldn't send instead of trying on after we have given up.
    static async ValueTask<Stream> OpenStream(SocketsHttpConnectionContext context, CancellationToken limit)
    {
        var stream = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true, LingerState = new LingerOption(true, 0) };
        try
        {
            await stream.ConnectAsync(context.DnsEndPoint, limit);
            return new NetworkStream(stream, ownsSocket: true);
        }
        catch
        {
            stream.Dispose();
            throw;
        }
    }
}
