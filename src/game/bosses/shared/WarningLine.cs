using Quorvane.Combat;

namespace Quorvane.Bosses;

/// <summary>Tells where a beam will be, before it hurts. Clips let it pulse.</summary>
public sealed class WarningLine : Component
{
    public float length = 20;

    /// <summary>0 for no line, 1 for a clear one.</summary>
    public float strength;

    BeamLine line = null!;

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
