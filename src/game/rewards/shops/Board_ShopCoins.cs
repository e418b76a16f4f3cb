/*
 * Lays out one cell per pack and keeps its price button, so that ShowPrices can repaint it when
 * the tab opens or a GRUpdate event arrives. A click carries the pack number to the static Buy,
 * which takes the gems and adds the coins; OnClickBuy only shows the outcome.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;

namespace Quorvane.Rewards;

/// <summary>Coins for gems, in six packs.</summary>
public sealed partial class Board_ShopCoins : Widget
{
    const int Columns = 2;
    const float CellWidth = 4.95f, CellHeight = 4, PitchX = 5.15f, PitchY = 4.15f, FirstY = 3.7f;

    /// <summary>
    /// Sized by allCosts, so that a pack number fits the buttons and the costs alike.
    /// </summary>
    readonly Button[] allPrices = new Button[allCosts.Length];

    public override void OnCreate() => this.RegisterListener(EventID.GRUpdate, _ => ShowPrices());

    public override void OnEnable()
    {
        ShowPrices();
        FBLogEvents.LogIAPConversionRateEvent(shopCoins: "Enter");
    }

    void OnClickBuy(int pack)
    {
        var result = Buy(pack);
        if (result != Purchase.Done)
        {
            Shortage.Tell(result);
            return;
        }
        // The coins fly from the cell, the parent of the price button.
        Sub_EfxGcoinExp.CallEffectStatic(TypeEfxGcoinExp.Gcoin, allPrices[pack].Object.Parent!);
    }

    void ShowPrices()
    {
        for (var pack = 0; pack < allPrices.Length; pack++)
            allPrices[pack].SetPrice(1, (int)allCosts[pack], GameDatas.Gems >= allCosts[pack]);
    }

    protected override void Layout()
    {
        for (var i = 0; i < allPrices.Length; i++)
        {
            // The copy in pack matters: the click handlers would share i and see its final value,
            // 6. Pack 3 gives row 1, column 1, so its cell lies at x 0.5 * 5.15 = 2.575 and y 3.7
            // - 4.15 = -0.45.
            var (pack, (row, column)) = (i, Math.DivRem(i, Columns));
            var cell = Object.Panel((column - 0.5f) * PitchX, FirstY - row * PitchY, CellWidth, CellHeight);
            var light = cell.Picture(0, 0.75f, "ui/spot", 4.2f);
            (light.Color, light.Glow) = (Palette.Gold.WithAlpha(0.25f), 1);
            cell.Picture(0, 0.8f, $"icons/packs/coins-{pack}", 2.1f);
            cell.Coins(0, -0.65f, $"<sprite=0> {(int)allValues[pack]}", 6, CellWidth - 0.6f);
            cell.Pressable(CellWidth, CellHeight, () => OnClickBuy(pack));
            allPrices[pack] = cell.Button(0, -1.4f, 3.4f, 0.85f, Look.Blue, " ", () => OnClickBuy(pack), size: 4.6f);
        }
    }
}
