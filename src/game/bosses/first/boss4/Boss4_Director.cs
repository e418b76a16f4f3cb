using Quorvane.Combat;

namespace Quorvane.Bosses.First;

/// <summary>
/// The round fortress. The guns of its turning wall fall first, then those of the yard, while the tower in its middle
/// fires a great laser. At last it drops the shield over its two turrets.
/// </summary>
public sealed class Boss4_Director : BossDirector
{
    const int ShieldBurst = 91009;

    [Plays("Appear"), Plays("Attack2"), Plays("Attack3"), Plays("Die", ends: nameof(Boss4_AnimationEvents.OnEndedDie))]
    public Animator animatorParent = null!;

    public Boss4_AnimationEvents animEvent = null!;

    public SceneObject[] allGunCanHitTurn1 = [], allGunCanHitTurn2 = [], allGunCanHitTurn3 = [], allGunCanHitTurn4 = [];

    /// <summary>Covers the turrets until the last turn.</summary>
    public SceneObject objShield = null!;
    public Boss4_DoubleTurret_Attack turretAttackScript = null!;

    public override void OnCreate() => animEvent.die = Defeat;

    public override void OnGunDie(SceneObject part)
    {
        if (countTurn == 0)
            part.Destroy();
        if (!CountDeath())
            return;
        switch (countTurn++)
        {
            case 0:
                Attack2();
                break;
            case 1:
                Attack3();
                break;
            case 2:
                Attack4();
                break;
            case 3:
                animatorParent.Trigger("Die");
                break;
        }
    }

    protected override void OnDefeat() => PayAndStay();

    public void Attack1()
    {
        animatorParent.Trigger("Appear");
        ArmGuns(allGunCanHitTurn1);
    }

    public void Attack2()
    {
        animatorParent.Trigger("Attack2");
        ArmGuns(allGunCanHitTurn2);
    }

    public void Attack3()
    {
        animatorParent.Trigger("Attack3");
        ArmGuns(allGunCanHitTurn3);
    }

    public void Attack4()
    {
        for (var i = 0; i < objShield.ChildCount; i++)
            Effects.Show(ShieldBurst, objShield.Child(i).Position - new Vector3(0, 0, 1));
        objShield.SetActive(false);
        turretAttackScript.Enabled = true;
        ArmGuns(allGunCanHitTurn4);
        foreach (var turret in allGunCanHitTurn4)
        {
            turret.GetInChildren<Collider>()!.Enabled = true;
            turret.GetInChildren<Gun_Attack>()!.Enabled = true;
        }
    }

    protected override void OnAppeared() => Attack1();
}
