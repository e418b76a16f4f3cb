using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>Puts an object onto the road once, when it has come down to the upper edge of the picture.</summary>
public class Call_Barrier : Component
{
    public int idSource;

    /// <summary>Where the object goes, and what has to come down; this object, when nothing is set.</summary>
    public SceneObject? posSpawn, posCheck;
    public float heightSpawn = Field.Top;

    bool spawned;

    public override void OnEnable() => spawned = false;

    public override void OnFrame()
    {
        if (spawned || (posCheck ?? Object).Position.Y >= heightSpawn || GP_States.gameState != GameState.Playing)
            return;
        spawned = true;
        Spawn();
    }

    protected virtual void Spawn()
    {
        if (PoolingManager.GetObject(idSource) is not { } made)
            return;
        // It hangs itself onto the map first.
        made.SetActive(true);
        made.Position = (posSpawn ?? Object).Position with { Z = GameLayer.layerEnemyPinMap };
    }
}
