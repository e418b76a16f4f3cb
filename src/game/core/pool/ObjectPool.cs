namespace Quorvane.Core;

/// <summary>Carries the pool id of a template.</summary>
public sealed class ObjectPool : Component
{
    public int id;

    /// <summary>Whether one use wears the object out, so that the pool ends it instead of keeping it.</summary>
    public bool singleUse;
}
