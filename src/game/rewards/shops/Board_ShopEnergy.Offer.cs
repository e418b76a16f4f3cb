/*
 * Holds the rules for getting energy, apart from the popup that shows them. BuyEnergy and
 * TakeFreeEnergy both check IsFull and then grant through Add, which trims the amount to the
 * ceiling.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Rewards;

// Energy for gems, and some for nothing each hour. Neither leads beyond the ceiling.
public partial class Board_ShopEnergy
{
    public const int GetCostBuyEnergy = 100, GetValueBuyEnergy = 100, GetValueFreeEnergy = 25;
    const int Ceiling = 999;
    const double timeAds = 3600;
    const string keySysTime = "TimeFreeEnergy";

    /// <summary>Seconds until the next free energy; 0 when it waits.</summary>
    public static double TimeLeft => Waiting.Left(keySysTime, timeAds);

    /// <summary>
    /// Also true above the ceiling, which keeps the room computed in Add from going negative.
    /// </summary>
    static bool IsFull => GameDatas.Energy >= Ceiling;

    public static Purchase BuyEnergy() =>
        Wallet.Buy(TypeResource.Gems, GetCostBuyEnergy, () => Add(GetValueBuyEnergy, pack: 1), IsFull ? Purchase.Refused : Purchase.Done);

    public static bool TakeFreeEnergy()
    {
        if (IsFull || TimeLeft > 0)
            return false;
        FBLogEvents.LogWatchVideoAdsEvent(freeEnergy: true);
        FBLogEvents.LogEventUseFutures(TestFeature.AdsFreeEnergy);
        // Restarts the hour that TimeLeft measures under the same key.
        MyLibrary.UpdateSystemTimeSaved(keySysTime);
        Add(GetValueFreeEnergy, pack: 2);
        return true;
    }

    static void Add(int energy, int pack)
    {
        // At 950 only 49 of a bought 100 are added, to end at 999.
        Granting.SaveDataReward(Granting.Energy, Math.Min(energy, Ceiling - GameDatas.Energy));
        FBLogEvents.LogEventBuyInShopEnergy(pack);
    }
}
