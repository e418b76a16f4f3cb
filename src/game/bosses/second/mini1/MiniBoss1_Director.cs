using Quorvane.Core;

namespace Quorvane.Bosses.Second;

/// <summary>
/// The laser wing. While the guns on its tips live, two lasers sweep the field; without them it throws the lasers off
/// and flies from side to side with the guns round its core.
/// </summary>
public sealed class MiniBoss1_Director : BossDirector
{
    const float AppearTime = 3, RestTime = 1, SwapChance = 40;

    public MiniBoss1_Events eventScript = null!;

    [Plays("Appear"), Plays("Attack1.2")]
    [Plays("Attack2", ends: nameof(MiniBoss1_Events.OnAttack2Ended))]
    [Plays("Attack2.0", ends: nameof(MiniBoss1_Events.OnAttack2Ended)), Plays("Attack2.1", ends: nameof(MiniBoss1_Events.OnAttack2Ended))]
    [Plays("Attack2.2", ends: nameof(MiniBoss1_Events.OnAttack2Ended)), Plays("Attack2.3", ends: nameof(MiniBoss1_Events.OnAttack2Ended))]
    public Animator bossAnimator = null!;

    public SceneObject[] allGunCanHitTurn1 = [], allGunCanHitTurn2 = [];

    /// <summary>Each carries a beam, on itself or below.</summary>
    public SceneObject[] laserGuns = [];

    /// <summary>Of one touch, before the run makes it stronger.</summary>
    public float laserDamage = 50;

    Routine attackCoroutine;

    public override void OnCreate() => LoadBeams(laserGuns, laserDamage);

    public override void OnGunDie(SceneObject part)
    {
        if (!CountDeath())
        {
            if (countTurn == 0)
                bossAnimator.Trigger("Attack1.2");
            return;
        }
        attackCoroutine.Stop();
        if (countTurn == 0)
            attackCoroutine = StartRoutine(BossAttackTurn2());
        else
        {
            StopRoutines();
            StartRoutine(Die());
        }
        countTurn++;
    }

    public void BossAttackTurn1() => OpenGuns(allGunCanHitTurn1);

    protected override void OnAppeared()
    {
        bossAnimator.Trigger("Appear");
        StartRoutine(StartTurn1());
    }

    IEnumerable<Wait> StartTurn1()
    {
        yield return Wait.Seconds(AppearTime);
        BossAttackTurn1();
    }

    // It ends some attacks on the other side, from where only the other two begin.
    IEnumerable<Wait> BossAttackTurn2()
    {
        OpenGuns(allGunCanHitTurn2);
        Switch(laserGuns, false);
        var attack = "Attack2";
        var isOver = false;
        while (true)
        {
            yield return eventScript.Play(attack);
            var swaps = Chance.Range(0f, 100f) > 100 - SwapChance;
            attack = isOver ? swaps ? "Attack2.2" : "Attack2.3" : swaps ? "Attack2.1" : "Attack2.0";
            isOver ^= swaps;
        }
    }

    IEnumerable<Wait> Die()
    {
        bossAnimator.Enabled = false;
        var body = bossAnimator.Object;
        yield return BlowUp(body.Position - new Vector3(0, 0, 1));
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);
        body.SetActive(false);
        yield return Wait.Seconds(RestTime);
        parentDestroy.OnDefeated(pool: true);
        parentDestroy.OnBusrtItems();
    }
}
