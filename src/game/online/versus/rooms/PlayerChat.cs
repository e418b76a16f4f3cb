namespace Quorvane.Online;

/// <summary>The last thing a member has said.</summary>
public sealed class PlayerChat(string playerId, string? playerName, string? message)
{
    public string playerId = playerId;
    public string? playerName = playerName;
    public string? message = message;

    /// <summary>When it was said. It makes the same words said twice a change of the record.</summary>
    public string? idMessage;
}
