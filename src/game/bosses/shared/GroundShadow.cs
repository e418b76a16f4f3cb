using Quorvane.Enemies;

namespace Quorvane.Bosses;

/// <summary>A drawn shadow below a boss; there is none where there is no ground.</summary>
public sealed class GroundShadow : Component
{
    public override void OnCreate() => Add<SortGroup>().Order = -1;
    public override void OnEnable() => Get<Sprite>()!.Enabled = MapController.HasGround;
}
