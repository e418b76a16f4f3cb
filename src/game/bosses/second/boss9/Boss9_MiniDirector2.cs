using Quorvane.Enemies;
using Quorvane.Stage;

namespace Quorvane.Bosses.Second;

/// <summary>The weeping mask of the furnace idol: it charges at the place where the ship was when it let go.</summary>
public sealed class Boss9_MiniDirector2 : Enemy_Appear
{
    const float Speed = 8;

    [Plays("Idle", ends: nameof(Boss9_AnimationEvents.OnAnimationEndedEvent)), Plays("Attack"), Plays("Die")]
    public Animator animatorParent = null!;
    public Boss9_AnimationEvents animEvents = null!;

    bool isAttackStart;

    public override void Appear(Action appeared)
    {
        appeared();
        animEvents.onAttackStartEvent = () => isAttackStart = true;
        StartRoutine(Fight());
    }

    /// <summary>The idol is beaten, and its masks with it.</summary>
    public void SetDie()
    {
        StopRoutines();
        animatorParent.Trigger("Die");
    }

    IEnumerable<Wait> Fight()
    {
        while (true)
        {
            animEvents.isAnimationEnded = false;
            while (!animEvents.isAnimationEnded)
                yield return Wait.Frame;
            animatorParent.Trigger("Attack");
            isAttackStart = false;
            while (!isAttackStart)
                yield return Wait.Frame;
            if (GP_Datas.Instance.player is not { } ship)
                continue;
            foreach (var wait in Moves.To(Object, ship.Position.XY(), Speed))
                yield return wait;
        }
    }
}
