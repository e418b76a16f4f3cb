using Quorvane.Core;

namespace Quorvane.Bosses;

/// <summary>Base of the bosses with three turns, each of them one attack that goes on until its guns or its health part are dead.</summary>
public abstract class TurnDirector : BossDirector
{
    protected Routine attackCoroutine;

    public override void OnGunDie(SceneObject part)
    {
        if (!CountDeath())
            return;
        attackCoroutine.Stop();
        CloseHpSource(countTurn);
        var turn = countTurn++;
        EndTurn(turn);
        if (turn < 2)
            attackCoroutine = StartRoutine(turn == 0 ? Attack2() : Attack3());
        else
            Die();
    }

    protected override void OnAppeared() => attackCoroutine = StartRoutine(Attack1());

    protected abstract IEnumerable<Wait> Attack1();
    protected abstract IEnumerable<Wait> Attack2();
    protected abstract IEnumerable<Wait> Attack3();

    /// <summary>Takes away what belongs to a turn, before the next attack or the death begins.</summary>
    protected virtual void EndTurn(int turn)
    {
    }

    protected abstract void Die();

    /// <summary>What is heard and felt when it begins to die.</summary>
    protected static void DeathBlow(int shakes = 50)
    {
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);
        VibrateCamera.ActionVibrateStatic(shakes, 0.15f);
    }

    protected void Restart(ref Routine routine, IEnumerable<Wait> steps)
    {
        routine.Stop();
        routine = StartRoutine(steps);
    }
}
