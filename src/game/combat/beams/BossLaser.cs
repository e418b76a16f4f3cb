using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Combat;

/// <summary>The drawn laser of a boss. Shields cut it short; its size, moved by the boss's clips, opens and closes it.</summary>
public sealed class BossLaser : Component
{
    const float Harmless = 0.1f;

    static readonly List<Hit> hits = [];

    /// <summary>Told what the drawn beam touches first. With it that stops the beam as a shield does, unless it goes through.</summary>
    public Action<SceneObject>? impactCallback;
    public bool Through;

    /// <summary>What can stop the drawn beam, and what its box hurts.</summary>
    public Layer layerMask = Layer.Player, targetLayer = Layer.Player;
    public float MaxBeamLength = 20;
    public float beamSize = 3;

    /// <summary>Width of the box that hurts, for each unit of size.</summary>
    public float sizeMult = 0.2f;

    /// <summary>Where the box begins and points; the laser itself when nothing is set.</summary>
    public SceneObject? plasmaPoint;

    /// <summary>In each physics step, before the run makes it stronger.</summary>
    public float damage = 100;

    readonly Damager damager = new();
    BeamLine line = null!;
    float beamLength;

    public override void OnCreate()
    {
        line = Add<BeamLine>();
        line.isEnemy = true;
    }

    public override void OnLate()
    {
        var from = Position;
        var way = Maths.Right(Angle);
        beamLength = DistanceToStop(from.XY(), way);
        line.Show(from, from + (way * beamLength).WithZ(), beamSize * BeamLine.SizeUnit, beamLength < MaxBeamLength);
    }

    public override void OnPhysics()
    {
        if (beamSize <= Harmless)
            return;
        var origin = plasmaPoint ?? Object;
        var from = origin.Position.XY();
        damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);
        Hits.HurtOnLine(from, from + Maths.Right(origin.Angle) * (beamLength == 0 ? MaxBeamLength : beamLength), beamSize * sizeMult, targetLayer, damager);
    }

    public override void OnDisable() => beamLength = 0;

    float DistanceToStop(Vector2 from, Vector2 way)
    {
        Physics.AllOnLine(from, from + way * MaxBeamLength, layerMask, hits);
        foreach (var hit in hits)
        {
            if (hit.Collider.Object.Tag == Tag.Shield && hit.Collider.Object != Parent)
                return hit.Distance;
            if (impactCallback == null || hit.Collider.Get<Obj_Collider>()?.GetIDamageable() == null)
                continue;
            impactCallback(hit.Collider.Object);
            return Through ? MaxBeamLength : hit.Distance;
        }
        return MaxBeamLength;
    }
}
