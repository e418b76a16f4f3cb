using Quorvane.Core;

namespace Quorvane.Bosses.First;

/// <summary>A copy of the horned mask: it flies straight on and is thrown back by the edges of the picture.</summary>
public sealed class Wukong_Child2 : Component
{
    public float startSpeed = 4;

    Vector2 way;

    public void SetMove(float angle) => way = MyPhysics2D.GetMultipleVector2(angle, startSpeed);

    public override void OnFrame()
    {
        var at = Position.XY() + way * Time.Delta;
        if (MathF.Abs(at.X) > Field.Side)
            way.X = -MathF.Sign(at.X) * MathF.Abs(way.X);
        if (at.Y > Field.Top || at.Y < Field.Bottom)
            way.Y = -MathF.Sign(at.Y) * MathF.Abs(way.Y);
        Position = at.WithZ(Position.Z);
    }
}
