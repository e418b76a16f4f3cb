namespace Quorvane.Online;

/// <summary>How far a member has come in the match.</summary>
public sealed class PlayerScore(string playerId, string? playerName, int scores)
{
    public string playerId = playerId;
    public string? playerName = playerName;
    public int scores = scores;
    public bool isLife = true;
}
