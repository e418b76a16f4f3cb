using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Brings a hit from a weapon to its target.</summary>
public static class Hits
{
    /// <summary>Hurts whoever the collider of the object stands for; false when there is nobody to hurt.</summary>
    public static bool Hurt(SceneObject? hit, Damager damager, bool ignoreInvincible = false)
    {
        if (!Exists(hit) || hit!.Get<Obj_Collider>()?.GetIDamageable() is not { } target || !Exists(target))
            return false;
        target.TakeDamage(damager, ignoreInvincible);
        return true;
    }

    /// <summary>Takes an enemy bullet out of the air; false for everything else.</summary>
    public static bool Revoke(SceneObject hit)
    {
        if (hit.Get<IBullet>() is not { } bullet || bullet.GetBulletForce() != BulletForceType.Enemy)
            return false;
        bullet.Revoke();
        return true;
    }

    /// <summary>What a blast does to a thing inside it: an enemy bullet ends, and what has health is hurt, invincible or not.</summary>
    public static void Blast(SceneObject hit, Damager damager)
    {
        Revoke(hit);
        if (hit.Get<Obj_Collider>()?.GetIHealth() != null)
            Hurt(hit, damager, true);
    }

    /// <summary>Hurts the first thing within half a width of a line; false when there is nothing.</summary>
    public static bool HurtOnLine(Vector2 from, Vector2 to, float width, Layer mask, Damager damager)
    {
        var way = to - from;
        return Physics.InBox((from + to) / 2, new Vector2(way.Length(), width), Maths.AngleOf(way), mask) is { } hit && Hurt(hit, damager);
    }
}
