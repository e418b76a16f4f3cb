/*
 * Shows one SaleOffer and reports presses through onClick, without deciding anything about the
 * purchase. Layout builds the parts once, and SetInfomations sets them anew for an offer,
 * including the states free, for sale and sold out. As cells are reused after a restock, it must
 * set both sides of each state.
 */
using Quorvane.Core;

namespace Quorvane.Rewards;

/// <summary>A cell of the sale: what there is, how much of it, how often, and for how much.</summary>
public sealed class Shop_Cell : Widget
{
    public const float Width = 3.1f, Height = 2.95f;

    public Sprite iconRenderer = null!;
    public Label textValues = null!, textBonus = null!, textStock = null!, textName = null!;
    /// <summary>
    /// Read at the moment of the press, so it may be assigned after Layout; while null, presses do
    /// nothing.
    /// </summary>
    public Action? onClick;

    SceneObject goods = null!, soldOut = null!, focus = null!;
    Sprite tag = null!;
    Button button = null!;

    public void SetInfomations(SaleOffer offer, string icon, string name, bool canPay)
    {
        iconRenderer.Show(icon);
        textValues.Text = "x" + offer.Amount;
        textName.SetText(name);
        textStock.SetText("txt_pair", "txt_stock", $"{offer.Left}/{offer.MaxStock}");
        // Turns the share asked into a discount: 70 reads as 30 off, and the free cell's 0 as 100.
        textBonus.SetText("txt_off", 100 - offer.Percent);
        tag.Art = Assets.Get<Art>(offer.IsFree ? "ui/tag-green" : "ui/tag-red");
        textBonus.Style = offer.IsFree ? TextStyles.ButtonGreen : TextStyles.ButtonRed;

        // A sold-out cell keeps its goods in view, grey and faded, and swaps the button for the
        // sold-out text at the same spot.
        var isLeft = offer.Left > 0;
        goods.SetGrey(isLeft ? 0 : 1);
        goods.Fade = isLeft ? 1 : 0.45f;
        soldOut.SetActive(!isLeft);
        button.SetActive(isLeft);
        focus.SetActive(offer.IsFree && isLeft);
        button.Look = offer.IsFree ? Look.Green : Look.Blue;
        // The free cell has no price to show, so canPay plays no part in it.
        if (offer.IsFree)
            button.Text = "txt_free";
        else
            button.SetPrice(offer.Pack.typePrice == Data.TypeResource.Coins ? 0 : 1, offer.Price, canPay);
    }

    protected override void Layout()
    {
        Object.Inset(0, 0, Width, Height);
        // Holds what greys out together; button, sold-out text and dot hang on the cell itself and
        // keep their colours.
        goods = Object.Group(0, 0, "Goods");
        var light = goods.Picture(-0.75f, 0.72f, "ui/spot", 2.2f);
        (light.Color, light.Glow) = (Palette.Cyan.WithAlpha(0.25f), 1);
        iconRenderer = goods.Picture(-0.75f, 0.76f, "", 1.2f);
        textValues = goods.Text(0.65f, 0.55f, "", TextStyles.Number, 4.2f, 1.5f);
        tag = goods.Sliced(0.6f, 1.16f, 1.64f, 0.42f, "ui/tag-red");
        textBonus = goods.Text(0.6f, 1.17f, "", TextStyles.ButtonRed, 2.7f, 1.46f);
        textName = goods.Text(0, -0.04f, "", TextStyles.Body, 3.1f, Width - 0.2f);
        textStock = goods.Caption(0, -0.4f, "", 2.4f, Width - 0.4f);
        button = Object.Button(0, -0.97f, Width - 0.3f, 0.78f, Look.Blue, " ", () => onClick?.Invoke(), size: 4);
        soldOut = Object.Text(0, -0.97f, "txt_soldout", TextStyles.ButtonGrey, 3.6f, Width - 0.4f).Object;
        focus = Object.Dot(Width / 2 - 0.12f, Height / 2 - 0.12f);
        // The whole cell takes presses, even when sold out and without its button; the sale
        // answers those by popping the restock button.
        Object.Pressable(Width, Height, () => onClick?.Invoke());
    }
}
