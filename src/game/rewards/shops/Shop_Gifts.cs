/*
 * Shows the free pack of the day as three cells and lets the player take it by way of a video
 * offer. Enabling checks for a new day first and fills the cells after, because that check may
 * store the counts that Refresh reads. A routine then repeats the check each second and keeps the
 * countdown moving.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Rewards;

/// <summary>The free pack of the day.</summary>
public sealed partial class Shop_Gifts : Widget
{
    const float CellPitch = 2.4f;

    readonly Box_Rewards[] cells = new Box_Rewards[3];
    Free_Offer pack = null!;
    RewardCover coverRewards = null!;

    public override void OnEnable()
    {
        CheckNewDay();
        Refresh();
        StartRoutine(UpdateTimers());
        FBLogEvents.LogIAPConversionRateEvent(shopGifts: "Enter");
    }

    IEnumerable<Wait> UpdateTimers()
    {
        while (true)
        {
            // A true result means that new counts were just stored, so the cells have to be filled
            // again.
            if (CheckNewDay())
                Refresh();
            ShowOffer();
            yield return Wait.RealSeconds(1);
        }
    }

    void OnBuy()
    {
        // Take gives an empty list when the pack is gone, so a repeated callback opens no cover.
        var rewards = Take();
        if (rewards.Count > 0)
            coverRewards.Show(rewards);
        ShowOffer();
    }

    void ShowOffer() =>
        pack.Show(IsOnOffer ? ""
            : LanguageManager.GetText("txt_nextfree", MyLibrary.GetStringTimeSpanNoChar(MyLibrary.GetDailyTimeSpanToReset())));

    void Refresh()
    {
        var bundle = Shop_Pack.PackDaily[0];
        cells[0].Show(Granting.Gems, bundle.Gems);
        cells[1].Show(Granting.Overdrive, bundle.Overdrive);
        // Items and energy share the third cell, as CheckDailyReset sets one of the two counts to
        // 0.
        if (Store.GetInt(ItemsKey) is > 0 and var items)
            cells[2].Promise(Granting.Items, items);
        else
            cells[2].Show(Granting.Energy, Store.GetInt(EnergyKey));
        ShowOffer();
    }

    protected override void Layout()
    {
        pack = Object.Part<Free_Offer>(0, 0.6f);
        pack.onTake = () => VideoAds.Offer(OnBuy);
        pack.textHeader.SetText("txt_packname_daily0");
        // Offsets of -1, 0 and 1 put the cells at -2.4, 0 and 2.4.
        for (var i = 0; i < cells.Length; i++)
            cells[i] = pack.goods.Part<Box_Rewards>((i - 1) * CellPitch, 0).Named();
        Object.Panel(0, -4.25f, Free_Offer.Width, 1.7f).Body(0, 0, "txt_dailypack_info", 3.8f, 9.2f, Align.Centre);
        coverRewards = Popup.Make<RewardCover>(Object);
    }
}
