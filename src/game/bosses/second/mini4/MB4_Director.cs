/*
 * Runs a boss whose animator sets the pace: each clip ends in a callback that triggers the next,
 * so the loop of attacks lives in OnStartAttack and OnEndAttack and not in a routine. OnStartTails
 * and OnEndTails send the tails out and call them home, with one routine for each tail. Strike and
 * retreat both read crtIndex for their places, so it may change only when a new round begins. The
 * last counted gun stops all this and starts Die.
 */
using Quorvane.Core;

namespace Quorvane.Bosses.Second;

/// <summary>
/// The scorpion. Its clips lead the fight: by turns it strikes with its claws, and drives its tails across the field from
/// the edges of the picture. A tail draws back when its gland is shot.
/// </summary>
public sealed class MB4_Director : BossDirector
{
    const float WarningTime = 0.9f, TailPause = 2, TailLength = 20, StrikeSpeed = 10, ReturnSpeed = 30;

    public SceneObject[] allGunCanHitTurn1 = [];

    /// <summary>They fight along, but don't count.</summary>
    public SceneObject[] allGunHideTurn1 = [];
    public MB4_Animation animScript = null!;

    /// <summary>The second child of each is its gland.</summary>
    public SceneObject[] allTails = [];

    /// <summary>The lines that tell where the tails will strike, what of them hurts, and how they look.</summary>
    public WarningLine[] warnings = [];
    public SceneObject[] thorns = [];
    public TailChain[] chains = [];

    [Plays("Appear", ends: "OnStartAttack"), Plays("IdleAttack1", ends: "OnEndAttack"), Plays("IdleAttack2", ends: "OnEndAttack"),
     Plays("Attack1", ends: "OnStartAttack"), Plays("Attack2", ends: "OnStartAttack"), Plays("DrawBack", ends: "OnEndAttack")]
    public Animator anim = null!;

    /// <summary>0 or 1: which pair of attacks comes next.</summary>
    public int typeAttack;
    public int crtIndex, countTailDie;

    /// <summary>Each child is a set of places and directions, one for each tail.</summary>
    public SceneObject parentPoints = null!;
    public SceneObject dieFxPoint = null!;

    /// <summary>Shown while it dies.</summary>
    public SceneObject[] blasts = [];

    /// <summary>
    /// The flight that each tail is on, strike or retreat, by its index in allTails, so that one
    /// can be stopped without the others.
    /// </summary>
    Routine[] listCoroutines = [];
    /// <summary>
    /// True while a gland still holds our callback: set when the tail is sent out, cleared by
    /// TailDie.
    /// </summary>
    bool[] heard = [];

    public override void OnCreate()
    {
        animScript.onStartTails = OnStartTails;
        animScript.onEndTails = OnEndTails;
        animScript.onStartAttack = OnStartAttack;
        animScript.onEndAttack = OnEndAttack;
        listCoroutines = new Routine[allTails.Length];
        heard = new bool[allTails.Length];
    }

    public void BossAttack1()
    {
        typeAttack = 0;
        ArmGuns(allGunCanHitTurn1);
        Switch(allGunHideTurn1, true);
        anim.Trigger("Appear");
    }

    public void OnStartAttack() => anim.Trigger(typeAttack == 0 ? "IdleAttack1" : "IdleAttack2");

    /// <summary>
    /// The flip comes before the choice: from 0 it goes to 1 and plays Attack2, whose end calls
    /// OnStartAttack, which then picks IdleAttack2. The next end leads back to 0 and Attack1.
    /// </summary>
    public void OnEndAttack()
    {
        typeAttack = 1 - typeAttack;
        anim.Trigger(typeAttack == 1 ? "Attack2" : "Attack1");
    }

    public void OnStartTails()
    {
        StopTails();
        StartRoutine(StartTails());
    }

    /// <summary>
    /// The order matters: StopRoutines would also end the retreats if they were started first. It
    /// also keeps back the tails whose turn has not come.
    /// </summary>
    public void OnEndTails()
    {
        StopTails();
        EndTails();
    }

    public override void OnGunDie(SceneObject part)
    {
        if (!CountQuietDeath())
            return;
        Switch(allGunHideTurn1, false);
        StopTails();
        StartRoutine(Die());
    }

    protected override void OnAppeared() => BossAttack1();

    static SceneObject GlandOf(SceneObject tail) => tail.Child(1);

    SceneObject PointOf(int tail) => parentPoints.Child(crtIndex).Child(tail);

    /// <summary>
    /// A stopped MoveObject can't clear its own warning, so the lines are put out here.
    /// </summary>
    void StopTails()
    {
        StopRoutines();
        foreach (var warning in warnings)
            warning.strength = 0;
    }

    IEnumerable<Wait> StartTails()
    {
        countTailDie = 0;
        crtIndex = Chance.Range(0, parentPoints.ChildCount);
        for (var i = 0; i < allTails.Length; i++)
        {
            var gland = GlandOf(allTails[i]);
            gland.SetActive(true);
            // One that was drawn back alive still remembers us.
            if (!heard[i])
                gland.Get<IAlive>()!.SetDieCallback(TailDie);
            heard[i] = true;
            listCoroutines[i] = StartRoutine(MoveObject(i, PointOf(i)));
            // The tails overlap: one warns for 0.9 seconds and then strikes for about 20 / 10 = 2,
            // but the next sets out after 2.
            yield return Wait.Seconds(TailPause);
        }
    }

    IEnumerable<Wait> MoveObject(int index, SceneObject from)
    {
        var tail = allTails[index];
        tail.Place(from.Position, from.Angle);
        for (var age = 0f; age < WarningTime; age += Time.Delta)
        {
            warnings[index].strength = WarningLine.Pulse(age);
            yield return Wait.Frame;
        }
        warnings[index].strength = 0;
        AudioManager.PlayOneShot(AllClipName.Sfx_EnemyShoot20);
        VibrateCamera.ActionVibrateStatic(15, 0.06f);
        for (var gone = 0f; gone < TailLength;)
        {
            var step = StrikeSpeed * Time.Delta;
            tail.Position += (Maths.Up(tail.Angle) * step).WithZ();
            gone += step;
            yield return Wait.Frame;
        }
    }

    void EndTails()
    {
        for (var i = 0; i < allTails.Length; i++)
        {
            GlandOf(allTails[i]).SetActive(false);
            listCoroutines[i] = StartRoutine(DrawBack(allTails[i], PointOf(i)));
        }
    }

    static IEnumerable<Wait> DrawBack(SceneObject tail, SceneObject to)
    {
        var goal = to.Position;
        // The exact comparison can end the loop because MoveTowards stops on the goal and doesn't
        // pass it, and Z is taken from the goal.
        while (tail.Position != goal)
        {
            tail.Position = Maths.MoveTowards(tail.Position.XY(), goal.XY(), ReturnSpeed * Time.Delta).WithZ(goal.Z);
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Finds the tail by the parent of its gland and sends it back alone. Only when all have been
    /// shot in the same round does DrawBack play, whose end moves on to the next attack.
    /// </summary>
    void TailDie(SceneObject part)
    {
        for (var i = 0; i < allTails.Length; i++)
        {
            if (allTails[i] != part.Parent)
                continue;
            heard[i] = false;
            countTailDie++;
            listCoroutines[i].Stop();
            warnings[i].strength = 0;
            listCoroutines[i] = StartRoutine(DrawBack(allTails[i], PointOf(i)));
        }
        if (countTailDie == allTails.Length)
            anim.Trigger("DrawBack");
    }

    IEnumerable<Wait> Die()
    {
        // With the animator off, no clip goes on to call OnStartTails or OnEndTails, whose
        // StopRoutines would end this routine as well.
        anim.Enabled = false;
        foreach (var tail in allTails)
            GlandOf(tail).SetActive(false);
        Switch(thorns, false);
        Switch(blasts, true);
        yield return BlowUp(dieFxPoint.Position);
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy6);
        VibrateCamera.ActionVibrateStatic(30, 0.2f);
        foreach (var chain in chains)
            chain.Shatter();
        parentDestroy.OnDefeated(pool: true);
        parentDestroy.OnBusrtItems();
    }
}
