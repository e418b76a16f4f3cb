/*
 * Builds the widgets of the board and ties the buttons to their handlers; OpenBoard then fills in
 * the texts and picks which widgets show, and FillBar moves the bar through ShowProgress.
 */
using Quorvane.Core;
using Quorvane.Online;

namespace Quorvane.Stage;

public sealed partial class Board_Reborn
{
    const float BarWidth = 7;

    Bar bar = null!;
    SceneObject handler = null!, addPA = null!;
    Counter textGems = null!;
    Label textReborn = null!, textInfo = null!;
    Button btnContinueFree = null!, btnContinueByGems = null!;

    protected override void Layout()
    {
        textGems = Object.Edge(Anchor.Top).Counter(3.6f, 8.9f, 2.6f, "menu/gem");
        var panel = Object.Panel(0, 0.6f, 8.8f, 7.8f);
        panel.Title(0, 2.9f, "txt_reborn_title", 8, 8);
        textInfo = panel.Body(0, 1.9f, "txt_reborn_info", 3.6f, 7.8f, Align.Centre);
        bar = panel.Bar(0, 0.3f, BarWidth, 0.44f);
        handler = panel.Picture(0, 0.4f, "ships/10001/portrait", 1.1f).Object;
        textReborn = panel.Heading(0, -0.8f, "", 4, 8, Align.Centre);
        // Both continue buttons share one place, because OpenBoard shows the free one for a count
        // of 1 and the other above that.
        btnContinueFree = panel.Button(0, -2.2f, 6.4f, 1.7f, Look.Gold, "txt_reborn_ads", OnPressedButtonContinueFree, size: 6);
        btnContinueByGems = panel.Button(0, -2.2f, 6.4f, 1.7f, Look.Gold, "txt_continue", OnPressedButtonContinueByGems, size: 6);
        // Hangs on the gem button, so it is hidden along with it.
        addPA = btnContinueByGems.Object.Body(0, -1.15f, "txt_item_addoverdrive", 3.4f, 6, Align.Centre).Object;
        Object.Button(0, -5.2f, 3.6f, 1, Look.Blue, "txt_reborn_giveup", OnPressedButtonBack);
        Object.Edge(Anchor.Bottom).Button(0, -8.55f, 5.2f, 1, Look.Blue, "txt_reborn_moregame", ClickMoreGame, "menu/ships", 3.6f)
            .SetActive(GameHyperlinks.LinkTideWarden != "");
    }

    /// <summary>
    /// Keeps value, which FillBar steps from, in line with the picture. The bar is centred on 0, so
    /// a share of 0 puts the ship at -3.5 and 0.95 puts it at 3.15.
    /// </summary>
    void ShowProgress(float share)
    {
        value = share;
        bar.Value = share;
        handler.LocalPosition = handler.LocalPosition with { X = (share - 0.5f) * BarWidth };
    }
}
