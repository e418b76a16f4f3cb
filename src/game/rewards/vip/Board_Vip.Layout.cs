/*
 * Builds the VIP screen: the player's own level with its progress bar above, and below it a panel
 * for one browsed level with its perks and two bundles. Most texts start empty, since
 * SetPlayerVip, SetDisplayVip and SetPrices write them later through the fields filled here.
 * Layout therefore has to run before any of those.
 */
using Quorvane.Core;

namespace Quorvane.Rewards;

public sealed partial class Board_Vip
{
    /// <summary>
    /// In both bundle rows a button and a state text share this spot. SetPrices and ShowFreeButton
    /// leave the text empty whenever the button is visible, so they don't cover each other.
    /// </summary>
    const float ButtonX = 3.25f, ButtonWidth = 2.6f;

    /// <summary>
    /// Each slot looks up its own text, txt_vip_unlock_ with the level and the slot from 0 to 3, so
    /// a longer array needs more texts for every level.
    /// </summary>
    readonly Label[] allTextInfo = new Label[4];
    /// <summary>
    /// Four is the most kinds of reward that a bundle can show; ShowCells hides the cells that are
    /// left over.
    /// </summary>
    readonly Box_Rewards[] cellsSpecial = new Box_Rewards[4], cellsFree = new Box_Rewards[4];
    Sprite iconPlayerVip = null!, iconVip = null!;
    Label textVipCrtLevel = null!, textTip = null!, textVipLevel = null!, textSpecialState = null!, textFreeState = null!, textOldPrice = null!;
    Bar vipProgress = null!;
    SceneObject vipLocked = null!, oldPrice = null!;
    Button btnPrev = null!, btnNext = null!, btnBuy = null!, btnFree = null!;
    RewardCover coverRewards = null!;

    protected override void Layout()
    {
        Object.World("orbit");
        var top = Object.Edge(Anchor.Top);
        top.Title(0, 7.55f, "txt_vip", 8);
        top.IconButton(4.4f, 7.55f, 0.75f, "menu/close", OnPressedButtonBack);

        var player = Object.Panel(0, 5.6f, 10.1f, 2.3f);
        iconPlayerVip = player.Icon(-3.95f, 0.05f, "", 1.6f);
        textVipCrtLevel = player.Heading(-2.8f, 0.72f, "", 4.6f);
        vipProgress = player.Bar(-0.5f, 0.08f, 4.6f, 0.56f, Palette.Gold);
        textTip = player.SoftBody(-2.8f, -0.65f, "", 3.3f, 7.5f);
        player.Button(3.4f, 0.35f, 2.7f, 1, Look.Blue, "txt_gems", OnPressedButtonVipTopUp, "menu/plus", 4);

        var panel = Object.Panel(0, -1.6f, 10.1f, 11.7f);
        btnPrev = panel.IconButton(-4.3f, 4.85f, 0.8f, "menu/arrow", OnPressedButtonVipPrev);
        // Both buttons use the same arrow art, so this one is mirrored to point the other way.
        btnPrev.icon!.FlipX = true;
        btnNext = panel.IconButton(4.3f, 4.85f, 0.8f, "menu/arrow", OnPressedButtonVipNext);
        iconVip = panel.Icon(-1.55f, 4.85f, "", 1.5f);
        vipLocked = panel.Picture(-1.05f, 4.45f, "ui/lock", 0.62f).Object;
        textVipLevel = panel.Heading(-0.5f, 4.85f, "", 7);
        for (var i = 0; i < allTextInfo.Length; i++)
        {
            // The rows step down by 0.62, to 3.55, 2.93, 2.31 and 1.69.
            var y = 3.55f - i * 0.62f;
            panel.Icon(-4.4f, y, "menu/check", 0.5f);
            allTextInfo[i] = panel.Body(-3.95f, y, "", 3.8f, 8.5f);
        }

        var special = AddBundle(panel, -0.4f, $"{LanguageManager.GetText("txt_vipbundle")} ({LanguageManager.GetText("txt_buyonetime")})", cellsSpecial);
        // The old price and the line through it sit in one group, so that SetPrices hides both
        // with a single call.
        oldPrice = special.Group(ButtonX, 0.62f, "Old Price");
        textOldPrice = oldPrice.Text(0, 0, "", TextStyles.Caption, 3.8f);
        oldPrice.Sliced(0.15f, 0, 1.6f, 0.05f, "ui/white").Color = Palette.Warning;
        btnBuy = special.Button(ButtonX, -0.25f, ButtonWidth, 1.05f, Look.Blue, " ", OnPressedButtonVipBuyRewards, size: 4.8f);
        textSpecialState = special.SoftBody(ButtonX, -0.25f, "", 3.8f, ButtonWidth, Align.Centre);

        var free = AddBundle(panel, -3.85f, "txt_vipdaily", cellsFree);
        btnFree = free.Button(ButtonX, -0.25f, ButtonWidth, 1.05f, Look.Green, "txt_claim", OnPressedButtonVipBuyRewardsFree, size: 4.8f);
        textFreeState = free.SoftBody(ButtonX, -0.25f, "", 3.8f, ButtonWidth, Align.Centre);
        coverRewards = Popup.Make<RewardCover>(Object);
    }

    /// <summary>
    /// Puts new cells into the caller's array and returns the row, to which the caller adds its own
    /// button and texts. The cells stand at -3.7, -2.08, -0.46 and 1.16, to the left of ButtonX.
    /// </summary>
    static SceneObject AddBundle(SceneObject panel, float y, string text, Box_Rewards[] cells)
    {
        const float scale = 0.8f, pitch = 1.62f;
        var bundle = panel.Inset(0, y, 9.5f, 3.25f);
        bundle.Heading(-4.45f, 1.2f, text, 3.8f, 7);
        for (var i = 0; i < cells.Length; i++)
        {
            cells[i] = bundle.Part<Box_Rewards>(-3.7f + i * pitch, -0.05f).Named();
            cells[i].Scale = new Vector2(scale);
        }
        return bundle;
    }
}
