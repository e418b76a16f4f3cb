/*
 * Turns the failed result of a purchase into a popup. Results without a case show nothing, so Tell
 * can be given a success too.
 */
using Quorvane.Core;

namespace Quorvane.Hangar;

/// <summary>Says what a purchase lacks.</summary>
static class Shortage
{
    public static void Tell(Purchase result)
    {
        switch (result)
        {
            case Purchase.NoCoins:
                Popup_Notices.Shared.NoCoins();
                break;
            case Purchase.NoGems:
                Popup_Notices.Shared.NoGems();
                break;
            case Purchase.NoStars:
                Notice("txt_notenoughstars");
                break;
            case Purchase.NoCards:
                Notice("txt_notenoughcards");
                break;
            case Purchase.NoWingCoins:
                // Its keys don't follow the "_desc" pattern, so it can't go through Notice.
                Popup_Notices.Shared.SetPopup(LanguageManager.GetText("txt_header_morewingcoins"), LanguageManager.GetText("txt_info_morewingcoins"), null);
                break;
        }
    }

    /// <summary>
    /// A key needs two texts: "txt_notenoughstars" is the header, "txt_notenoughstars_desc" the
    /// body.
    /// </summary>
    static void Notice(string key) =>
        Popup_Notices.Shared.SetPopup(LanguageManager.GetText(key), LanguageManager.GetText(key + "_desc"), null);
}
