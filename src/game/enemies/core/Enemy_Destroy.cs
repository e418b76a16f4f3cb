using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Ends an appearance: tells whoever asked, drops the loot, counts the kill and gives the object back to the pool.</summary>
public class Enemy_Destroy : Component
{
    /// <summary>
    /// What the template itself does at its death; kept for all lives of the object. Without any, a death brings neither loot nor a kill.
    /// </summary>
    public Action? onDestroyed;

    /// <summary>Who asked to be told of this one death.</summary>
    public Action<SceneObject>? onDead;

    /// <summary>A second place for loot to burst out of.</summary>
    public SceneObject? pointBurst;

    SceneObject[]? burstPoints;

    public virtual void Destroy(DestroyType type)
    {
        if (type == DestroyType.WhenHit)
            OnDestroyWhenHitPlayer();
        else if (type == DestroyType.WhenDie)
            OnDestroyByZeroHp();
        Pool();
    }

    public void Pool()
    {
        onDead = null;
        PoolingManager.PoolObject(Object);
        this.PostEvent(EventID.OnPoolEnemy, Object);
    }

    /// <summary>A death that the run doesn't hear of: no loot and no kill.</summary>
    public void DestroyNoEvents()
    {
        onDestroyed?.Invoke();
        onDead?.Invoke(Object);
        onDead = null;
        PoolingManager.PoolObject(Object);
    }

    public void OnBusrtItems()
    {
        if (burstPoints == null || burstPoints.Length > 1 != (pointBurst != null))
            burstPoints = pointBurst == null ? [Object] : [Object, pointBurst];
        this.PostEvent(EventID.BusrtItems, burstPoints);
    }

    /// <summary>The defeat of a boss, whose director has bursted the loot already.</summary>
    public void OnDefeated() => OnDefeated(true);

    /// <param name="pool">Whether the object goes away; else its wreck stays.</param>
    public void OnDefeated(bool pool)
    {
        onDestroyed?.Invoke();
        onDead?.Invoke(Object);
        if (pool)
            PoolingManager.PoolObject(Object);
        this.PostEvent(EventID.OnEnemyDie, Object);
        this.PostEvent(EventID.OnPoolEnemy, Object);
    }

    protected virtual void OnDestroyByZeroHp() => Die();
    protected void OnDestroyWhenHitPlayer() => Die();

    void Die()
    {
        onDead?.Invoke(Object);
        if (onDestroyed == null)
            return;
        onDestroyed();
        OnBusrtItems();
        this.PostEvent(EventID.OnEnemyDie, Object);
        this.PostEvent(EventID.OnPoolEnemy, Object);
    }
}
