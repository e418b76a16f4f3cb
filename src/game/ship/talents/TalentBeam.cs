using Quorvane.Combat;

namespace Quorvane.Ship;

/// <summary>The light of the laser talent, along the upper side of its object and in its scale.</summary>
public sealed class TalentBeam : Component
{
    public BeamLine line = null!;

    /// <summary>Width and length.</summary>
    public Vector2 size;

    /// <summary>The share of its width that the clip gives it.</summary>
    public float opening;

    public override void OnLate()
    {
        var shown = size * Object.WorldScale.Y;
        if (opening > 0)
            line.Show(Position, Position + (Maths.Up(Angle) * shown.Y).WithZ(), shown.X * opening, false);
        else
            line.Hide();
    }
}
