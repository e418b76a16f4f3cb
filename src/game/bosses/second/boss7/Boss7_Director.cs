/*
 * Runs the stomper's three turns, with clips and director working hand in hand. Attack routines
 * start clips through animEvents, and the clips call back to move jumpState, send waves and
 * release the waits. OnAppeared first runs Arrive, which stops the map and ties the boss to it,
 * and only then lets the base go on. Waves and rockets run in routines of their own beside the
 * attacks. Die stops them all, clears the field and sets the map going again.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Bosses.Second;

/// <summary>
/// The stomper. The ground stands still while it fights: it jumps, sends waves out from under its front feet,
/// and at last lets rockets rain.
/// </summary>
public sealed class Boss7_Director : TurnDirector
{
    const int LandingCircle = 90025, Rocket = 80091;
    /// <summary>
    /// A wave runs 16 units at 8 a second, which takes 2 seconds, and rests for 2 more. These 4
    /// seconds stay below the life time of 5 that StompWave sets, so a longer way needs a longer
    /// life there.
    /// </summary>
    const float WaveWay = 16, WaveSpeed = 8, WaveRest = 2;
    /// <summary>
    /// A volley takes 24 * 0.08 + 0.6 = 2.52 seconds, so a rain of two lasts about 7 seconds with
    /// its delay.
    /// </summary>
    const float RainDelay = 2, RocketPause = 0.08f, VolleyPause = 0.6f, RainHeight = 12, RocketLife = 5, RocketDamage = 1000, Down = -180;
    const int Volleys = 2, RocketsOfVolley = 24, RainLeft = -8, RainRight = 8;
    const string Ended = nameof(Boss7_AnimationEvents.OnAttackEnded);

    /// <summary>Where a jump is.</summary>
    const int Grounded = -1, InAir = 1, Landed = 2;

    [Plays("Appear"), Plays("Attack2", ends: Ended), Plays("Attack2L", ends: Ended), Plays("Attack2R", ends: Ended)]
    [Plays("AttackMix", ends: Ended), Plays("Jump1", ends: nameof(Boss7_AnimationEvents.OnJumpEnded))]
    [Plays("Jump3", ends: nameof(Boss7_AnimationEvents.OnJumpEnded)), Plays("Attack3", ends: Ended)]
    [Plays("Die", ends: nameof(Boss7_AnimationEvents.OnDie))]
    public Animator animatorParent = null!;

    public Boss7_AnimationEvents animEvents = null!;
    public SceneObject[] allGunCanHitTurn1 = [], allGunCanHitTurn2 = [], allGunCanHitTurn3 = [];

    /// <summary>Burns on the body from its death on.</summary>
    public SceneObject dieFx = null!;

    /// <summary>-1 on the ground, 1 in the air, 2 landed, until the jump has ended.</summary>
    public int jumpState = Grounded;

    /// <summary>Their children say where waves start, and which way they run.</summary>
    public SceneObject pointStompingLeft = null!, pointStompingRight = null!;
    public SceneObject pointCircle = null!;

    /// <summary>One of them fires along in the last turn.</summary>
    [Needs(2)] public SceneObject[] gunAttackRandom = [];

    /// <summary>What the rockets hit.</summary>
    public Layer targetLayer;
    public float bltSpeed = 8;

    /// <summary>
    /// Waves that are out now. Die needs the list, because the routines that would put them back
    /// are stopped there.
    /// </summary>
    readonly List<SceneObject> waves = [];
    readonly Damager rocketDamager = new();
    Action<SceneObject, Vector3>? rocketCollided, rocketDestroyed;
    /// <summary>
    /// The director's own copy of the animator's IsMix, flipped by OnMixDone.
    /// </summary>
    bool inMix;

    public override void OnCreate()
    {
        animEvents.die = Defeat;
        animEvents.dieFx = DefeatFx;
    }

    public override void Appear(Action appeared)
    {
        // The callbacks of the fight are set before base.Appear, so that clips of the entrance
        // find them in place.
        animEvents.onJumpStart = OnJumpStart;
        animEvents.onJumpDown = OnJumpDown;
        animEvents.onJumpEnded = OnJumpEnded;
        animEvents.onStompingLeft = OnStompingLeft;
        animEvents.onStompingRight = OnStompingRight;
        animEvents.onMixDone = OnMixDone;
        base.Appear(appeared);
    }

    /// <summary>
    /// Ends the burning and reports the defeat. The items have their own moment, in DefeatFx, which
    /// the clip calls.
    /// </summary>
    protected override void OnDefeat()
    {
        dieFx.SetActive(false);
        parentDestroy.OnDefeated(pool: false);
    }

    public void DefeatFx()
    {
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);
        VibrateCamera.ActionVibrateStatic(10, 0.2f);
        parentDestroy.OnBusrtItems();
    }

    public void OnJumpStart() => jumpState = InAir;

    public void OnJumpDown()
    {
        PoolingManager.GetObject(LandingCircle, pointCircle.Position)?.SetActive(true);
        jumpState = Landed;
    }

    public void OnJumpEnded()
    {
        // The jump clips end with this event and not with OnAttackEnded, so the wait for a played
        // jump has to be released here.
        animEvents.isAnimationEnded = true;
        jumpState = Grounded;
    }

    public void OnStompingLeft() => Stomp(pointStompingLeft);
    public void OnStompingRight() => Stomp(pointStompingRight);

    public void OnMixDone()
    {
        // Each call turns the state round: the first sets IsMix, the second clears it. The number
        // of calls therefore matters.
        inMix = !inMix;
        animatorParent.SetBool("IsMix", inMix);
    }

    /// <summary>
    /// The base is not called here but at the end of Arrive, so that the turns wait for the ground
    /// to stop.
    /// </summary>
    protected override void OnAppeared() => StartRoutine(Arrive());

    // The ground comes to a stop and carries the boss from now on; its steps are felt before it is seen.
    IEnumerable<Wait> Arrive()
    {
        if (Exists(MapController.Instance))
        {
            var map = MapController.Instance!;
            for (var speed = 1f; speed > 0;)
            {
                // Time.Delta is taken off a speed of 1, so the map slows down over about a second.
                speed -= Time.Delta;
                map.multipleSpeed = speed;
                yield return Wait.Frame;
            }
            // Done once the map stands still, so the boss isn't dragged along by the scrolling.
            // Without a map the steps below still run.
            Object.SetParent(map.parentMaps);
            map.Enabled = false;
        }
        yield return Wait.Seconds(1);
        VibrateCamera.ActionVibrateStatic(15, 0.1f);
        yield return Wait.Seconds(1.5f);
        VibrateCamera.ActionVibrateStatic(15, 0.1f);
        yield return Wait.Seconds(1);
        base.OnAppeared();
    }

    protected override IEnumerable<Wait> Attack1()
    {
        animatorParent.Trigger("Appear");
        yield return Wait.Seconds(1);
        ArmGuns(allGunCanHitTurn1);
        while (true)
        {
            // Follows one jump through its states: the guns go silent in the air and fire again
            // when the jump has ended, not yet when it lands.
            while (jumpState != InAir)
                yield return Wait.Frame;
            SwitchLivingGuns(false);
            while (jumpState != Landed)
                yield return Wait.Frame;
            while (jumpState != Grounded)
                yield return Wait.Frame;
            SwitchLivingGuns(true);
        }
    }

    protected override IEnumerable<Wait> Attack2()
    {
        ArmGuns(allGunCanHitTurn2);
        // It comes down before it does anything else.
        while (jumpState != Grounded)
            yield return Wait.Frame;
        // Repeats one or two Attack2, two stomps to random sides, and a jump between two
        // AttackMix.
        while (true)
        {
            for (var left = Chance.Range(1, 3); left > 0; left--)
                yield return animEvents.Play("Attack2");
            yield return animEvents.Play(OneOf("Attack2L", "Attack2R"));
            yield return animEvents.Play(OneOf("Attack2L", "Attack2R"));
            yield return animEvents.Play("AttackMix");
            yield return animEvents.Play(OneOf("Jump1", "Jump3"));
            yield return animEvents.Play("AttackMix");
        }
    }

    protected override IEnumerable<Wait> Attack3()
    {
        ArmGuns(allGunCanHitTurn3);
        // Lets the clip that was running when the second turn ended play out before a new one is
        // triggered.
        while (!animEvents.isAnimationEnded)
            yield return Wait.Frame;
        while (true)
        {
            // Exactly one of the two guns is on in each round, with even odds.
            var first = Chance.Range(0f, 1f) < 0.5f;
            gunAttackRandom[0].SetActive(first);
            gunAttackRandom[1].SetActive(!first);
            yield return animEvents.Play("Attack2");
            yield return animEvents.Play(OneOf("Jump1", "Jump3"));
            // Not waited for: the rain lasts about 7 seconds and can run on into the clips that
            // follow.
            StartRoutine(AttackRockets());
            yield return animEvents.Play("Attack3");
            yield return animEvents.Play("AttackMix");
        }
    }

    IEnumerable<Wait> AttackRockets()
    {
        yield return Wait.Seconds(RainDelay);
        rocketDamager.damage = Enemy_Get_Datas.GetDamagePowered(RocketDamage);
        for (var volley = 0; volley < Volleys; volley++)
        {
            for (var i = 0; i < RocketsOfVolley; i++)
            {
                // The ranges are whole numbers without their upper end, so rockets start at X from
                // -8 to 7. The two callbacks are made once and kept, which spares new delegates
                // for each rocket.
                Shots.Launch(Rocket, new Vector3(Chance.Range(RainLeft, RainRight), RainHeight, GameLayer.layerBullet), Down, null, BulletForceType.Enemy,
                    null, targetLayer, bltSpeed, RocketLife, rocketCollided ??= OnBulletNormalCollided, rocketDestroyed ??= OnBulletNormalDestroyed, false);
                yield return Wait.Seconds(RocketPause);
            }
            yield return Wait.Seconds(VolleyPause);
        }
    }

    void OnBulletNormalCollided(SceneObject hit, Vector3 place) => Hits.Hurt(hit, rocketDamager);
    void OnBulletNormalDestroyed(SceneObject bullet, Vector3 place) { }

    /// <summary>
    /// Starts one routine for each child, so all waves of a foot run at the same time, each 16
    /// units to the right as its point is turned.
    /// </summary>
    void Stomp(SceneObject points)
    {
        for (var i = 0; i < points.ChildCount; i++)
        {
            var point = points.Child(i);
            StartRoutine(MoveStompingEffect(point.Position, point.Position + (Maths.Right(point.Angle) * WaveWay).WithZ(), point.Angle));
        }
    }

    IEnumerable<Wait> MoveStompingEffect(Vector3 start, Vector3 end, float angle)
    {
        // When the pool gives nothing, this wave is left out and the others still run.
        if (PoolingManager.GetObject(StompWave.Id, start, angle - 90) is not { } wave)
            yield break;
        wave.SetActive(true);
        waves.Add(wave);
        var crest = wave.GetInChildren<Collider>()!;
        // A pooled wave may come back from an earlier run, at the end of which its collider was
        // switched off.
        crest.Enabled = true;
        while (!Maths.Same(wave.Position, end))
        {
            wave.Position = Maths.MoveTowards(wave.Position, end, WaveSpeed * Time.Delta);
            yield return Wait.Frame;
        }
        // From here on the wave can be seen but no longer hits, until it goes back to the pool.
        crest.Enabled = false;
        yield return Wait.Seconds(WaveRest);
        // Taken off the list before it is pooled, so that Die can't pool it a second time.
        waves.Remove(wave);
        PoolingManager.PoolObject(wave);
    }

    protected override void Die()
    {
        // Comes first, so that no attack, rain or wave routine goes on while the field is cleared.
        StopRoutines();
        // Nothing moves them any more, and a trap that stands still would be unfair.
        foreach (var wave in waves)
            PoolingManager.PoolObject(wave);
        waves.Clear();
        Switch(gunAttackRandom, false);
        VibrateCamera.ActionVibrateStatic(50, 0.1f);
        animatorParent.Trigger("Die");
        dieFx.SetActive(true);
        if (!Exists(MapController.Instance))
            return;
        // Undoes what Arrive did to the map: it runs again, at full speed.
        MapController.Instance!.Enabled = true;
        MapController.Instance.multipleSpeed = 1;
    }

    static string OneOf(string first, string second) => Chance.Range(0f, 1f) < 0.5f ? first : second;

    /// <summary>
    /// Guns that are already dead are passed over, so a landing doesn't switch them on again.
    /// </summary>
    void SwitchLivingGuns(bool on)
    {
        foreach (var gun in allGunCanHitTurn1)
            if (gun.Get<IAlive>()!.IsAlive())
                gun.GetInChildren<Gun_Attack>()!.Enabled = on;
    }
}
