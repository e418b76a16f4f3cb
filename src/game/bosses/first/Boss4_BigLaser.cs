using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Bosses.First;

/// <summary>What the great laser of the fortress hurts: one box from the muzzle on, tested in every physics step.</summary>
public sealed class Boss4_BigLaser : Component
{
    /// <summary>Of each step, before the run makes it stronger.</summary>
    public float damage = 100;

    /// <summary>Width and length.</summary>
    public Vector2 size = new(0.3f, 20);

    /// <summary>Where it begins; it hurts only while this is switched on, as a clip can be broken off.</summary>
    public SceneObject plasmaPoint = null!;
    public Layer targetLayer;
    public float offsetAngle = -90;
    public bool laserActived;

    readonly Damager damager = new();

    public override void OnEnable() => damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);

    public void CheckLaserStart() => laserActived = true;
    public void CheckLaserEnded() => laserActived = false;

    public override void OnPhysics()
    {
        if (!laserActived || !plasmaPoint.ActiveInTree)
            return;
        var offset = plasmaPoint.WorldScale.Y > 0 ? -offsetAngle : offsetAngle;
        var point = plasmaPoint.Position.XY() + Maths.Right(plasmaPoint.Angle - offset) * (size.Y / 2);
        if (Physics.InBox(point, size, plasmaPoint.Angle, targetLayer) is { } hit)
            Hits.Hurt(hit, damager);
    }
}
