/*
 * Builds the shop screen once: title, VIP button, tab row, the four tab bodies and the back
 * button. OnTab and ShowMarks later index the arrays filled here by ShopTab.
 */
using Quorvane.Core;

namespace Quorvane.Rewards;

public sealed partial class Board_Shop
{
    const float TabsWidth = 10.1f, TabsY = 6.35f, TabHeight = 0.9f;

    /// <summary>In the order of <see cref="ShopTab"/>.</summary>
    static readonly string[] tabTexts = ["txt_coins", "txt_gems", "txt_gift", "txt_sale"];

    /// <summary>
    /// Both take their length from tabTexts, so a new tab needs a text, an enum value and a body in
    /// Layout.
    /// </summary>
    readonly SceneObject[] allShopParents = new SceneObject[tabTexts.Length], dots = new SceneObject[tabTexts.Length];
    Tabs tabManager = null!;
    Button btnBack = null!;

    protected override void Layout()
    {
        Object.World("platforms");
        var top = Object.Edge(Anchor.Top);
        top.Title(0, 7.55f, "txt_shop", 8);
        top.IconButton(4.35f, 7.75f, 1, "menu/vip", OnPressedButtonOpenBoardVip).Add<AutoSetVipIcon>().Object.Caption(0, -0.68f, "txt_vip", 2.6f);

        tabManager = Object.Tabs(0, TabsY, TabsWidth, TabHeight, index => OnTab((ShopTab)index), tabTexts);
        // Half a tab less a margin: 10.1 / 4 / 2 - 0.25 = 1.0125 across and 0.4 up, in the tab's
        // corner.
        for (var i = 0; i < dots.Length; i++)
            dots[i] = tabManager.places[i].Dot(TabsWidth / tabTexts.Length / 2 - 0.25f, TabHeight / 2 - 0.05f);

        allShopParents[(int)ShopTab.Coins] = Object.Part<Board_ShopCoins>(0, 0).Object;
        allShopParents[(int)ShopTab.Gems] = Object.Part<Board_ShopGems>(0, 0).Object;
        allShopParents[(int)ShopTab.Gift] = Object.Part<Shop_Gifts>(0, 0).Object;
        allShopParents[(int)ShopTab.Sale] = Object.Part<Board_BigShop>(0, 0).Object;
        // Starts with no body showing; OnTab then turns on just the chosen one.
        foreach (var parent in allShopParents)
            parent.SetActive(false);

        btnBack = Object.Edge(Anchor.Bottom).Button(-4.05f, -8.6f, 2.1f, 1.15f, Look.Blue, "txt_back", OnPressedButtonBack);
    }
}
