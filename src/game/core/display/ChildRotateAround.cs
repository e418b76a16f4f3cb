namespace Quorvane.Core;

/// <summary>Leads an object round another, clockwise, and turns it with its way.</summary>
public sealed class ChildRotateAround : Component
{
    public SceneObject root = null!, child = null!;

    /// <summary>Degrees a second.</summary>
    public float speed = 90;
    public bool rotate;

    public override void OnFrame()
    {
        if (!rotate)
            return;
        var (turn, arm) = (-speed * Time.Delta, child.Position - root.Position);
        child.Place(root.Position + (Maths.Right(turn) * arm.X + Maths.Up(turn) * arm.Y).WithZ(arm.Z), (child.Angle + turn) % 360);
    }
}
