using Quorvane.Core;

namespace Quorvane.Rewards;

/// <summary>The shop: a row of tabs, and below it the offers of the chosen one.</summary>
[Board(BoardID.BoardShopBig)]
public sealed partial class Board_Shop : Board
{
    public override void OnCreate() => openTab = OnTab;

    public override void OnEnable() => StartRoutine(ShowMarks());

    // Comes again when a board above closes or another screen asks for a tab of the open shop.
    public override void OpenBoard()
    {
        base.OpenBoard();
        btnBack.SetActive(!HasMenu);
        OnTab(tab);
    }

    public override void CloseBoard()
    {
        (backBoard, tab) = (BoardID.BoardHome, ShopTab.Coins);
        base.CloseBoard();
    }

    public override void Escape() => OnPressedButtonBack();

    void OnPressedButtonBack() => Open(backBoard == BoardID.BoardVip ? BoardID.BoardHome : backBoard);

    void OnPressedButtonOpenBoardVip() => Open(BoardID.BoardVip, LoadBoardMode.PopUp);

    void OnTab(ShopTab chosen)
    {
        tab = chosen;
        tabManager.Show((int)chosen);
        for (var i = 0; i < allShopParents.Length; i++)
            allShopParents[i].SetActive(i == (int)chosen);
    }

    IEnumerable<Wait> ShowMarks()
    {
        while (true)
        {
            dots[(int)ShopTab.Gems].SetActive(Board_ShopGems.TimeLeft == 0);
            dots[(int)ShopTab.Gift].SetActive(Shop_Gifts.IsOnOffer);
            dots[(int)ShopTab.Sale].SetActive(Board_BigShop.HasFreeDevice());
            dots[(int)ShopTab.Coins].SetActive(false);
            dots[(int)tab].SetActive(false);
            yield return Wait.RealSeconds(0.25f);
        }
    }
}
