using Quorvane.Core;

namespace Quorvane.Bosses.First;

/// <summary>The staff of the horned mask; its clip ends its flight.</summary>
public sealed class ThrownStaff : Component
{
    public void Pool() => PoolingManager.PoolObject(Parent);
}
