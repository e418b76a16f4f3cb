using System.Linq;

namespace Quorvane.Online;

/// <summary>A member of the current room that the master plays. Its state is in the room, so another master can go on with it.</summary>
public sealed class BotPVP(string id, string? name)
{
    public const int IdLength = 16;

    public static readonly string[] messages =
    [
        "Hello!", "So good!", "I'm so lucky!", "Easy.", "Haizz!", "Hi!", "<sprite=10>", "<sprite=11>", "<sprite=12>", "<sprite=13>", "<sprite=14>",
        "<sprite=15>", "Goodluck!", "Close.", "The Victory", "Noooo", "Hahaha", "...", "'-_-",
    ];

    public readonly string id = id;
    public readonly string? name = name;
    public int score;

    public bool IsAlive => Entry is { isLife: true };

    PlayerScore? Entry => PVPManager.currentRoom?.playerScores.GetValueOrDefault(id);

    /// <summary>Bots have ids of digits alone, which no person has.</summary>
    public static bool IsBot(string id) => id.Length == IdLength && id.All(char.IsAsciiDigit);

    public void JoinCurrentRoom(Action<bool>? onSuccess = null)
    {
        if (PVPManager.currentRoom is not { } room)
            return;
        // Only the service seats it: a bot that was refused must not hold a place in our copy.
        var wish = new Room { roomId = room.roomId, master = room.master, max = room.max };
        wish.Seat(id, name, true);
        PVPManager.UpdateRoom(wish, onSuccess);
    }

    public void UpdateScore(int plus)
    {
        if (Entry is not { isLife: true } entry)
            return;
        score = (int)Math.Clamp((long)Math.Max(score, entry.scores) + plus, 0, int.MaxValue);
        PVPManager.WriteScore(id, score, true);
    }

    public void Die()
    {
        if (Entry is { } entry)
            PVPManager.WriteScore(id, entry.scores, false);
    }

    public void UpdateMessage() => PVPManager.WriteChat(id, messages[Chance.Range(0, messages.Length)]);
}
