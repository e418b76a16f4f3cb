namespace Quorvane.Bosses.Second;

/// <summary>The entrance of the twin battery; <see cref="MiniBoss2_Attack"/> runs its turns.</summary>
public sealed class MB2_Director : BossEntrance
{
    protected override void OnAppeared()
    {
    }
}
