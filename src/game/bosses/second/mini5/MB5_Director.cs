/*
 * Drives a boss through its descent and then through a lap that repeats until it dies or is
 * disabled: open the rings, send the pods out, dock them, close the rings, drop, sweep with the
 * beams, and climb back. MainAttackThread keeps the beat with fixed waits and doesn't wait for the
 * ring and pod routines it starts, so the constants must leave those room to finish. Only the
 * flights of the body and the sweeps are waited for. OnDie is hooked at the end of the descent.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Bosses.Second;

/// <summary>
/// The spinning station. It opens two rings and sends turrets and shield pods out on them; then it takes all in again,
/// drops to the middle of the field and mows it with its beams.
/// </summary>
public sealed class MB5_Director : BossEntrance
{
    const float Height = 5, Speed = 8, Spin = -20;
    const float SpinRate = 600, SpinRateLoss = 5, LeastSpinRate = 100;
    const float InnerRing = 1.32f, OuterRing = 1.98f, RingSpeed = 2, InnerDelay = 0.25f;
    const float OpenTime = 2, PodTime = 20, Beat = 1, TurretGap = 0.5f, ShieldDelay = 0.25f;
    const float SweepSpeed = 0.8f, SweepRest = 0.25f, DeathSoundDelay = 1.95f;
    /// <summary>
    /// The goal and spin of each pass, in order. The first starts from where the body hangs; each
    /// later one crosses 5 units, between 2.5 and -2.5. The spin turns round after two.
    /// </summary>
    static readonly (float X, float Spin)[] sweeps = [(2.5f, -50), (-2.5f, -50), (2.5f, 50), (-2.5f, 50)];

    public Rotate bodyRotate = null!;
    public SceneObject moveParent = null!;

    /// <summary>The inner ring and the outer one.</summary>
    public SceneObject circle1 = null!, circle2 = null!;
    public Collider mainCol = null!;
    public SceneObject class0Gun1 = null!;

    /// <summary>Where the pods rest.</summary>
    public SceneObject centerPoint = null!;

    /// <summary>The turrets: where each goes, itself, and what it loses for good when it first docks.</summary>
    public SceneObject[] class1Points = [], class1Childs = [], class1ChildsHp = [];

    /// <summary>The same of the shield pods, and their shields.</summary>
    public SceneObject[] class2Points = [], class2Childs = [], class2ChildsHp = [], class2Shields = [];
    public Boss_PlasmaBeam[] allPlasmaBeams = [];

    /// <summary>Holds the pods and the beams, which all end with its death.</summary>
    public SceneObject parentChilds = null!;

    protected override bool IsFreeAfterWarning => false;

    public void ActivePlasmaBeams(bool on)
    {
        foreach (var beam in allPlasmaBeams)
            if (on)
                beam.StartAttack();
            else
                beam.StopAttack();
    }

    /// <summary>
    /// The routines stop first, so that no step still waiting can switch the gun, the collider or
    /// the pods on again.
    /// </summary>
    public void OnDie()
    {
        StopRoutines();
        parentChilds.SetActive(false);
        class0Gun1.SetActive(false);
        mainCol.Enabled = false;
        Delay(nameof(CallSoundDie), DeathSoundDelay);
    }

    public void CallSoundDie() => AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);

    protected override void OnAppeared() => StartRoutine(Descend());

    IEnumerable<Wait> Descend()
    {
        yield return Fly(moveParent.Position.X, Height, Speed);
        // The rate falls by 5 a frame, from 600 to its floor of 100 after 100 frames. The floor
        // keeps the spin changing, and MoveTowards lands on Spin exactly, which ends the loop.
        for (var rate = SpinRate; bodyRotate.speedRotate != Spin; rate = MathF.Max(rate - SpinRateLoss, LeastSpinRate))
        {
            bodyRotate.speedRotate = Maths.MoveTowards(bodyRotate.speedRotate, Spin, rate * Time.Delta);
            yield return Wait.Frame;
        }
        onAppeared?.Invoke();
        Get<IAlive>()!.SetDieCallback(_ => OnDie());
        StartRoutine(MainAttackThread());
    }

    IEnumerable<Wait> MainAttackThread()
    {
        while (Enabled)
        {
            StartRoutine(Moves.Grow(circle1, InnerRing, RingSpeed, InnerDelay));
            StartRoutine(OpenOuterRing());
            yield return Wait.Seconds(OpenTime);
            StartRoutine(ShowChilds());
            yield return Wait.Seconds(PodTime);

            class0Gun1.SetActive(false);
            StartRoutine(HideChilds());
            yield return Wait.Seconds(Beat);
            StartRoutine(Moves.Grow(circle1, 0, RingSpeed));
            StartRoutine(Moves.Grow(circle2, 0, RingSpeed));
            yield return Wait.Seconds(Beat);

            // Kept because the last sweep ends at x -2.5, and the climb must lead back to where
            // the drop began.
            var x = moveParent.Position.X;
            yield return Fly(x, 0, Speed);
            yield return Wait.For(StartRoutine(MoveAttackLasers()));
            yield return Fly(x, Height, Speed);
        }
    }

    /// <summary>
    /// The gun and the collider wait until the ring is full and one beat more. The collider then
    /// stays on through later laps, until OnDie.
    /// </summary>
    IEnumerable<Wait> OpenOuterRing()
    {
        yield return Wait.For(StartRoutine(Moves.Grow(circle2, OuterRing, RingSpeed)));
        StartRoutine(ShowChilds());
        yield return Wait.Seconds(Beat);
        class0Gun1.SetActive(true);
        mainCol.Enabled = true;
    }

    IEnumerable<Wait> ShowChilds()
    {
        for (var i = 0; i < class2Points.Length; i++)
        {
            // Copied out of the arrays here because the callback runs on arrival, when the loop's
            // shared i has moved on.
            var (pod, shield) = (class2Childs[i], class2Shields[i]);
            StartRoutine(Moves.Beside(pod, class2Points[i], Speed, 0, () =>
            {
                shield.SetActive(true);
                ActiveChild(pod, true);
            }));
        }
        yield return Wait.Seconds(Beat);
        for (var i = 0; i < class1Points.Length; i++)
        {
            var pod = class1Childs[i];
            StartRoutine(Moves.Beside(pod, class1Points[i], Speed, TurretGap * i, () => ActiveChild(pod, true)));
        }
    }

    /// <summary>
    /// The turrets go first; the shields hold for a quarter of a second longer and go off just as
    /// their pods leave.
    /// </summary>
    IEnumerable<Wait> HideChilds()
    {
        Dock(class1Childs, class1ChildsHp);
        yield return Wait.Seconds(ShieldDelay);
        Switch(class2Shields, false);
        Dock(class2Childs, class2ChildsHp);
    }

    IEnumerable<Wait> MoveAttackLasers()
    {
        var y = moveParent.Position.Y;
        foreach (var (x, spin) in sweeps)
        {
            yield return Wait.Seconds(Beat);
            bodyRotate.speedRotate = spin;
            ActivePlasmaBeams(true);
            yield return Fly(x, y, SweepSpeed);
            ActivePlasmaBeams(false);
            yield return Wait.Seconds(SweepRest);
        }
    }

    Wait Fly(float x, float y, float speed) => Wait.For(StartRoutine(Moves.To(moveParent, new Vector2(x, y), speed)));

    /// <summary>
    /// Disarms each pod before it flies home. Nothing here switches the lost parts on again, so
    /// they stay off in later laps.
    /// </summary>
    void Dock(SceneObject[] pods, SceneObject[] lost)
    {
        Switch(lost, false);
        foreach (var pod in pods)
        {
            ActiveChild(pod, false);
            StartRoutine(Moves.Beside(pod, centerPoint, Speed));
        }
    }

    /// <summary>
    /// A pod without a collider or a gun is passed over for that half.
    /// </summary>
    static void ActiveChild(SceneObject pod, bool on)
    {
        pod.GetInChildren<CircleCollider>(true)?.Enabled = on;
        pod.GetInChildren<Gun_Attack>(true)?.Enabled = on;
    }
}
