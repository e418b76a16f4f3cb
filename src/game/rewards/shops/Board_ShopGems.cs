/*
 * Fills a Free_Offer panel with the gem offer and lists other sources of gems below it. AdsTimer
 * refreshes the panel each second while TakeFreeGems keeps the rule of the wait. A press goes
 * through VideoAds.Offer to OnClickBuy, which takes the gems and shows them arriving.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Rewards;

/// <summary>Free gems every three hours, and where else gems come from.</summary>
public sealed partial class Board_ShopGems : Widget
{
    static readonly (string Icon, string Text)[] sources =
        [("menu/star", "txt_gemsource_0"), ("menu/calendar", "txt_gemsource_1"), ("menu/quests", "txt_gemsource_2")];

    Free_Offer offer = null!;

    public override void OnEnable()
    {
        StartRoutine(AdsTimer());
        FBLogEvents.LogIAPConversionRateEvent(shopGems: "Enter");
    }

    IEnumerable<Wait> AdsTimer()
    {
        while (true)
        {
            ShowOffer();
            yield return Wait.RealSeconds(1);
        }
    }

    void OnClickBuy()
    {
        // The wait is checked again here, as this runs from the ad callback and not straight from
        // the press.
        if (!TakeFreeGems())
            return;
        Sub_EfxGcoinExp.CallEffectStatic(TypeEfxGcoinExp.Gem, offer.goods);
        // Lets listeners repaint what depends on the balance, such as the prices of the coin tab.
        this.PostEvent(EventID.GRUpdate, TypeResource.Gems);
        ShowOffer();
    }

    /// <summary>
    /// Reads TimeLeft once, so the test and the text use the same value. An empty text tells the
    /// panel that the offer is ready.
    /// </summary>
    void ShowOffer() =>
        offer.Show(TimeLeft is > 0 and var left ? LanguageManager.GetText("txt_nextfree", MyLibrary.SecondsToStringHHMMSS(left)) : "");

    protected override void Layout()
    {
        offer = Object.Part<Free_Offer>(0, 1.95f);
        offer.onTake = () => VideoAds.Offer(OnClickBuy);
        offer.textHeader.SetText("txt_freegems");
        offer.goods.Picture(0, 0.35f, "icons/packs/gems-2", 3);
        offer.goods.Text(0, -1.5f, $"<sprite=1> {FreeGems}", TextStyles.Number, 7);

        var panel = Object.Panel(0, -4.45f, Free_Offer.Width, 4.9f);
        panel.Heading(-4.6f, 1.9f, "txt_moregems", 4);
        for (var i = 0; i < sources.Length; i++)
        {
            // Rows are 1.14 high and 1.26 apart, at 0.95, -0.31 and -1.57, which leaves gaps of
            // 0.12.
            var row = panel.Inset(0, 0.95f - i * 1.26f, 9.3f, 1.14f);
            row.Icon(-4, 0, sources[i].Icon, 0.75f);
            row.Body(-3.3f, 0, sources[i].Text, 3.8f, 7.7f);
        }
    }
}
