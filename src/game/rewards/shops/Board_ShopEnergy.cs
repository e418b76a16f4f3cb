/*
 * Shows the paid and the free energy offer and passes clicks to BuyEnergy and TakeFreeEnergy,
 * which decide and grant. Refresh is the one place that paints balances, waiting time and button
 * looks; AdsTimer calls it each second, and Arrive right after energy has come in. The buttons and
 * labels it paints are made in Layout.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Rewards;

/// <summary>Two offers of energy, over another screen. No button leads here, since nothing uses energy up.</summary>
[Board(BoardID.BoardShopEnergy)]
public sealed partial class Board_ShopEnergy : Board
{
    /// <summary>
    /// The offers stand this far left and right of the middle.
    /// </summary>
    const float OfferX = 2;

    /// <summary>The screen below; whoever opens the popup names itself.</summary>
    public static BoardID backBoard;

    Label textValueBuyEnergy = null!, textValueFreeEnergy = null!, textTimeAds = null!, textHeld = null!;
    Button btnBuy = null!, btnFree = null!;

    public override void OnEnable() => StartRoutine(AdsTimer());
    public override void Escape() => OnPressedButtonBack();

    public void OnPressedButtonBack()
    {
        Close(BoardID.BoardShopEnergy);
        // If closing the popup leaves no screen open, the home screen takes its place.
        if (BoardManager.currentBoard == BoardID.None)
            Open(BoardID.BoardHome);
    }

    public void OnPressedButtonBuyEnergy()
    {
        var result = BuyEnergy();
        // Shortage.Tell gets a successful result as well; only the flight of energy below depends
        // on Done.
        Shortage.Tell(result);
        if (result == Purchase.Done)
            Arrive(textValueBuyEnergy);
    }

    public void OnPressedButtonFreeEnergy()
    {
        if (!IsFull && TimeLeft > 0)
            Popup_Notices.Shared.SetPopup(LanguageManager.GetText("txt_notreached"), LanguageManager.GetText("txt_energy_notready"), null);
        else
            VideoAds.Offer(() =>
            {
                // Checks again when the callback runs, since the wait or the ceiling may have
                // changed after the click; the effect plays only if energy was really given.
                if (TakeFreeEnergy())
                    Arrive(textValueFreeEnergy);
            });
    }

    /// <summary>
    /// Repaints at once, so that the new amount and the restarted wait do not lag behind until the
    /// next tick of AdsTimer.
    /// </summary>
    void Arrive(Label from)
    {
        Sub_EfxGcoinExp.CallEffectStatic(TypeEfxGcoinExp.Energy, from.Object);
        Refresh();
    }

    IEnumerable<Wait> AdsTimer()
    {
        while (true)
        {
            Refresh();
            yield return Wait.Seconds(1);
        }
    }

    void Refresh()
    {
        textHeld.SetText("txt_energy_held", GameDatas.Energy, Ceiling);
        textTimeAds.Text = TimeLeft > 0 ? MyLibrary.SecondsToString(TimeLeft) : "";
        // The free offer is grey while full or waiting, the paid one only when full: after free
        // energy at 500 held, only the free button turns grey.
        btnFree.Look = IsFull || TimeLeft > 0 ? Look.Grey : Look.Gold;
        btnBuy.Look = IsFull ? Look.Grey : Look.Blue;
        btnBuy.SetPrice(1, GetCostBuyEnergy, GameDatas.Gems >= GetCostBuyEnergy);
    }

    protected override void Layout()
    {
        Object.Veil().Add<ObjectFullScreen>();
        var panel = Object.Panel(0, 0, 8.4f, 8.8f);
        panel.Heading(0, 3.65f, "txt_energy", 5, 7.6f, Align.Centre);
        textHeld = panel.SoftBody(0, 2.95f, "", 3.6f, 7.6f, Align.Centre);
        (textValueFreeEnergy, btnFree) = AddOffer(panel, -OfferX, 1.5f, GetValueFreeEnergy, OnPressedButtonFreeEnergy);
        (textValueBuyEnergy, btnBuy) = AddOffer(panel, OfferX, 2.1f, GetValueBuyEnergy, OnPressedButtonBuyEnergy);
        // Sits over the free offer, in the left column, and stays empty when no wait is running.
        textTimeAds = panel.Number(-OfferX, 2.1f, "", 3.6f);
        panel.Button(0, -3.4f, 3.6f, 1.15f, Look.Blue, "txt_close", OnPressedButtonBack);
    }

    /// <summary>
    /// Returns the label, from which the energy flies, and the button, which Refresh repaints. Both
    /// buttons begin with the free text; Refresh puts the price in its place on the paid one.
    /// </summary>
    static (Label, Button) AddOffer(SceneObject panel, float x, float size, int energy, Action click)
    {
        var offer = panel.Inset(x, 0, 3.7f, 4.9f);
        offer.Icon(0, 1, "menu/energy", size);
        var value = offer.Number(0, -0.55f, $"<color=#5FE84A>+{energy}</color> <sprite=2>", 5.4f);
        return (value, offer.Button(0, -1.65f, 3.2f, 1.1f, Look.Blue, "txt_free", click));
    }

    /// <summary>
    /// The field is static and outlives the popup. From None, Board_Shop.Show falls back to the
    /// home screen.
    /// </summary>
    [ProcessReset]
    static void ResetStatics() => backBoard = BoardID.None;
}
