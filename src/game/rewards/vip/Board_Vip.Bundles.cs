using Quorvane.Data;

namespace Quorvane.Rewards;

// The bundles of the levels: one to buy once, and one that is free every day while the player has that level.
public partial class Board_Vip
{
    public const int Levels = 6;

    /// <summary>Gems for the bundle of each level, and what its goods cost one by one.</summary>
    static readonly int[] allCostSaleVipRewards = [0, 200, 800, 2000, 3500, 5000], allCostFakeVipRewards = [2050, 3375, 5310, 8380, 11100, 15050];

    static readonly SavedFlags bought = new("IsBoughtVipRewards");

    /// <summary>Whether the free bundle of the player's level waits.</summary>
    public static bool HasFreeBundle => GameDatas.PlayerVipLevel > 0 && !IsGetVipFree;

    public static bool IsBoughtVipRewards(int level) => bought[level - 1];

    /// <summary>Buys the bundle of a level that the player has reached.</summary>
    /// <param name="rewards">What the player got.</param>
    public static Purchase BuyBundle(int level, out List<Reward> rewards)
    {
        var given = rewards = [];
        if (IsBoughtVipRewards(level) || level > GameDatas.PlayerVipLevel)
            return Purchase.Refused;
        return Wallet.Buy(TypeResource.Gems, allCostSaleVipRewards[level - 1], () =>
        {
            bought[level - 1] = true;
            given.AddRange(Granting.Give(Shop_Pack.allVipRewards[level]));
        });
    }

    /// <summary>Takes today's free bundle; it is that of the player's level.</summary>
    public static List<Reward> TakeFreeBundle()
    {
        if (!HasFreeBundle)
            return [];
        IsGetVipFree = true;
        return Granting.Give(Shop_Pack.allVipRewardsFree[GameDatas.PlayerVipLevel]);
    }

}
