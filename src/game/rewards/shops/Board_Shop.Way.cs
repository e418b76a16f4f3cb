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

    /// <summary>Shows a tab in place of all open screens, with the top one as the way back. The energy popup is no place to go back to.</summary>
    public static void Show(ShopTab wanted)
    {
        var board = BoardManager.currentBoard;
        if (board == BoardID.BoardShopBig)
        {
            OpenTabStatic(wanted);
            return;
        }
        (backBoard, tab) = (board == BoardID.BoardShopEnergy ? Board_ShopEnergy.backBoard : board, wanted);
        if (backBoard is BoardID.None or BoardID.BoardShopBig)
            backBoard = BoardID.BoardHome;
        EventDispatcher.Instance.PostEvent(EventID.OpenBoard, new BoardEvent(BoardID.BoardShopBig, LoadBoardMode.Alone));
    }

    [ProcessReset]
    static void ResetWay()
    {
        backBoard = BoardID.BoardHome;
        tab = ShopTab.Coins;
        openTab = null;
    }
}
