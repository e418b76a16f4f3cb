/*
 * Runs three turns as routines that play clips and wait for their ends, while indexAnim keeps the
 * current choice. Clip events come back through Boss6_AnimationEvents, which Appear connects to
 * the swords and to the rings of OnPunch. Rings are listed until they end by themselves, or until
 * EndTurn or Die clears them.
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
public sealed class Boss6_Director : TurnDirector
{
    const int Ring = 90013;
    const float HazardDepth = 5;
    const float PerMode = 0.69f, PerStage = 0.078f, SwordShare = 1.5f;
    const string Ended = nameof(Boss6_AnimationEvents.OnAttackEnded);

    static readonly Vector3 punchPlace = new(0, -2.16f, HazardDepth);
    static readonly string[] attacks1 = ["Attack1", "Attack2", "Attack3"], attacks2 = ["Attack4", "Attack4.2", "Attack5"];

    [Plays("Appear", ends: Ended), Plays("Attack1", ends: Ended), Plays("Attack2", ends: Ended), Plays("Attack3", ends: Ended)]
    [Plays("PreAttack4", ends: Ended), Plays("Attack4", ends: Ended), Plays("Attack4.2", ends: Ended), Plays("Attack5", ends: Ended)]
    [Plays("Attack6", ends: Ended), Plays("Die", ends: nameof(Boss6_AnimationEvents.OnDie))]
    public Animator animatorParent = null!;

    public Boss6_AnimationEvents animEvents = null!;

    /// <summary>The first two are the arms that slash in the first two attacks.</summary>
    [Needs(3)] public SceneObject[] allGunCanHitTurn1 = [];
    public SceneObject[] allGunCanHitTurn2 = [], allGunCanHitTurn3 = [];
    public SceneObject[] allHandLasers = [];
    public SwordVolley swords = null!;

    readonly List<SceneObject> listAllCircles = [];
    /// <summary>
    /// An index into attacks1 in the first turn and into attacks2 in the second. In the first turn
    /// 0 and 1 also name the slashing arm in allGunCanHitTurn1, and 2 means that neither slashes.
    /// </summary>
    int indexAnim;

    protected override bool HasFixedTrack => false;

    public override void OnCreate() => animEvents.die = Defeat;

    public override void Appear(Action appeared)
    {
        animEvents.onSpawnSwords = AttackSwords;
        animEvents.onPunch = OnPunch;
        base.Appear(appeared);
    }

    /// <summary>
    /// If arm 1 falls during its own slash, indexAnim goes from 1 to 2 and Attack3 starts at once.
    /// An arm that isn't slashing falls without changing the clip.
    /// </summary>
    public override void OnGunDie(SceneObject part)
    {
        // The attack of an arm ends with that arm.
        if (countTurn == 0 && indexAnim < 2 && part == allGunCanHitTurn1[indexAnim])
            animEvents.Play(attacks1[++indexAnim]);
        base.OnGunDie(part);
    }

    /// <summary>The fists meet: a ring runs out from there.</summary>
    public void OnPunch()
    {
        if (PoolingManager.GetObject(Ring, punchPlace) is not { } ring)
            return;
        ring.Get<Circle_Scaler>()!.endedEvent = OnRingEnded;
        // Listed once only, so that ClearRings won't pool the same ring twice.
        if (!listAllCircles.Contains(ring))
            listAllCircles.Add(ring);
        ring.SetActive(true);
        VibrateCamera.ActionVibrateStatic(20, 0.12f);
    }

    /// <summary>
    /// Grows with mode and stage: both at 0 give 1 / 1.5, about 0.67; mode 1 and stage 2 give 1.846
    /// / 1.5, about 1.23.
    /// </summary>
    public void AttackSwords() => swords.Begin((Stage_Datas.ModeCurrent * PerMode + 1 + GP_Setup.stageIndex * PerStage) / SwordShare);

    protected override IEnumerable<Wait> Attack1()
    {
        var appeared = animEvents.Play("Appear");
        // No arm is slashing yet.
        indexAnim = 2;
        ArmGuns(allGunCanHitTurn1);
        yield return appeared;
        indexAnim = 0;
        while (true)
        {
            // Moves on before it plays, so the round opens with Attack2. If arm 1 is gone, the 1
            // becomes 2 and Attack3 follows instead.
            indexAnim = (indexAnim + 1) % attacks1.Length;
            if (indexAnim < 2 && !allGunCanHitTurn1[indexAnim].Get<IAlive>()!.IsAlive())
                indexAnim++;
            yield return animEvents.Play(attacks1[indexAnim]);
        }
    }

    protected override IEnumerable<Wait> Attack2()
    {
        var changed = animEvents.Play("PreAttack4");
        ArmGuns(allGunCanHitTurn2);
        yield return changed;
        indexAnim = 0;
        while (true)
        {
            // From 0 or 1 it goes to 2, so Attack5 comes first and again after either form of
            // Attack4.
            indexAnim = indexAnim == 2 ? Chance.Range(0, 2) : 2;
            yield return animEvents.Play(attacks2[indexAnim]);
        }
    }

    protected override IEnumerable<Wait> Attack3()
    {
        // The guns are armed only after this clip has ended, and no further clips follow from
        // here.
        yield return animEvents.Play("Attack6");
        ArmGuns(allGunCanHitTurn3);
    }

    protected override void EndTurn(int turn)
    {
        if (turn != 1)
            return;
        Switch(allHandLasers, false);
        Switch(allGunCanHitTurn2, false);
        ClearRings();
    }

    protected override void Die()
    {
        // The volley runs routines of its own, which this director's StopRoutines is not relied on
        // to end.
        swords.Revoke();
        swords.StopRoutines();
        ClearRings();
        StopRoutines();
        DeathBlow();
        animatorParent.Trigger("Die");
    }

    /// <summary>
    /// A ring that has ended leaves the list, so a later ClearRings doesn't touch it.
    /// </summary>
    void OnRingEnded(SceneObject ring) => listAllCircles.Remove(ring);

    void ClearRings()
    {
        foreach (var ring in listAllCircles)
            PoolingManager.PoolObject(ring);
        listAllCircles.Clear();
    }
}
