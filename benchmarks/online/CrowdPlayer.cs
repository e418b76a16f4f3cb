using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json;
using System.Threading.Tasks;
using Quorvane.Core;
using Quorvane.Online;
using Quorvane.Service;

namespace Quorvane.Bench;

/// <summary>One player of a crowd, on the game's own link. Its score is the millisecond of the writing, so whoever hears it knows how long it took.</summary>
sealed class CrowdPlayer(string url, int roomSize)
{
    static readonly Stopwatch clock = Stopwatch.StartNew();

    readonly RemoteLink link = new(url);
    readonly Dictionary<string, int> heard = [];
    long revision;
    bool hasFailed;

    public int RoomSize => roomSize;
    public string? Room { get; private set; }
    public string Id => link.Player?.id ?? "";
    public int LastScore { get; private set; }

    /// <summary>Whether every call went through, on one connection.</summary>
    public bool IsHeld => !hasFailed && link.IsUp;

    public Task SignIn() => Call(link.SignIn(null));

    /// <summary>The three calls of the game's search.</summary>
    public async Task Search()
    {
        await Call(link.Get(TreePath.Rooms));
        Room = (await Call(link.Set(TreePath.Rooms + "/0", new Json(JsonParse.ToJson(new { max = roomSize }))))).Path;
        await Call(link.Watch(Room ?? ""));
    }

    public void Listen(ConcurrentQueue<int> delays) => link.Changed += (_, newRevision, state) => Hear(newRevision, state, delays);

    public Task Post()
    {
        LastScore = (int)clock.ElapsedMilliseconds;
        var score = new { playerId = Id, playerName = link.Player?.name, scores = LastScore, isLife = true };
        return Call(link.Set($"{Room}/playerScores/{Id}", new Json(JsonParse.ToJson(score))));
    }

    public bool HasHeard(CrowdPlayer other) => other == this || heard.GetValueOrDefault(other.Id) == other.LastScore;
    public void Leave() => link.Dispose();

    async Task<Answer> Call(Task<Answer> call)
    {
        var answer = await call;
        hasFailed |= !answer.Ok;
        return answer;
    }

    void Hear(long newRevision, Json state, ConcurrentQueue<int> delays)
    {
        var now = (int)clock.ElapsedMilliseconds;
        // A link that had to connect again reports a state twice, or skips some.
        hasFailed |= state.Text == null || revision > 0 && newRevision != revision + 1;
        revision = newRevision;
        if (state.Text == null)
            return;
        using var room = JsonDocument.Parse(state.Text);
        foreach (var entry in room.RootElement.GetProperty("playerScores").EnumerateObject())
        {
            var score = entry.Value.GetProperty("scores").GetInt32();
            if (entry.NameEquals(Id) || score == heard.GetValueOrDefault(entry.Name))
                continue;
            heard[entry.Name] = score;
            delays.Enqueue(now - score);
        }
    }
}
