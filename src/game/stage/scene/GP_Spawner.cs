/*
 * Runs the map in two steps: LoadPlayer makes it with its enemies held back, and SpawnEnemies
 * later releases them. In challenge mode the second step also brings extras from the pool,
 * depending on the active missions, and may start a routine that drops lasers until the endgame.
 * The escort is kept in shipProtect because the lasers choose their place by it.
 */
using Quorvane.Core;
using Quorvane.Enemies;

namespace Quorvane.Stage;

/// <summary>Loads the map of the run, lets its enemies come, and brings the extras of a challenge.</summary>
public sealed class GP_Spawner : Component
{
    const string Maps = "Datas/Maps/", FirstTerrain = Maps + "Terrains/Map-0000";
    const int EmpOrb = 90038, Escort = 90039, FallingLaser = 90042;

    /// <summary>Below the ship, above the enemies.</summary>
    const float EscortDepth = 6;

    /// <summary>Lasers keep this distance to the escort.</summary>
    const float LaserDistance = 3.5f;

    public SceneObject parentMaps = null!;
    public MapController? mapController;
    public SceneObject? shipProtect;

    /// <summary>The map scrolls from now on, but nothing comes before the start.</summary>
    public void LoadPlayer()
    {
        // A map that is already there stays, so a second call changes nothing.
        if (parentMaps.ChildCount > 0)
            return;
        var path = Maps + RunKind.Current.Map();
        if (!Templates.Has(path))
        {
            Log.Warning($"There is no map {path}; the first one takes its place");
            path = FirstTerrain;
        }
        mapController = Templates.Make(path, parentMaps)?.Get<MapController>();
        // Held back until SpawnEnemies; without this the map's own setting would decide whether
        // enemies come before the start.
        mapController?.SetSpawnEnemy(false);
    }

    public void SpawnEnemies()
    {
        mapController?.SetSpawnEnemy(true);
        if (GameMode.playMode != PlayMode.Challange)
            return;
        if (GameMode.IsActiveChallangeMissions(4))
            Bring(EmpOrb, Chance.Range(-4, 5), 15, 5);
        // Set before the laser routine starts, since LaserPlace looks for the escort here.
        if (GameMode.indexChallange == 0)
            shipProtect = Bring(Escort, 0, -15, EscortDepth);
        if (GameMode.IsActiveChallangeMissions(3))
            StartRoutine(FallingLasers());
    }

    IEnumerable<Wait> FallingLasers()
    {
        // The first laser comes after 6 seconds, each later one 12 seconds after the last.
        for (var pause = 6f; ; pause = 12)
        {
            yield return Wait.Seconds(pause);
            // Asked after the wait, because the run may have ended during it.
            if (GP_States.gameState == GameState.Endgame)
                yield break;
            Bring(FallingLaser, LaserPlace(), 10, GameLayer.layerBullet);
        }
    }

    float LaserPlace()
    {
        if (!Exists(shipProtect))
            return Chance.Range(-4, 5);
        var escort = shipProtect!.Position.X;
        // Takes the side with more room: an escort at -2 gives a place from 1.5 to 5, one at 0 a
        // place from -5 to -3.5.
        return escort < 0 ? Chance.Range(escort + LaserDistance, 5) : Chance.Range(-5, escort - LaserDistance);
    }

    static SceneObject? Bring(int id, float x, float y, float z)
    {
        var brought = PoolingManager.GetObject(id, x, y, z);
        brought?.SetActive(true);
        return brought;
    }
}
