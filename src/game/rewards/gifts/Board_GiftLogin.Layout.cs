/*
 * Builds the log-in board as two pages in the same place: a list of days and a group for the idle
 * gift. OnTab shows one and hides the other. Texts left empty here are filled later by SetGifts,
 * and the rows of the list by SetRewards. OnEnable and its routine use these fields, so Layout has
 * to run before them.
 */
using Quorvane.Campaign;
using Quorvane.Core;

namespace Quorvane.Rewards;

public sealed partial class Board_GiftLogin
{
    /// <summary>
    /// Four cells suffice, since IdleGift.GetContent yields at most coins, drone experience, items
    /// and devices.
    /// </summary>
    readonly Box_Rewards[] gifts = new Box_Rewards[4];
    Tabs tabs = null!;
    ItemGrid parentTabLogIn = null!;
    SceneObject parentGifts = null!, focusTabLogin = null!;
    Layout_Rewards giftRow = null!;
    Label textTimer = null!, textCoinRate = null!, textEmpty = null!;
    Bar storeProgress = null!;
    Button btnCollect = null!;
    RewardCover coverRewards = null!;

    protected override void Layout()
    {
        Object.World("ice");
        var top = Object.Edge(Anchor.Top);
        top.Title(0, 7.4f, "txt_gifts", 8);
        top.IconButton(4.6f, 7.4f, 0.7f, "menu/close", OnPressedButtonBack);
        // The order of the captions must match the constants Days = 0 and Idle = 1, which OnTab
        // compares with.
        tabs = Object.Tabs(0, 6.1f, 9.6f, 0.95f, OnTab, "txt_header_login1", "txt_header_login2");
        focusTabLogin = Object.Dot(-0.35f, 6.5f);

        parentTabLogIn = Object.List(0, -1.05f, 10.1f, 13, Tab_LogIn.Pitch);
        parentTabLogIn.view!.fixedViewPortOnEnable = false;

        parentGifts = Object.Group(0, 0, "Idle Gift");
        var light = parentGifts.Picture(0, 2.6f, "ui/spot", 11);
        (light.Color, light.Glow) = (Palette.Gold.WithAlpha(0.25f), 1);
        parentGifts.Picture(0, 1.2f, "ui/stand", 6.6f);
        parentGifts.Icon(0, 2.9f, "menu/gift", 3.6f);
        var panel = parentGifts.Panel(0, -3.1f, 10.1f, 5.2f);
        textTimer = panel.Heading(-4.55f, 2, "", 4, 6.2f);
        textCoinRate = panel.Coins(4.5f, 2, "", 4.2f, align: Align.Right);
        storeProgress = panel.Bar(0, 1.35f, 9.1f, 0.44f, Palette.Gold);
        var row = panel.Group(0, -0.1f, "Gifts");
        giftRow = row.Add<Layout_Rewards>();
        // All cells start at the same point; SetGifts switches them on or off and then has giftRow
        // lay them out.
        for (var i = 0; i < gifts.Length; i++)
            gifts[i] = row.Part<Box_Rewards>(0, 0).Named();
        panel.Text(0, -2.05f, "txt_idlegift_twice", TextStyles.Body, 3.4f, 9.2f).Color = Palette.Gold;
        textEmpty = panel.SoftBody(0, -0.2f, "txt_idlegift_empty", 3.8f, 8.4f, Align.Centre);
        btnCollect = parentGifts.Button(0, -6.75f, 5.6f, 1.5f, Look.Gold, "txt_collect", OnPressedButtonCollectGifts, size: 7);
        btnCollect.SetText("txt_collecttimes", Multiple);
        coverRewards = Popup.Make<RewardCover>(Object);
    }
}
