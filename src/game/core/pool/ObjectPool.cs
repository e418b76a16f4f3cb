namespace Quorvane.Core;

/// <summary>Carries the pool id of a template.</summary>
public sealed class ObjectPool : Component
{
    public int id;
}
