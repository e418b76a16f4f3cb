namespace Quorvane.Engine;

/// <summary>A saved game that was found damaged.</summary>
/// <param name="KeptAs">Where the newest damaged file lies now.</param>
/// <param name="IsLost">Whether no good copy was left.</param>
public sealed record StoreDamage(string KeptAs, bool IsLost)
{
    public override string ToString() =>
        $"The saved game was damaged and is kept as {KeptAs}. " + (IsLost ? "No good copy was left, so the game starts anew." : "A good copy takes its place.");
}
