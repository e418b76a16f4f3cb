/*
 * A target that records its damage for the tests to read. Put builds it with a round collider
 * whose Obj_Collider leads back to the same object. Its health field is never lowered: taken grows
 * instead, and it counts as dead once taken reaches health.
 */
using Quorvane.Core;

namespace Quorvane.Tests.Combat;

/// <summary>Something to shoot at: counts what it takes and can die.</summary>
sealed class Dummy : Component, IDamageable, IHealth, IAlive, IStun
{
    public float taken, health = 1e9f;
    public int hits;

    /// <summary>Weaker hits are not counted.</summary>
    public float least;
    public float stunned;

    public static Dummy Put(float x, float y, Layer layer = Layer.Enemy, Tag tag = Tag.Enemy, float radius = 0.5f)
    {
        var root = new SceneObject("dummy") { Layer = layer, Tag = tag, Position = new Vector3(x, y, 0) };
        var dummy = root.Add<Dummy>();
        root.Add<CircleCollider>().Radius = radius;
        root.Add<Obj_Collider>().rootTransform = root;
        return dummy;
    }

    /// <summary>
    /// A hit below least leaves no trace at all. The damage is added before the check for death, so
    /// the killing hit itself triggers killEvent.
    /// </summary>
    public void TakeDamage(Damager damager, bool ignoreInvincible)
    {
        if (damager.damage < least)
            return;
        hits++;
        taken += damager.damage;
        if (!IsAlive())
            damager.killEvent?.Invoke(Object);
    }

    public void Stun(float duration) => stunned = duration;
    public void Destroyed() => taken = health;
    public float GetStartHealth() => health;
    public float GetCurrentHealth() => health - taken;
    public void GainHealth(float amount) { }
    public bool IsAlive() => taken < health;
    public void SetDieCallback(Action<SceneObject> dieCallback) { }
}
