/*
 * Waits out an arming pause, then looks for an enemy each frame until one is near or time runs
 * out; both ends lead to the same burst, effects and return to the pool.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Ship;

/// <summary>A mine. Once it is armed it ends the bullets that come near, and bursts when an enemy does or its fuse has burnt down.</summary>
public sealed class Talent_DropBomb : TalentBlast
{
    const int Explosion = 91002;
    const float ArmTime = 0.5f;

    public float lifeTime = 0.689f, radiusCheck = 1.5f;

    IEnumerable<Wait>? fuse;

    /// <summary>
    /// Kept between uses; each enumeration runs Fuse from the top with fresh locals.
    /// </summary>
    public override void OnEnable() => StartRoutine(fuse ??= Fuse());

    IEnumerable<Wait> Fuse()
    {
        yield return Wait.Seconds(ArmTime);
        // Counted from arming, so by default the burst comes about 0.5 + 0.689 = 1.19 seconds
        // after enabling at the latest.
        var timeToDie = Time.Now + lifeTime;
        for (var attacked = false; !attacked && !Time.Reached(timeToDie);)
        {
            attacked = IsEnemyNear();
            yield return Wait.Frame;
        }
        Burst(Player_Get_Datas.GetTalentBombDamage());
        AudioManager.PlayOneShot(AllClipName.Sfx_Destroy6);
        Effects.Show(Explosion, Position);
        Effects.Show(TalentKinds.MineBlast, Position + 2 * TalentKinds.Behind);
        PoolingManager.PoolObject(Object);
    }

    bool IsEnemyNear()
    {
        var isNear = false;
        foreach (var collider in Within(radiusCheck))
        {
            // Finding an enemy doesn't end the loop, so every collider in range is still revoked.
            Hits.Revoke(collider.Object);
            isNear |= collider.Get<Obj_Collider>() is { } proxy && proxy.GetIHealth() != null && proxy.GetIDamageable() != null;
        }
        return isNear;
    }
}
