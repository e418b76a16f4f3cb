/*
 * Takes each id from the pool at the start and places it through Enemy_Sub, which also switches it
 * on; a bonus, if set, is started along with the map's boost.
 */
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Puts enemies into rows to be looked at, or shows a speed boost.</summary>
sealed class EnemyExhibit : Component
{
    const int Columns = 3;
    const float ColumnWidth = 3.4f, RowHeight = 4, Top = 7;

    const float BoostLength = 7;

    public int[] ids = [];
    public BootsFastSpawner? bonus;

    public override void OnStart()
    {
        for (var i = 0; i < ids.Length; i++)
        {
            var enemy = PoolingManager.GetObject(ids[i])!;
            // The integer division gives the row: index 5 lands in column 2, row 1, at x 3.4 and y
            // 3.
            var place = ids.Length == 1 ? new Vector3(0, 4, 0) : new Vector3((i % Columns - 1) * ColumnWidth, Top - i / Columns * RowHeight, 0);
            enemy.Get<Enemy_Sub>()!.SetPosition(place with { Z = GameLayer.layerEnemy });
        }
        if (bonus == null)
            return;
        bonus.CallBonus(BoostLength);
        MapController.Instance!.BootsFast(BoostLength);
    }
}
