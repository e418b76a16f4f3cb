using Quorvane.Core;

namespace Quorvane.Ship;

/// <summary>Keeps a drone on something that moves; until its first frame it waits below the field.</summary>
public sealed class Drone_Movement : Component
{
    public SceneObject target = null!;

    public override void OnEnable() => Position = new Vector3(0, -15, GameLayer.layerPlayer);
    public override void OnFrame() => Position = target.Position;
}
