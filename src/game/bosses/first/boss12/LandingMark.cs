namespace Quorvane.Bosses.First;

/// <summary>A place that a rocket can hit as if it were the ship.</summary>
public sealed class LandingMark : Component
{
    public override void OnCreate()
    {
        Object.Layer = Layer.Player;
        Add<CircleCollider>().Radius = 0.5f;
    }
}
