using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Rewards;

public partial class Board_ShopCoins
{
    /// <summary>The packs: gems to pay and coins to get. Level-ups for gems follow the rate of the third.</summary>
    public static readonly float[] allCosts = [30, 80, 200, 1000, 1500, 2000];
    public static readonly float[] allValues = [2250, 6560, 18600, 120000, 202500, 326000];

    public static Purchase Buy(int pack) => Wallet.Buy(TypeResource.Gems, (int)allCosts[pack], () =>
    {
        GameDatas.Coins += (int)allValues[pack];
        FBLogEvents.LogEventBuyInShopCoins(pack);
        Board_Quest.OnUpdateQuestValue(4, 1);
        FBLogEvents.LogIAPConversionRateEvent(shopCoins: "Buy");
        Granting.Tell(Granting.Coins);
    });
}
