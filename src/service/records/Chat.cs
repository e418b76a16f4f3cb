namespace Quorvane.Service;

/// <summary>What a member said last. The id only has to differ from one message to the next.</summary>
sealed record Chat(string? playerId, string? playerName, string? message, string? idMessage) : IShape
{
    public bool IsSound() => Shapes.Fits(playerName, Lengths.Name) && Shapes.Fits(message, Lengths.Chat) && Shapes.Fits(idMessage, Lengths.Chat);
}
