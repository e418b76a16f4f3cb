using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>The gun of a droid: it always fires by itself, wherever it is, and the stage makes it neither stronger nor slower.</summary>
public class Droid_Attack : Gun_Attack
{
    protected float damage;

    public Droid_Attack()
    {
        gunType = GunType.Auto;
        forceType = BulletForceType.Ally;
        targetLayer = Layer.Enemy;
    }

    public override void OnEnable()
    {
        base.OnEnable();
        damage = bltDamager.damage;
    }

    public override void OnPhysics()
    {
        if (!MayFire())
            return;
        // Its listeners follow every step, not only the first of a magazine.
        if (countOfBlts != 0)
            magStartEvent?.Invoke();
        AutoStep();
    }

    public override void StartSyncAttack(bool _infinityRound)
    {
        infinityRounds = _infinityRound;
        Rewind();
    }

    protected override float GetDamage() => Droid_Data_Balance.GetBaseDamage(GetInParents<IPooling>()!.GetID());
    protected override float Slowness => 1;
    protected override bool IsPlaceFit => true;
}
