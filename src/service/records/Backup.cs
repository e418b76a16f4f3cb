/*
 * Carries a player's saved values, all optional, and refuses overlong versions and floats that
 * aren't finite.
 */
namespace Quorvane.Service;

/// <summary>A player's saved values, by their type.</summary>
sealed record Backup(
    Dictionary<string, int>? ResourceDatas, Dictionary<string, int>? PlayerDatas, Dictionary<string, int>? KeyInt,
    Dictionary<string, float>? KeyFloat, Dictionary<string, string?>? KeyString, string? Version, string? VersionProfile) : IShape
{
    const int LongestVersion = 80;

    /// <summary>
    /// A missing KeyFloat passes, as null isn't false; a single infinity fails the whole backup.
    /// </summary>
    public bool IsSound() =>
        Shapes.Fits(Version, LongestVersion) && Shapes.Fits(VersionProfile, LongestVersion) && KeyFloat?.Values.All(float.IsFinite) != false;
}
