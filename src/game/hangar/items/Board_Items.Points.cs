using Quorvane.Combat;
using Quorvane.Data;

namespace Quorvane.Hangar;

// The points bought in the stats of battle items (tabs 1 to 3: power-up, super power, heal) and droids (101 to 103).
// The battle reads them without the board.
public partial class Board_Items
{
    public const int Stats = 5;
    const int FirstDroid = 101, LastDroid = 103, MostPoints = 5, LastItem = 3;

    static readonly SavedKeys points = new("DROPITEMS_POINTS");
    static readonly int[] vipUnlocks = [0, 1, 2, 4, 6];

    /// <summary>Prices of the stats by tab: any point of an item, the first point of a droid.</summary>
    static readonly Dictionary<int, int[]> costs = new()
    {
        [1] = [10, 25, 300, 100, 200],
        [2] = [10, 25, 100, 100, 200],
        [LastItem] = [10, 25, 50, 100, 200],
        [101] = [60, 12, 25, 50, 180],
        [102] = [60, 12, 25, 80, 150],
        [103] = [60, 12, 25, 100, 250],
    };

    /// <summary>The stats that take five points: the battle knows what each of them adds.</summary>
    static readonly HashSet<(int Tab, int Stat)> scaling = [(101, 1), (101, 2), (101, 3), (101, 4), (102, 1), (102, 2), (103, 1), (103, 2)];

    static readonly int[] furtherPoints = [0, 10, 20, 30, 35];

    public static int GetStatPoints(int tabIndex, int statIndex) => Store.GetInt(points[tabIndex, statIndex]);
    public static void SetStatPoints(int tabIndex, int statIndex, int value) => Store.Set(points[tabIndex, statIndex], value);

    /// <summary>Wing coins for the next point of a stat that holds <paramref name="held"/>.</summary>
    public static int GetCostUpgrade(int tabIndex, int statIndex, int held)
    {
        if (tabIndex < FirstDroid || held == 0)
            return costs.TryGetValue(tabIndex, out var prices) ? prices[statIndex] : tabIndex < FirstDroid ? costs[LastItem][statIndex] : 0;
        return statIndex == 0 ? 0 : 15 * held + furtherPoints[statIndex];
    }

    /// <summary>The VIP level that opens a stat.</summary>
    public static int GetVipUnlock(int tabIndex, int statIndex) =>
        (uint)statIndex < vipUnlocks.Length ? vipUnlocks[statIndex] : 0;

    public static int GetMaxPoints(int tabIndex, int statIndex) => scaling.Contains((tabIndex, statIndex)) ? MostPoints : 1;
    public static bool IsComplete(int tabIndex, int statIndex) => GetStatPoints(tabIndex, statIndex) >= GetMaxPoints(tabIndex, statIndex);

    /// <summary>Whether the stat before it has a point, or it has one itself.</summary>
    public static bool IsInOrder(int tabIndex, int statIndex) =>
        statIndex == 0 || GetStatPoints(tabIndex, statIndex) > 0 || GetStatPoints(tabIndex, statIndex - 1) > 0;

    /// <summary>Whether the VIP level, which only the first point asks for, is high enough.</summary>
    public static bool IsOpenToVip(int tabIndex, int statIndex) =>
        GetStatPoints(tabIndex, statIndex) > 0 || GameDatas.PlayerVipLevel >= GetVipUnlock(tabIndex, statIndex);

    /// <summary>Buys one point with wing coins. The first one of a droid brings the droid itself.</summary>
    public static Purchase BuyPoint(int tabIndex, int statIndex)
    {
        var held = GetStatPoints(tabIndex, statIndex);
        var price = GetCostUpgrade(tabIndex, statIndex, held);
        if (IsComplete(tabIndex, statIndex) || !IsInOrder(tabIndex, statIndex) || !IsOpenToVip(tabIndex, statIndex))
            return Purchase.Refused;
        return Wallet.Buy(TypeResource.WingCoins, price, () =>
        {
            SetStatPoints(tabIndex, statIndex, held + 1);
            if (tabIndex is >= FirstDroid and <= LastDroid && statIndex == 0 && !Droid_Data_Balance.IsBought(tabIndex))
                Droid_Data_Balance.SetBought(tabIndex);
        });
    }

    /// <summary>A droid that came another way has the point that stands for it.</summary>
    static void CountDroids()
    {
        for (var droid = FirstDroid; droid <= LastDroid; droid++)
            if (Droid_Data_Balance.IsBought(droid) && GetStatPoints(droid, 0) == 0)
                SetStatPoints(droid, 0, 1);
    }
}
