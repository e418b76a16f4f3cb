using Quorvane.Core;

namespace Quorvane.Data;

/// <summary>The one way to pay.</summary>
public static class Wallet
{
    /// <summary>Takes a price and gives what it buys, which are saved together; then the screens are told.</summary>
    /// <param name="check">What stands in the way besides the price, which is asked first.</param>
    /// <returns>Whether it was bought, or what was missing. Then nothing has changed.</returns>
    public static Purchase Buy(TypeResource money, int price, Action give, Purchase check = Purchase.Done)
    {
        var (owned, lack) = money switch
        {
            TypeResource.Coins => (GameDatas.Coins, Purchase.NoCoins),
            TypeResource.Gems => (GameDatas.Gems, Purchase.NoGems),
            _ => (GameDatas.WingCoins, Purchase.NoWingCoins),
        };
        if (owned < price || check != Purchase.Done)
            return owned < price ? lack : check;
        switch (money)
        {
            case TypeResource.Coins: GameDatas.Coins -= price; break;
            case TypeResource.Gems: GameDatas.Gems -= price; break;
            default: GameDatas.WingCoins -= price; break;
        }
        give();
        EventDispatcher.Instance.PostEvent(EventID.GRUpdate, money);
        return Purchase.Done;
    }
}
