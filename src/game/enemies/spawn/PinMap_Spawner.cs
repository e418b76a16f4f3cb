namespace Quorvane.Enemies;

/// <summary>They ride down with the layout.</summary>
public sealed class PinMap_Spawner : PinSpawner
{
    protected override SceneObject? Carrier => Parent;
}
