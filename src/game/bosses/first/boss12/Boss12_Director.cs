/*
 * Directs the fight through three endless sequences, Attack1 to Attack3, which play clips and wait
 * for each to end. Moments inside those clips reach the firing methods through callbacks that
 * Appear sets on animEvents. Work that runs beside a sequence, such as the spread of Attack9, the
 * minions and the split of Attack10, has routines of its own, held in fields. EndTurn and Die stop
 * these and give back pooled objects, so whatever is newly started beside a sequence must be ended
 * there too.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Bosses.First;

/// <summary>
/// The horned mask. Its hands throw fans and mark the ship for a strike; then its armour comes alive and fights along;
/// and at last it splits into a dozen masks and heals while they fly.
/// </summary>
public sealed partial class Boss12_Director : TurnDirector
{
    const float DeathTime = 2, FanSpeed = 6, AimedSpeed = 16, SpreadSpeed = 12, SpreadTime = 0.2f;
    const string Ended = nameof(Boss12_AnimationEvents.OnAnimationEndedEvent);

    /// <summary>
    /// Goes by the same index as spread, and so as bltIdAttack9: a fourth id there needs a fourth
    /// angle here.
    /// </summary>
    static readonly float[] spreadAngles = [0, -30, 30];

    [Plays("Appear", ends: Ended), Plays("Mix2", ends: Ended), Plays("Mix3", ends: Ended), Plays("Die")]
    [Plays("Idle1", ends: Ended), Plays("Idle2", ends: Ended), Plays("Idle3", ends: Ended)]
    [Plays("Attack1", ends: Ended), Plays("Attack2", ends: Ended), Plays("Attack3", ends: Ended), Plays("Attack4", ends: Ended)]
    [Plays("Attack6", ends: Ended), Plays("Attack7", ends: Ended), Plays("Attack8", ends: Ended), Plays("Attack9", ends: Ended), Plays("Attack10", ends: Ended)]
    public Animator animatorParent = null!;
    public Boss12_AnimationEvents animEvents = null!;

    /// <summary>All that is seen and hit of it.</summary>
    public SceneObject body = null!;

    /// <summary>Each child is the muzzle of one shot.</summary>
    [Needs(2)] public SceneObject[] allBananaPoints = [];
    [Needs(2)] public SceneObject[] handPoints = [];
    public SceneObject pointCircleAttack = null!, pointAttack6 = null!;

    public int bltIdAttack12 = 81135, idShootObject = 80146, bltIdAttack4 = 80147, bltIdAttack6 = 81136;
    public int[] bltIdAttack9 = [80036, 80034, 80035];

    /// <summary>Before the run makes them stronger; that of the strike stays as it is.</summary>
    public float dmgBltIdAttack12 = 350, dmgBltIdAttack6 = 400, dmgBltIdAttack9 = 800, dmgShoot = 1000;
    public Layer targetLayer;

    /// <summary>
    /// Shuffled in place by Attack3, so its order carries over from round to round.
    /// </summary>
    readonly string[] lastAttacks = ["Attack6", "Attack7", "Attack8", "Attack9"];
    DirectShot fan = null!, aimed = null!;
    DirectShot[] spread = [];
    /// <summary>
    /// The mark that still waits for its shot, or null. At most one is held at a time.
    /// </summary>
    SceneObject? shootObj;
    Routine attack9Coroutine, attack10Coroutine;

    protected override bool HasFixedTrack => false;

    public override void OnCreate()
    {
        animEvents.die = Defeat;
        // Ids, damage and layer are handed over once, here; a later change to those fields does
        // not reach the shots that are already built.
        fan = new DirectShot(bltIdAttack12, dmgBltIdAttack12, targetLayer);
        aimed = new DirectShot(bltIdAttack6, dmgBltIdAttack6, targetLayer);
        spread = Array.ConvertAll(bltIdAttack9, id => new DirectShot(id, dmgBltIdAttack9, targetLayer));
    }

    public override void Appear(Action appeared)
    {
        animEvents.onCallAttack1Event = () => Attack12(allBananaPoints[0]);
        animEvents.onCallAttack2Event = () => Attack12(allBananaPoints[1]);
        animEvents.onCallAttack3Event = () =>
        {
            Attack12(allBananaPoints[0]);
            Attack12(allBananaPoints[1]);
        };
        // The hands are crossed on purpose of the wiring: attack 1 throws from points 0 and marks
        // from hand 1, attack 2 the other way round.
        animEvents.onCallAttack1CheckEvent = () => Mark(handPoints[1]);
        animEvents.onCallAttack2CheckEvent = () => Mark(handPoints[0]);
        animEvents.onCallAttack12ShootEvent = Attack12Shoot;
        animEvents.onAttack4Event = Attack4;
        animEvents.onAttack6Event = Attack6;
        // Restart rather than start, so that two start events without an end between them leave
        // one spread running, which the end event can stop.
        animEvents.onAttack9StartEvent = () => Restart(ref attack9Coroutine, Attack9());
        animEvents.onAttack9EndEvent = () => attack9Coroutine.Stop();
        base.Appear(appeared);
    }

    /// <summary>
    /// The hit boxes are closed before the entry clip, and the first health source is set once that
    /// clip has ended. The upper bound of Chance.Range is left out, so 1 to 4 picks Attack1,
    /// Attack2 or Attack3.
    /// </summary>
    protected override IEnumerable<Wait> Attack1()
    {
        OpenHitBoxes(false);
        yield return animEvents.Play("Appear");
        SetHpSource(0);
        while (true)
        {
            yield return animEvents.Play("Idle1");
            yield return animEvents.Play("Attack" + Chance.Range(1, 4));
        }
    }

    protected override IEnumerable<Wait> Attack2()
    {
        yield return animEvents.Play("Mix2");
        SetHpSource(1);
        LaunchRockets();
        for (var i = 0; i < 3; i++)
            yield return animEvents.Play("Idle2");
        // Three idle clips give the rockets time to fly; ControlChilds then waits on its own for
        // four hits, while the loop below goes on without it.
        controlChild = StartRoutine(ControlChilds());
        while (true)
        {
            yield return animEvents.Play("Attack4");
            yield return animEvents.Play("Idle2");
            yield return animEvents.Play("Idle2");
        }
    }

    protected override IEnumerable<Wait> Attack3()
    {
        yield return animEvents.Play("Mix3");
        SetHpSource(2);
        while (true)
        {
            yield return animEvents.Play("Idle3");
            CallLastChilds();
            // Draws each of the four attacks once a round. With left = 4 and next = 1, Attack7
            // changes places with Attack9 and is played from index 3; the next draw takes from the
            // first three, which no longer hold it.
            for (var left = lastAttacks.Length; left > 0; left--)
            {
                var next = Chance.Range(0, left);
                (lastAttacks[next], lastAttacks[left - 1]) = (lastAttacks[left - 1], lastAttacks[next]);
                yield return animEvents.Play(lastAttacks[left - 1]);
            }
            StopLastChilds();
            yield return animEvents.Play("Attack10");
            // Attack10 runs as a routine of its own, so that Die can stop it through its field.
            // The callback is what lets this loop go on, and it comes after the body is back.
            var isOver = false;
            Restart(ref attack10Coroutine, Attack10(() => isOver = true));
            while (!isOver)
                yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Turns count from 0. A clip that is cut short may never send its end event, so the spread is
    /// stopped here as well.
    /// </summary>
    protected override void EndTurn(int turn)
    {
        StopMoves();
        attack9Coroutine.Stop();
        if (turn == 0)
        {
            PoolingManager.PoolObject(shootObj);
            shootObj = null;
        }
        else if (turn == 1)
            DropChilds();
    }

    /// <summary>
    /// Attack10 is stopped before the clones are dismissed, or it could add more of them
    /// afterwards. The body is switched on before the death clip, since the split hides it.
    /// </summary>
    protected override void Die()
    {
        StopLastChilds();
        attack10Coroutine.Stop();
        // It may have burned to death behind its copies.
        DismissClones();
        body.SetActive(true);
        DeathBlow();
        animatorParent.Trigger("Die");
        Delay(nameof(Defeat), DeathTime);
    }

    void Attack12(SceneObject parentPoints)
    {
        Shots.Play(AllClipName.Sfx_EnemyShoot9);
        for (var i = 0; i < parentPoints.ChildCount; i++)
        {
            var muzzle = parentPoints.Child(i);
            fan.Fire(muzzle, muzzle.Angle, FanSpeed);
        }
    }

    /// <summary>
    /// The ship is tested first, so no marker is taken from the pool when there is nobody to
    /// follow. An earlier mark that never struck goes back before the new one takes its place.
    /// </summary>
    void Mark(SceneObject hand)
    {
        if (GP_Datas.Instance.player is not { } ship || PoolingManager.GetObject(idShootObject) is not { } marker)
            return;
        PoolingManager.PoolObject(shootObj);
        shootObj = marker;
        marker.SetActive(true);
        marker.Get<Wukong_Shoot>()!.SetTarget(hand, ship, dmgShoot);
    }

    void Attack12Shoot()
    {
        // The mark returns itself to the pool after its strike, so the reference is dropped here;
        // otherwise Mark or EndTurn would pool it a second time.
        shootObj?.Get<Wukong_Shoot>()!.Shoot();
        shootObj = null;
    }

    void Attack4()
    {
        if (PoolingManager.GetObject(bltIdAttack4) is not { } staff)
            return;
        staff.Place(pointCircleAttack.Position - new Vector3(0, 0, 0.5f), ToShip(pointCircleAttack));
        // Mirrored while the ship is left of the middle. Without a ship the comparison with null
        // is false, and the scale stays 1.
        staff.Scale = new Vector2(1, GP_Datas.Instance.player?.Position.X < 0 ? -1 : 1);
        staff.SetActive(true);
    }

    void Attack6()
    {
        Shots.Play(AllClipName.Sfx_EnemyShoot5);
        aimed.Fire(pointAttack6, ToShip(pointAttack6) - 90, AimedSpeed);
    }

    /// <summary>
    /// Has no end of its own. It aims anew for each volley: without a ship the middle is -90 - 90 =
    /// -180, and the three shots go at -180, -210 and -150.
    /// </summary>
    IEnumerable<Wait> Attack9()
    {
        while (true)
        {
            Shots.Play(AllClipName.Sfx_EnemyShoot3);
            var middle = ToShip(pointAttack6) - 90;
            for (var i = 0; i < spread.Length; i++)
                spread[i].Fire(pointAttack6, middle + spreadAngles[i], SpreadSpeed);
            yield return Wait.Seconds(SpreadTime);
        }
    }

    /// <summary>
    /// Without a ship the answer is -90, so callers need no test. Shots take this angle less 90,
    /// the staff of Attack4 takes it as it is.
    /// </summary>
    static float ToShip(SceneObject from) => GP_Datas.Instance.player is { } ship ? Maths.AngleOf((ship.Position - from.Position).XY()) : -90;
}
