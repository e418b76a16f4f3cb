namespace Quorvane.Core;

/// <summary>Stands its object upright at each activation.</summary>
public sealed class SetAngleStart : Component
{
    public override void OnEnable() => Angle = 0;
}
