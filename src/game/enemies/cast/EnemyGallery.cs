/*
 * Sets up a bare scene with a pool and a ship, loads a terrain and, for an enemy, takes it from
 * the pool, which must therefore exist first.
 */
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>Little scenes with one enemy, one layout or one terrain.</summary>
static class EnemyGallery
{
    public static void Show(EnemyKind kind)
    {
        ShowTerrain(0);
        if (PoolingManager.GetObject(kind.Id) is not { } enemy)
            return;
        enemy.SetActive(true);
        enemy.Position = new Vector3(0, 4, GameLayer.layerEnemy);
    }

    public static void ShowTerrain(int theme)
    {
        AddStage();
        // Theme 3 gives 3 * 10 = 30, padded to Map-0030.
        Templates.Make($"Datas/Maps/Terrains/Map-{theme * 10:0000}");
    }

    static void AddStage()
    {
        new SceneObject("pool").Add<PoolingManager>();
        var ship = new SceneObject("ship") { Position = new Vector3(0, -6, 0) };
        GP_Datas.Instance.player = ship;
    }
}
