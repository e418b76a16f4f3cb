using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>The end of a mini-boss that dies by its own hit points: fire, then no body, then the loot, and only then the kill.</summary>
public sealed class MB_Destroy : Enemy_Destroy
{
    const float StepTime = 1;

    /// <summary>Switched on at its death.</summary>
    public SceneObject efxDefeat = null!;
    public SceneObject body = null!;

    public override void Destroy(DestroyType type)
    {
        if (type == DestroyType.WhenDie)
            OnDestroyByZeroHp();
        else if (type == DestroyType.WhenHit)
            OnDestroyWhenHitPlayer();
    }

    protected override void OnDestroyByZeroHp()
    {
        onDead?.Invoke(Object);
        StartRoutine(DieEffect());
    }

    IEnumerable<Wait> DieEffect()
    {
        efxDefeat.SetActive(true);
        yield return Wait.Seconds(StepTime);
        body.SetActive(false);
        // Sparks and fire sit on what stays in the scene.
        Get<Enemy_Stun>()?.Init();
        Get<Enemy_Burned>()?.Init();
        yield return Wait.Seconds(StepTime);
        OnBusrtItems();
        yield return Wait.Seconds(StepTime);
        this.PostEvent(EventID.OnEnemyDie, Object);
        this.PostEvent(EventID.OnPoolEnemy, Object);
        onDestroyed?.Invoke();
    }
}
