using Quorvane.Data;

namespace Quorvane.Campaign;

// The progress of the four challenges, which start-up, results and battle use without the board.
public partial class Board_Challange
{
    public const int NumberChallanges = 4, NumberMissions = 5;

    /// <summary>Amounts of the extra bonus: drone cards, ship cards, wing coins, gems.</summary>
    public static readonly int[] numberExtraBonus = [10, 6, 30, 50];

    /// <summary>The reward indexes of the extra bonus, in the same order.</summary>
    public static readonly int[] extraBonusKinds = [14, 15, 19, 1];

    static readonly SavedKeys levels = new("ChallangeLevel_");
    static readonly SavedFlags missions = new("ChallangeMissionCompleted_");

    public static int GetChallangeLevel(int c) => Store.GetInt(levels[c]);
    public static void SetChallangeLevel(int c, int lv) => Store.Set(levels[c], lv);

    /// <summary>Whether a handicap mission was done today.</summary>
    public static bool IsMissionCompleted(int c, int m) => missions[c, m];
    public static void SetMissionCompleted(int c, int m, bool done) => missions[c, m] = done;

    /// <summary>Coins that a win pays, by challenge.</summary>
    public static int[] allRewards
    {
        get
        {
            var rewards = new int[NumberChallanges];
            for (var c = 0; c < rewards.Length; c++)
                rewards[c] = Math.Min(1500, 800 + 100 * GetChallangeLevel(c));
            return rewards;
        }
    }

    /// <summary>The reward index of today's extra bonus; drawn at the first reading.</summary>
    public static int IndexExtraBonus
    {
        get
        {
            if (Store.GetInt("ChallangeIndexExtraBonus", -1) == -1)
                IndexExtraBonus = extraBonusKinds[Chance.Range(0, extraBonusKinds.Length)];
            return Store.GetInt("ChallangeIndexExtraBonus", -1);
        }
        set => Store.Set("ChallangeIndexExtraBonus", value);
    }

    /// <summary>A new day: another extra bonus, and all handicap missions are open again.</summary>
    public static void Renew()
    {
        IndexExtraBonus = extraBonusKinds[Chance.Range(0, extraBonusKinds.Length)];
        for (var c = 0; c < NumberChallanges; c++)
            for (var m = 0; m < NumberMissions; m++)
                SetMissionCompleted(c, m, false);
    }
}
