using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Bosses.Second;

/// <summary>A laser that stands still along a row of points. Each time it is switched on it shows itself before it burns.</summary>
public sealed class LinkLaser : Component
{
    const float WarningTime = 0.8f, Width = 0.3f;

    /// <summary>Of each physics step, before the run makes it stronger.</summary>
    public float damage = 8;
    public Vector3[] points = [];

    readonly List<BeamLine> legs = [];
    readonly Damager damager = new();
    float start;

    public override void OnEnable()
    {
        start = Time.Now;
        damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);
        while (legs.Count < points.Length - 1)
        {
            legs.Add(new SceneObject("leg", Object).Add<BeamLine>());
            legs[^1].isEnemy = true;
        }
    }

    public override void OnLate()
    {
        for (var i = 1; i < points.Length; i++)
            if (Burns)
                legs[i - 1].Show(points[i - 1], points[i], Width, true);
            else
                legs[i - 1].Warn(points[i - 1], points[i], WarningLine.Pulse(Time.Now - start));
    }

    public override void OnPhysics()
    {
        for (var i = 1; Burns && i < points.Length; i++)
            Hits.HurtOnLine(points[i - 1].XY(), points[i].XY(), Width, Layer.Player, damager);
    }

    bool Burns => Time.Reached(start + WarningTime);
}
