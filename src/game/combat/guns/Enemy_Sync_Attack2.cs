namespace Quorvane.Combat;

/// <summary>The clip leads: a new round starts it, and it releases the gun and its followers at its firing frame.</summary>
public sealed class Enemy_Sync_Attack2 : GunAdapter
{
    public Gun_Attack[] attackFollowerScripts = [];
    public Animator? anim;

    public override void OnStart()
    {
        base.OnStart();
        anim ??= Get<Animator>();
        attackScript.startEvent += _ => anim?.Trigger("Attack");
        attackScript.magStartEvent += () =>
        {
            startShootEvent?.Invoke();
            anim?.Trigger("Shoot");
        };
    }

    void Ready() => anim?.Trigger("Shoot");

    void Shoot()
    {
        attackScript.ReadyToShoot();
        foreach (var gun in attackFollowerScripts)
            gun.ReadyToShoot();
    }

    void EndShoot() => stopShootEvent?.Invoke();
}
