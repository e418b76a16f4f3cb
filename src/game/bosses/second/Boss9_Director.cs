/*
 * Leads a fight of three turns, each a routine held in attackCoroutine. OnAppeared starts Attack1,
 * and each call of OnGunDie stops the running routine and moves countTurn on, to Attack2, to
 * Attack3 and then to the death. The attacks play clips one after another through Play, which
 * waits for the ended event that Appear hooks up. The last turn hands the fight over to the two
 * mini directors and switches the body off.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Bosses.Second;

/// <summary>
/// The furnace idol. It spits fire, rings and meteors until its chimneys burst, then fights on with its hands as well;
/// and when its body breaks, the two masks that hung beside it come alive.
/// </summary>
public sealed class Boss9_Director : BossDirector
{
    const float DeathTime = 3;
    const string Ended = nameof(Boss9_AnimationEvents.OnAnimationEndedEvent);

    static readonly string[] secondAttacks = ["Attack1", "Attack2", "Attack3", "Attack6"];

    [Plays("Appear", ends: Ended), Plays("Die1", ends: Ended), Plays("Die2", ends: Ended)]
    [Plays("Attack1", ends: Ended), Plays("Attack2", ends: Ended), Plays("Attack3", ends: Ended)]
    [Plays("Attack4", ends: Ended), Plays("Attack5", ends: Ended), Plays("Attack6", ends: Ended)]
    public Animator animatorParent = null!;
    public Boss9_AnimationEvents animEvents = null!;
    public IdolAttacks attacks = null!;
    public FlameParticles flameParticles = null!;
    public Boss9_MiniDirector1 miniBoss1Controller = null!;
    public Boss9_MiniDirector2 miniBoss2Controller = null!;

    /// <summary>Of each flame that hits, before the run makes it stronger.</summary>
    public float fireDamage = 100;

    readonly Damager fire = new();
    /// <summary>
    /// Set by the event at the end of a clip and cleared by Play, so one clip at a time can be
    /// waited for.
    /// </summary>
    bool isAnimationEnded;
    Routine attackCoroutine;

    public override void OnCreate()
    {
        animEvents.die = Defeat;
        flameParticles.collisionCallback = OnParticleCollision;
    }

    public override void Appear(Action appeared)
    {
        // Hooked up before base.Appear, so that the callbacks are in place once the entrance
        // begins.
        animEvents.onAnimationEndedEvent = () => isAnimationEnded = true;
        attacks.Obey(animEvents);
        base.Appear(appeared);
    }

    public override void OnGunDie(SceneObject part)
    {
        CountDeath();
        attackCoroutine.Stop();
        // The routine may have been stopped in the middle of a clip, so the fire is ended here and
        // not left to that clip.
        animEvents.FireStop();
        OpenHitBoxes(false);
        // The switch sees the value from before the increment: 0 leads to Attack2, 1 to Attack3,
        // and anything higher is the death.
        switch (countTurn++)
        {
            case 0:
                EndTurn(0);
                attackCoroutine = StartRoutine(Attack2());
                break;
            case 1:
                EndTurn(1);
                attackCoroutine = StartRoutine(Attack3());
                break;
            default:
                AudioManager.PlayOneShot(AllClipName.Sfx_Destroy12);
                VibrateCamera.ActionVibrateStatic(50, 0.15f);
                miniBoss1Controller.SetDie();
                miniBoss2Controller.SetDie();
                Delay(nameof(Defeat), DeathTime);
                break;
        }
    }

    public void Defeat()
    {
        VibrateCamera.ActionVibrateStatic(50, 0.2f);
        parentDestroy.OnBusrtItems();
        parentDestroy.OnDefeated(false);
    }

    protected override void OnAppeared() => attackCoroutine = StartRoutine(Attack1());

    /// <summary>
    /// Hides the health part that has fallen and points the hit boxes at the next one. The
    /// following routine names that part as health source only after its Die clip has played.
    /// </summary>
    void EndTurn(int index)
    {
        allHpParents[index].SetActive(false);
        PointHitBoxes(index + 1);
        OpenHitBoxes(false);
    }

    /// <summary>
    /// Repeats two picks of Attack4 or Attack5 and then one of Attack2 or Attack6. The range gives
    /// 0 to 9, so either clip has even odds.
    /// </summary>
    IEnumerable<Wait> Attack1()
    {
        OpenHitBoxes(false);
        foreach (var wait in Play("Appear"))
            yield return wait;
        SetHpSource(0);
        while (true)
        {
            for (var i = 0; i < 2; i++)
                foreach (var wait in Play(Chance.Range(0, 10) < 5 ? "Attack4" : "Attack5"))
                    yield return wait;
            foreach (var wait in Play(Chance.Range(0, 10) < 5 ? "Attack2" : "Attack6"))
                yield return wait;
        }
    }

    IEnumerable<Wait> Attack2()
    {
        foreach (var wait in Play("Die1"))
            yield return wait;
        SetHpSource(1);
        while (true)
            foreach (var wait in Play(secondAttacks[Chance.Range(0, secondAttacks.Length)]))
                yield return wait;
    }

    // The masks have hit boxes of their own, which wear down the last health part.
    IEnumerable<Wait> Attack3()
    {
        // The clip has to end before animatorParent is switched off below, because Play waits for
        // an event of that clip.
        foreach (var wait in Play("Die2"))
            yield return wait;
        SetHpSource(2);
        OpenHitBoxes(false);
        miniBoss1Controller.SetActive(true);
        miniBoss2Controller.SetActive(true);
        animatorParent.SetActive(false);
    }

    /// <summary>
    /// Returns only when the ended event comes, so a clip without that event would hold its attack
    /// here until OnGunDie stops it.
    /// </summary>
    IEnumerable<Wait> Play(string clip)
    {
        animatorParent.Trigger(clip);
        isAnimationEnded = false;
        while (!isAnimationEnded)
            yield return Wait.Frame;
    }

    void OnParticleCollision(SceneObject other)
    {
        // Worked out anew at each hit from fireDamage, which itself stays the plain value.
        fire.damage = Enemy_Get_Datas.GetDamagePowered(fireDamage);
        Hits.Hurt(other, fire);
    }
}
