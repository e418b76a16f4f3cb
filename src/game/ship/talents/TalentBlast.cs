/*
 * Gives its subclasses a search for colliders in a circle and a blast that hurts what it finds.
 */
using Quorvane.Combat;
using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>Base of the talents that clear a circle round themselves.</summary>
public abstract class TalentBlast : Component
{
    public float radiusAttack = 8;
    public Layer clearMaskTarget = Layer.Enemy | Layer.Bullet;

    readonly Damager damager = new();
    readonly List<Collider> inside = [];

    /// <summary>
    /// Each call hands the same list to the search, so use the result before the next call and
    /// don't keep it.
    /// </summary>
    protected List<Collider> Within(float radius)
    {
        Physics.AllInCircle(Position.XY(), radius, clearMaskTarget, inside);
        return inside;
    }

    protected void Burst(float damage)
    {
        damager.damage = damage;
        foreach (var collider in Within(radiusAttack))
            Hits.Blast(collider.Object, damager);
    }
}
