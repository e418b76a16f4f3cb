namespace Quorvane.Enemies;

/// <summary>They ride on the ground, which also moves while the map rushes by.</summary>
public sealed class PinTerrain_Spawner : PinSpawner
{
    protected override SceneObject? Carrier => MapController.Ground ?? Parent;
    protected override float Turned => 90;
}
