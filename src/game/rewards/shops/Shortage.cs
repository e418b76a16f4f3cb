/*
 * Turns the result of a failed purchase into the notice for the resource that ran short.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>Says what a purchase lacks.</summary>
static class Shortage
{
    public static void Tell(Purchase result)
    {
        // Results without a case show nothing. Board_Vip relies on that: it passes on
        // Purchase.Refused for a bundle that is already bought or above the player's level.
        switch (result)
        {
            case Purchase.NoCoins:
                Popup_Notices.Shared.NoCoins();
                break;
            case Purchase.NoGems:
                Popup_Notices.Shared.NoGems();
                break;
            case Purchase.NoStars:
                Popup_Notices.Shared.SetPopup(LanguageManager.GetText("txt_notenoughstars"), LanguageManager.GetText("txt_notenoughstars_desc"), null);
                break;
            case Purchase.NoCards:
                // This notice is also handed a shop tab, unlike those for stars and wing coins.
                Popup_Notices.Shared.NotEnough("txt_notenoughcards", ShopTab.Sale);
                break;
            case Purchase.NoWingCoins:
                Popup_Notices.Shared.SetPopup(LanguageManager.GetText("txt_header_morewingcoins"), LanguageManager.GetText("txt_info_morewingcoins"), null);
                break;
        }
    }
}
