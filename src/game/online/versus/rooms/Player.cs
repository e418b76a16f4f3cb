namespace Quorvane.Online;

/// <summary>A member of a room: a person or a bot.</summary>
public sealed class Player(string playerId, string? playerName, bool isBot)
{
    public string playerId = playerId;
    public string? playerName = playerName;
    public int points;
    public bool isBot = isBot;
}
