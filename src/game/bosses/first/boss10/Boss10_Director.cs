/*
 * Runs the knight's fight as a loop between routines and clips. Attack1, Attack2 and Attack3 are
 * endless routines that choose a clip and wait for its end; events inside the clip come back
 * through animEvents to the methods wired in Appear, and these fire the shots built in OnCreate.
 * Volleys that last for a stretch of a clip are kept in routine fields, so that the matching end
 * event can stop them. EndTurn cuts off whatever a phase still has running, and Die leads to
 * Defeat after a delay.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Bosses.First;

/// <summary>
/// The knight in three shells. Each shell that breaks sets a slimmer and faster one free: first it fires from its
/// fists, then with both hands and rings, and at last it sprays, throws knives and charges at the ship.
/// </summary>
public sealed class Boss10_Director : TurnDirector
{
    const int Ring = 90044, Rings = 3;
    const float RingGap = 0.5f, DeathTime = 2;
    /// <summary>
    /// Index of "Attack11.1" in attacks3, the clip that the charge runs beside. Whoever reorders
    /// that array must change this number too.
    /// </summary>
    const int Strike = 2;
    const string Ended = nameof(Boss10_AnimationEvents.OnAnimationEndedEvent);

    static readonly string[] attacks2 = ["Attack4", "Attack5", "Attack7"], attacks3 = ["Attack8", "Attack9", "Attack11.1", "Attack10"];

    [Plays("Appear", ends: Ended), Plays("Mix1", ends: Ended), Plays("Attack1", ends: Ended), Plays("Attack2", ends: Ended)]
    [Plays("Attack3", ends: Ended), Plays("Transform2", ends: Ended), Plays("Attack4", ends: Ended), Plays("Attack5", ends: Ended)]
    [Plays("Attack6", ends: Ended), Plays("Attack7", ends: Ended), Plays("Transform3", ends: Ended), Plays("Attack8", ends: Ended)]
    [Plays("Attack9", ends: Ended), Plays("Attack10", ends: Ended), Plays("Attack11.1", ends: Ended), Plays("Die")]
    public Animator animatorParent = null!;

    public Boss10_AnimationEvents animEvents = null!;
    public Boss10_Strike strike = null!;

    /// <summary>Each carries a beam.</summary>
    public SceneObject[] laserGuns = [];
    public float laserDamage = 50;

    /// <summary>Muzzles of the fists and of the knives, and where the rings come from.</summary>
    public SceneObject barrel1Left = null!, barrel1Right = null!, knifeLeft = null!, knifeRight = null!, circlePoint = null!;

    /// <summary>Muzzles that fire together; that take turns; and groups that take turns.</summary>
    public SceneObject[] allHandPoints = [], allHand8Points = [], allHand9Points = [];

    public int bltIdAttack1TwoHandBig = 80130, bltIdAttack1TwoHandSmall = 81125, bltIdAttack23 = 81126, bltIdAttack4TwoHand = 81127;
    public int bltIdAttack8 = 81128, bltIdAttack9 = 81128, bltIdAttackKnife = 80129;

    /// <summary>Of each kind, before the run makes it stronger.</summary>
    public float dmgBltIdAttack1TwoHandBig = 350, dmgBltIdAttack1TwoHandSmall = 350, dmgBltIdAttack23 = 350, dmgBltIdAttack4TwoHand = 350;
    public float dmgBltIdAttack8 = 350, dmgBltIdAttack9 = 350, dmgBltIdAttackKnife = 350;
    public Layer targetLayer;

    DirectShot big = null!, small = null!, burst = null!, volley = null!, spray = null!, fan = null!, knife = null!;
    Routine twoHandAttackCoroutine, attack8Coroutine, attack9Coroutine;

    protected override bool HasFixedTrack => false;

    /// <summary>
    /// The ids and damages are read once, here, so changing one of those fields later does not
    /// reach a shot already built. The callbacks wired in Appear rely on these shots.
    /// </summary>
    public override void OnCreate()
    {
        animEvents.die = Defeat;
        LoadBeams(laserGuns, laserDamage);
        big = new DirectShot(bltIdAttack1TwoHandBig, dmgBltIdAttack1TwoHandBig, targetLayer);
        small = new DirectShot(bltIdAttack1TwoHandSmall, dmgBltIdAttack1TwoHandSmall, targetLayer);
        burst = new DirectShot(bltIdAttack23, dmgBltIdAttack23, targetLayer);
        volley = new DirectShot(bltIdAttack4TwoHand, dmgBltIdAttack4TwoHand, targetLayer);
        spray = new DirectShot(bltIdAttack8, dmgBltIdAttack8, targetLayer);
        fan = new DirectShot(bltIdAttack9, dmgBltIdAttack9, targetLayer);
        knife = new DirectShot(bltIdAttackKnife, dmgBltIdAttackKnife, targetLayer);
    }

    /// <summary>
    /// Sets the callbacks before base.Appear, so that whatever it starts already finds them. They
    /// are assigned and not added, so a second call does not double the shots.
    /// </summary>
    public override void Appear(Action appeared)
    {
        animEvents.onHandAttackEvent = left => Attack23Shoot(left ? barrel1Left : barrel1Right, left ? -150 : 150);
        animEvents.onHandAttack1Event = left => StartRoutine(HandShot(left ? barrel1Left : barrel1Right));
        animEvents.on2HandAttackStartEvent = StartAttackTwoHands;
        animEvents.on2HandAttackEndedEvent = StopAttackTwoHands;
        animEvents.onAttack8StartEvent = StartAttack8;
        animEvents.onAttack8EndedEvent = StopAttack8;
        animEvents.onAttack9StartEvent = StartAttack9;
        animEvents.onAttack9EndedEvent = StopAttack9;
        animEvents.onKnifeLeft = KnifeAttackLeft;
        animEvents.onKnifeRight = KnifeAttackRight;
        animEvents.onCircleAttackEvent = AttackCircle;
        base.Appear(appeared);
    }

    /// <summary>Scatters some bullets out of a fist.</summary>
    public void Attack23Shoot(SceneObject barrel, float angle)
    {
        // The offset is a whole number from -10 to 10 times 5 degrees, so the six bullets spread
        // up to 50 degrees to either side. The left fist, at -150, covers -200 to -100.
        for (var i = 0; i < 6; i++)
            burst.Fire(barrel, angle + 5 * Chance.Range(-10, 11), Chance.Range(14f, 20f));
        Shots.Play(AllClipName.Sfx_EnemyShoot9);
    }

    /// <summary>
    /// The field is the handle by which the end event stops the endless loop. If a clip raised only
    /// the start event, the volleys would go on until EndTurn.
    /// </summary>
    public void StartAttackTwoHands() => Restart(ref twoHandAttackCoroutine, TwoHandAttack());
    public void StopAttackTwoHands() => twoHandAttackCoroutine.Stop();
    public void StartAttack8() => Restart(ref attack8Coroutine, Attack8());
    public void StopAttack8() => attack8Coroutine.Stop();
    public void StartAttack9() => Restart(ref attack9Coroutine, Attack9());
    public void StopAttack9() => attack9Coroutine.Stop();
    public void KnifeAttackLeft() => KnifeAttack(knifeLeft);
    public void KnifeAttackRight() => KnifeAttack(knifeRight);

    public void KnifeAttack(SceneObject barrel)
    {
        knife.Fire(barrel, barrel.Angle, 8);
        Shots.Play(AllClipName.Sfx_EnemyShoot12);
    }

    public void AttackCircle() => StartRoutine(AttackBulletCircle());

    protected override IEnumerable<Wait> Attack1()
    {
        // This call comes before the entrance clip, while health source 0 is chosen only after
        // that clip has ended. The later phases likewise change their source after the
        // transformation clip.
        OpenHitBoxes(false);
        yield return animEvents.Play("Appear");
        SetHpSource(0);
        yield return animEvents.Play(Scatter());
        // Two shots between two scatterings, and a pause before each, the later ones longer.
        for (var step = 1; ; step = (step + 1) % 3)
        {
            // Step 1 plays Mix1 once and then Attack1, step 2 plays it twice and then Attack1,
            // step 0 twice and then a scattering. After that the round starts again at step 1 with
            // the short pause.
            for (var pause = step == 1 ? 1 : 2; pause > 0; pause--)
                yield return animEvents.Play("Mix1");
            yield return animEvents.Play(step == 0 ? Scatter() : "Attack1");
        }
    }

    static string Scatter() => Chance.Range(0, 10) < 5 ? "Attack2" : "Attack3";

    protected override IEnumerable<Wait> Attack2()
    {
        yield return animEvents.Play("Transform2");
        SetHpSource(1);
        while (true)
        {
            // Each of the three entries is equally likely, and half of the draws of Attack5 become
            // Attack6. That gives a third each to Attack4 and Attack7, and a sixth each to Attack5
            // and Attack6.
            var attack = attacks2[Chance.Range(0, attacks2.Length)];
            if (attack == "Attack5" && Chance.Range(0, 10) < 5)
                attack = "Attack6";
            yield return animEvents.Play(attack);
        }
    }

    protected override IEnumerable<Wait> Attack3()
    {
        yield return animEvents.Play("Transform3");
        SetHpSource(2);
        for (var index = 0; ; index = (index + 1) % attacks3.Length)
        {
            // The result is not yielded, unlike in the other phases, because the charge has to run
            // while its clip plays. The waits of the charge are handed on one by one, as its
            // routine only advances when it is walked.
            animEvents.Play(attacks3[index]);
            if (index == Strike)
                foreach (var wait in strike.Run())
                    yield return wait;
            // The next attack needs both the clip and the charge to be over. If the clip ended
            // during the charge, this loop is left at once.
            while (!animEvents.isAnimationEnded)
                yield return Wait.Frame;
        }
    }

    // Whatever it was doing ends, charge and volleys included.
    protected override void EndTurn(int turn)
    {
        // A charge stopped halfway never reaches its own closing steps, so its marks and its edge
        // have to be hidden by Clear.
        StopRoutines();
        strike.Clear();
    }

    protected override void Die()
    {
        DeathBlow();
        // The entry for "Die" names no ending event, so Defeat is called by a timer after 2
        // seconds instead of by waiting for the clip.
        animatorParent.Trigger("Die");
        Delay(nameof(Defeat), DeathTime);
    }

    IEnumerable<Wait> HandShot(SceneObject barrel)
    {
        big.Fire(barrel, 180, 10);
        Shots.Play(AllClipName.Sfx_EnemyShoot20);
        for (var fans = 0; fans < 2; fans++)
        {
            // Gives 156, 172, 188 and 204 degrees, two shots on either side of the big one at 180.
            // The fan comes twice, 0.2 seconds apart.
            for (var i = 0; i < 4; i++)
                small.Fire(barrel, 156 + 16 * i, 8);
            yield return Wait.Seconds(0.2f);
        }
    }

    IEnumerable<Wait> TwoHandAttack()
    {
        while (true)
        {
            foreach (var point in allHandPoints)
                volley.Fire(point, point.Angle, 8);
            Shots.Play(AllClipName.Sfx_EnemyShoot3);
            yield return Wait.Seconds(0.15f);
        }
    }

    IEnumerable<Wait> Attack8()
    {
        // One muzzle fires four bullets, then the next takes over. With no muzzles the loop ends
        // before the remainder by a length of zero could be taken.
        for (var k = 0; allHand8Points.Length > 0; k = (k + 1) % allHand8Points.Length)
        {
            for (var i = 0; i < 4; i++)
                spray.Fire(allHand8Points[k], allHand8Points[k].Angle + 4 * Chance.Range(-10, 11), Chance.Range(8f, 10f));
            Shots.Play(AllClipName.Sfx_EnemyShoot7);
            yield return Wait.Seconds(0.12f);
        }
    }

    IEnumerable<Wait> Attack9()
    {
        for (var k = 0; allHand9Points.Length > 0; k = (k + 1) % allHand9Points.Length)
        {
            // Here an entry is a group: its children are the muzzles, and they fire together, each
            // along its own angle.
            for (var i = 0; i < allHand9Points[k].ChildCount; i++)
                fan.Fire(allHand9Points[k].Child(i), allHand9Points[k].Child(i).Angle, 8);
            Shots.Play(AllClipName.Sfx_EnemyShoot7);
            yield return Wait.Seconds(0.1f);
        }
    }

    IEnumerable<Wait> AttackBulletCircle()
    {
        // No field holds this routine and no clip event stops it, so the three rings come out even
        // if the clip ends first, unless EndTurn stops them.
        for (var i = 0; i < Rings; i++)
        {
            PoolingManager.GetObject(Ring, circlePoint.Position with { Z = GameLayer.layerBullet })?.SetActive(true);
            yield return Wait.Seconds(RingGap);
        }
    }
}
