/*
 * Paints the sale and turns clicks into purchases. GetOffer supplies what a cell holds: ShowCells
 * reads it to paint, OnClickBuy to choose between a hint, a question and a direct purchase, and
 * Buy once more just before paying. OnEnable paints the cells and starts UpdateTimer, which spots
 * a restock by the countdown jumping up. GRUpdate events repaint the cells in between.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Online;
using Quorvane.Shell;

namespace Quorvane.Rewards;

/// <summary>The sale: nine cells in three groups, filled anew twice a day or for gems.</summary>
public sealed partial class Board_BigShop : Widget
{
    /// <summary>
    /// The countdown as last read, kept so that UpdateTimer can tell a restock from time passing.
    /// </summary>
    double secondsLeft;

    public override void OnCreate() => this.RegisterListener(EventID.GRUpdate, _ =>
    {
        // A hidden sale can skip the update, since OnEnable paints the cells afresh.
        if (ActiveInTree)
            ShowCells();
    });

    public override void OnEnable()
    {
        // Must come before UpdateTimer starts: a value left from an earlier visit, or the initial
        // 0, would make its first pass take any longer countdown for a restock.
        secondsLeft = CheckTimer();
        ShowCells();
        StartRoutine(UpdateTimer());
        // Leaving the screen cuts a flash short.
        foreach (var panel in panels)
            panel.White = 0;
        FBLogEvents.LogIAPConversionRateEvent(shopSales: "Enter");
        if (Board_Shop.backBoard is BoardID.BoardDevices or BoardID.BoardDrones or BoardID.BoardPlayers)
            StartRoutine(Focus(panels[Board_Shop.backBoard == BoardID.BoardDevices ? DeviceGroup : CardGroup]));
    }

    IEnumerable<Wait> UpdateTimer()
    {
        while (true)
        {
            var left = CheckTimer();
            // More time than before: the shop has just been restocked, and an open question is about a box that is gone.
            if (left > secondsLeft)
            {
                popupConfirmBuy.OnPressedButtonExit();
                ShowCells();
            }
            secondsLeft = left;
            textTimer.SetText("txt_newgoods", MyLibrary.SecondsToStringHHMMSS(left));
            yield return Wait.RealSeconds(1);
        }
    }

    /// <summary>Two flashes show the group for which the player has come.</summary>
    static IEnumerable<Wait> Focus(Sprite panel)
    {
        // Rising from 0 to 0.3 by 0.02 a frame takes about fifteen frames, and falling as many.
        // Math.Max ends the fall at exactly 0, so the panel keeps no tint and never goes negative.
        const float brightest = 0.3f, step = 0.02f;
        yield return Wait.RealSeconds(0.3f);
        for (var flash = 0; flash < 2; flash++)
        {
            for (; panel.White < brightest; panel.White += step)
                yield return Wait.Frame;
            for (; panel.White > 0; panel.White = Math.Max(panel.White - step, 0))
                yield return Wait.Frame;
        }
    }

    /// <summary>
    /// A sold-out cell only makes the restock button pop, as a hint to the way on. A device box
    /// asks first, and the rest is bought at once.
    /// </summary>
    void OnClickBuy(int group, int cell)
    {
        var offer = GetOffer(group, cell);
        if (offer.Left == 0)
            btnResetAnim.Trigger("Pop");
        else if (group == DeviceGroup)
            popupConfirmBuy.SetPopup(offer, BoxOf(offer), deviceRates[BoxOf(offer)], () => BuyAsShown(group, cell, offer));
        else
            Buy(group, cell);
    }

    // The question acts when it has gone, and a restock may fall into that moment.
    void BuyAsShown(int group, int cell, SaleOffer shown)
    {
        // Compares by value, since SaleOffer is a record: a changed pack, price or remaining count
        // drops the purchase.
        if (GetOffer(group, cell) == shown)
            Buy(group, cell);
    }

    void Buy(int group, int cell)
    {
        // Read before paying, because a purchase can change what the cell offers, while the box
        // and picture below must be those of the thing bought.
        var offer = GetOffer(group, cell);
        var result = Buy(group, cell, out var bought);
        // Nothing bought means that the purchase failed, and result says why.
        if (bought == null)
        {
            Shortage.Tell(result);
            return;
        }
        if (group == DeviceGroup)
        {
            // A box has its own unboxing scene, so the sound, the effects and the notice below are
            // left out.
            unboxing.SetDevice(BoxOf(offer), bought.Device!);
            return;
        }
        AudioManager.PlayOneShot(AllClipName.Sfx_Star);
        EffectGetItem.Show(bought.Amount, PictureOf(offer), allCells[group][cell].iconRenderer.Position);
        RewardFlights.Burst(bought.Index, allCells[group][cell].Object, -1);
        Granting.Tell(bought.Index);
    }

    static void OnPressedButtonResetShop() => Shortage.Tell(BuyRestock());

    void ShowCells()
    {
        for (var group = 0; group < Groups; group++)
            for (var cell = 0; cell < CellsInGroup; cell++)
            {
                var offer = GetOffer(group, cell);
                // Each pack is priced in coins or gems, so its price is held against that balance;
                // an exact match is enough.
                var owned = offer.Pack.typePrice == TypeResource.Coins ? GameDatas.Coins : GameDatas.Gems;
                allCells[group][cell].SetInfomations(offer, PictureOf(offer), NameOf(offer), owned >= offer.Price);
            }
        if (ResetCost == 0)
            btnReset.Text = LanguageManager.GetText("text_reset", "txt_free");
        else
            btnReset.Text = LanguageManager.GetText("text_reset", $"<sprite=1> {ResetCost}");
    }

    /// <summary>
    /// Cards show the ship or drone they belong to, boxes their own picture, and other rewards one
    /// named after their index.
    /// </summary>
    static string PictureOf(SaleOffer offer) => offer.Pack.dataIndex switch
    {
        Granting.Devices => $"icons/device-boxes/{BoxOf(offer)}",
        Granting.ShipCards => Data_Players.Ships[offer.Pack.cardOf].Sprite,
        Granting.DroneCards => Data_Players.Drones[offer.Pack.cardOf].Sprite,
        var kind => $"icons/rewards/{kind}",
    };

    static string NameOf(SaleOffer offer) =>
        offer.Pack.dataIndex == Granting.Devices ? "txt_devicebox_" + BoxOf(offer) : RewardNames.Of(offer.Pack.dataIndex, offer.Pack.cardOf);
}
