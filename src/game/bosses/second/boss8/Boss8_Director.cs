/*
 * Runs the three turns of the meteor lord: arms that aim and fire by turns, fans of meteors with
 * droids, and lightning with thorns. The routines start clips, and events of the clips switch the
 * droids and set isFlashAttack and isIdle, which Attack3 waits on. Thorns are gathered in
 * listBulletRandom, shown for a moment and then launched together. The flash and the waiting
 * thorns come from pools, so Die has to give them back once the routines that handle them stop.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Bosses.Second;

/// <summary>
/// The meteor lord. Two huge arms fire by turns behind rings of meteors; without them it sends its droids and fans of
/// bolts; at last it becomes lightning that races over the field, and fills the air with thorns.
/// </summary>
public sealed class Boss8_Director : TurnDirector
{
    const int Thorn = 80102, Mark = 90028, Flash = 90029;
    const int Fans = 3, Trips = 4, Thorns = 15;
    const float AppearTime = 4, AimTime = 1, ArmTime = 3.25f, ArmPause = 1, ArmReturn = 160;
    const float FanGap = 2, FlashWarning = 1, FlashSpeed = 60, ThornDelay = 1.28f, ThornGap = 1.68f;
    const float ThornSide = 4.5f, ThornDepth = 5, ThornHold = 1, ThornSpeed = 6, ThornLife = 5, ThornDamage = 300;
    const string Ended = nameof(Boss8_AnimationEvents.OnAttackEnded);

    /// <summary>
    /// The last stop of each way of the lightning. Its Z is used for the other points too, so the
    /// flash stays at one depth.
    /// </summary>
    static readonly Vector3 flashEnd = new(0, 5.376f, 4);
    static readonly string[] idleAttacks = ["Attack4.2", "Attack4.3", "Attack4.4"];

    [Plays("Appear"), Plays("Attack2HasMix", ends: Ended), Plays("Attack2", ends: Ended), Plays("Attack2.1", ends: Ended)]
    [Plays("Attack2.2", ends: Ended), Plays("Attack3HasMix", ends: Ended), Plays("Attack3", ends: Ended), Plays("Attack4.2", ends: Ended)]
    [Plays("Attack4.3", ends: Ended), Plays("Attack4.4", ends: Ended), Plays("Die", ends: nameof(Boss8_AnimationEvents.OnDie))]
    public Animator animatorParent = null!;

    public Boss8_AnimationEvents animEvents = null!;

    /// <summary>The right arm, then the left one.</summary>
    [Needs(2)] public SceneObject[] allGunCanHitTurn1 = [];
    public SceneObject[] allGunCanHitTurn2 = [], allGunCanHitTurn3 = [];

    [Plays("Attack")] public Animator gunHandL = null!, gunHandR = null!;
    public Gun_Attack gunHandLAttack = null!, gunHandRAttack = null!;

    /// <summary>What is left of an arm.</summary>
    public SceneObject gunHandLStatic = null!, gunHandRStatic = null!;
    public Enemy_LookAtPlayer gunLLookAt = null!, gunRLookAt = null!;

    /// <summary>The rings of the first turn, and what fires fans and lightning.</summary>
    public Boss8_Spawner[] allMeteorSpawners = [];
    public Boss8_Spawner meteorAttack = null!;

    /// <summary>Guns and aimers of the droids, in their order.</summary>
    public Gun_Attack[] droidAttacks = [];
    public Enemy_LookAtPlayer[] droidLookAt = [];

    /// <summary>Each child is a way of the lightning; its children are the points.</summary>
    public SceneObject parentPoints = null!;
    public Layer targetLayer;


    /// <summary>Thorns that show themselves and don't fly yet.</summary>
    readonly List<SceneObject> listBulletRandom = [];
    readonly Damager bltDamager = new();
    SceneObject? flash;
    /// <summary>
    /// Both are set by clip events. OnAttack4IdleStop clears isIdle, while isFlashAttack is cleared
    /// by Attack3 when a trip is over.
    /// </summary>
    bool isIdle, isFlashAttack;

    public override void OnCreate()
    {
        animEvents.die = Defeat;
        // Aimers and droid guns rest from the start; Attack1 wakes the aimers, and clip events
        // wake the droids.
        gunLLookAt.Enabled = gunRLookAt.Enabled = false;
        foreach (var gun in droidAttacks)
            gun.Enabled = false;
    }

    public override void Appear(Action appeared)
    {
        animEvents.onDroidAttack = OnDroidAttack;
        animEvents.onDroidStopAttack = OnDroidStopAttack;
        animEvents.onFlashAim = meteorAttack.AimFlash;
        animEvents.onFlashAttack = OnFlashAttack;
        animEvents.onAttack4IdleStart = OnAttack4IdleStart;
        animEvents.onAttack4IdleStop = OnAttack4IdleStop;
        base.Appear(appeared);
    }

    public void OnDroidAttack() => SetDroidAttack(true);
    public void OnDroidStopAttack() => SetDroidAttack(false);
    public void OnAttack4IdleStart() => isIdle = true;
    public void OnAttack4IdleStop() => isIdle = false;

    public void OnFlashAttack()
    {
        // Releases Attack3, which then picks a way and marks it.
        isFlashAttack = true;
        meteorAttack.FlashAttack();
    }

    public override void OnGunDie(SceneObject part)
    {
        // Asked before the base handles the death, so that countTurn still stands for the turn in
        // which the part fell. Entry 0 is the right arm.
        if (countTurn == 0)
            LoseArm(part == allGunCanHitTurn1[0]);
        base.OnGunDie(part);
    }

    protected override IEnumerable<Wait> Attack1()
    {
        animatorParent.Trigger("Appear");
        yield return Wait.Seconds(AppearTime);
        gunLLookAt.Enabled = gunRLookAt.Enabled = true;
        // The left arm goes first, so the right one has to hold still until its turn.
        gunRLookAt.StopTarget();
        foreach (var ring in allMeteorSpawners)
            ring.SetActive(true);
        ArmGuns(allGunCanHitTurn1);

        // A full go of one arm takes 1 + 3.25 + 1 = 5.25 seconds. The arm can fall during any of
        // the waits, so its life is checked again after each of the first two, before it fires or
        // swings back.
        for (var left = true; ; left = !left)
        {
            var arm = allGunCanHitTurn1[left ? 1 : 0].Get<IAlive>()!;
            var aimer = left ? gunLLookAt : gunRLookAt;
            // Keeps the loop from spinning within one frame when both arms are dead, since the
            // continue below would then skip all other waits.
            yield return Wait.Frame;
            if (!arm.IsAlive())
                continue;
            aimer.StartTarget();
            yield return Wait.Seconds(AimTime);
            if (!arm.IsAlive())
                continue;
            (left ? gunHandL : gunHandR).Trigger("Attack");
            yield return Wait.Seconds(ArmTime);
            if (!arm.IsAlive())
                continue;
            aimer.LerpToDefault(false, ArmReturn, null);
            yield return Wait.Seconds(ArmPause);
        }
    }

    void LoseArm(bool right)
    {
        var (arm, gun, aimer, wreck) = right ? (gunHandR, gunHandRAttack, gunRLookAt, gunHandRStatic) : (gunHandL, gunHandLAttack, gunLLookAt, gunHandLStatic);
        arm.Enabled = gun.Enabled = false;
        // The aimer stays on while it swings the arm back. Only when that is done does the wreck
        // take the place of the arm, so the change happens in the rest position.
        aimer.LerpToDefault(false, ArmReturn, () =>
        {
            aimer.Enabled = false;
            wreck.SetActive(true);
            arm.SetActive(false);
        });
    }

    protected override IEnumerable<Wait> Attack2()
    {
        ArmGuns(allGunCanHitTurn2);
        // Not waited for here, so that the fans can start a second into the clip; the loop below
        // waits for its end.
        animEvents.Play("Attack2HasMix");
        yield return Wait.Seconds(1);
        StartRoutine(MeteorAttack());
        while (!animEvents.isAnimationEnded)
            yield return Wait.Frame;
        while (true)
        {
            // The range gives 0 to 4, so Attack2.2 comes in two cases of five.
            yield return animEvents.Play(Chance.Range(0, 5) < 2 ? "Attack2.2" : "Attack2.1");
            // The clip starts with the call and the yield below only waits for it, which lets the
            // fans run alongside.
            var attacked = animEvents.Play("Attack2");
            StartRoutine(MeteorAttack());
            yield return attacked;
        }
    }

    IEnumerable<Wait> MeteorAttack()
    {
        for (var i = 0; i < Fans; i++)
        {
            // The fan is a routine of meteorAttack and not of this director, which is why Die
            // switches that object off besides stopping its own routines.
            meteorAttack.StartRoutine(meteorAttack.MeteorAttack());
            yield return Wait.Seconds(FanGap);
        }
    }

    void SetDroidAttack(bool active)
    {
        // Guns, aimers and the parts of the second turn are matched by index, so the three arrays
        // must keep the same order, with a part and an aimer for each gun.
        for (var i = 0; i < droidAttacks.Length; i++)
        {
            if (!allGunCanHitTurn2[i].Get<IAlive>()!.IsAlive())
                continue;
            droidAttacks[i].Enabled = active;
            if (active)
                droidLookAt[i].StartTarget();
            else
                droidLookAt[i].LerpToDefault();
        }
    }

    protected override IEnumerable<Wait> Attack3()
    {
        // What it was doing when the last droid fell comes to its end first.
        while (!animEvents.isAnimationEnded)
            yield return Wait.Frame;
        ArmGuns(allGunCanHitTurn3);
        while (true)
        {
            // One round is four trips of lightning followed by the three idle attacks. Only the
            // first trip uses the clip with the mix.
            for (var trip = 0; trip < Trips; trip++)
            {
                animatorParent.Trigger(trip == 0 ? "Attack3HasMix" : "Attack3");
                // Holds until the clip calls OnFlashAttack, so the clip decides when the warning
                // begins.
                while (!isFlashAttack)
                    yield return Wait.Frame;
                var way = parentPoints.Child(Chance.Range(0, parentPoints.ChildCount));
                MarkWay(way);
                yield return Wait.Seconds(FlashWarning);

                flash = Effects.Show(Flash, PointOf(way, 0));
                // The index runs one past the last child, where PointOf gives flashEnd. With three
                // children the flash starts at 0 and goes to 1, 2 and flashEnd. If no flash was to
                // be had, the trip ends at once.
                for (var i = 1; flash != null && i <= way.ChildCount; i++)
                    while (flash.Position != PointOf(way, i))
                    {
                        flash.Position = Maths.MoveTowards(flash.Position, PointOf(way, i), FlashSpeed * Time.Delta);
                        yield return Wait.Frame;
                    }
                EndFlash();
                // Cleared at the end of the trip, so that the next one waits for a new event.
                isFlashAttack = false;
            }

            foreach (var attack in idleAttacks)
            {
                // Not waited for at once, because thorns come during the clip: the first batch
                // after 1.28 seconds, the second after 2.96.
                animEvents.Play(attack);
                yield return Wait.Seconds(ThornDelay);
                StartRoutine(AttackRandomBullet());
                yield return Wait.Seconds(ThornGap);
                StartRoutine(AttackRandomBullet());
                yield return Wait.Seconds(ThornGap);
                // The next clip needs both: the end of this one, and the idle phase closed by its
                // own event.
                while (!animEvents.isAnimationEnded || isIdle)
                    yield return Wait.Frame;
            }
        }
    }

    /// <summary>Behind the last point of each way lies the place of the boss.</summary>
    static Vector3 PointOf(SceneObject way, int index) => index < way.ChildCount ? way.Child(index).Position with { Z = flashEnd.Z } : flashEnd;

    // Each mark looks back to the one before it, so that the whole way can be read.
    static void MarkWay(SceneObject way)
    {
        // Starts at 1 because each mark covers the stretch that ends at its point. Three children
        // give three marks, the last of them at flashEnd.
        for (var i = 1; i <= way.ChildCount; i++)
        {
            var (from, to) = (PointOf(way, i - 1), PointOf(way, i));
            if (PoolingManager.GetObject(Mark, to, Maths.AngleOf((from - to).XY())) is not { } mark)
                continue;
            mark.Get<WarningLine>()!.length = Vector3.Distance(from, to);
            mark.SetActive(true);
        }
    }

    IEnumerable<Wait> AttackRandomBullet()
    {
        for (var i = 0; i < Thorns; i++)
        {
            // X is any value between -4.5 and 4.5. Y comes from whole numbers -4 to 1 and is
            // doubled, so it is one of -8, -6 and so on up to 2. The angle is -90, -180 or -270.
            var place = new Vector3(Chance.Range(-ThornSide, ThornSide), 2 * Chance.Range(-4, 2), ThornDepth);
            if (PoolingManager.GetObject(Thorn, place, -90 * Chance.Range(1, 4)) is not { } thorn)
                continue;
            // It waits for its real launch, but is known as the enemy's already.
            thorn.Get<IBullet>()!.SetBullet(BulletForceType.Enemy, null, default, 0, ThornLife, thorn.Angle, null, null, false);
            thorn.SetActive(true);
            listBulletRandom.Add(thorn);
        }
        // The hold of 1 second is shorter than ThornGap, 1.68, so the list is empty again before
        // the next batch fills it. A longer hold would mix the batches.
        yield return Wait.Seconds(ThornHold);
        // A thorn that was switched off during the hold is passed over. The others get their
        // second SetBullet, now with speed, target layer and callback.
        foreach (var thorn in listBulletRandom)
            if (thorn.ActiveSelf)
                thorn.Get<IBullet>()!.SetBullet(BulletForceType.Enemy, null, targetLayer, ThornSpeed, ThornLife, thorn.Angle,
                    OnBulletNormalCollided, null, false);
        listBulletRandom.Clear();
    }

    public void OnBulletNormalCollided(SceneObject target, Vector3 place)
    {
        bltDamager.damage = Enemy_Get_Datas.GetDamagePowered(ThornDamage);
        Hits.Hurt(target, bltDamager);
    }

    void EndFlash()
    {
        PoolingManager.PoolObject(flash);
        // Forgotten once pooled, so that Die can't give back the same flash again after a trip has
        // ended.
        flash = null;
    }

    /// <summary>
    /// Only the first turn leaves something running that has to be ended here, the rings of
    /// meteors.
    /// </summary>
    protected override void EndTurn(int turn)
    {
        if (turn != 0)
            return;
        foreach (var ring in allMeteorSpawners)
            ring.StopSpawn();
    }

    protected override void Die()
    {
        // These still wait for a launch that won't come, as the routine is stopped below. Thorns
        // in flight have left the list and aren't touched.
        foreach (var thorn in listBulletRandom)
            PoolingManager.PoolObject(thorn);
        listBulletRandom.Clear();
        EndFlash();
        meteorAttack.SetActive(false);
        StopRoutines();
        DeathBlow();
        animatorParent.Trigger("Die");
    }
}
