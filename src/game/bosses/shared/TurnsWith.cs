namespace Quorvane.Bosses;

/// <summary>Keeps the angle of another part: a shadow turns with what casts it, but stays on its own side.</summary>
public sealed class TurnsWith : Component
{
    public SceneObject leader = null!;

    public override void OnLate() => Angle = leader.Angle;
}
