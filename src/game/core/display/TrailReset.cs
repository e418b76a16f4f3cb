namespace Quorvane.Core;

/// <summary>Empties the trail beside it when it is hidden, so that a pooled object draws no streak from its last place.</summary>
public sealed class TrailReset : Component
{
    public override void OnDisable() => Get<Trail>()?.Clear();
}
