/*
 * SetPopup fills the window for one offer and shows it, keeping the purchase in onBuy. Pressing
 * buy does not run it: it is handed over as animEventCallback and the window hides, so the
 * purchase follows the closing. OffBoard clears the callback again.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;

namespace Quorvane.Rewards;

/// <summary>Asks before a device box is bought, and says what may be in it.</summary>
public sealed class Popup_BuyDevice : Popup
{
    const float RankPitch = 1.55f;

    readonly SceneObject[] ranks = new SceneObject[4];
    readonly Label[] chances = new Label[4];
    Sprite iconPopupDevice = null!;
    Button btnBuy = null!;
    Action? onBuy;

    /// <param name="box">The picture of the box.</param>
    /// <param name="weights">How often each rank comes out of it.</param>
    public void SetPopup(SaleOffer offer, int box, int[] weights, Action buy)
    {
        onBuy = buy;
        iconPopupDevice.Show($"icons/device-boxes/{box}");
        // Checks gems only, the currency in which the price is shown here.
        var canPay = Data.GameDatas.Gems >= offer.Price;
        if (offer.IsFree)
            btnBuy.Text = "txt_free";
        else
            btnBuy.SetPrice(1, offer.Price, canPay);
        btnBuy.Look = offer.IsFree ? Look.Green : canPay ? Look.Gold : Look.Grey;

        // Counts the ranks that can come out, to centre their boxes. Weights 70, 30, 0, 0 give sum
        // 100 and shown 2, so the boxes stand at -0.775 and 0.775 with 70% and 30%.
        var (sum, shown, place) = (0, 0, 0);
        foreach (var weight in weights)
            (sum, shown) = (sum + weight, shown + (weight > 0 ? 1 : 0));
        for (var rank = 0; rank < ranks.Length; rank++)
        {
            // A table shorter than four counts as 0 for the missing ranks, which hides them.
            var weight = rank < weights.Length ? weights[rank] : 0;
            ranks[rank].SetActive(weight > 0);
            if (weight == 0)
                continue;
            ranks[rank].LocalPosition = ranks[rank].LocalPosition with { X = (place++ - (shown - 1) / 2f) * RankPitch };
            // A possible rank shows at least 1%: weight 1 of 400 would be 0.25% and read as 0%.
            // The shares may therefore not add up to 100.
            chances[rank].Text = $"{Math.Max(100f * weight / sum, 1):0}%";
        }
        SetActive(true);
    }

    void OnPressedButtonBuy()
    {
        // Set only on this path, so that leaving by cancel buys nothing.
        animEventCallback = onBuy;
        Hide();
    }

    public override void OffBoard()
    {
        base.OffBoard();
        // Without this, the callback would linger, and cancelling a later question could set off
        // the earlier purchase.
        animEventCallback = null;
    }

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 8.4f, 8.6f);
        window.Heading(0, 3.6f, "txt_buydevice", 5, 7.6f, Align.Centre);
        var light = window.Picture(0, 1.65f, "ui/spot", 5);
        (light.Color, light.Glow) = (Palette.Cyan.WithAlpha(0.35f), 1);
        iconPopupDevice = window.Picture(0, 1.7f, "", 2.8f);
        window.SoftBody(0, -0.25f, "txt_infodevicepack", 3.8f, 7.4f, Align.Centre);
        for (var rank = 0; rank < ranks.Length; rank++)
        {
            ranks[rank] = window.Inset(0, -1.3f, RankPitch - 0.15f, 1.35f);
            ranks[rank].Text(0, 0.24f, Device_Get_Data.GetStringRank(rank), TextStyles.Number, 5.4f).Color = Palette.Ranks[rank];
            chances[rank] = ranks[rank].Number(0, -0.35f, "", 3.4f);
        }
        window.Button(-1.95f, -3.2f, 3.6f, 1.2f, Look.Blue, "txt_cancel", OnPressedButtonExit);
        btnBuy = window.Button(1.95f, -3.2f, 3.6f, 1.2f, Look.Gold, " ", OnPressedButtonBuy, size: 5);
    }
}
