namespace Quorvane.Enemies;

/// <summary>Turns an arrow at the edge into the picture; its drawing points up.</summary>
public sealed class EdgeArrow : Component
{
    // Mirroring alone would leave it as it is.
    public override void OnEnable() => LocalAngle = Object.WorldScale.X < 0 ? 90 : -90;
}
