using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Stage;

// The speed boost: a gate on the road clears the sky, and the ship races on for a while.
public sealed partial class GP_Controller
{
    const float BoostLength = 7, BulletRange = 30;

    public BootsFastSpawner? bootsFastSpawner;

    readonly List<ObjectPool> pooled = [];
    readonly List<Obj_Collider> targets = [];
    readonly List<Collider> bullets = [];

    public void CallBootsFast()
    {
        // Both lists are copies: what is destroyed leaves the scene while we walk.
        pooled.Clear();
        Scenes.All(pooled);
        foreach (var one in pooled)
        {
            if (!EnemyIds.CanBeRammed(one.id) || !Exists(one) || !one.Object.ActiveInTree)
                continue;
            targets.Clear();
            one.Object.GetAll(targets);
            foreach (var target in targets)
                target.GetIDamageable()?.Destroyed();
        }

        bullets.Clear();
        Physics.AllInCircle(Vector2.Zero, BulletRange, Layer.Bullet, bullets);
        foreach (var bullet in bullets)
            bullet.Get<IBullet>()?.Revoke();

        bootsFastSpawner?.CallBonus(BoostLength);
        if (Exists(MapController.Instance))
            MapController.Instance!.BootsFast(BoostLength);
        this.PostEvent(EventID.OnSpeedBoost, BoostLength);
    }
}
