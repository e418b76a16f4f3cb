using Quorvane.Enemies;

namespace Quorvane.Bosses.First;

/// <summary>A tentacle that grows out of the deep, and sinks back before it is gone.</summary>
public sealed class Tentacle_Destroy1 : Component
{
    public Enemy_DestroyDelayed delayDestroy = null!;

    [Plays("Appear"), Plays("Die", ends: nameof(Die))]
    public Animator animator = null!;

    bool isDie;

    public override void OnEnable()
    {
        animator.SetBool("Idle", true);
        animator.Trigger("Appear");
        isDie = false;
    }

    public override void OnStart()
    {
        delayDestroy.dieEventDelayStart = OnDestroyed;
        delayDestroy.condition = IsDie;
    }

    public void OnDestroyed() => animator.Trigger("Die");
    public bool IsDie() => isDie;
    public void Die() => isDie = true;
}
