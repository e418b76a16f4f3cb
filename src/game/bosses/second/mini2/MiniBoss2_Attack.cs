using Quorvane.Core;

namespace Quorvane.Bosses.Second;

/// <summary>Arms the guns of the twin battery turn by turn, and counts those that are destroyed.</summary>
public sealed class MiniBoss2_Attack : Component
{
    public MiniBoss2_Animation animationScript = null!;

    /// <summary>What the rig does when the last gun is gone.</summary>
    public Action? dieEvent;

    public SceneObject[] listTurn1 = [], listTurn2 = [];

    /// <summary>Guns of the turn that are destroyed, and all it has.</summary>
    public int count, maxCount;
    public int turn;

    public override void OnStart()
    {
        foreach (var gun in listTurn1)
            gun.Get<IAlive>()!.SetDieCallback(OnTurnDefeat);
        foreach (var gun in listTurn2)
            gun.Get<IAlive>()!.SetDieCallback(OnTurnDefeat);
        animationScript.eventNextTurn = NextTurn;
        maxCount = listTurn1.Length;
    }

    void NextTurn()
    {
        if (turn == 0)
            Arm(listTurn1);
        else if (turn == 1)
            Arm(listTurn2);
        else if (turn == 2)
        {
            AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);
            dieEvent?.Invoke();
        }
    }

    void Arm(SceneObject[] guns)
    {
        maxCount = guns.Length;
        foreach (var gun in guns)
            gun.SetActive(true);
    }

    void OnTurnDefeat(SceneObject gun)
    {
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy6);
        VibrateCamera.ActionVibrateStatic(20, 0.12f);
        if (++count != maxCount)
            return;
        animationScript.ClearGuns(turn);
        count = 0;
        turn++;
        NextTurn();
    }
}
