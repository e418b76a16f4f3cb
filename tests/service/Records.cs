using System.Diagnostics;
using System.Linq;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Threading.Tasks;
using Quorvane.Service;

namespace Quorvane.Tests.Service;

/// <summary>Paths and records as a client writes them, and the reading of answers.</summary>
static class Records
{
    public const string Rooms = "Rank/PVP/Rooms", AnyRoom = Rooms + "/00000000", Setup = "Rank/Survival/Setup", Entries = "Rank/Survival/PlayerDatas";
    public const string Bot = "0000000000000001", OtherBot = "0000000000000002";

    public static Json Of(object? record) => new(JsonSerializer.Serialize(record));
    public static Json Seat(int max) => Of(new { max });
    public static Json Score(int scores, bool isLife = true) => Of(new { playerId = "forged", playerName = "N", scores, isLife });
    public static Json Chat(string message) => Of(new { message, idMessage = "1" });
    public static Json Entry(int countKilled) => Of(new { id = "forged", playerName = "N", spaceScraftIndex = 10001, countKilled, goldCollected = 5 });
    public static Json Gift(int max) => Of(new { action = "BonusGems:50", max });
    public static Json Backup(string VersionProfile) => Of(new { ResourceDatas = new { Gems = 600 }, VersionProfile });
    public static Json WithBots(params string[] ids) =>
        Of(new { max = 6, players = ids.ToDictionary(id => id, id => new { playerName = "Bot", isBot = true }) });

    /// <summary>Of an answer that must be ok: its value, or what lies at a path in it.</summary>
    public static JsonNode? At(this Answer answer, string path = "")
    {
        Assert.Null(answer.Error);
        return path.Split('/', StringSplitOptions.RemoveEmptyEntries).Aggregate(JsonNode.Parse(answer.Value.Text ?? "null"), (node, key) => node?[key]);
    }

    public static string? Text(this Answer answer, string path) => answer.At(path)?.ToString();
    public static string[] Keys(this Answer answer, string path = "") => [.. answer.At(path)?.AsObject().Select(child => child.Key) ?? []];

    public static async Task<Answer> Ok(this Task<Answer> call)
    {
        var answer = await call;
        Assert.Null(answer.Error);
        return answer;
    }

    /// <summary>Waits for what another thread or process will bring about. The limit is for a test that fails; it measures nothing.</summary>
    public static async Task Eventually(Func<bool> holds, int seconds = 30)
    {
        for (var waited = Stopwatch.StartNew(); !holds(); await Task.Delay(10))
            Assert.True(waited.Elapsed.TotalSeconds < seconds, "It never came about");
    }
}
