/*
 * Runs the walker's fight as three routines, Attack1 to Attack3, each of which opens its own group
 * of guns and repeats its pattern. The clips set the pace: Appear hooks callbacks into the two
 * event components, these raise flags, and the routines clear a flag and then poll it frame by
 * frame. Helper routines turn the pivots and work the flame arms. Die stops whatever still runs
 * and triggers the clip whose event ends in Defeat.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses.First;

/// <summary>
/// The walker. Its deck guns fire in groups, then two flame arms sweep the field in step with its legs,
/// and at last a plasma gun comes out of its chest and takes aim.
/// </summary>
public sealed class Boss3_Director : TurnDirector
{
    const float LandingTime = 3, TurnSpeed = 30, FlameAngle = 25, WarningTime = 0.8f;
    const float SidesTime = 3.2f, CentreTime = 4.2f, SecondTime = 9, FlamesTime = 16.5f, BurstTime = 3, BurstPause = 1.5f;
    const float RayTime = 0.5f, LastGunsTime = 6, LastGunsPause = 2;
    const int ShotsOfSeries = 6;

    [Plays("Setup"), Plays("Appear"), Plays("Die", ends: nameof(Boss3_FootEvent.OnDefeat))] public Animator animatorParent = null!;
    [Plays("PreAttack2"), Plays("Attack2")] public Animator animatorUpper = null!;
    [Plays("StartShoot"), Plays("EndShoot", ends: nameof(Boss3_PlasmaAnimEvent.OnEnded))] public Animator animatorGunPlasma = null!;
    public Boss3_FootEvent animEvent = null!;
    public Boss3_PlasmaAnimEvent plasmaEvent = null!;

    /// <summary>Left, right, centre, second left, second right; then the two flame arms; then the plasma gun.</summary>
    [Needs(5)] public SceneObject[] allGunCanHitTurn1 = [];
    [Needs(2)] public SceneObject[] allGunCanHitTurn2 = [];
    public SceneObject[] allGunCanHitTurn3 = [];

    public Gun_Attack gun1L = null!, gun1R = null!, gun1C = null!, gun2L = null!, gun2R = null!;
    public Gun_Attack gun3C1 = null!, gun3C2 = null!, gun4C1 = null!, gun4C2 = null!, gun4C3 = null!;
    public Boss3_Flamer gun3L = null!, gun3R = null!;
    public SceneObject gunFlamerRotateL = null!, gunFlamerRotateR = null!;
    public Collider plasmaGunBox = null!;
    public Enemy_LookAtPlayer plasmaGunLookat = null!;

    /// <summary>
    /// Raised by clip events, lowered by the routines just before they wait. A flag that is still
    /// up from an earlier event would end the next wait at once.
    /// </summary>
    bool syncWalkAnimation, plasmaAppeared, plasmaEnded, plasmaShooting;

    public override void Appear(Action appeared)
    {
        animatorUpper.Enabled = animatorGunPlasma.Enabled = false;
        animatorParent.Trigger("Setup");
        // Runs at each OnStartMap event, so the upper body starts moving with the ground, but
        // stays off once countTurn is 3.
        animEvent.onStartMap = () => animatorUpper.Enabled = countTurn < 3;
        animEvent.onStartWalk = () => syncWalkAnimation = true;
        animEvent.onDefeat = Defeat;
        plasmaEvent.onAppeared = () => plasmaAppeared = true;
        plasmaEvent.onShooting = () => plasmaShooting = true;
        plasmaEvent.onEnded = () => plasmaEnded = true;
        base.Appear(appeared);
    }

    public override void OnGunDie(SceneObject part)
    {
        // Only parts of the first turn are destroyed. Attack1 still holds them in its array, which
        // is why IsAlive asks Exists first.
        if (countTurn == 0)
            part.Destroy();
        base.OnGunDie(part);
    }

    protected override void OnDefeat() => PayAndStay();

    protected override IEnumerable<Wait> Attack1()
    {
        animatorParent.Trigger("Appear");
        yield return Wait.Seconds(LandingTime);
        // The order of the array ties each target to its gun: slot 0 to gun1L, 1 to gun1R, 2 to
        // gun1C, 3 to gun2L and 4 to gun2R.
        var targets = allGunCanHitTurn1;
        OpenGuns(targets);
        while (countGunCanHit > 0)
        {
            // The single | calls both sides; with || a living left gun would keep the right one
            // from firing. One survivor still costs the full 3.2 seconds, while a dead pair is
            // passed over without a wait.
            if (StartLiving(gun1L, targets[0]) | StartLiving(gun1R, targets[1]))
                yield return Wait.Seconds(SidesTime);
            if (StartLiving(gun1C, targets[2]))
                yield return Wait.Seconds(CentreTime);
            if (StartLiving(gun2L, targets[3]) | StartLiving(gun2R, targets[4]))
                yield return Wait.Seconds(SecondTime);
        }
    }

    protected override IEnumerable<Wait> Attack2()
    {
        // Lowered first, so that only a step that begins from now on counts. The same is done
        // again before Attack2, which therefore starts on a later step than PreAttack2.
        syncWalkAnimation = false;
        while (!syncWalkAnimation)
            yield return Wait.Frame;
        animatorUpper.Trigger("PreAttack2");
        yield return Wait.Seconds(0.2f);
        syncWalkAnimation = false;
        while (!syncWalkAnimation)
            yield return Wait.Frame;
        animatorUpper.Trigger("Attack2");
        OpenGuns(allGunCanHitTurn2);
        // The count is read only between passes. A pass takes 24 seconds with flames (16.5 + 3 +
        // 1.5 + 3) and 7.5 without.
        while (countGunCanHit > 0)
        {
            if (IsAlive(allGunCanHitTurn2[0]) || IsAlive(allGunCanHitTurn2[1]))
            {
                StartRoutine(SweepFlames());
                // Leaves room for the whole of SweepFlames, which runs beside this routine. With
                // both arms alive and starting at 0, the four single flames take about 11.3
                // seconds, the warning 1 and the sweep 4.2, some 16.4 in all.
                yield return Wait.Seconds(FlamesTime);
            }
            gun3C1.StartSyncAttack(false);
            yield return Wait.Seconds(BurstTime);
            gun3C1.StopSyncAttack();
            yield return Wait.Seconds(BurstPause);
            gun3C2.StartSyncAttack(false);
            yield return Wait.Seconds(BurstTime);
            gun3C2.StopSyncAttack();
        }
    }

    // First each arm alone, twice, then both across the field and back.
    IEnumerable<Wait> SweepFlames()
    {
        var (left, right) = (allGunCanHitTurn2[0], allGunCanHitTurn2[1]);
        for (var i = 0; i < 2; i++)
        {
            yield return Wait.For(StartRoutine(Flame(left, gun3L, gunFlamerRotateL)));
            yield return Wait.For(StartRoutine(Flame(right, gun3R, gunFlamerRotateR)));
        }
        if (IsAlive(left))
            gun3L.Announce();
        if (IsAlive(right))
            gun3R.Announce();
        yield return Wait.Seconds(1);
        if (IsAlive(left))
            gun3L.StartAttack();
        if (IsAlive(right))
            gun3R.StartAttack();
        // From -25 the arms swing to 25, back to -25 and home to 0. At 30 degrees a second that is
        // about 1.7, 1.7 and 0.8 seconds.
        foreach (var angle in new[] { FlameAngle, -FlameAngle, 0 })
        {
            var first = IsAlive(left) ? StartRoutine(RotateToAngle(gunFlamerRotateL, angle)) : default;
            var second = IsAlive(right) ? StartRoutine(RotateToAngle(gunFlamerRotateR, angle)) : default;
            // Neither arm starts its next swing before both are done. A dead arm has no routine,
            // so the living one sets the pace.
            while (first.Running || second.Running)
                yield return Wait.Frame;
        }
        gun3L.StopAttack();
        gun3R.StopAttack();
    }

    IEnumerable<Wait> Flame(SceneObject target, Boss3_Flamer flamer, SceneObject pivot)
    {
        // A dead arm takes no time, and SweepFlames goes straight on to the next.
        if (!IsAlive(target))
            yield break;
        flamer.Announce();
        // Taken before the turn, so that turning counts as warning. From 0 to -25 takes about 0.83
        // seconds, which already outlasts the 0.8; with no way to turn, the loop below waits them
        // out.
        var warned = Time.Now + WarningTime;
        yield return Wait.For(StartRoutine(RotateToAngle(pivot, -FlameAngle)));
        // The second time it is there already, and the line must still be seen.
        while (!Time.Reached(warned))
            yield return Wait.Frame;
        flamer.StartAttack();
        yield return Wait.Seconds(2);
        flamer.StopAttack();
    }

    protected override IEnumerable<Wait> Attack3()
    {
        OpenGuns(allGunCanHitTurn3);
        animatorGunPlasma.Enabled = plasmaGunBox.Enabled = true;
        plasmaAppeared = false;
        while (!plasmaAppeared)
            yield return Wait.Frame;
        // Has no exit of its own; StopRoutines in Die ends it.
        while (true)
        {
            plasmaGunLookat.Enabled = true;
            for (var i = 0; i < ShotsOfSeries; i++)
            {
                // Lowered before the trigger, or the previous shot's event would pass for this
                // one's. The same holds for plasmaEnded and EndShoot.
                plasmaShooting = false;
                animatorGunPlasma.Trigger("StartShoot");
                while (!plasmaShooting)
                    yield return Wait.Frame;
                VibrateCamera.ActionVibrateStatic(30, 0.1f);
                yield return Wait.Seconds(RayTime);
                plasmaEnded = false;
                animatorGunPlasma.Trigger("EndShoot");
                while (!plasmaEnded)
                    yield return Wait.Frame;
            }
            // The lookat is switched off before its own object is turned back to 0, and comes on
            // again with the next series.
            plasmaGunLookat.Enabled = false;
            yield return Wait.For(StartRoutine(RotateToAngle(plasmaGunLookat.Object, 0)));
            gun4C1.StartSyncAttack(false);
            gun4C2.StartSyncAttack(false);
            gun4C3.StartSyncAttack(false);
            yield return Wait.Seconds(LastGunsTime);
            gun4C1.StopSyncAttack();
            gun4C2.StopSyncAttack();
            gun4C3.StopSyncAttack();
            yield return Wait.Seconds(LastGunsPause);
        }
    }

    protected override void Die()
    {
        // Comes first, so that no attack routine goes on to fire guns or set triggers during the
        // death clip.
        StopRoutines();
        // It falls where it stands, and the ground carries it away.
        if (MapController.Ground is { } ground)
            Object.SetParent(ground);
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);
        VibrateCamera.ActionVibrateStatic(200, 0.1f);
        animatorParent.Trigger("Die");
        animatorUpper.Enabled = false;
        animatorGunPlasma.Object.SetActive(false);
    }

    /// <summary>
    /// Ends at once, without a frame's wait, if the pivot is there already. The exact comparison
    /// relies on MoveTowardsAngle landing on the angle itself instead of stepping past it.
    /// </summary>
    static IEnumerable<Wait> RotateToAngle(SceneObject pivot, float angle)
    {
        while (pivot.LocalAngle != angle)
        {
            pivot.LocalAngle = Maths.MoveTowardsAngle(pivot.LocalAngle, angle, TurnSpeed * Time.Delta);
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Tells the caller whether the gun fired, so that it waits only for guns that did.
    /// </summary>
    static bool StartLiving(Gun_Attack gun, SceneObject target)
    {
        if (!IsAlive(target))
            return false;
        gun.StartSyncAttack(false);
        return true;
    }

    static bool IsAlive(SceneObject target) => Exists(target) && target.Get<IAlive>()!.IsAlive();
}
