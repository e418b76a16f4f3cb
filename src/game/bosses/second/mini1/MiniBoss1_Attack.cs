namespace Quorvane.Bosses.Second;

/// <summary>The attack half of the older laser wing. The guns of its first turn are out from the start.</summary>
public sealed class MiniBoss1_Attack : TurnCounter
{
    public MiniBoss1_Animation animationScript = null!;

    /// <summary>What the rig does when the clip of its death is over.</summary>
    public Action? dieEvent;

    public override void OnStart()
    {
        base.OnStart();
        animationScript.eventNextTurn = NextTurn;
        animationScript.eventDie = () => dieEvent?.Invoke();
    }

    public void NextTurn()
    {
        if (turn == 1)
            Arm();
    }

    // Its guns go without a sound or a shake.
    protected override void OnGunLost(SceneObject gun) { }

    protected override void EndTurn(int ended) => animationScript.ClearGuns(ended);
}
