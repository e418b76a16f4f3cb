namespace Quorvane.Bosses.Second;

/// <summary>Tells the director of the laser wing where its clips are.</summary>
public sealed class MiniBoss1_Events : BossClips
{
    public void OnAttack2Ended() => isAnimationEnded = true;
}
