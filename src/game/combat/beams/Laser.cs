using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Combat;

/// <summary>A laser between two points that goes on and off. Shortly before it goes on, a thin line tells.</summary>
public sealed class Laser : Component
{
    const float Thin = 0.2f, WarnTime = 1, WarnPulses = 5;

    /// <summary>For each physics step, before the stage makes it stronger.</summary>
    public float dmg = 200;

    /// <summary>Width of the laser, and the width that it must have to hurt in all of it.</summary>
    public float width = 8, maxScale = 8;
    public Vector2 size = new(0.3f, 20);
    public Layer targetLayer = Layer.Player;
    public SceneObject pointA = null!, pointB = null!;
    public float timeOn = 5, timeOff = 5;

    /// <summary>Whether it is on from its activation, or begins with its pause.</summary>
    public bool laserActived = true;

    readonly Damager damager = new();
    BeamLine line = null!;
    bool startsOn;
    float nextOn;

    public override void OnCreate()
    {
        startsOn = laserActived;
        line = Add<BeamLine>();
        line.isEnemy = true;
    }

    public override void OnEnable()
    {
        laserActived = startsOn;
        StartRoutine(Blink());
    }

    public override void OnDisable() => StopRoutines();

    public override void OnLate()
    {
        var (from, to) = (pointA.Position - new Vector3(0, 0, 0.2f), pointB.Position - new Vector3(0, 0, 0.2f));
        var wait = nextOn - Time.Now;
        if (laserActived)
            line.Show(from, to, BoxWidth * 1.5f, false);
        else if (wait < WarnTime)
            line.Warn(from, to, 0.5f - 0.5f * MathF.Cos(wait / WarnTime * WarnPulses * MathF.Tau));
        else
            line.Hide();
    }

    public override void OnPhysics()
    {
        if (!laserActived || BoxWidth <= Thin)
            return;
        damager.damage = Enemy_Get_Datas.GetDamagePowered(dmg);
        Hits.HurtOnLine(pointA.Position.XY(), pointB.Position.XY(), BoxWidth, targetLayer, damager);
    }

    float BoxWidth => size.X * width / maxScale;

    IEnumerable<Wait> Blink()
    {
        if (startsOn)
            yield return Wait.Seconds(timeOn);
        while (true)
        {
            laserActived = false;
            nextOn = Time.Now + timeOff;
            yield return Wait.Seconds(timeOff);
            laserActived = true;
            yield return Wait.Seconds(timeOn);
        }
    }
}
