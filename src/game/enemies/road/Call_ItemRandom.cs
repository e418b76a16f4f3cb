/*
 * Waits until its object has sunk to a given height, then draws once whether one of its pick-ups
 * appears there.
 */
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Lets a pick-up fall, in one case of five.</summary>
public sealed class Call_ItemRandom : Component
{
    const int Percent = 20;

    public int[] idSources = [];
    public float heightSpawn = Field.Top, heightOffset;

    bool spawned;

    public override void OnEnable() => spawned = false;

    public override void OnFrame()
    {
        if (spawned || Position.Y >= heightSpawn + heightOffset)
            return;
        // Set before the draw, so that a failed one is not repeated in the next frame.
        spawned = true;
        if (Chance.Range(0, 100) >= Percent)
            return;
        var id = idSources[Chance.Range(0, idSources.Length)];
        PoolingManager.GetObject(id, new Vector3(Position.X, heightSpawn, GameLayer.layerItem))?.SetActive(true);
    }
}
