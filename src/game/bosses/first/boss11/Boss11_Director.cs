/*
 * Drives the deep-sea head through three phases. The routines Attack1, Attack2 and Attack3 pick
 * clips and wait for them, while events in the clips call back, through animEvents, the methods
 * that fire. Continuous volleys and the tentacles each have a routine field, by which they are
 * stopped or replaced. In the last phase Hunt and Sweep also move the head around the clips they
 * play. EndTurn and Die stop volleys one by one, so a new volley needs its own stop there if it
 * can outlast a phase.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Bosses.First;

/// <summary>
/// The deep-sea head. It throws shots out of its arms while tentacles grow around it; then tentacles strike at the ship;
/// and at last it hunts the ship with its mouth, and its tongue sweeps over the field.
/// </summary>
public sealed partial class Boss11_Director : TurnDirector
{
    const float DeathTime = 3;
    const int VolleyShots = 12, RowShots = 10;
    const float SweepSpeed = 8, HeadReturn = 80, StreamDepth = 0.5f;
    const string Ended = nameof(Boss11_AnimationEvents.OnAnimationEndedEvent);

    /// <summary>
    /// Angles in degrees that RotateHead visits in turn. From 0 at 8 degrees a second this takes
    /// 1.25, 2.5 and 1.25 seconds, 5 in all.
    /// </summary>
    static readonly float[] sweep = [-10, 10, 0];

    [Plays("Appear", ends: Ended), Plays("Idle", ends: Ended), Plays("Die", ends: Ended), Plays("DieEnd")]
    [Plays("Attack1", ends: Ended), Plays("Attack2", ends: Ended), Plays("Attack3", ends: Ended), Plays("Attack5", ends: Ended)]
    [Plays("Attack4.0", ends: Ended), Plays("Attack4.1", ends: Ended), Plays("Attack4.2", ends: Ended), Plays("Attack4.MixToIdle", ends: Ended)]
    [Plays("Attack6", ends: Ended), Plays("Attack7", ends: Ended)]
    public Animator animatorParent = null!;
    public Boss11_AnimationEvents animEvents = null!;

    public SceneObject barrel1Left = null!, barrel1Right = null!;
    public SceneObject[] allHandPoints = [];

    public Enemy_LookAtPlayer lookAtPlayer = null!;
    public SceneObject head = null!;

    /// <summary>The mouth, and the two ends of the tongue.</summary>
    public SceneObject attack5Point = null!, pointRootLaser = null!, pointEndLaser = null!;

    /// <summary>What breaks off at the end of the first and of the second phase.</summary>
    [Needs(2)] public SceneObject[] shedding = [];

    public int bltIdAttack12 = 81134, bltIdAttack3 = 80135, bltIdAttack5 = 80135;
    public int[] bltIdAttack4 = [80137, 80138], bltIdAttack41 = [80139, 80140], bltIdAttack78 = [80139, 80140];

    /// <summary>Of each kind, before the run makes it stronger.</summary>
    public float dmgBltIdAttack12 = 350, dmgBltIdAttack3 = 350, dmgBltIdAttack4 = 350, dmgBltIdAttack41 = 350, dmgBltIdAttack5 = 350, dmgBltIdAttack78 = 350;
    public Layer targetLayer;

    readonly Damager streamDamager = new();
    DirectShot volley = null!, twin = null!, single = null!;
    DirectShot[] fan = [], row = [];
    /// <summary>
    /// An empty object that Attack78 moves from place to place along the tongue, because Fire takes
    /// an object to shoot from and not a position.
    /// </summary>
    SceneObject muzzle = null!;
    Routine rotateCoroutine, attack4Coroutine, attack41Coroutine, attack78Coroutine;

    protected override bool HasFixedTrack => false;

    public override void OnCreate()
    {
        animEvents.die = Defeat;
        volley = new DirectShot(bltIdAttack12, dmgBltIdAttack12, targetLayer);
        twin = new DirectShot(bltIdAttack3, dmgBltIdAttack3, targetLayer);
        single = new DirectShot(bltIdAttack5, dmgBltIdAttack5, targetLayer);
        // Each id becomes a shot of its own with the same damage, and the volley draws one of them
        // for every bullet.
        fan = Array.ConvertAll(bltIdAttack41, id => new DirectShot(id, dmgBltIdAttack41, targetLayer));
        row = Array.ConvertAll(bltIdAttack78, id => new DirectShot(id, dmgBltIdAttack78, targetLayer));
        muzzle = new SceneObject("muzzle", Object);
    }

    /// <summary>
    /// The callbacks are in place before base.Appear starts anything. The shots they use come from
    /// OnCreate.
    /// </summary>
    public override void Appear(Action appeared)
    {
        animEvents.onHandAttack1Event = left => Attack12(left ? barrel1Left : barrel1Right, left ? -150 : 150);
        animEvents.onCallAttack3Event = OnCallAttack3Event;
        animEvents.onCallAttack5Event = OnCallAttack5Event;
        animEvents.onAttack4StartEvent = StartAttack4;
        animEvents.onAttack4EndedEvent = StopAttack4;
        animEvents.onAttack41StartEvent = StartAttack41;
        animEvents.onAttack41EndedEvent = StopAttack41;
        animEvents.onAttack78StartEvent = StartAttack78;
        animEvents.onAttack78EndedEvent = StopAttack78;
        base.Appear(appeared);
    }

    /// <summary>Scatters shots out of an arm.</summary>
    public void Attack12(SceneObject barrel, float angle)
    {
        // Twelve bullets, each turned by a whole number from -8 to 8 times 5 degrees, so up to 40
        // to either side. The left arm, at -150, covers -190 to -110.
        for (var i = 0; i < VolleyShots; i++)
            volley.Fire(barrel, angle + 5 * Chance.Range(-8, 9), Chance.Range(10f, 12f));
        Shots.Play(AllClipName.Sfx_EnemyShoot9);
    }

    public void OnCallAttack3Event() => StartRoutine(CallAttack3());

    public void OnCallAttack5Event()
    {
        single.Fire(attack5Point, attack5Point.Angle - 90, 10);
        Shots.Play(AllClipName.Sfx_EnemyShoot5);
    }

    /// <summary>
    /// Stopping this loop only ends the supply of new shots; each one already under way is moved by
    /// its own routine and goes on to the mouth.
    /// </summary>
    public void StartAttack4() => Restart(ref attack4Coroutine, Attack4Loot());
    public void StopAttack4() => attack4Coroutine.Stop();
    public void StartAttack41() => Restart(ref attack41Coroutine, Attack41());
    public void StopAttack41() => attack41Coroutine.Stop();
    public void StartAttack78() => Restart(ref attack78Coroutine, Attack78());
    public void StopAttack78() => attack78Coroutine.Stop();

    protected override void EndTurn(int turn)
    {
        StopAttack4();
        // The array has a piece for the first and the second phase only, so the check lets the
        // last phase pass without one.
        if (turn < shedding.Length)
            shedding[turn].SetActive(true);
        // The growing tentacles belong to the first phase, so they are killed only when that one
        // ends.
        if (turn != 0)
            return;
        KillTentacles();
        StopAttack41();
    }

    protected override void Die()
    {
        StopAttack41();
        StopAttack78();
        // Those that grew while it changed are still there.
        KillTentacles();
        DeathBlow();
        // "Die" is already used for the change into the second and third phases; the real end has
        // its own clip. That one names no ending event, so a timer of 3 seconds calls Defeat.
        animatorParent.Trigger("DieEnd");
        Delay(nameof(Defeat), DeathTime);
    }

    protected override IEnumerable<Wait> Attack1()
    {
        OpenHitBoxes(false);
        yield return animEvents.Play("Appear");
        SetHpSource(0);
        Restart(ref spawnTentacle, SpawnTentacle());
        while (true)
        {
            // Draws 2 or 3 idle clips, as the upper bound is left out; the second phase draws 1 or
            // 2 and so attacks more often.
            for (var left = Chance.Range(2, 4); left > 0; left--)
                yield return animEvents.Play("Idle");
            yield return animEvents.Play(OneOf("Attack1", "Attack2", "Attack3"));
        }
    }

    protected override IEnumerable<Wait> Attack2()
    {
        yield return animEvents.Play("Die");
        SetHpSource(1);
        // Takes over the field from the growing routine, which until now has kept running through
        // the change of phase.
        Restart(ref spawnTentacle, SpawnTentacle2());
        while (true)
        {
            for (var left = Chance.Range(1, 3); left > 0; left--)
                yield return animEvents.Play("Idle");
            yield return animEvents.Play(OneOf("Attack1", "Attack2", "Attack3", "Attack5"));
        }
    }

    protected override IEnumerable<Wait> Attack3()
    {
        // The striking routine is endless and would otherwise go on through the whole last phase.
        spawnTentacle.Stop();
        yield return animEvents.Play("Die");
        SetHpSource(2);
        string[] streams = ["Attack4.1", "Attack4.2"], strikes = ["Attack5", "Attack6", "Attack7"];
        while (true)
        {
            yield return animEvents.Play("Idle");
            yield return animEvents.Play("Attack4.0");
            // Both streams come in each round, in random order. Attack4.1 is played 3 or 4 times
            // while the head follows the ship, Attack4.2 once while the head sweeps.
            Shuffle(streams);
            foreach (var attack in streams)
                foreach (var wait in attack == "Attack4.1" ? Hunt(attack, Chance.Range(3, 5)) : Sweep(attack))
                    yield return wait;
            yield return animEvents.Play("Attack4.MixToIdle");
            yield return animEvents.Play("Idle");
            // Shuffling instead of drawing makes each of the three strikes come exactly once a
            // round. Only Attack5 lets the head follow the ship.
            Shuffle(strikes);
            foreach (var attack in strikes)
                if (attack == "Attack5")
                    foreach (var wait in Hunt(attack, 1))
                        yield return wait;
                else
                    yield return animEvents.Play(attack);
        }
    }

    // The head follows the ship, and comes back to its place before anything else happens.
    IEnumerable<Wait> Hunt(string clip, int times)
    {
        lookAtPlayer.StartTarget();
        for (; times > 0; times--)
            yield return animEvents.Play(clip);
        // The clip that just ended has left this flag set, so without the reset the loop below
        // would not wait for the head. It must come before LerpToDefault, whose callback raises
        // the flag again once the head is back.
        animEvents.isAnimationEnded = false;
        lookAtPlayer.StopTarget();
        lookAtPlayer.LerpToDefault(true, HeadReturn, animEvents.OnAnimationEndedEvent);
        while (!animEvents.isAnimationEnded)
            yield return Wait.Frame;
    }

    IEnumerable<Wait> Sweep(string clip)
    {
        // The clip decides how long the sweep lasts: when it ends, the turning stops, even if the
        // head has not been through all its angles.
        Restart(ref rotateCoroutine, RotateHead());
        yield return animEvents.Play(clip);
        rotateCoroutine.Stop();
    }

    IEnumerable<Wait> RotateHead()
    {
        // Brings the angle into the range around zero. A head at 350 counts as -10 and is already
        // at the first goal, instead of turning 360 degrees to get there.
        var angle = head.Angle > 180 ? head.Angle - 360 : head.Angle;
        foreach (var goal in sweep)
            while (angle != goal)
            {
                // MoveTowards lands exactly on the goal, and the angle is kept here and not read
                // back from the head, so the loop can compare for equality.
                angle = Maths.MoveTowards(angle, goal, SweepSpeed * Time.Delta);
                head.Angle = angle;
                yield return Wait.Frame;
            }
    }

    IEnumerable<Wait> CallAttack3()
    {
        // Two salvos from all the hand points, 0.04 seconds apart, straight down at 180 degrees
        // whatever way the points face.
        for (var i = 0; i < 2; i++)
        {
            foreach (var point in allHandPoints)
                twin.Fire(point, 180, 10);
            Shots.Play(AllClipName.Sfx_EnemyShoot3);
            yield return Wait.Seconds(0.04f);
        }
    }

    // Shots that rise from below the picture into the mouth.
    IEnumerable<Wait> Attack4Loot()
    {
        while (true)
        {
            var from = new Vector3(Chance.Range(-8f, 8f), Chance.Range(-12f, -10f), GameLayer.layerBullet);
            var bullet = Shots.Launch(OneOf(bltIdAttack4), from, 0, null, BulletForceType.Enemy, attack5Point, targetLayer, 8, 5,
                OnBulletNormalCollided4, null, false);
            // Every shot gets its own routine and its own speed, between 4 and 5, so they reach
            // the mouth spread out. Launch may return null, and then there is nothing to move.
            if (bullet != null)
                StartRoutine(MoveObject(bullet, attack5Point, Chance.Range(4f, 5f)));
            yield return Wait.Seconds(0.3f);
        }
    }

    void OnBulletNormalCollided4(SceneObject target, Vector3 place)
    {
        // One Damager serves all these shots, so its damage is worked out anew right before each
        // hit.
        streamDamager.damage = Enemy_Get_Datas.GetDamagePowered(dmgBltIdAttack4);
        Hits.Hurt(target, streamDamager);
    }

    static IEnumerable<Wait> MoveObject(SceneObject objMove, SceneObject target, float speed)
    {
        // One that has hit something is back in the pool already.
        while (objMove.ActiveInTree)
        {
            // Only the distance in the plane counts, since shot and mouth may lie at different
            // depths. After going back to the pool the routine must end, or it would move an
            // object that may already be in use again.
            if (Vector2.Distance(objMove.Position.XY(), target.Position.XY()) <= StreamDepth)
            {
                PoolingManager.PoolObject(objMove);
                yield break;
            }
            // Moves in the plane and puts the shot's own depth back.
            objMove.Position = Maths.MoveTowards(objMove.Position.XY(), target.Position.XY(), speed * Time.Delta).WithZ(objMove.Position.Z);
            yield return Wait.Frame;
        }
    }

    IEnumerable<Wait> Attack41()
    {
        while (true)
        {
            // Three bullets every quarter of a second, each of a randomly drawn kind and up to 45
            // degrees off the mouth's direction. The 90 taken away turns the angle of the mouth
            // object into that direction, as in OnCallAttack5Event.
            for (var i = 0; i < 3; i++)
                OneOf(fan).Fire(attack5Point, attack5Point.Angle + Chance.Range(-45, 45) - 90, Chance.Range(6, 8));
            Shots.Play(AllClipName.Sfx_EnemyShoot7);
            yield return Wait.Seconds(0.25f);
        }
    }

    // A row of shots along the tongue, each to one of its sides.
    IEnumerable<Wait> Attack78()
    {
        while (true)
        {
            for (var h = 0; h < RowShots; h++)
            {
                // Shot 0 sits at the root and shot 9 at the end, with the rest evenly between. The
                // divisor has to be a float: whole numbers would give 0 for all but the last.
                muzzle.Position = Vector3.Lerp(pointRootLaser.Position, pointEndLaser.Position, h / (RowShots - 1f));
                OneOf(row).Fire(muzzle, pointRootLaser.Angle + (Chance.Range(0, 2) == 0 ? 90 : -90), Chance.Range(4, 6));
            }
            Shots.Play(AllClipName.Sfx_EnemyShoot12);
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>
    /// Needs at least one entry; an empty array makes the index fail.
    /// </summary>
    static T OneOf<T>(params T[] all) => all[Chance.Range(0, all.Length)];

    static void Shuffle(string[] all)
    {
        // Swaps each place, from the last down, with a random one at or before it, changing the
        // array itself. Counting i in lets an entry stay where it is, which keeps all orders
        // equally likely.
        for (var i = all.Length - 1; i > 0; i--)
        {
            var other = Chance.Range(0, i + 1);
            (all[i], all[other]) = (all[other], all[i]);
        }
    }
}
