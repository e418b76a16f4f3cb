namespace Quorvane.Core;

/// <summary>One hit: an amount before the target's own reductions, and who wants to know if it kills.</summary>
public sealed class Damager(float damage = 0, Action<SceneObject>? killEvent = null)
{
    public float damage = damage;

    /// <summary>Called with the target when this hit has brought it down.</summary>
    public Action<SceneObject>? killEvent = killEvent;
}
