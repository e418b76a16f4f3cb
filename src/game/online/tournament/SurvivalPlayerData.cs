namespace Quorvane.Online;

/// <summary>A player's entry in the tournament: the latest run.</summary>
public sealed record SurvivalPlayerData
{
    public string? id, playerName;

    /// <summary>The id of the ship.</summary>
    public int spaceScraftIndex;
    public int countKilled, goldCollected;
}
