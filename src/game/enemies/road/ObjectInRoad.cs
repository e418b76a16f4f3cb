using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Base of the objects that lie on the road: they go back to the pool when they are far below.</summary>
public abstract class ObjectInRoad : Sub_Object
{
    const float Gone = -60;

    /// <summary>How much further down a tall one goes.</summary>
    public float offsetDisable;

    public override void OnFrame()
    {
        if (Position.Y < Gone - offsetDisable)
            PoolingManager.PoolObject(Object);
    }
}
