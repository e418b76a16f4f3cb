using Quorvane.Data;

namespace Quorvane.Rewards;

public partial class Board_Vip
{
    /// <summary>VIP points of each level. The last one only closes the progress bar.</summary>
    public static readonly int[] listVipPointNeeds = [20, 80, 160, 350, 600, 1000, 1500];

    static readonly SavedFlag freeTaken = new("IsGetVipFree");

    /// <summary>Whether today's free bundle was taken.</summary>
    public static bool IsGetVipFree { get => freeTaken.IsSet; set => freeTaken.Set(value); }

    public static void ResetVipFree() => IsGetVipFree = false;

    /// <summary>The level that so many points reach. The last value of the list is no level.</summary>
    public static int GetLevel(int points)
    {
        var level = 0;
        while (level < listVipPointNeeds.Length - 1 && points >= listVipPointNeeds[level])
            level++;
        return level;
    }
}
