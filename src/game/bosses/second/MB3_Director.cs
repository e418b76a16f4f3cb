/*
 * Brings the platform down to the start of its path, then arms the guns and leaves the movement to
 * moveScript. OnGunDie counts the guns that matter down, and the last one ends the attack and
 * starts Die. That routine stops the movement, lets the hull fall and reports the defeat after
 * BreakTime.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses.Second;

/// <summary>The gun platform. It sinks in from above and circles over the field until the last of its guns is gone.</summary>
public sealed class MB3_Director : BossDirector
{
    const int DeathExplosion = 91006;
    const float RestTime = 3, EntrySpeed = 2, BreakTime = 2.15f;

    public Enemy_Movement moveScript = null!;
    public Trellmark path = null!;
    public RotorHull hull = null!;

    public SceneObject[] allGunCanHitTurn1 = [];

    /// <summary>They fight along, but don't count.</summary>
    public SceneObject[] allGunHideTurn1 = [];

    Routine attackCoroutine;

    public override void OnGunDie(SceneObject part)
    {
        VibrateCamera.ActionVibrateStatic(20, 0.12f);
        countGunCanHit = Math.Max(0, countGunCanHit - 1);
        if (countGunCanHit > 0)
            return;
        attackCoroutine.Stop();
        Switch(allGunHideTurn1, false);
        // Has to come before Die is started, or it would stop that routine as well.
        StopRoutines();
        StartRoutine(Die());
    }

    protected override void OnAppeared() => attackCoroutine = StartRoutine(BossAttack1());

    IEnumerable<Wait> BossAttack1()
    {
        yield return Wait.Seconds(RestTime);
        var target = path.path.GetPointAtDistance(0, EndOfPathInstruction.Loop, null).XY().WithZ(GameLayer.layerEnemy);
        // The depth is set at once, so that the loop has only X and Y left to close. MoveTowards
        // ends exactly on the target, which lets the plain comparison finish the loop.
        Position = Position with { Z = target.Z };
        while (Position != target)
        {
            Position = Maths.MoveTowards(Position.XY(), target.XY(), EntrySpeed * Time.Delta).WithZ(target.Z);
            yield return Wait.Frame;
        }
        ArmGuns(allGunCanHitTurn1);
        Switch(allGunHideTurn1, true);
        moveScript.SetPathFollower(path);
    }

    IEnumerable<Wait> Die()
    {
        moveScript.StopMove();
        hull.Fall();
        VibrateCamera.ActionVibrateStatic(100, 0.15f);
        // Shown with a Z one lower than that of the platform.
        Effects.Show(DeathExplosion, Position - new Vector3(0, 0, 1));
        yield return Wait.Seconds(BreakTime);
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy6);
        VibrateCamera.ActionVibrateStatic(30, 0.2f);
        parentDestroy.OnDefeated();
        parentDestroy.OnBusrtItems();
    }
}
