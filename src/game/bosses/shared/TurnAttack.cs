/*
 * Arms the guns of three turns and passes their losses on to the animation half. A finished clip
 * there invokes nextTurn, which arrives here as NextTurn; when the last gun of the turn falls,
 * EndTurn calls ClearGuns, which picks the clip that leads on.
 */
using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>The attack half that belongs to a <see cref="TurnAnimation"/>: three turns, each with weapons that only fire along.</summary>
public abstract class TurnAttack : TurnCounter
{
    const float DeathSoundDelay = 0.7f;

    public TurnAnimation bossAnimationScript = null!;
    public SceneObject[] listTurn3 = [];

    public override void OnStart()
    {
        base.OnStart();
        bossAnimationScript.nextTurn = NextTurn;
    }

    public void NextTurn()
    {
        // After the third turn the counter stands at 3, one past the last list, and Arm would
        // index out of range.
        if (turn >= lists.Length)
            return;
        Arm();
        SwitchExtras(turn, true);
    }

    public void CallSoundDie() => AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);

    protected abstract SceneObject?[] ExtrasOf(int turn);

    protected override SceneObject[][] GetLists() => [listTurn1, listTurn2, listTurn3];

    protected override void OnGunLost(SceneObject gun)
    {
        // Runs before the base class counts the loss, so turn is still the gun's own. A gun
        // missing from the list gives -1, which is raised to 0.
        bossAnimationScript.SetDefeat(turn, turn < lists.Length ? Math.Max(0, Array.IndexOf(lists[turn], gun)) : 0);
        base.OnGunLost(gun);
    }

    /// <summary>
    /// The counter has already moved on when this runs, so only the argument names the turn that is
    /// over.
    /// </summary>
    protected override void EndTurn(int ended)
    {
        bossAnimationScript.ClearGuns(ended);
        SwitchExtras(ended, false);
        if (ended == 2)
            Delay(nameof(CallSoundDie), DeathSoundDelay);
    }

    void SwitchExtras(int of, bool on)
    {
        foreach (var extra in ExtrasOf(of))
            extra?.SetActive(on);
    }
}
