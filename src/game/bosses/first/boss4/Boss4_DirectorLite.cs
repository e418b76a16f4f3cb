using Quorvane.Enemies;

namespace Quorvane.Bosses.First;

/// <summary>The fortress as a mere show: it comes, fires its great laser once and bursts from it. There is no fight and no loot.</summary>
public sealed class Boss4_DirectorLite : BossEntrance
{
    [Plays("Lite_Appear", ends: nameof(Boss4_AnimationEvents.OnEndedDie))]
    public Animator animatorParent = null!;
    public Boss4_AnimationEvents animEvent = null!;
    public Enemy_Destroy parentDestroy = null!;

    public override void OnCreate() => animEvent.die = Defeat;

    public void Defeat() => parentDestroy.OnDefeated(pool: false);

    protected override void OnAppeared() => animatorParent.Trigger("Lite_Appear");
}
