using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Enemies;

namespace Quorvane.Combat;

/// <summary>A laser turret: it aims, freezes, warns with five pulses, fires, and rests while it aims again.</summary>
public sealed class Laser_Gun_Attack : Component
{
    const int Pulses = 5;
    const float ScaleSpeed = 8, HoldTime = 0.5f, RestTime = 2;

    public Enemy_LookAtPlayer? lookAtPlayer;

    /// <summary>For each physics step, before the stage makes it stronger.</summary>
    public float damage;

    /// <summary>Seconds from each activation to the first warning.</summary>
    public float timedelay = 1;

    /// <summary>How far the laser grows for a warning, and to fire; it grows by 8 in a second.</summary>
    public float fxScale = 1, maxScale = 8;

    /// <summary>Width and length of the box that hurts.</summary>
    public Vector2 size = new(0.3f, 20);

    /// <summary>Where the laser begins; it fires along the upper side of this object, or the lower one when that is mirrored.</summary>
    public SceneObject plasmaPoint = null!;
    public Layer targetLayer = Layer.Player;

    readonly Damager damager = new();
    BeamLine line = null!;
    bool laserActived;
    float scale;

    public override void OnCreate()
    {
        line = Add<BeamLine>();
        line.isEnemy = true;
    }

    public override void OnEnable()
    {
        laserActived = false;
        scale = 0;
        damager.damage = Enemy_Get_Datas.GetDamagePowered(damage);
        StartRoutine(Fire());
    }

    public override void OnDisable() => StopRoutines();

    public override void OnPhysics()
    {
        if (laserActived)
            Hits.HurtOnLine(plasmaPoint.Position.XY(), End(1).XY(), size.X, targetLayer, damager);
    }

    public override void OnLate()
    {
        if (scale <= 0)
            line.Hide();
        else if (laserActived)
            line.Show(plasmaPoint.Position, End(scale / maxScale), size.X * 1.5f, false);
        else
            line.Warn(plasmaPoint.Position, End(1), scale / fxScale);
    }

    Vector3 End(float share) =>
        plasmaPoint.Position + (Maths.Up(plasmaPoint.Angle) * (plasmaPoint.WorldScale.Y > 0 ? size.Y : -size.Y) * share).WithZ();

    IEnumerable<Wait> Fire()
    {
        if (lookAtPlayer != null)
            lookAtPlayer.Enabled = true;
        yield return Wait.Seconds(timedelay);
        while (true)
        {
            lookAtPlayer?.StopTarget();
            scale = 0;
            for (var i = 0; i < Pulses; i++)
                while (!ScaleTo(i % 2 == 0 ? fxScale : 0))
                    yield return Wait.Frame;

            laserActived = true;
            while (!ScaleTo(maxScale))
                yield return Wait.Frame;
            yield return Wait.Seconds(HoldTime);
            while (!ScaleTo(0))
                yield return Wait.Frame;
            laserActived = false;

            lookAtPlayer?.StartTarget();
            yield return Wait.Seconds(RestTime);
        }
    }

    bool ScaleTo(float goal)
    {
        scale = Maths.MoveTowards(scale, goal, ScaleSpeed * Time.Delta);
        return scale == goal;
    }
}
