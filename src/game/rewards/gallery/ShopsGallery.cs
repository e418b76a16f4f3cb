/*
 * Registers gallery states for the shops, the energy offer and the VIP screen through
 * RewardsGallery.Add, which also loads the home scene with the board given here. Each lambda runs
 * only when its entry is run, after Add's defaults, and makes its purchases by calling the boards'
 * static methods directly.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>States of the shops and of the VIP screen that a player needs days for.</summary>
static class ShopsGallery
{
    [Registers]
    static void Register()
    {
        // A foreach variable is new in each pass, so the lambda may capture tab without a copy.
        foreach (var tab in Enum.GetValues<ShopTab>())
            RewardsGallery.Add("shop, " + tab, BoardID.BoardShopBig, () => (Board_Shop.tab, GameDatas.Gems) = (tab, 2500));
        RewardsGallery.Add("shop, from the hangar", BoardID.BoardShopBig, () => (Board_Shop.tab, Board_Shop.backBoard) = (ShopTab.Sale, BoardID.BoardDrones));
        RewardsGallery.Add("shop, sold out", BoardID.BoardShopBig, () =>
        {
            (Board_Shop.tab, GameDatas.Coins, GameDatas.Gems) = (ShopTab.Sale, 100000, 5000);
            Board_BigShop.CheckTimer();
            // Walks diagonally, buying cell 0 of group 0, cell 1 of group 1 and so on.
            for (var cell = 0; cell < Board_BigShop.CellsInGroup; cell++)
                Board_BigShop.Buy(cell, cell, out _);
            Board_BigShop.BuyRestock();
            for (var cell = 0; cell < Board_BigShop.CellsInGroup; cell++)
            {
                Board_BigShop.Buy(Board_BigShop.DeviceGroup, cell, out _);
                // The cell stays 0 here, so the same resource is bought once in every pass, while
                // the devices advance.
                Board_BigShop.Buy(Board_BigShop.ResourceGroup, 0, out _);
            }
        });
        RewardsGallery.Add("shop, free offers taken", BoardID.BoardShopBig, () =>
        {
            Shop_Gifts.CheckNewDay();
            Shop_Gifts.Take();
            Board_ShopGems.TakeFreeGems();
        });
        RewardsGallery.Add("energy, free offer taken", BoardID.BoardShopEnergy, () => Board_ShopEnergy.TakeFreeEnergy());
        foreach (var (level, points) in (ReadOnlySpan<(int, int)>)[(0, 12), (3, 210), (6, 1100)])
            RewardsGallery.Add("vip " + level, BoardID.BoardVip, () => (GameDatas.VipPoints, GameDatas.Gems) = (points, 1500));
        RewardsGallery.Add("vip 3, taken", BoardID.BoardVip, () =>
        {
            (GameDatas.VipPoints, GameDatas.Gems) = (210, 1500);
            // The 210 points are set first, the same number that the "vip 3" entry uses.
            Board_Vip.BuyBundle(3, out _);
            Board_Vip.TakeFreeBundle();
        });
    }
}
