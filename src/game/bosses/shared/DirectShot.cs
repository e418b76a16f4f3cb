using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Bosses;

/// <summary>A kind of bullet that a director fires by itself, and what its hits cost.</summary>
/// <param name="damage">Before the run makes it stronger.</param>
public sealed class DirectShot(int id, float damage, Layer targetLayer)
{
    const float Lifetime = 5;

    readonly Damager damager = new();
    Action<SceneObject, Vector3>? collided;

    public void Fire(SceneObject muzzle, float angle, float speed) =>
        Shots.Launch(id, muzzle, angle, null, BulletForceType.Enemy, null, targetLayer, speed, Lifetime, collided ??= OnCollided, null);

    void OnCollided(SceneObject target, Vector3 place)
    {
        damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);
        Hits.Hurt(target, damager);
    }
}
