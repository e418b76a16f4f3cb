namespace Quorvane.Bosses.First;

/// <summary>A piece of living armour. It attacks when the horned mask tells it to.</summary>
public sealed class Wukong_Child1 : Component
{
    [Plays("Attack"), Plays("Idle")]
    public Animator animator = null!;

    public void StartAttack() => animator.Trigger("Attack");
    public void StopAttack() => animator.Trigger("Idle");
}
