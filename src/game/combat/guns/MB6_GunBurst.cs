namespace Quorvane.Combat;

/// <summary>Where a bullet of the first gun ends, a second gun starts, and later in the fight a ring bursts.</summary>
public sealed class MB6_GunBurst : Fragments
{
    public Gun_Attack gunEvent = null!, gunAction = null!;

    /// <summary>0 starts the second gun, all others burst.</summary>
    public int gunType;

    public override void OnCreate() => gunEvent.onBulletDestroyed += OnBulletDestroyed;

    public void OnChangeGun() => gunType++;

    void OnBulletDestroyed(Vector3 at)
    {
        if (gunType == 0)
            gunAction.StartSyncAttack(false);
        else
            BurstRing(at, Chance.Range(0, 90));
    }
}
