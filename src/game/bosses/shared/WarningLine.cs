using Quorvane.Combat;

namespace Quorvane.Bosses;

/// <summary>Tells where a beam will be, before it hurts. Clips let it pulse.</summary>
public sealed class WarningLine : Component
{
    const float PulseRate = 5;

    public float length = 20;

    /// <summary>0 for no line, 1 for a clear one.</summary>
    public float strength;

    BeamLine line = null!;

    /// <summary>The strength of every warning that is so many seconds old.</summary>
    public static float Pulse(float age) => 0.65f - 0.35f * MathF.Cos(age * PulseRate * MathF.Tau);

    /// <summary>Lets it end at a point of the world.</summary>
    public void PointAt(Vector2 end, float clearness)
    {
        var way = end - Position.XY();
        (Angle, length, strength) = (Maths.AngleOf(way), way.Length(), clearness);
    }

    public override void OnCreate()
    {
        line = Add<BeamLine>();
        line.isEnemy = true;
    }

    public override void OnLate()
    {
        if (strength > 0)
            line.Warn(Position, Position + (Maths.Right(Angle) * length).WithZ(), strength);
        else
            line.Hide();
    }
}
