using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Rewards;

// The free gems, which the resource bar announces as well.
public partial class Board_ShopGems
{
    const int FreeGems = 35;
    const double timeAds = 10800;
    const string keySysTime = "TimeFreeGems";

    /// <summary>Seconds until the next free gems; 0 when they wait.</summary>
    public static double TimeLeft => Waiting.Left(keySysTime, timeAds);

    public static bool TakeFreeGems()
    {
        if (TimeLeft > 0)
            return false;
        FBLogEvents.LogWatchVideoAdsEvent(freeGems: true);
        MyLibrary.UpdateSystemTimeSaved(keySysTime);
        GameDatas.Gems += FreeGems;
        FBLogEvents.LogEventUseFutures(TestFeature.AdsFreeGems);
        FBLogEvents.LogEventBuyInShopGems(1);
        Board_Quest.OnUpdateQuestValue(4, 1);
        FBLogEvents.LogIAPConversionRateEvent(shopGems: "Buy");
        return true;
    }
}
