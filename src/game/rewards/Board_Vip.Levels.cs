using Quorvane.Data;

namespace Quorvane.Rewards;

public partial class Board_Vip
{
    /// <summary>VIP points of each level. The last one only closes the progress bar.</summary>
    public static readonly int[] listVipPointNeeds = [20, 80, 160, 350, 600, 1000, 1500];

    /// <summary>Whether today's free bundle was taken.</summary>
    public static bool IsGetVipFree
    {
        get => Store.GetInt("IsGetVipFree") == 1;
        set => Store.Set("IsGetVipFree", value ? 1 : 0);
    }

    public static void ResetVipFree() => IsGetVipFree = false;

    /// <summary>Adds VIP points; returns the level they lead to, or -1 if it is the old one.</summary>
    public static int ReachVip(int addPoint)
    {
        var before = GameDatas.PlayerVipLevel;
        GameDatas.VipPoints += addPoint;
        return GameDatas.PlayerVipLevel > before ? GameDatas.PlayerVipLevel : -1;
    }
}
