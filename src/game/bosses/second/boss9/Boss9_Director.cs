using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Bosses.Second;

/// <summary>
/// The furnace idol. It spits fire, rings and meteors until its chimneys burst, then fights on with its hands as well;
/// and when its body breaks, the two masks that hung beside it come alive.
/// </summary>
public sealed class Boss9_Director : TurnDirector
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

    public override void OnCreate()
    {
        animEvents.die = Defeat;
        flameParticles.collisionCallback = OnParticleCollision;
    }

    public override void Appear(Action appeared)
    {
        attacks.Obey(animEvents);
        base.Appear(appeared);
    }

    protected override IEnumerable<Wait> Attack1()
    {
        OpenHitBoxes(false);
        yield return animEvents.Play("Appear");
        SetHpSource(0);
        while (true)
        {
            for (var i = 0; i < 2; i++)
                yield return animEvents.Play(Chance.Range(0, 10) < 5 ? "Attack4" : "Attack5");
            yield return animEvents.Play(Chance.Range(0, 10) < 5 ? "Attack2" : "Attack6");
        }
    }

    protected override IEnumerable<Wait> Attack2()
    {
        yield return animEvents.Play("Die1");
        SetHpSource(1);
        while (true)
            yield return animEvents.Play(secondAttacks[Chance.Range(0, secondAttacks.Length)]);
    }

    // The masks have hit boxes of their own, which wear down the last health part.
    protected override IEnumerable<Wait> Attack3()
    {
        yield return animEvents.Play("Die2");
        SetHpSource(2);
        OpenHitBoxes(false);
        miniBoss1Controller.SetActive(true);
        miniBoss2Controller.SetActive(true);
        animatorParent.SetActive(false);
    }

    protected override void EndTurn(int turn) => animEvents.FireStop();

    protected override void Die()
    {
        DeathBlow();
        miniBoss1Controller.SetDie();
        miniBoss2Controller.SetDie();
        Delay(nameof(Defeat), DeathTime);
    }

    void OnParticleCollision(SceneObject other)
    {
        fire.damage = Enemy_Get_Datas.GetDamagePowered(fireDamage);
        Hits.Hurt(other, fire);
    }
}
