using Quorvane.Core;

namespace Quorvane.Rewards;

// How other screens lead into the shop and out of it again.
public partial class Board_Shop
{
    /// <summary>Where the shop goes back to, and the tab it shows. Whoever opens it sets both before.</summary>
    public static BoardID backBoard = BoardID.BoardHome;
    public static ShopTab tab;

    /// <summary>The menu bar stays only where it led here, and then takes the place of the back button.</summary>
    public static bool HasMenu => backBoard is BoardID.BoardHome or BoardID.BoardVip;

    /// <summary>Shows a tab of the open shop; the shop sets it when it is created.</summary>
    static Action<ShopTab>? openTab;

    public static void OpenTabStatic(ShopTab tab) => openTab?.Invoke(tab);

    [ProcessReset]
    static void ResetWay()
    {
        backBoard = BoardID.BoardHome;
        tab = ShopTab.Coins;
        openTab = null;
    }
}
