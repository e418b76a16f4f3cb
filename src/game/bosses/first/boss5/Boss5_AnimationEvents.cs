namespace Quorvane.Bosses.First;

/// <summary>Tells the director of the hawk where its clips are.</summary>
public sealed class Boss5_AnimationEvents : BossClips
{
}
