using Quorvane.Core;

namespace Quorvane.Rewards;

/// <summary>The notices that say what is missing and offer the tab of the shop that has it.</summary>
public static class ShopNotices
{
    public static void NoCoins(this Popup_Notices notice, Action? exitCallback = null) => notice.NotEnough("txt_notenoughcoins", ShopTab.Coins, exitCallback);
    public static void NoGems(this Popup_Notices notice, Action? exitCallback = null) => notice.NotEnough("txt_notenoughgems", ShopTab.Gems, exitCallback);

    /// <param name="key">The key of the header; that of the text ends in "_desc".</param>
    public static void NotEnough(this Popup_Notices notice, string key, ShopTab tab, Action? exitCallback = null) =>
        notice.SetPopup(LanguageManager.GetText(key), LanguageManager.GetText(key + "_desc"), () => OpenShop(notice, tab), exitCallback);

    static void OpenShop(Popup_Notices notice, ShopTab tab)
    {
        if (BoardManager.currentBoard == BoardID.BoardShopBig)
        {
            Board_Shop.OpenTabStatic(tab);
            return;
        }
        (Board_Shop.backBoard, Board_Shop.tab) = (BoardManager.currentBoard, tab);
        notice.PostEvent(EventID.OpenBoard, new BoardEvent(BoardID.BoardShopBig));
    }
}
