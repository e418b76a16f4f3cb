using Quorvane.Core;

namespace Quorvane.Bosses.Second;

/// <summary>The attack half of the twin battery. Its second turn follows the first at once.</summary>
public sealed class MiniBoss2_Attack : TurnCounter
{
    public MiniBoss2_Animation animationScript = null!;

    /// <summary>What the rig does when the last gun is gone.</summary>
    public Action? dieEvent;

    public override void OnStart()
    {
        base.OnStart();
        animationScript.eventNextTurn = NextTurn;
    }

    protected override void EndTurn(int ended)
    {
        animationScript.ClearGuns(ended);
        NextTurn();
    }

    void NextTurn()
    {
        if (turn < lists.Length)
            Arm();
        else if (turn == lists.Length)
        {
            AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);
            dieEvent?.Invoke();
        }
    }
}
