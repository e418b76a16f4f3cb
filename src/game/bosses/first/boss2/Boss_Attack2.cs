using Quorvane.Core;

namespace Quorvane.Bosses.First;

/// <summary>The attack half of the battleship: it arms the guns of each turn and counts those that are destroyed.</summary>
public sealed class Boss_Attack2 : Component
{
    const float DeathSoundDelay = 0.7f;

    public Boss_Animation2 bossAnimationScript = null!;

    /// <summary>Guns of each turn, all of which must be destroyed.</summary>
    public SceneObject[] listTurn1 = [], listTurn2 = [], listTurn3 = [];

    /// <summary>Weapons that only fire along, for as long as their turn lasts.</summary>
    public SceneObject hidenGun1 = null!, rotateGun1 = null!, hidenGun2 = null!, rotateGun2 = null!, rotateGun3 = null!;

    public int count, maxCount, turn;

    SceneObject[][] lists = [], extras = [];

    public override void OnStart()
    {
        lists = [listTurn1, listTurn2, listTurn3];
        extras = [[hidenGun1, rotateGun1], [hidenGun2, rotateGun2], [rotateGun3]];
        foreach (var list in lists)
            foreach (var gun in list)
                gun.Get<IAlive>()!.SetDieCallback(OnTurnDefeat);
        bossAnimationScript.nextTurn = NextTurn;
        maxCount = listTurn1.Length;
    }

    public void NextTurn()
    {
        if (turn >= lists.Length)
            return;
        maxCount = lists[turn].Length;
        foreach (var gun in lists[turn])
            gun.SetActive(true);
        foreach (var extra in extras[turn])
            extra.SetActive(true);
    }

    public void OnTurnDefeat(SceneObject gun)
    {
        bossAnimationScript.SetDefeat(turn, turn < lists.Length ? Math.Max(0, Array.IndexOf(lists[turn], gun)) : 0);
        count++;
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy6);
        VibrateCamera.ActionVibrateStatic(20, 0.12f);
        if (count != maxCount)
            return;

        bossAnimationScript.ClearGuns(turn);
        if (turn < extras.Length)
            foreach (var extra in extras[turn])
                extra.SetActive(false);
        if (turn == 2)
            Delay(nameof(CallSoundDie), DeathSoundDelay);
        count = 0;
        turn++;
    }

    public void CallSoundDie() => AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);
}
