/*
 * Lays out each entry of DropTable.listItems in a grid, then posts a burst of coins every 1.2
 * seconds for the Items_Manager added beside it.
 */
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>All pick-ups side by side, and coins that burst out again and again.</summary>
static class LootGallery
{
    const int Columns = 5;

    [Registers]
    static void Register() => Gallery.Add("loot", () =>
    {
        SceneParts.Add();
        new SceneObject("Ground").World();
        new SceneObject("Fountain") { Position = new Vector3(0, -3, 0) }.Add<Fountain>();
    });

    sealed class Fountain : Component
    {
        int burst;

        public override void OnStart()
        {
            for (var i = 0; i < DropTable.listItems.Length; i++)
            {
                // Five to a row, centred on x = 0: item 7 is in column 2 of row 1, so it lies at
                // (0, 4).
                var item = PoolingManager.GetObject(DropTable.listItems[i], new Vector3((i % Columns - 2) * 1.9f, 6 - i / Columns * 2, 0));
                // Without its movement the item stays in its cell.
                item!.Get<Item_Movement>()!.Enabled = false;
                item.SetActive(true);
            }
            Object.Add<Items_Manager>();
            Delay(nameof(Burst), 0.1f, 1.2f);
        }

        /// <summary>
        /// The amounts run 7, 16, 25, 34, 43, 12 and so on, between 7 and 46.
        /// </summary>
        void Burst() => this.PostEvent(EventID.BusrtGolds, new BurstGold(7 + burst++ * 9 % 40, Object));
    }
}
