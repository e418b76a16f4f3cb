using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>An effect that its own clip ends, and that can tell whoever showed it.</summary>
public class Sub_Effect : Sub_Object
{
    /// <summary>Called once, when the effect goes back to the pool.</summary>
    public Action<SceneObject>? poolCallback;

    /// <summary>Switches the effect off and leaves it to whoever took it.</summary>
    public void OnHide() => SetActive(false);

    public void Pool()
    {
        PoolingManager.PoolObject(Object);
        var tell = poolCallback;
        poolCallback = null;
        tell?.Invoke(Object);
    }
}
