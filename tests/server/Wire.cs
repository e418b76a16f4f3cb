using System.IO;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Threading;
using System.Threading.Tasks;
using Quorvane.Tests.Service;

namespace Quorvane.Tests.Server;

/// <summary>A client that shares no code with ours: it writes the protocol by hand, and whatever else it likes.</summary>
sealed class Wire : IDisposable
{
    const char End = '\u001e';

    readonly ClientWebSocket socket = new() { Options = { KeepAliveInterval = TimeSpan.Zero, Proxy = null } };
    readonly Queue<string> arrived = [];

    public string Id { get; private set; } = "";
    public List<JsonNode> Reports { get; } = [];

    public static async Task<Wire> Open(string url, params (string Name, string Value)[] headers)
    {
        var wire = new Wire();
        foreach (var (name, value) in headers)
            wire.socket.Options.SetRequestHeader(name, value);
        await wire.socket.ConnectAsync(new Uri(url.Replace("http", "ws") + "/hub"), default);
        await wire.Send("""{"protocol":"json","version":1}""");
        Assert.Equal("{}", (await wire.Receive())!.ToJsonString());
        return wire;
    }

    public static async Task<Wire> Player(string url)
    {
        var wire = await Open(url);
        wire.Id = (string)(await wire.Call("SignIn", "null"))!["value"]!["id"]!;
        return wire;
    }

    /// <summary>The arguments as JSON. Null when the server has hung up instead of answering.</summary>
    public async Task<JsonNode?> Call(string name, string arguments)
    {
        await Send($$"""{"type":1,"invocationId":"1","target":"{{name}}","arguments":[{{arguments}}]}""");
        while (await Receive() is { } message)
        {
            if ((int)message["type"]! == 3)
                return message["result"] ?? message;
            if ((int)message["type"]! == 1)
                Reports.Add(message);
        }
        return null;
    }

    /// <summary>The error of a call on a path: "ok" for none, "closed" when the server hung up.</summary>
    public async Task<string> Try(string name, string path, string? more = null) =>
        await Call(name, JsonSerializer.Serialize(path) + (more == null ? "" : "," + more)) is { } answer ? (string?)answer["error"] ?? "ok" : "closed";

    /// <summary>Asks for a seat, and answers the room's path.</summary>
    public async Task<string> Sit(int max) => (string)(await Call("Set", $"\"{Records.AnyRoom}\",{Records.Seat(max).Text}"))!["path"]!;

    /// <summary>Null once the server has hung up.</summary>
    public async Task<JsonNode?> Receive()
    {
        using var limit = new CancellationTokenSource(TimeSpan.FromSeconds(30));
        var (bytes, whole) = (new byte[16384], new MemoryStream());
        while (arrived.Count == 0)
        {
            try
            {
                var part = await socket.ReceiveAsync(bytes, limit.Token);
                if (part.MessageType == WebSocketMessageType.Close)
                    return null;
                whole.Write(bytes, 0, part.Count);
                if (part.EndOfMessage)
                    Array.ForEach(Encoding.UTF8.GetString(whole.ToArray()).Split(End, StringSplitOptions.RemoveEmptyEntries), arrived.Enqueue);
            }
            catch (WebSocketException)
            {
                return null;
            }
        }
        return JsonNode.Parse(arrived.Dequeue());
    }

    /// <summary>False when the server has hung up.</summary>
    public Task<bool> Send(string message) => SendPart(message + End);

    /// <summary>Without the end of a message.</summary>
    public async Task<bool> SendPart(string text)
    {
        var sending = socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, default);
        await sending.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        return sending.IsCompletedSuccessfully;
    }

    public void Dispose() => socket.Dispose();
}
