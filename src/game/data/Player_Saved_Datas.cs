using Quorvane.Online;

namespace Quorvane.Data;

/// <summary>What the player has made of each ship, the two ships that fly, and the raw values of the tech lab.</summary>
public static class Player_Saved_Datas
{
    /// <summary>Level cap by rank.</summary>
    public static readonly int[] MaxLevelPerRanks = [10, 20, 30, 60, 100];

    /// <summary>Cards that lead to each rank.</summary>
    public static readonly int[] CardUpgrades = [0, 20, 50, 80, 250];

    public static readonly int[] StartRanks = [2, 2, 2, 2, 2, 2, 2, 2, 2, 2, 2, 2];

    /// <summary>Gems that lead from ranks A and S to the next one.</summary>
    static readonly Dictionary<int, (int A, int S)> craftCosts = new()
    {
        [10003] = (1200, 2600),
        [10004] = (2000, 5000),
        [10005] = (3500, 9000),
        [10006] = (3000, 6500),
        [10007] = (3500, 9000),
        [10008] = (3000, 6500),
    };

    static readonly SavedFlags unlocked = new("PlayerUnlocked");
    static readonly SavedKeys levels = new("PLAYER_LEVEL"), ranks = new("PLAYER_RANK"),
        cards = new("PLAYER_CARDS"), used = new("PlayerUsed"), statPoints = new("PlayerStatPoints"), statLevels = new("PlayerStatLevel");

    static readonly SavedInt offer = new("IndexPlayerOffer", -1), offerRank = new("IndexPlayerRankOffer", -1);

    public static bool IsPlayerUnlocked(int id) =>
        id < FleetIds.SecondShip || Player_Get_Datas.GetCostUnlockPlayer(id) == -1 || unlocked[id];

    public static void SetPlayerUnlocked(int id)
    {
        FBLogEvents.LogEventBuyPlayers(id);
        unlocked[id] = true;
    }

    public static int GetPlayerLevel(int id) => Store.GetInt(levels[id]);
    public static void SetPlayerLevel(int id, int level) => Store.Set(levels[id], level);

    /// <summary>0 to 4 for C, B, A, S and SS. No ship is below A.</summary>
    public static int GetPlayerRank(int id) => Store.GetInt(ranks[id], 2);
    public static void SetPlayerRank(int id, int rank) => Store.Set(ranks[id], rank);

    public static int GetPlayerCards(int id) => Store.GetInt(cards[id], GameDatas.Start(0, GameDatas.cheatPlayerCards));
    public static void SetPlayerCards(int id, int count) => Store.Set(cards[id], count);

    /// <summary>The ship in slot 0 or 1. An invalid entry sets both slots back to the first two ships.</summary>
    public static int GetPlayerUsed(int slot)
    {
        if (Store.GetInt(used[slot], FleetIds.FirstShip + slot) < 1)
        {
            SetPlayerUsed(0, FleetIds.FirstShip);
            SetPlayerUsed(1, FleetIds.SecondShip);
        }
        return Store.GetInt(used[slot], FleetIds.FirstShip + slot);
    }

    public static void SetPlayerUsed(int slot, int id) => Store.Set(used[slot], id);

    /// <summary>Gems for a ship's next rank.</summary>
    public static int GetCostCraftPlayer(int id)
    {
        if (!IsPlayerUnlocked(id))
            return 0;
        var (a, s) = craftCosts.GetValueOrDefault(id, (800, 2000));
        return GetPlayerRank(id) switch { 2 => a, 3 => s, _ => 9999 };
    }

    public static int GetUpgadeCostCoins(int id, int level) => Tech_Datas.GetPlayerUpgradePrice(id, level);
    public static int GetUpgradeCostGems(int id, int level) => Tech_Datas.GetUpgradePlayerPriceGem(id, level);

    public static int GetTechStatPoints(int i) => Store.GetInt(statPoints[i]);
    public static void SetTechStatPoints(int i, int points) => Store.Set(statPoints[i], points);
    public static int GetTechStatLevel(int i) => Store.GetInt(statLevels[i]);
    public static void SetTechStatLevel(int i, int level) => Store.Set(statLevels[i], level);
    public static int GetTechLabLevel() => Store.GetInt("TECHLAB_LV");
    public static void SetTechLabLevel(int level) => Store.Set("TECHLAB_LV", level);

    /// <summary>The ship of today's offer and its rank when the offer was made; -1: none.</summary>
    public static int IndexPlayerOffer { get => offer.Value; set => offer.Value = value; }
    public static int IndexPlayerRankOffer { get => offerRank.Value; set => offerRank.Value = value; }
}
