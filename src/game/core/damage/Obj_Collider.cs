namespace Quorvane.Core;

/// <summary>Sits on a collider and knows whom it stands for, so that a weapon never searches a target for its contracts.</summary>
public sealed class Obj_Collider : Component
{
    public SceneObject? rootTransform;

    IDamageable? damageable;
    IHealth? health;
    IAlive? alive;
    IBurn? burn;
    IStun? stun;
    int id;
    bool init;

    /// <summary>Looks the contracts up; with <paramref name="forceinit"/> again, after the root has changed.</summary>
    public void Init(bool forceinit)
    {
        if (init && !forceinit)
            return;
        init = true;
        if (!Exists(rootTransform))
            return;
        damageable = rootTransform!.Get<IDamageable>();
        health = rootTransform.Get<IHealth>();
        alive = rootTransform.Get<IAlive>();
        burn = rootTransform.Get<IBurn>();
        if (rootTransform.Get<IPooling>() is { } pooled)
            id = pooled.GetID();
        stun = rootTransform.Get<IStun>();
    }

    public IDamageable? GetIDamageable()
    {
        Init(false);
        return damageable;
    }

    public IHealth? GetIHealth()
    {
        Init(false);
        return health;
    }

    public IAlive? GetIAlive()
    {
        Init(false);
        return alive;
    }

    public IBurn? GetIBurn()
    {
        Init(false);
        return burn;
    }

    public IStun? GetIStun()
    {
        Init(false);
        return stun;
    }

    /// <summary>The pool id of the root, 0 until one was seen.</summary>
    public int GetId()
    {
        Init(false);
        return id;
    }

    public SceneObject? GetRootTransform() => rootTransform;
}
