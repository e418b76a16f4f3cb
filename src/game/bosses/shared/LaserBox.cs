using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Bosses;

/// <summary>What a great laser hurts: one box from its muzzle on, tested in every physics step. Clips open and close it, and draw the light.</summary>
public abstract class LaserBox : Component
{
    const float Down = 90;

    /// <summary>Of each step, before the run makes it stronger.</summary>
    public float damage;

    /// <summary>Width and length.</summary>
    public Vector2 size = new(1, 20);

    /// <summary>
    /// Where the box begins. It runs down from here, or up when the muzzle is mirrored. It hurts only while this is switched on,
    /// as a clip can be broken off before it closes the laser.
    /// </summary>
    public SceneObject plasmaPoint = null!;
    public Layer targetLayer;
    public bool laserActived;

    protected readonly Damager damager = new();

    public override void OnEnable() => damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);

    public void CheckLaserStart() => laserActived = true;
    public void CheckLaserEnded() => laserActived = false;

    public override void OnPhysics()
    {
        if (!laserActived || !plasmaPoint.ActiveInTree)
            return;
        var way = Maths.Right(plasmaPoint.Angle - (plasmaPoint.WorldScale.Y > 0 ? Down : -Down));
        if (Physics.InBox(plasmaPoint.Position.XY() + way * (size.Y / 2), size, plasmaPoint.Angle, targetLayer) is { } hit)
            Hits.Hurt(hit, damager);
    }
}
