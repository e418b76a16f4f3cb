/*
 * Leads a boss through three turns, each a routine that plays clips and waits for onAttackEnded,
 * which the animation events set. OnGunDie counts the losses, swaps the clip when a slashing arm
 * dies, and at the end of a turn replaces the routine or calls Die. Two hazards are started by
 * clip events and run beside the turns: OnPunch releases rings, and AttackSwords hangs swords in
 * the air and launches them one by one. Both are kept in lists, so that a change of turn or the
 * death can clear them away. The end of the Die clip leads to Defeat.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Bosses.First;

/// <summary>
/// The sword bearer. It slashes with both arms and sends its eight swords, then fights with lasers and fists,
/// and at last, without arms, with all that its back still holds.
/// </summary>
public sealed class Boss6_Director : BossDirector
{
    const int Sword = 80081, Ring = 90013;
    const int SwordPairs = 4;
    const float FirstSword = 0.75f, SwordGap = 1.5f, SwordHeight = 3, HazardDepth = 5, PairTime = 0.2f, SwordLife = 15;
    const float PerMode = 0.69f, PerStage = 0.078f, SwordShare = 1.5f;

    /// <summary>
    /// It shares its depth with the swords, so rings and swords lie in the same plane.
    /// </summary>
    static readonly Vector3 punchPlace = new(0, -2.16f, HazardDepth);
    static readonly string[] attacks1 = ["Attack1", "Attack2", "Attack3"], attacks2 = ["Attack4", "Attack4.2", "Attack5"];

    [Plays("Appear", ends: nameof(Boss6_AnimationEvents.OnAttackEnded))]
    [Plays("Attack1", ends: nameof(Boss6_AnimationEvents.OnAttackEnded)), Plays("Attack2", ends: nameof(Boss6_AnimationEvents.OnAttackEnded))]
    [Plays("Attack3", ends: nameof(Boss6_AnimationEvents.OnAttackEnded)), Plays("PreAttack4", ends: nameof(Boss6_AnimationEvents.OnAttackEnded))]
    [Plays("Attack4", ends: nameof(Boss6_AnimationEvents.OnAttackEnded)), Plays("Attack4.2", ends: nameof(Boss6_AnimationEvents.OnAttackEnded))]
    [Plays("Attack5", ends: nameof(Boss6_AnimationEvents.OnAttackEnded)), Plays("Attack6", ends: nameof(Boss6_AnimationEvents.OnAttackEnded))]
    [Plays("Die", ends: nameof(Boss6_AnimationEvents.OnDie))]
    public Animator animatorParent = null!;

    public Boss6_AnimationEvents animEvents = null!;

    /// <summary>The first two are the arms that slash in the first two attacks.</summary>
    [Needs(3)] public SceneObject[] allGunCanHitTurn1 = [];
    public SceneObject[] allGunCanHitTurn2 = [], allGunCanHitTurn3 = [];
    public SceneObject[] allHandLasers = [];
    public Layer playerLayer;

    /// <summary>Seconds from the last sword in the air to the first that flies, and between two of them.</summary>
    public float delaySword = 1, shotRate = 0.3f;
    public float swordStartSpd = 8;

    /// <summary>Before the run makes it stronger.</summary>
    public float swordDamage = 800;

    /// <summary>
    /// Rings that are still running. OnRingEnded takes out those that finish by themselves, so
    /// ClearRings gives back only the rest.
    /// </summary>
    readonly List<SceneObject> listAllCircles = [];
    readonly List<IBulletSword> listSwords = [];
    /// <summary>
    /// One damager serves all swords and is read when a sword hits, so the value set by a new
    /// series also holds for older swords still in flight.
    /// </summary>
    readonly Damager bltDamager = new();
    /// <summary>
    /// Place in the clip list of the current turn. In the first turn, 0 and 1 also name the arm
    /// that is slashing, and 2 means neither.
    /// </summary>
    int indexAnim;
    bool onAttackEnded;
    Routine attackCoroutine, spawnSwordCoroutine;

    protected override bool HasFixedTrack => false;

    public override void OnCreate() => animEvents.die = Defeat;

    public override void Appear(Action appeared)
    {
        animEvents.onAttackEnded = OnAttackEnded;
        animEvents.onSpawnSwords = AttackSwords;
        animEvents.onPunch = OnPunch;
        base.Appear(appeared);
    }

    public void OnAttackEnded() => onAttackEnded = true;

    public override void OnGunDie(SceneObject part)
    {
        // Counted first and for every part, but acted on only after the clip has been swapped, as
        // an arm can die without ending the turn.
        var isTurnOver = CountDeath();
        // The attack of an arm ends with that arm.
        if (countTurn == 0 && indexAnim < 2 && part == allGunCanHitTurn1[indexAnim])
            Play(attacks1[++indexAnim]);
        if (!isTurnOver)
            return;
        attackCoroutine.Stop();
        switch (countTurn++)
        {
            case 0:
                attackCoroutine = StartRoutine(Attack2());
                break;
            case 1:
                Switch(allHandLasers, false);
                Switch(allGunCanHitTurn2, false);
                ClearRings();
                attackCoroutine = StartRoutine(Attack3());
                break;
            default:
                Die();
                break;
        }
    }

    /// <summary>The fists meet: a ring runs out from there.</summary>
    public void OnPunch()
    {
        if (PoolingManager.GetObject(Ring, punchPlace) is not { } ring)
            return;
        // Set before the ring is switched on, so that its end is reported from the start.
        ring.Get<Circle_Scaler>()!.endedEvent = OnRingEnded;
        // The pool may hand out a ring that is still listed; it must stand there once, as
        // OnRingEnded removes a single entry.
        if (!listAllCircles.Contains(ring))
            listAllCircles.Add(ring);
        ring.SetActive(true);
        VibrateCamera.ActionVibrateStatic(20, 0.12f);
    }

    public void AttackSwords()
    {
        // Two series would walk and clear the same listSwords, so the older one is stopped first.
        spawnSwordCoroutine.Stop();
        spawnSwordCoroutine = StartRoutine(SpawnSwords());
    }

    public void Defeat()
    {
        VibrateCamera.ActionVibrateStatic(50, 0.2f);
        parentDestroy.OnBusrtItems();
        parentDestroy.OnDefeated();
    }

    protected override void OnAppeared() => attackCoroutine = StartRoutine(Attack1());

    IEnumerable<Wait> Attack1()
    {
        Play("Appear");
        // No arm is slashing yet.
        indexAnim = 2;
        ArmGuns(allGunCanHitTurn1);
        while (!onAttackEnded)
            yield return Wait.Frame;
        indexAnim = 0;
        while (true)
        {
            // Counting starts at 0 and moves on before use, so the first attack is Attack2, then
            // Attack3, then Attack1. An index whose arm is dead is moved up by one: with arm 0
            // gone, 2 leads to 0 and on to 1.
            indexAnim = (indexAnim + 1) % attacks1.Length;
            if (indexAnim < 2 && !allGunCanHitTurn1[indexAnim].Get<IAlive>()!.IsAlive())
                indexAnim++;
            Play(attacks1[indexAnim]);
            while (!onAttackEnded)
                yield return Wait.Frame;
        }
    }

    IEnumerable<Wait> Attack2()
    {
        Play("PreAttack4");
        ArmGuns(allGunCanHitTurn2);
        while (!onAttackEnded)
            yield return Wait.Frame;
        indexAnim = 0;
        while (true)
        {
            // Attack5 comes first, as the index starts at 0, and again after each of the clips
            // drawn by chance.
            indexAnim = indexAnim == 2 ? Chance.Range(0, 2) : 2;
            Play(attacks2[indexAnim]);
            while (!onAttackEnded)
                yield return Wait.Frame;
        }
    }

    IEnumerable<Wait> Attack3()
    {
        Play("Attack6");
        while (!onAttackEnded)
            yield return Wait.Frame;
        // The last guns can be hit only once Attack6 is over. The routine ends here, and from now
        // on only OnGunDie moves the fight on.
        ArmGuns(allGunCanHitTurn3);
    }

    void Play(string attack)
    {
        animatorParent.Trigger(attack);
        // An end left over from the clip before must not count for this one, or the waiting
        // routine would move on at once.
        onAttackEnded = false;
    }

    void Die()
    {
        // The list holds the swords of a series until its last launch. Hanging ones would
        // otherwise stay behind, since StopRoutines ends the routine that launches them.
        foreach (var sword in listSwords)
            sword.SwordRevoke();
        listSwords.Clear();
        ClearRings();
        StopRoutines();
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);
        VibrateCamera.ActionVibrateStatic(50, 0.15f);
        animatorParent.Trigger("Die");
    }

    void OnRingEnded(SceneObject ring) => listAllCircles.Remove(ring);

    void ClearRings()
    {
        foreach (var ring in listAllCircles)
            PoolingManager.PoolObject(ring);
        listAllCircles.Clear();
    }

    IEnumerable<Wait> SpawnSwords()
    {
        // Mode and stage raise the damage before GetDamagePowered does its part. With swordDamage
        // at 800, mode 0 and stage 0 give 800 / 1.5, about 533; mode 1 and stage 10 give 2.47 *
        // 800 / 1.5, about 1317.
        bltDamager.damage = Enemy_Get_Datas.GetDamagePowered((Stage_Datas.ModeCurrent * PerMode + 1 + GP_Setup.stageIndex * PerStage) * swordDamage / SwordShare);
        for (var i = 0; i < SwordPairs; i++)
        {
            // The pairs hang from the middle outwards, at 0.75, 2.25, 3.75 and 5.25 to either
            // side.
            HangSword(FirstSword + SwordGap * i);
            HangSword(-FirstSword - SwordGap * i);
            yield return Wait.Seconds(PairTime);
        }
        yield return Wait.Seconds(delaySword);
        // With the default times the first sword flies 1.8 seconds after the series began (four
        // pairs at 0.2, then 1), and the eighth 2.1 seconds later.
        for (var i = 0; i < listSwords.Count; i++)
        {
            listSwords[i].SwordLaunch();
            yield return Wait.Seconds(shotRate);
        }
        listSwords.Clear();
    }

    void HangSword(float x)
    {
        var sword = Shots.Launch(Sword, new Vector3(x, SwordHeight, HazardDepth), 180, null, BulletForceType.Enemy, null, playerLayer,
            swordStartSpd, SwordLife, OnBulletNormalCollided, OnBulletNormalDestroyed, false);
        // A sword that could not be launched is left out, so the series may have fewer than eight.
        if (sword != null)
            listSwords.Add(sword.Get<IBulletSword>()!);
    }

    public void OnBulletNormalCollided(SceneObject target, Vector3 place) => Hits.Hurt(target, bltDamager);
    public void OnBulletNormalDestroyed(SceneObject bullet, Vector3 place) { }
}
