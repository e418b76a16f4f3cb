/*
 * Carries one tournament run, refused if the kills are left out, or kills or gold are negative.
 */
using System.Text.Json.Serialization;

namespace Quorvane.Service;

/// <summary>A player's run in the tournament.</summary>
sealed record Entry(string? id, string? playerName, int spaceScraftIndex, [property: JsonRequired] int countKilled, int goldCollected) : IShape
{
    public bool IsSound() => Shapes.Fits(playerName, Lengths.Name) && countKilled >= 0 && goldCollected >= 0;
}
