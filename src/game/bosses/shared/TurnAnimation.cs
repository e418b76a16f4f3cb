using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>
/// The animation half of a boss that has no director: completed clips bring the next turn. The other half counts the guns.
/// </summary>
public abstract class TurnAnimation : Component
{
    /// <summary>Whether the boss runs away after its first turn, or fights all three.</summary>
    public enum BossLevel { TwoAttackTurn, ThreeAttackTurn }

    const float Mix = 0.35f;

    public BossLevel bossLevel = BossLevel.ThreeAttackTurn;
    public Animator skeAnim = null!;

    [ClipOf(nameof(skeAnim))]
    public string stateAppear = "", stateRunAway = "", stateDie = "",
        stateAttack1 = "", stateAttack2 = "", stateAttack3 = "", statePreAttack2 = "", statePreAttack3 = "";

    /// <summary>What the rig does when the boss begins to leave or to die, and when that is over.</summary>
    public Action? burstEvent, defeatEvent;

    /// <summary>Arms the turn that begins.</summary>
    public Action? nextTurn;

    public override void OnStart()
    {
        skeAnim.Completed += BossWork;
        skeAnim.Set(0, stateAppear);
    }

    public void BossWork(string animationName)
    {
        if (animationName == stateAppear)
            Begin(stateAttack1);
        else if (animationName == statePreAttack2)
            Begin(stateAttack2);
        else if (animationName == statePreAttack3)
            Begin(stateAttack3);
        else if (animationName == stateRunAway || animationName == stateDie)
            BossDefeat();
    }

    /// <summary>Every gun of a turn is destroyed.</summary>
    public virtual void ClearGuns(int turn)
    {
        if (turn == 0 && bossLevel == BossLevel.TwoAttackTurn)
            Leave(stateRunAway);
        else if (turn < 2)
            skeAnim.Set(0, turn == 0 ? statePreAttack2 : statePreAttack3, false, Mix);
        else
            Leave(stateDie);
    }

    /// <summary>Shows a gun of a turn as destroyed.</summary>
    public abstract void SetDefeat(int turn, int index);

    public virtual void BossDefeat() => defeatEvent?.Invoke();

    void Begin(string attack)
    {
        nextTurn?.Invoke();
        skeAnim.Set(0, attack, true);
    }

    void Leave(string by)
    {
        skeAnim.Set(0, by, false, Mix);
        AudioManager.PlayMusic(AllClipName.None, false, true);
        burstEvent?.Invoke();
    }
}
