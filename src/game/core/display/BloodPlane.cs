namespace Quorvane.Core;

/// <summary>A tag that trails another object and stays joined to it by a line, which is one unit long at scale 1.</summary>
public sealed class BloodPlane : Component
{
    const float FollowRate = 10, Gap = 0.2f;

    public SceneObject target = null!, lineConnect = null!;
    public Vector3 offset = new(-2, 1, -1);

    public override void OnStart() => Object.SetParent(null);

    public override void OnLate()
    {
        var way = (target.Position - lineConnect.Position).XY();
        Position = Maths.Lerp(Position, target.Position + offset, FollowRate * Time.Delta);
        lineConnect.Angle = Maths.AngleOf(way);
        lineConnect.Scale = new Vector2(Math.Max(way.Length() - Gap, 0), 1);
    }
}
