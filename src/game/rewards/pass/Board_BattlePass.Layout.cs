/*
 * Builds the battle pass board: a header with level, kill bar and season timer, above a list with
 * one row per level. Rows are created once here and kept in tabs, so that the board's other
 * methods can refresh their marks by level. Texts left empty here are filled by Refresh and by the
 * season routine.
 */
using Quorvane.Core;

namespace Quorvane.Rewards;

// The counters of the other screens make room, so the header begins at the upper edge.
public sealed partial class Board_BattlePass
{
    /// <summary>
    /// Sized by the thresholds, so a level added there gets its row here.
    /// </summary>
    readonly Tab_BattlePass[] tabs = new Tab_BattlePass[allLevelKillsCount.Length];
    ItemGrid parentTabs = null!;
    Label textLvMax = null!, textKills = null!, textTimeReset = null!;
    Bar processRenderer = null!;
    RewardCover coverRewards = null!;

    protected override void Layout()
    {
        Object.World("orbit");
        var top = Object.Edge(Anchor.Top);
        top.Title(0, 8.55f, "txt_battlepass", 8);
        textTimeReset = top.Caption(0, 7.75f, "", 3.2f);

        var panel = Object.Panel(0, 6.05f, 10.1f, 2.2f);
        panel.Picture(-3.85f, 0, "ui/emblem", 1.5f).LocalPosition += new Vector3(0, 0.22f, 0);
        panel.Caption(-3.85f, -0.75f, "txt_level", 2.8f, 2);
        textLvMax = panel.Text(-3.85f, 0.15f, "", TextStyles.OnBar, 6.5f);
        processRenderer = panel.Bar(0.85f, 0.35f, 7, 0.62f, Palette.Gold);
        textKills = panel.Body(-2.65f, -0.45f, "", 3.8f, 7);

        // The headings stand at minus and plus CellX, over the two columns of rewards.
        Object.Heading(-Tab_BattlePass.CellX, 4.5f, "txt_free", 4.4f, align: Align.Centre);
        Object.Text(Tab_BattlePass.CellX, 4.5f, "txt_bonus", TextStyles.Coins, 4.8f);
        parentTabs = Object.List(0, -1.75f, 10.1f, 11.8f, Tab_BattlePass.Pitch);
        parentTabs.view!.fixedViewPortOnEnable = false;
        for (var level = 0; level < tabs.Length; level++)
        {
            // A copy for each row; the loop variable itself is shared and would end at
            // tabs.Length.
            var index = level;
            tabs[level] = parentTabs.Add<Tab_BattlePass>(tab => tab.SetLevel(index, OnClick));
        }
        parentTabs.Arrange();
        Object.Edge(Anchor.Bottom).Button(-3.75f, -8.65f, 2.6f, 1.15f, Look.Blue, "txt_back", OnPressedButtonBack);
        coverRewards = Popup.Make<RewardCover>(Object);
    }
}
