using Quorvane.Core;

namespace Quorvane.Rewards;

// How other screens lead into the shop and out of it again.
public partial class Board_Shop
{
    /// <summary>Where the shop goes back to, and the tab it shows when it is next opened.</summary>
    public static BoardID backBoard;
    public static ShopTab tab;

    /// <summary>Shows a tab of the open shop; the shop sets it when it is created.</summary>
    static Action<ShopTab>? openTab;

    public static void OpenTabStatic(ShopTab tab) => openTab?.Invoke(tab);

    [ProcessReset]
    static void ResetWay()
    {
        backBoard = BoardID.None;
        tab = ShopTab.Coins;
        openTab = null;
    }
}
