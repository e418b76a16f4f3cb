using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>The attack half of a boss that has no director: it counts the destroyed guns of each turn. The other half plays the clips.</summary>
public abstract class TurnCounter : Component
{
    /// <summary>Guns of each turn, all of which must be destroyed.</summary>
    public SceneObject[] listTurn1 = [], listTurn2 = [];

    /// <summary>Guns of the turn that are destroyed, and all it has.</summary>
    public int count, maxCount;
    public int turn;

    protected SceneObject[][] lists = [];

    public override void OnStart()
    {
        lists = GetLists();
        foreach (var list in lists)
            foreach (var gun in list)
                gun.Get<IAlive>()!.SetDieCallback(OnTurnDefeat);
        maxCount = listTurn1.Length;
    }

    public void OnTurnDefeat(SceneObject gun)
    {
        OnGunLost(gun);
        if (++count != maxCount)
            return;
        count = 0;
        EndTurn(turn++);
    }

    protected virtual SceneObject[][] GetLists() => [listTurn1, listTurn2];

    protected virtual void OnGunLost(SceneObject gun)
    {
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy6);
        VibrateCamera.ActionVibrateStatic(20, 0.12f);
    }

    protected abstract void EndTurn(int ended);

    /// <summary>Brings out the guns of the current turn.</summary>
    protected void Arm()
    {
        maxCount = lists[turn].Length;
        foreach (var gun in lists[turn])
            gun.SetActive(true);
    }
}
