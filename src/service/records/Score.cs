using System.Text.Json.Serialization;

namespace Quorvane.Service;

/// <summary>How a member is doing in the match.</summary>
sealed record Score(string? playerId, string? playerName, [property: JsonRequired] int scores, bool isLife = true) : IShape
{
    public bool IsSound() => Shapes.Fits(playerName, Lengths.Name);
}
