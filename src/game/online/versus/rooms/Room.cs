using System.Linq;

namespace Quorvane.Online;

/// <summary>Two, four or six who fly the same match; its three maps go by the members' ids.</summary>
public sealed class Room
{
    public const int Largest = 6;

    public static readonly int[] Sizes = [2, 4, Largest];

    public string roomId = "";

    /// <summary>The person who adds and plays the bots.</summary>
    public string? master;
    public int max;
    public bool start;
    public Dictionary<string, Player> players = [];
    public Dictionary<string, PlayerChat> playerChats = [];
    public Dictionary<string, PlayerScore> playerScores = [];

    public bool IsFull() => players.Count >= max;
    public bool IsEmpty() => players.Count == 0;
    public bool HasPerson() => players.Values.Any(player => !player.isBot);

    public void Seat(string id, string? name, bool isBot)
    {
        players[id] = new Player(id, name, isBot);
        playerScores[id] = new PlayerScore(id, name, 0);
        playerChats[id] = new PlayerChat(id, name, null);
    }

    /// <summary>Whether a record that came from outside can be a room at all.</summary>
    public bool IsSound() => !string.IsNullOrEmpty(roomId) && Sizes.Contains(max)
        && Fits(players, max, player => player.playerId) && Fits(playerChats, max, chat => chat.playerId) && AreSound(playerScores);

    public static bool AreSound(Dictionary<string, PlayerScore>? scores) =>
        Fits(scores, Largest, score => score.playerId) && scores!.Values.All(score => score.scores >= 0);

    static bool Fits<T>(Dictionary<string, T>? map, int most, Func<T, string> idOf) =>
        map != null && map.Count <= most && map.All(entry => entry.Value != null && idOf(entry.Value) == entry.Key);
}
