using Quorvane.Core;

namespace Quorvane.Rewards;

/// <summary>The notices that say what is missing and offer the tab of the shop that has it.</summary>
public static class ShopNotices
{
    public static void NoCoins(this Popup_Notices notice, Action? exitCallback = null) => notice.NotEnough("txt_notenoughcoins", ShopTab.Coins, exitCallback);
    public static void NoGems(this Popup_Notices notice, Action? exitCallback = null) => notice.NotEnough("txt_notenoughgems", ShopTab.Gems, exitCallback);

    /// <param name="key">The key of the header; that of the text ends in "_desc".</param>
    public static void NotEnough(this Popup_Notices notice, string key, ShopTab tab, Action? exitCallback = null) =>
        notice.SetPopup(LanguageManager.GetText(key), LanguageManager.GetText(key + "_desc"), () => Board_Shop.Show(tab), exitCallback);
}
