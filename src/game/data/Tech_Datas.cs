/*
 * Coin prices for stats, ships, drones and droids take one path: Base reads a table by current
 * level, a divisor sets how dear the item is, Nearest rounds, and a cap ends the growth for all
 * but one stat. Gem prices are converted from the finished coin price. Points and the lab level
 * are kept through Player_Saved_Datas, while the flags of opened stats are held here. The methods
 * only quote prices or store progress; none of them takes a payment.
 */
using Quorvane.Core;
using Quorvane.Rewards;

namespace Quorvane.Data;

/// <summary>
/// The tech lab: the eleven of <see cref="TechStat"/>, bought point by point, and the price of every level-up of the game.
/// </summary>
public static class Tech_Datas
{
    /// <summary>
    /// Also the upper end that ProfileRanges sets for the saved lab level. CostUpgradeTechLab has
    /// one entry for each step from 0 up to it, so the two must change together.
    /// </summary>
    public const int MAX_LV_TECHLAB = 9;

    /// <summary>Coins that open a stat.</summary>
    public static readonly int[] CostUnlockStats = [0, 0, 0, 0, 2000, 0, 0, 0, 0, 0, 0];

    static readonly int[] basePriceTechStatUpgrade = [200, 400, 600, 900, 1200, 1400, 1600, 1800, 2100, 2457];
    /// <summary>
    /// Divisors by stat number: the smaller, the dearer. The length also serves as the number of
    /// stats, which limits the talents that ProfileRanges accepts.
    /// </summary>
    static readonly float[] deltaPriceTechStats = [0.8f, 0.23f, 0.28f, 1.25f, 0.2f, 0.3f, 0.45f, 0.56f, 0.68f, 0.15f, 0.12f];
    static readonly int[] basePriceStatUpgrade = [500, 700, 900, 1100, 1300, 1500, 1800, 1800, 1800, 1800, 1800, 1800];
    /// <summary>
    /// Indexed by distance from the first ship, so a further ship needs an entry here.
    /// </summary>
    static readonly float[] deltaPricePlayers = [0.39f, 0.36f, 0.33f, 0.3f, 0.29f, 0.29f, 0.29f, 0.29f, 0.29f, 0.29f, 0.29f];
    static readonly float[] deltaPriceDrones = [0.5f, 0.48f, 0.46f, 0.44f, 0.42f, 0.40f, 0.39f, 0.39f, 0.39f, 0.39f, 0.39f];
    static readonly float[] deltaPriceDroids = [1.9f, 1.8f, 1.68f];
    const int maxUpgradePlayer = 100000, maxUpgradeDrone = 65000, maxUpgradeTech = 65000;

    /// <summary>
    /// Level 0 asks for 45 stars, level 1 for 90, level 8 for 405.
    /// </summary>
    const int StartStarCost = 45, DeltaStarCost = 45;
    static readonly int[] CostUpgradeTechLab = [1200, 3000, 4600, 6000, 7200, 8200, 9000, 9600, 10000];

    /// <summary>The number in the description of each health ability.</summary>
    static readonly int[] healthAbilityValues = [2, 4, 6, 45, 8, 40, 35, 10, 30, 25];

    static readonly SavedFlags unlocked = new("STAT_UNLOCKED");

    public static int GetTechStatPoints(int i)
    {
        // In developer mode a mere reading can save a first point. The check asks
        // Player_Saved_Datas directly, because calling this method again would never end.
        if (App.Developer && i == TechStat.MainCannon && Player_Saved_Datas.GetTechStatPoints(i) == 0)
            SetTechStatPoints(i, 1);
        return Player_Saved_Datas.GetTechStatPoints(i);
    }

    /// <summary>The first point in its stat brings the overdrive.</summary>
    public static bool HasOverdrive => GetTechStatPoints(TechStat.SecretWeapon) > 0;
    public static void SetTechStatPoints(int i, int points) => Player_Saved_Datas.SetTechStatPoints(i, points);

    /// <summary>Abilities opened in a stat.</summary>
    public static int GetTechStatLevel(int i) => Player_Saved_Datas.GetTechStatLevel(i);
    public static void SetTechStatLevel(int i, int level) => Player_Saved_Datas.SetTechStatLevel(i, level);

    public static int GetTechLabLevel() => Player_Saved_Datas.GetTechLabLevel();
    public static void SetTechLabLevel(int level) => Player_Saved_Datas.SetTechLabLevel(level);

    public static int NumberTechStats() => deltaPriceTechStats.Length;

    /// <summary>
    /// A stat without a price is open from the start, and one that holds points counts as open even
    /// when its flag was never set.
    /// </summary>
    public static bool IsStatUnlocked(int i) =>
        CostUnlockStats[i] < 1 || GetTechStatPoints(i) > 0 || unlocked[i];

    public static void UnlockStat(int i) => unlocked[i] = true;

    /// <summary>
    /// Whole-number division makes steps: 5 for levels 0 to 10, 10 for 11 to 21, 15 from 22.
    /// </summary>
    public static int GetUnlockStatPrice(int i, int level) => level / 11 * 5 + 5;

    /// <summary>Coins for the next point of a stat that holds <paramref name="lv"/> points.</summary>
    public static int GetTechStatUpgradePrice(int i, int lv)
    {
        if (i == TechStat.Health && lv == 0)
            return 0;
        // A float, so that halving keeps the fraction. With 10 points, one past the table, the
        // base is 2457 + 319 = 2776.
        float price = Base(basePriceTechStatUpgrade, lv, 319);
        // The secret weapon costs half for its first ten points and has no cap: 200 / 2 / 0.2 =
        // 500 at 0 points, 2776 / 0.2 = 13880 at 10.
        return i == TechStat.SecretWeapon
            ? Nearest((lv < 10 ? price / 2 : price) / deltaPriceTechStats[i])
            : Math.Min(Nearest(price / deltaPriceTechStats[i]), maxUpgradeTech);
    }

    /// <summary>
    /// Ids below the first ship use its divisor. For the first ship, level 0 costs 500 / 0.39,
    /// rounded to 1282.
    /// </summary>
    public static int GetPlayerUpgradePrice(int id, int level) =>
        Math.Min(Nearest(Base(basePriceStatUpgrade, level, 369) / deltaPricePlayers[Math.Max(id - FleetIds.FirstShip, 0)]), maxUpgradePlayer);

    public static int GetDroneUpgradePrice(int id, int level) =>
        Math.Min(Nearest(Base(basePriceStatUpgrade, level, 319) / deltaPriceDrones[Math.Max(id - FleetIds.FirstDrone, 0)]), maxUpgradeDrone);

    /// <summary>
    /// Takes an index from 0 to 2, not an id, and shares the cap of the tech stats.
    /// </summary>
    public static int GetDroidUpgradePrice(int index, int level) =>
        Math.Min(Nearest(Base(basePriceStatUpgrade, level, 319) / deltaPriceDroids[index]), maxUpgradeTech);

    public static int GetUpgradePlayerPriceGem(int id, int level) => InGems(GetPlayerUpgradePrice(id, level));
    public static int GetUpgradeDronePriceGem(int id, int level) => InGems(GetDroneUpgradePrice(id, level));
    public static int GetUpgradeDroidPriceGem(int index, int level) => InGems(GetDroidUpgradePrice(index, level));

    /// <summary>Stars that the next lab level asks for; they are not spent.</summary>
    public static int GetStarToUpgrade() => StartStarCost + DeltaStarCost * GetTechLabLevel();

    public static int GetCostUpgrade()
    {
        var level = GetTechLabLevel();
        // At the top level the table has no entry left, so a fixed number is returned instead of
        // reading past its end.
        return level < CostUpgradeTechLab.Length ? CostUpgradeTechLab[level] : 6000;
    }

    /// <summary>The highest next price among the basic stats that can still grow, 0 when none can.</summary>
    public static int GetMaxValueStatUpgrade()
    {
        var highest = 0;
        for (var i = 0; i < Hangar.LabRules.BasicStats; i++)
        {
            var points = GetTechStatPoints(i);
            // Each lab level admits ten more points: at lab level 0 a stat grows to 10 points, and
            // the eleventh needs level 1. A stat still locked counts with its opening price.
            if (points < MAX_LV_TECHLAB * 10 && GetTechLabLevel() >= points / 10)
                highest = Math.Max(highest, IsStatUnlocked(i) ? GetTechStatUpgradePrice(i, points) : CostUnlockStats[i]);
        }
        return highest;
    }

    /// <summary>
    /// Ten points make a level, but the lab holds the display back: 10 points show 1 at lab level 0
    /// and 2 at lab level 1.
    /// </summary>
    public static string GetStringStatLevel(int i) =>
        Math.Min(GetTechStatPoints(i) / 10 + 1, GetTechLabLevel() + 1).ToString();

    public static string GetStringAbiName(int i, int j, Tech_Ability_Data[] listStatAbilityDatas) =>
        LanguageManager.GetText("txt_techstatability_name_" + AbilityNumber(i, j, listStatAbilityDatas));

    /// <summary>
    /// Health abilities of one kind share a text, so the number that tells them apart is passed in.
    /// </summary>
    public static string GetStringAbiInfo(int i, int j, Tech_Ability_Data[] listStatAbilityDatas) =>
        LanguageManager.GetText("txt_techstatability_desc_" + AbilityNumber(i, j, listStatAbilityDatas), i == TechStat.Health ? [healthAbilityValues[j]] : []);

    /// <summary>
    /// Stat number plus one, then two digits: ability 3 of the main cannon gives 203. Health uses
    /// the kind instead, so its ability 3 gives 101. The array must have health first.
    /// </summary>
    static string AbilityNumber(int i, int j, Tech_Ability_Data[] abilities) =>
        $"{i + 1}{(i == TechStat.Health ? abilities[0].listDatas[j].TypeIndex : j):00}";

    /// <summary>A price from its table, growing evenly beyond the end.</summary>
    static int Base(int[] table, int level, int step) =>
        level < table.Length ? table[level] : table[^1] + step * (level - table.Length + 1);

    /// <summary>
    /// MathF.Round takes an exact half to the even neighbour.
    /// </summary>
    static int Nearest(float price) => (int)MathF.Round(price);

    /// <summary>Coins at the rate of the third pack of the coin shop.</summary>
    static int InGems(int coins) => (int)(Board_ShopCoins.allCosts[2] * coins / Board_ShopCoins.allValues[2]);
}
