using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Bosses.First;

/// <summary>
/// The hawk. It dives and throws its feathers, then strikes with both claws, and at last, stripped to its body,
/// hunts the ship on a course of its own.
/// </summary>
public sealed class Boss5_Director : TurnDirector
{
    const int DeathExplosion = 91006;
    const float ExplosionDelay = 0.7f;
    const string Ended = nameof(Boss5_AnimationEvents.OnAttackEnded);

    /// <summary>Two of them belong to one gun each, and give way to each other when it is gone.</summary>
    const int FirstGunAttack = 2, SecondGunAttack = 4;

    static readonly string[] attacks = ["Attack1", "Attack2", "Attack3", "Attack2", "Attack4"];

    [Plays("Appear", ends: Ended), Plays("Attack1", ends: Ended), Plays("Attack2", ends: Ended), Plays("Attack3", ends: Ended)]
    [Plays("Attack4", ends: Ended), Plays("Attack5"), Plays("Attack6", ends: Ended), Plays("Die", ends: nameof(Boss5_AnimationEvents.OnDie))]
    public Animator animatorParent = null!;

    public Boss5_AnimationEvents animEvents = null!;
    public Enemy_Movement moveScript = null!;
    public Trellmark path = null!;
    public Enemy_LookAtPlayer lookatPlayer = null!;

    /// <summary>The first two fire in an attack of their own.</summary>
    public SceneObject[] allGunCanHitTurn1 = [];
    public SceneObject[] allGunCanHitTurn2 = [], allGunCanHitTurn3 = [];

    /// <summary>What fights along in a turn, but doesn't count.</summary>
    public SceneObject[] hideGunTurn2 = [], hideGunTurn3 = [];
    public SceneObject[] allHandTurn2 = [];

    /// <summary>Where it explodes.</summary>
    public SceneObject parentEffect = null!;

    SceneObject? dieFx;

    public override void OnCreate() => animEvents.die = Defeat;

    protected override void OnDefeat() => PayAndStay();

    public void BossDefeatEffect()
    {
        dieFx ??= PoolingManager.GetObject(DeathExplosion, parentEffect.Position - new Vector3(0, 0, 1));
        dieFx?.SetActive(true);
    }

    protected override IEnumerable<Wait> Attack1()
    {
        var appeared = animEvents.Play("Appear");
        ArmGuns(allGunCanHitTurn1);
        yield return appeared;
        var index = 0;
        while (true)
        {
            index = (index + 1) % attacks.Length;
            yield return animEvents.Play(AttackAt(index));
        }
    }

    string AttackAt(int index)
    {
        if (index == FirstGunAttack && !allGunCanHitTurn1[0].Get<IAlive>()!.IsAlive())
            return attacks[SecondGunAttack];
        if (index == SecondGunAttack && !allGunCanHitTurn1[1].Get<IAlive>()!.IsAlive())
            return attacks[FirstGunAttack];
        return attacks[index];
    }

    protected override IEnumerable<Wait> Attack2()
    {
        // The attack that is under way goes on to its end.
        while (!animEvents.isAnimationEnded)
            yield return Wait.Frame;
        animatorParent.Trigger("Attack5");
        Switch(hideGunTurn2, true);
        ArmGuns(allGunCanHitTurn2);
    }

    protected override IEnumerable<Wait> Attack3()
    {
        yield return animEvents.Play("Attack6");
        lookatPlayer.Enabled = true;
        Switch(hideGunTurn3, true);
        ArmGuns(allGunCanHitTurn3);
        foreach (var wait in FlyTo(path))
            yield return wait;
        moveScript.SetPathFollower(path);
    }

    protected override void EndTurn(int turn)
    {
        if (turn != 1)
            return;
        Switch(allHandTurn2, false);
        Switch(hideGunTurn2, false);
        Switch(allGunCanHitTurn2, false);
    }

    protected override void Die()
    {
        Switch(hideGunTurn3, false);
        StopRoutines();
        lookatPlayer.Enabled = false;
        moveScript.StopMove();
        DeathBlow(100);
        animatorParent.Trigger("Die");
        Delay(nameof(BossDefeatEffect), ExplosionDelay);
    }
}
