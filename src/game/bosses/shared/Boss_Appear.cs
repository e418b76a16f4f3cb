namespace Quorvane.Bosses;

/// <summary>The entrance of bosses whose turns are run by other components. Their clips stand still during the warning.</summary>
public sealed class Boss_Appear : BossEntrance
{
    public Animator skelAnima = null!;

    protected override bool StartsAtOnce => true;

    public override void Appear(Action appeared)
    {
        skelAnima.Speed = 0;
        base.Appear(appeared);
    }

    protected override void OnAppeared() => skelAnima.Speed = 1;
}
