using Quorvane.Data;

namespace Quorvane.Hangar;

// The points bought in the stats of battle items (tabs 1 to 3: power-up, super power, heal) and droids (101 to 103).
// The battle reads them without the board.
public partial class Board_Items
{
    static readonly SavedKeys points = new("DROPITEMS_POINTS");
    static readonly int[] vipUnlocks = [0, 1, 2, 4, 6];

    /// <summary>Prices of the stats by tab: any point of an item, the first point of a droid.</summary>
    static readonly Dictionary<int, int[]> costs = new()
    {
        [1] = [10, 25, 300, 100, 200],
        [2] = [10, 25, 100, 100, 200],
        [3] = [10, 25, 50, 100, 200],
        [101] = [60, 12, 25, 50, 180],
        [102] = [60, 12, 25, 80, 150],
        [103] = [60, 12, 25, 100, 250],
    };

    static readonly int[] furtherPoints = [0, 10, 20, 30, 35];

    public static int GetStatPoints(int tabIndex, int statIndex) => Store.GetInt(points[tabIndex, statIndex]);
    public static void SetStatPoints(int tabIndex, int statIndex, int value) => Store.Set(points[tabIndex, statIndex], value);

    /// <summary>Wing coins for the next point of a stat that holds <paramref name="held"/>.</summary>
    public static int GetCostUpgrade(int tabIndex, int statIndex, int held)
    {
        if (tabIndex < 100 || held == 0)
            return costs[tabIndex][statIndex];
        return statIndex == 0 ? 0 : 15 * held + furtherPoints[statIndex];
    }

    /// <summary>The VIP level that opens a stat.</summary>
    public static int GetVipUnlock(int tabIndex, int statIndex) =>
        (uint)statIndex < vipUnlocks.Length ? vipUnlocks[statIndex] : 0;
}
