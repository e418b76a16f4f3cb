namespace Quorvane.Service;

/// <summary>A person or a bot in a room.</summary>
sealed record Member(string? playerId, string? playerName, int points, bool isBot) : IShape
{
    public bool IsSound() => Shapes.Fits(playerName, Lengths.Name);
}
