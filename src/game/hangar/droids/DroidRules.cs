/*
 * Decides whether a droid can be unlocked or levelled and takes the payment through Wallet.
 * CanUnlock and Unlock share Check, so buttons and purchase follow the same conditions, and the
 * change to the droid is handed to Wallet.Buy as an action together with the price.
 */
using Quorvane.Combat;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Hangar;

/// <summary>Droids open for gems once there are enough stars, which stay. Their levels are paid and saved, but nothing reads them.</summary>
public static class DroidRules
{
    public const int First = 101, Count = 3;

    public static bool CanUnlock(int id) => Check(id) == Purchase.Done;

    public static Purchase Unlock(int id)
    {
        var price = Droid_Data_Balance.GetUnlockCost(id);
        // Any result but Done is returned before the wallet is touched. Only gems are charged;
        // stars are just compared.
        return Check(id) is var lack and not Purchase.Done ? lack : Wallet.Buy(TypeResource.Gems, price, () =>
        {
            Droid_Data_Balance.SetBought(id);
            if (price == 0)
                FBLogEvents.LogWatchVideoAdsEvent(freeDroid: true);
        });
    }

    public static int GetLevelPrice(int id, TypeResource money) => money == TypeResource.Coins
        ? Droid_Data_Balance.GetUpgadeCostCoins(id, Droid_Data_Balance.GetDroidLevel(id))
        : Droid_Data_Balance.GetUpgradeCostGems(id, Droid_Data_Balance.GetDroidLevel(id));

    public static Purchase LevelUp(int id, TypeResource money)
    {
        // Read before buying, so the price and the new level come from the same step: level 4 pays
        // the price for 4 and becomes 5.
        var level = Droid_Data_Balance.GetDroidLevel(id);
        return !Droid_Data_Balance.IsBought(id) || level >= Droid_Data_Balance.MaxLevelUpgrade ? Purchase.Refused
            : Wallet.Buy(money, GetLevelPrice(id, money), () => Droid_Data_Balance.SetDroidLevel(id, level + 1));
    }

    /// <summary>
    /// The order sets which reason is told: a player short of both gems and stars gets NoGems.
    /// </summary>
    static Purchase Check(int id) =>
        Droid_Data_Balance.IsBought(id) ? Purchase.Refused
        : GameDatas.Gems < Droid_Data_Balance.GetUnlockCost(id) ? Purchase.NoGems
        : GameDatas.StarCount < Droid_Data_Balance.GetUnlockStarCost(id) ? Purchase.NoStars : Purchase.Done;
}
