namespace Quorvane.Enemies;

/// <summary>What a spawn record does with its enemies. The last two are markers of the layout and release nothing.</summary>
public enum SpawnTypes
{
    /// <summary>Places them at once.</summary>
    None = 0,
    Path = 1,
    Points = 2,
    RandomTopDown = 3,
    Rocket = 4,
    EndMapPoint = 5,
    StartWavePoint = 6,
}
