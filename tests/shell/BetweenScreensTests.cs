using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Shell;

namespace Quorvane.Tests.Shell;

[Collection("Host")]
public class BetweenScreensTests
{
    [Fact]
    public void A_double_click_on_a_popup_buys_once()
    {
        new Visit("BoardUpgrades", () => (GameDatas.Gems, GameDatas.StarCount) = (9000, 200), "200 tap 2.5 -6.5", "240 tap 1.95 -2.65", "244 tap 1.95 -2.65").Run(280);
        Assert.Equal((1, 7800), (Tech_Datas.GetTechLabLevel(), GameDatas.Gems));
    }

    [Fact]
    public void A_menu_press_closes_all_open_screens()
    {
        var visit = new Visit("BoardQuest", null, "200 tap 4.4 -8.7", "240 tap 4.35 7.55", "280 tap -0.3 -8.7").Run(270);
        Assert.True(Visit.Shows<Board_Vip>() && BoardManager.IsOpenBoard(BoardID.BoardShopBig));
        visit.Run(30);
        Assert.True(Visit.Shows<Board_Home>());
        Assert.False(Visit.Shows<Board_Vip>() || Visit.Shows<Board_Shop>() || BoardManager.IsOpenBoard(BoardID.BoardShopBig));
    }
}
