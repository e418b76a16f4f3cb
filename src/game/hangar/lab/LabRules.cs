using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Stage;

namespace Quorvane.Hangar;

/// <summary>
/// What can be bought in the tech lab, and how. Points cost coins and stop at ten for each level of the lab; the lab itself
/// grows for gems once there are enough stars, which stay.
/// </summary>
public static class LabRules
{
    public const int PointsPerLevel = 10, BasicStats = 5, Abilities = 10;

    /// <summary>The most points that a stat can hold at the present level of the lab.</summary>
    public static int PointCap => (Math.Clamp(Tech_Datas.GetTechLabLevel(), 0, Tech_Datas.MAX_LV_TECHLAB) + 1) * PointsPerLevel;

    public static bool IsLabComplete => Tech_Datas.GetTechLabLevel() >= Tech_Datas.MAX_LV_TECHLAB;

    /// <summary>Whether no stat that is open to the player can ever take another point.</summary>
    public static bool IsComplete
    {
        get
        {
            for (var stat = 0; stat < Tech_Datas.NumberTechStats(); stat++)
                if (Tech_Talent.IsUnlocked(stat) && Tech_Datas.GetTechStatPoints(stat) < (Tech_Datas.MAX_LV_TECHLAB + 1) * PointsPerLevel)
                    return false;
            return true;
        }
    }

    /// <summary>Whether a stat is full until the lab grows.</summary>
    public static bool IsFull(int stat) => Tech_Datas.GetTechStatPoints(stat) >= PointCap;

    /// <summary>Coins for the next point. Where a stat is still closed, they open it and bring the first point.</summary>
    public static int GetPrice(int stat) => Tech_Datas.IsStatUnlocked(stat)
        ? Tech_Datas.GetTechStatUpgradePrice(stat, Tech_Datas.GetTechStatPoints(stat))
        : Tech_Datas.CostUnlockStats[stat];

    /// <summary>Abilities of a stat that are open, also in profiles that hold more than there are.</summary>
    public static int GetAbilities(int stat) => Math.Clamp(Tech_Datas.GetTechStatLevel(stat), 0, Abilities);

    public static bool CanBuy(int stat) => Tech_Talent.IsUnlocked(stat) && !IsFull(stat) && GameDatas.Coins >= GetPrice(stat);

    /// <param name="ability">The ability that this point has opened, or -1.</param>
    public static Purchase BuyPoint(int stat, out int ability)
    {
        var (points, price, opened) = (Tech_Datas.GetTechStatPoints(stat), GetPrice(stat), ability = -1);
        if (!Tech_Talent.IsUnlocked(stat) || IsFull(stat))
            return Purchase.Refused;

        // The first lesson takes what there is.
        if (GP_Tutorials.IndexTutorial == LessonStep.BuyPoint && points == 0)
            price = Math.Min(price, GameDatas.Coins);
        var result = Wallet.Buy(TypeResource.Coins, price, () =>
        {
            if (!Tech_Datas.IsStatUnlocked(stat))
                Tech_Datas.UnlockStat(stat);
            Tech_Datas.SetTechStatPoints(stat, ++points);
            if (stat < BasicStats && points % PointsPerLevel == 0 && GetAbilities(stat) is < Abilities and var next)
                Tech_Datas.SetTechStatLevel(stat, (opened = next) + 1);
            Board_Quest.OnUpdateQuestValue(3, 1);
        });
        ability = opened;
        return result;
    }

    public static bool CanUpgradeLab => !IsLabComplete && GameDatas.Gems >= Tech_Datas.GetCostUpgrade() && GameDatas.StarCount >= Tech_Datas.GetStarToUpgrade();

    public static Purchase UpgradeLab()
    {
        if (IsLabComplete)
            return Purchase.Refused;
        return Wallet.Buy(TypeResource.Gems, Tech_Datas.GetCostUpgrade(), () => Tech_Datas.SetTechLabLevel(Tech_Datas.GetTechLabLevel() + 1),
            GameDatas.StarCount < Tech_Datas.GetStarToUpgrade() ? Purchase.NoStars : Purchase.Done);
    }
}
