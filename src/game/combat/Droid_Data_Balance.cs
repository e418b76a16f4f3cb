using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Online;

namespace Quorvane.Combat;

/// <summary>The three droids that can be called into battle, by pool id 101 to 103.</summary>
public static class Droid_Data_Balance
{
    const int FirstId = 101;

    static readonly float[] BaseDamages = [500, 120, 816, 400, 400];
    static readonly int[] UnlockCosts = [0, 500, 800];
    static readonly int[] UnlockStarCosts = [50, 125, 250];

    static readonly SavedFlags unlocked = new("DROID_UNLOCKED");
    static readonly SavedKeys levels = new("DROID_LEVEL");

    /// <summary>The highest level that a screen may save.</summary>
    public const int MaxLevelUpgrade = 50;

    /// <summary>Damage of one hit, with the points bought in the droid's second stat.</summary>
    public static float GetBaseDamage(int id) =>
        BaseDamages[id - FirstId] * (id <= 103 ? 1 + 2.56891f * Board_Items.GetStatPoints(id, 1) : 1);

    /// <summary>Seconds that a called droid stays.</summary>
    public static float GetDroidTimeOut(int id) => id is >= 101 and <= 106 ? 10 : 15;

    /// <summary>Gems, and stars that the player must own.</summary>
    public static int GetUnlockCost(int id) => UnlockCosts[id - FirstId];
    public static int GetUnlockStarCost(int id) => UnlockStarCosts[id - FirstId];

    public static int GetDroidRank(int id) => 0;

    /// <summary>Droids have no level in battle, whatever is saved.</summary>
    public static int GetDroidLevel(int id) => 0;
    public static void SetDroidLevel(int id, int level) => Store.Set(levels[id], level);

    public static int GetUpgadeCostCoins(int id, int level) => Tech_Datas.GetDroidUpgradePrice(id - FirstId, level);
    public static int GetUpgradeCostGems(int id, int level) => Tech_Datas.GetUpgradeDroidPriceGem(id - FirstId, level);

    public static bool IsBought(int id) => unlocked[id];

    public static void SetBought(int id)
    {
        FBLogEvents.LogEventBuyDroids(id);
        unlocked[id] = true;
    }
}
