/*
 * Registers named scenes whose content is built only when their callback runs. Each builds its
 * surroundings with AddStage: camera, pool, player ship and a map controller with the given
 * layouts. Enemy and boost scenes then add an EnemyExhibit, which depends on that pool and
 * controller.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>Little scenes with one enemy, one layout or one terrain.</summary>
static class EnemyGallery
{
    const int PerPage = 9;

    [Registers]
    static void Register()
    {
        foreach (var kind in Cast.All)
            Gallery.Add("enemy " + kind.Name, () => ShowEnemies([kind.Id]));
        // Twenty kinds would make pages of 9, 9 and 2.
        var pages = Cast.All.Select(kind => kind.Id).Chunk(PerPage).ToArray();
        for (var i = 0; i < pages.Length; i++)
        {
            // A for loop shares one variable among its closures; without this copy each callback
            // would read the final i, past the last page.
            var page = pages[i];
            Gallery.Add($"enemies {i + 1}", () => ShowEnemies(page));
        }
        Gallery.Add("speed boost", () =>
        {
            AddStage(0, []);
            new SceneObject("exhibit").Add<EnemyExhibit>().bonus = Templates.Make("Prefabs/SceneObjects/BootsFastSpawner")!.Get<BootsFastSpawner>();
        });
        for (var i = 0; i < 10; i++)
        {
            var theme = i;
            Gallery.Add($"terrain {i}", () => AddStage(theme * 10, []));
        }
        // A layout may occur in several rows, but gets one entry.
        foreach (var number in Map_Get_Datas.Campaign.SelectMany(row => row).Distinct())
            Gallery.Add($"layout {number:0000}", () => AddStage(WaveLevels.Of(number), [number]));
    }

    static void ShowEnemies(int[] ids)
    {
        AddStage(0, []);
        new SceneObject("exhibit").Add<EnemyExhibit>().ids = ids;
    }

    static void AddStage(int map, int[] layouts)
    {
        new SceneObject("camera").Add<Camera>().IsMain = true;
        new SceneObject("pool").Add<PoolingManager>();
        var ship = new SceneObject("ship") { Position = new Vector3(0, -6, 0), Layer = Layer.Player, Tag = Tag.Player };
        ship.Add<Sprite>().Art = Assets.Get<Art>("ships/10001/hull");
        GP_Datas.Instance.player = ship;
        GP_States.gameState = GameState.Playing;
        var controller = Templates.Make($"Datas/Maps/Terrains/Map-{map:0000}")!.Get<MapController>()!;
        // The layouts are in place before spawning is switched on.
        controller.listWaves = layouts;
        controller.SetSpawnEnemy(true);
    }
}
