/*
 * Runs a boss fight of three turns in which the deaths of guns move the fight on and the ends of
 * clips set its pace. OnAppeared starts Attack1. When CountDeath reports that a turn is over,
 * OnGunDie stops the running routine and starts the next, or calls Die after the third turn. The
 * routines trigger clips and wait for onAttackEnded, which the animation events set and the
 * routines clear. The end of the Die clip comes back through animEvents.die to Defeat, which
 * closes the fight through parentDestroy.
 */
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses.First;

/// <summary>
/// The hawk. It dives and throws its feathers, then strikes with both claws, and at last, stripped to its body,
/// hunts the ship on a course of its own.
/// </summary>
public sealed class Boss5_Director : BossDirector
{
    const int DeathExplosion = 91006;
    const float ExplosionDelay = 0.7f, FlightSpeed = 2;

    /// <summary>Two of them belong to one gun each, and give way to each other when it is gone.</summary>
    const int FirstGunAttack = 2, SecondGunAttack = 4;

    /// <summary>
    /// The places count, not only the names: AttackAt swaps entries 2 and 4, so FirstGunAttack and
    /// SecondGunAttack must move along when an entry is added or shifted.
    /// </summary>
    static readonly string[] attacks = ["Attack1", "Attack2", "Attack3", "Attack2", "Attack4"];

    [Plays("Appear", ends: nameof(Boss5_AnimationEvents.OnAttackEnded))]
    [Plays("Attack1", ends: nameof(Boss5_AnimationEvents.OnAttackEnded)), Plays("Attack2", ends: nameof(Boss5_AnimationEvents.OnAttackEnded))]
    [Plays("Attack3", ends: nameof(Boss5_AnimationEvents.OnAttackEnded)), Plays("Attack4", ends: nameof(Boss5_AnimationEvents.OnAttackEnded))]
    [Plays("Attack5"), Plays("Attack6", ends: nameof(Boss5_AnimationEvents.OnAttackEnded))]
    [Plays("Die", ends: nameof(Boss5_AnimationEvents.OnDie))]
    public Animator animatorParent = null!;

    public Boss5_AnimationEvents animEvents = null!;
    public Enemy_Movement moveScript = null!;
    public Trellmark path = null!;
    public Enemy_LookAtPlayer lookatPlayer = null!;

    /// <summary>The first two fire in an attack of their own.</summary>
    public SceneObject[] allGunCanHitTurn1 = [];
    public SceneObject[] allGunCanHitTurn2 = [], allGunCanHitTurn3 = [];

    /// <summary>What fights along in a turn, but doesn't count.</summary>
    public SceneObject[] hideGunTurn2 = [], hideGunTurn3 = [];
    public SceneObject[] allHandTurn2 = [];

    /// <summary>Where it explodes.</summary>
    public SceneObject parentEffect = null!;

    SceneObject? dieFx;
    /// <summary>
    /// It stays true until a routine clears it, so a clip that ends between two looks of a waiting
    /// routine is not missed.
    /// </summary>
    bool onAttackEnded;
    Routine attackCoroutine;

    public override void OnCreate() => animEvents.die = Defeat;

    public override void Appear(Action appeared)
    {
        animEvents.onAttackEnded = OnAttackEnded;
        base.Appear(appeared);
    }

    public void OnAttackEnded() => onAttackEnded = true;

    public override void OnGunDie(SceneObject part)
    {
        if (!CountDeath())
            return;
        attackCoroutine.Stop();
        // The switch sees the turn that has just ended, while countTurn already holds the next: at
        // 0 it takes the first case and leaves 1 behind.
        switch (countTurn++)
        {
            case 0:
                attackCoroutine = StartRoutine(Attack2());
                break;
            case 1:
                Switch(allHandTurn2, false);
                Switch(hideGunTurn2, false);
                Switch(allGunCanHitTurn2, false);
                attackCoroutine = StartRoutine(Attack3());
                break;
            default:
                Die();
                break;
        }
    }

    public void Defeat()
    {
        parentDestroy.OnBusrtItems();
        parentDestroy.OnDefeated(false);
    }

    public void BossDefeatEffect()
    {
        // The explosion is fetched once and kept for later calls. If the pool hands out nothing,
        // nothing is shown and the defeat goes on.
        dieFx ??= PoolingManager.GetObject(DeathExplosion, parentEffect.Position - new Vector3(0, 0, 1));
        dieFx?.SetActive(true);
    }

    protected override void OnAppeared() => attackCoroutine = StartRoutine(Attack1());

    IEnumerable<Wait> Attack1()
    {
        animatorParent.Trigger("Appear");
        ArmGuns(allGunCanHitTurn1);
        while (!onAttackEnded)
            yield return Wait.Frame;
        var index = 0;
        while (true)
        {
            // The index moves on before it is used, so a round runs 1, 2, 3, 4, 0: Attack2,
            // Attack3, Attack2, Attack4 and only then Attack1.
            index = (index + 1) % attacks.Length;
            onAttackEnded = false;
            animatorParent.Trigger(AttackAt(index));
            while (!onAttackEnded)
                yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Only the clip is swapped, not the caller's index. With gun 0 dead, index 2 gives Attack4 in
    /// place of Attack3, and index 4 gives Attack4 again. Both guns need an IAlive.
    /// </summary>
    string AttackAt(int index)
    {
        if (index == FirstGunAttack && !allGunCanHitTurn1[0].Get<IAlive>()!.IsAlive())
            return attacks[SecondGunAttack];
        if (index == SecondGunAttack && !allGunCanHitTurn1[1].Get<IAlive>()!.IsAlive())
            return attacks[FirstGunAttack];
        return attacks[index];
    }

    IEnumerable<Wait> Attack2()
    {
        // The attack that is under way goes on to its end.
        while (!onAttackEnded)
            yield return Wait.Frame;
        animatorParent.Trigger("Attack5");
        Switch(hideGunTurn2, true);
        ArmGuns(allGunCanHitTurn2);
    }

    IEnumerable<Wait> Attack3()
    {
        animatorParent.Trigger("Attack6");
        // The flag may still be true from an earlier clip. Without this the wait would pass at
        // once and the last guns would be armed while Attack6 still plays.
        onAttackEnded = false;
        while (!onAttackEnded)
            yield return Wait.Frame;
        lookatPlayer.Enabled = true;
        Switch(hideGunTurn3, true);
        ArmGuns(allGunCanHitTurn3);
        var target = path.path.GetPointAtDistance(0, EndOfPathInstruction.Loop, null).XY().WithZ(GameLayer.layerEnemy);
        // Depth is set in one go, so that the loop has only x and y to close. MoveTowards lands
        // exactly on the target, which lets the comparison end the loop.
        Position = Position with { Z = target.Z };
        while (Position != target)
        {
            Position = Maths.MoveTowards(Position.XY(), target.XY(), FlightSpeed * Time.Delta).WithZ(target.Z);
            yield return Wait.Frame;
        }
        // The boss now stands at distance 0 of the path, so following can begin without a jump.
        moveScript.SetPathFollower(path);
    }

    void Die()
    {
        Switch(hideGunTurn3, false);
        // This also ends a flight to the path that is still under way, which would otherwise go on
        // moving the dying boss and then set it on the path.
        StopRoutines();
        lookatPlayer.Enabled = false;
        moveScript.StopMove();
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);
        VibrateCamera.ActionVibrateStatic(100, 0.15f);
        animatorParent.Trigger("Die");
        Delay(nameof(BossDefeatEffect), ExplosionDelay);
    }
}
