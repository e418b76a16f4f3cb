/*
 * Lets the gun set the pace: each new round is released at once, and each magazine that starts
 * triggers the clip.
 */
namespace Quorvane.Combat;

/// <summary>The gun leads: its owner's clip follows each magazine.</summary>
public sealed class Enemy_Sync_Attack : GunAdapter
{
    public Animator? anim;

    public override void OnStart()
    {
        base.OnStart();
        // An animator set beforehand wins; without one the gun still fires.
        anim ??= Get<Animator>();
        attackScript.startEvent += _ => attackScript.ReadyToShoot();
        attackScript.magStartEvent += () =>
        {
            startShootEvent?.Invoke();
            anim?.Trigger("Shoot");
        };
    }

    void Ready() => anim?.Trigger("Shoot");
    void Shoot() => attackScript.ReadyToShoot();
    void EndShoot() => stopShootEvent?.Invoke();
}
