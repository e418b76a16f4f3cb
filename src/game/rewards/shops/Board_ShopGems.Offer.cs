using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

// The free gems, which the resource bar announces as well.
public partial class Board_ShopGems
{
    const int FreeGems = 35;
    const double timeAds = 10800;
    const string keySysTime = "TimeFreeGems";

    /// <summary>Seconds until the next free gems; 0 when they wait.</summary>
    public static double TimeLeft => Waiting.Since(keySysTime) is >= 0 and var passed ? Math.Max(timeAds - passed, 0) : 0;

    public static bool TakeFreeGems()
    {
        if (TimeLeft > 0)
            return false;
        MyLibrary.UpdateSystemTimeSaved(keySysTime);
        GameDatas.Gems += FreeGems;
        Board_Quest.OnUpdateQuestValue(4, 1);
        return true;
    }
}
