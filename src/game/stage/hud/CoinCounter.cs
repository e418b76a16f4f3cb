/*
 * Shows the coins of the run: Layout builds icon and label, and Refresh reads the total from
 * GP_Datas, so AddCoin needs no amount.
 */
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>The coins of the run.</summary>
public sealed class CoinCounter : Widget
{
    Animator moneyAnim = null!;
    Label textTimeDebug = null!;

    public void Refresh()
    {
        textTimeDebug.Set($"{GP_Datas.coinCount}");
        moneyAnim.Trigger("Pop");
    }

    protected override void Layout()
    {
        moneyAnim = Object.Jumping(0, 0, out var body);
        body.Icon(0, 0, "menu/coin", 0.5f);
        textTimeDebug = Object.Text(0.32f, 0, "0", TextStyles.Coins, 4.2f, 0, Align.Left);
    }
}
