/*
 * Drives a boss fight of three turns by the clips of its skeleton. When a clip completes, BossWork
 * starts what follows it: the guns of a turn together with its looping attack clip, or the defeat.
 * When a gun dies, OnGunDie shuts down the current turn and ClearGuns plays the clip that leads to
 * the next one, so guns and health source change only after that clip has ended. The first turn
 * alone needs routines, for the sweeps of the wing guns and the timed fire around them.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Bosses.First;

/// <summary>
/// The winged raider. Its wing guns sweep the field until the wings break, then four guns fire from behind the shields,
/// and at last its long gun comes out.
/// </summary>
public sealed class Boss1_Director : BossDirector
{
    const int DeathExplosion = 91006;
    const float SweepSpeed = 16, Mix = 0.35f;

    /// <summary>
    /// Angles that a pivot visits in turn. Both lists add up to 136 degrees from -90 back to -90,
    /// so at 16 degrees a second the two sides finish together after 8.5 seconds.
    /// </summary>
    static readonly float[] leftSweep = [-90, -120, -52, -90], rightSweep = [-90, -60, -128, -90];

    public Animator skeleton = null!;

    [ClipOf(nameof(skeleton))]
    public string stateAppear = "", stateRunAway = "", stateDie = "",
        stateAttack1 = "", stateAttack2 = "", stateAttack3 = "", statePreAttack2 = "", statePreAttack3 = "";

    /// <summary>Guns of the first turn: fixed ones, those on the swept pivots, and the aimed one under the nose.</summary>
    public SceneObject[] gun1Static = [], gun1Rotate = [];
    public SceneObject gun1Head = null!;
    [Needs(2)] public SceneObject[] brl1Rotate = [];

    /// <summary>Guns of the later turns; the fixed ones of the last begin anew with each of its clips.</summary>
    public SceneObject[] gun2Slots = [], gun3Slots = [], gun3Static = [];

    public RaiderSlots slots = null!;

    protected override bool HasFixedTrack => false;

    public override void Appear(Action appeared)
    {
        // OnStart sets the first clip, but it stands still until OnAppeared gives the speed back.
        // Otherwise it could complete, and the first turn begin, before the boss has arrived.
        skeleton.Speed = 0;
        base.Appear(appeared);
    }

    public override void OnStart()
    {
        skeleton.Event += HandleEvent;
        skeleton.Completed += BossWork;
        skeleton.Set(0, stateAppear);
    }

    protected override void OnAppeared() => skeleton.Speed = 1;

    /// <summary>
    /// Looping attack clips also complete, but match no case here, so they just go on.
    /// </summary>
    public void BossWork(string animationName)
    {
        if (animationName == stateAppear)
        {
            Attack1();
            skeleton.Set(0, stateAttack1, true);
        }
        else if (animationName == statePreAttack2)
        {
            Attack2();
            skeleton.Set(0, stateAttack2, true);
        }
        else if (animationName == statePreAttack3)
        {
            Attack3();
            skeleton.Set(0, stateAttack3, true);
        }
        else if (animationName == stateRunAway || animationName == stateDie)
            Defeat();
    }

    public void Attack1()
    {
        SetHpSource(0);
        StartRoutine(IEAttack1());
    }

    public void Attack2()
    {
        SetHpSource(1);
        Switch(gun2Slots, true);
    }

    public void Attack3()
    {
        SetHpSource(2);
        Switch(gun3Slots, true);
    }

    public override void OnGunDie(SceneObject part)
    {
        // The result is not used: a single death reported here ends the turn, unlike with bosses
        // that wait for several guns.
        CountDeath();
        CloseHpSource(countTurn);
        switch (countTurn)
        {
            case 0:
                // Must come before the guns are switched off. A sweep or a delayed OnGun1Static
                // left running would switch them on again in the next turn.
                StopRoutines();
                Switch(gun1Static, false);
                Switch(gun1Rotate, false);
                gun1Head.SetActive(false);
                for (var i = 0; i < RaiderSlots.Wings; i++)
                    slots.SetAttachmentDefeatGun1(i);
                break;
            case 1:
                for (var i = 0; i < RaiderSlots.Shields; i++)
                    slots.SetAttachmentDefeatShields(i);
                Switch(gun2Slots, false);
                break;
            default:
                slots.SetAttachmentDefeatBigGun();
                Switch(gun3Slots, false);
                // The boss stays in the picture for its last clip, but its boxes can no longer be
                // hit.
                foreach (var box in allObjColliders)
                    box.SetActive(false);
                break;
        }
        // ClearGuns needs the number of the turn that has ended, so countTurn goes up only
        // afterwards.
        ClearGuns(countTurn);
        countTurn++;
    }

    /// <summary>What comes after the part of a turn has died.</summary>
    public void ClearGuns(int turn)
    {
        VibrateCamera.ActionVibrateStatic(15, 0.1f);
        if (turn < 2)
        {
            // The next turn begins when this clip completes, through BossWork. After turn 0 that
            // is statePreAttack2, which leads to Attack2 and its guns.
            skeleton.Set(0, turn == 0 ? statePreAttack2 : statePreAttack3, false, Mix);
            return;
        }
        AudioManager.PlayMusic(AllClipName.None, false, true);
        // Defeat waits for the end of this clip, while the shaking and the explosion below start
        // at once.
        skeleton.Set(0, stateDie, false, Mix);
        VibrateCamera.ActionVibrateStatic(200, 0.1f);
        Effects.Show(DeathExplosion, Position - new Vector3(0, 0, 0.5f));
    }

    void HandleEvent(string name)
    {
        if (name != "Stop")
            return;
        // Guns that are on already must go off first, or switching them on would not start them
        // anew.
        Switch(gun3Static, false);
        Switch(gun3Static, true);
    }

    // The wing guns sweep three times. From the end of the first sweep on, the other guns fire along.
    IEnumerable<Wait> IEAttack1()
    {
        while (countTurn == 0)
        {
            yield return Wait.Seconds(1);
            Switch(gun1Static, true);
            // Runs beside the sweep: the fixed guns fire for the first 4 seconds of about 8.5.
            StartRoutine(OffGun1Static(4));
            Switch(gun1Rotate, true);
            for (var k = 0; k < 3; k++)
            {
                // Each sweep has a counter of its own, taken down once by either pivot; the next
                // sweep waits until both are done.
                var turning = 2;
                void Turned() => turning--;
                StartRoutine(RotateObject(brl1Rotate[0], Turned, leftSweep));
                StartRoutine(RotateObject(brl1Rotate[1], Turned, rightSweep));
                while (turning > 0)
                    yield return Wait.Frame;
                if (k == 2)
                    break;
                // Along with the next sweep, the aimed gun fires for 4 seconds, and the fixed guns
                // from second 2 to second 4. After the third sweep nothing is added; the wing guns
                // rest for the second at the top of the loop.
                gun1Head.SetActive(true);
                StartRoutine(OffGun1Head(4));
                StartRoutine(OnGun1Static());
                StartRoutine(OffGun1Static(4));
            }
            Switch(gun1Rotate, false);
        }
    }

    IEnumerable<Wait> OffGun1Static(float seconds)
    {
        yield return Wait.Seconds(seconds);
        Switch(gun1Static, false);
    }

    IEnumerable<Wait> OffGun1Head(float seconds)
    {
        yield return Wait.Seconds(seconds);
        gun1Head.SetActive(false);
    }

    IEnumerable<Wait> OnGun1Static()
    {
        yield return Wait.Seconds(2);
        Switch(gun1Static, true);
    }

    static IEnumerable<Wait> RotateObject(SceneObject pivot, Action? done, float[] angles)
    {
        // Starts from where the pivot stands, so the first angle brings it to -90 from any
        // position. If it is there already, that step takes a single frame.
        var z = pivot.LocalAngle;
        foreach (var angle in angles)
            do
            {
                z = Maths.MoveTowardsAngle(z, angle, SweepSpeed * Time.Delta);
                pivot.LocalAngle = z;
                yield return Wait.Frame;
            }
            while (z != angle);
        done?.Invoke();
    }
}
