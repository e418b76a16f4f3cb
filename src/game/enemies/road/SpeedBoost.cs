namespace Quorvane.Enemies;

/// <summary>The gate that starts a speed boost when the ship flies into it.</summary>
public sealed class SpeedBoost : ObjectInRoad
{
    public override void OnEnable() => Object.SetParent(Exists(MapController.Instance) ? MapController.Instance!.parentSpeedBoost : null);
}
