using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Combat;

/// <summary>Base of the add-ons that let small bullets burst out where a larger one ends.</summary>
public abstract class Fragments : Component
{
    public int idFragment = 81012;
    public int numberFragment;
    public float bltSpeed, bulletLifetime = 5;

    /// <summary>Before the stage makes it stronger.</summary>
    public float damage;
    public Layer targetLayer;

    readonly Damager damager = new();
    Action<SceneObject, Vector3>? collided;

    /// <summary>Sends the fragments off, each turned on by one step.</summary>
    protected void Burst(Vector3 at, float firstAngle, float step, bool throughShield = false)
    {
        for (var i = 0; i < numberFragment; i++)
            Shots.Launch(idFragment, at, firstAngle + step * i, null, BulletForceType.Enemy, null, targetLayer, bltSpeed, bulletLifetime,
                collided ??= OnBulletCollided, null, throughShield);
    }

    protected void BurstRing(Vector3 at, float firstAngle) => Burst(at, firstAngle, 360f / Math.Max(1, numberFragment));

    void OnBulletCollided(SceneObject hit, Vector3 at)
    {
        damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);
        Hits.Hurt(hit, damager);
    }
}
