/*
 * Stun sets a flag on each gun gathered by Init and hangs pooled sparks on the enemy; OnPhysics
 * takes both back once the time is reached. Init has to run at each activation, as it renews the
 * gun lists and returns sparks left from the last life.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Silences the guns of an enemy for a while. It goes on moving and aiming.</summary>
public sealed class Enemy_Stun : Component
{
    const int Sparks = 90034;

    readonly List<Gun_Attack> allCanStunGunAttacks = [];
    readonly List<Machine_Gun_Attack> allCanStunMachineGunAttacks = [];
    SceneObject? stunObject;
    float duration;
    bool stunned;

    public void Init()
    {
        allCanStunGunAttacks.Clear();
        allCanStunMachineGunAttacks.Clear();
        Object.GetAll(allCanStunGunAttacks);
        Object.GetAll(allCanStunMachineGunAttacks);
        duration = 0;
        stunned = false;
        PoolSparks();
    }

    public void Stun(float duration)
    {
        // The field holds the moment of the end, not a length: 2 seconds from time 10 store 12. A
        // new stun replaces that moment, even with an earlier one.
        this.duration = Time.Now + duration;
        stunned = true;
        SilenceGuns(true);
        // Sparks still there are kept for a renewed stun; if the pool has none, the guns are
        // silent all the same.
        if (Exists(stunObject) || PoolingManager.GetObject(Sparks) is not { } sparks)
            return;
        stunObject = sparks;
        sparks.SetParent(Object);
        sparks.Scale = Vector2.One;
        sparks.LocalPosition = new Vector3(0, 0, -0.5f);
        sparks.SetActive(true);
    }

    public override void OnPhysics()
    {
        if (!stunned || !Time.Reached(duration))
            return;
        stunned = false;
        SilenceGuns(false);
        PoolSparks();
    }

    void SilenceGuns(bool silent)
    {
        foreach (var gun in allCanStunGunAttacks)
            gun.isStunned = silent;
        foreach (var gun in allCanStunMachineGunAttacks)
            gun.isStunned = silent;
    }

    void PoolSparks()
    {
        if (Exists(stunObject))
            PoolingManager.PoolObject(stunObject);
        stunObject = null;
    }
}
