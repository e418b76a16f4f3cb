using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Combat;

/// <summary>Lets small bullets burst out where a larger one, or an enemy, ends.</summary>
public class Fragments : Component
{
    const int Stray = 10;

    public int idFragment = 81012;
    public int numberFragment;
    public float bltSpeed, bulletLifetime = 5;

    /// <summary>Before the stage makes it stronger.</summary>
    public float damage;
    public Layer targetLayer;

    readonly Damager damager = new();
    Action<SceneObject, Vector3>? collided;

    /// <summary>Throws out a ring that isn't quite even, each fragment up to that much faster.</summary>
    public void Scatter(Vector3 at, int count, float moreSpeed = 0)
    {
        for (var i = 0; i < count; i++)
            Launch(at, 360f / count * i + Chance.Range(-Stray, Stray), moreSpeed > 0 ? Chance.Range(bltSpeed, bltSpeed + moreSpeed) : bltSpeed, false);
    }

    /// <summary>Sends the fragments off, each turned on by one step.</summary>
    protected void Burst(Vector3 at, float firstAngle, float step, bool throughShield = false)
    {
        for (var i = 0; i < numberFragment; i++)
            Launch(at, firstAngle + step * i, bltSpeed, throughShield);
    }

    protected void BurstRing(Vector3 at, float firstAngle) => Burst(at, firstAngle, 360f / Math.Max(1, numberFragment));

    void Launch(Vector3 at, float angle, float speed, bool throughShield) => Shots.Launch(
        idFragment, at, angle, null, BulletForceType.Enemy, null, targetLayer, speed, bulletLifetime, collided ??= OnBulletCollided, null, throughShield);

    void OnBulletCollided(SceneObject hit, Vector3 at)
    {
        damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);
        Hits.Hurt(hit, damager);
    }
}
