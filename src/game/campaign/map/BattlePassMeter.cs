/*
 * Shows the season's kills as a bar that runs from the count last shown up to the present one.
 * Refresh decides whether the pass is visible at all, stores the new count and level, and starts
 * Run, which calls Show frame by frame until the total is reached. Board_BattlePass holds the
 * counts and the level thresholds; the widget itself keeps only the running animation and its
 * parts.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Campaign;

/// <summary>The way to the battle pass, with the kills that the last runs added to the season.</summary>
sealed class BattlePassMeter : Widget
{
    const int LastClosedTarget = 9, Steps = 60;

    static readonly SavedFlag wasShown = new("FirstUnlockBattlePass");

    Bar bar = null!;
    Label textLvMax = null!;
    Animator btnBattlePassAnim = null!;
    SceneObject dotFocus = null!, fxFocusBattlePass = null!;
    Routine running;

    public void Refresh()
    {
        // A run still under way would go on writing its own kills to the bar beside the new one.
        running.Stop();
        SetActive(Stage_Datas.StageTarget > LastClosedTarget && Board_BattlePass.CheckSeasonOpening());
        // Returning here also leaves wasShown untouched, so the first showing is not used up while
        // the pass is closed.
        if (!ActiveSelf)
            return;
        if (wasShown.First())
        {
            // Must come before the counts are read below, so that the bar starts from what the
            // reset leaves.
            Board_BattlePass.ResetSeason();
            fxFocusBattlePass.SetActive(true);
        }
        var (total, shown) = (Board_BattlePass.TotalKillsCount, Board_BattlePass.TotalKillsCountOld);
        // Stored before the animation starts, so a run that is cut short is not played again at
        // the next Refresh.
        Board_BattlePass.TotalKillsCountOld = total;
        Board_BattlePass.IndexUnlocked = Board_BattlePass.GetLevelBattlePass(total);
        dotFocus.SetActive(Board_BattlePass.hasGet());
        // A total below the shown count can't be counted up to, so the bar then starts from 0.
        running = StartRoutine(Run(total < shown ? 0 : shown, total));
    }

    void OpenPass()
    {
        fxFocusBattlePass.SetActive(false);
        this.PostEvent(EventID.OpenBoard, new BoardEvent(BoardID.BoardBattlePass));
    }

    IEnumerable<Wait> Run(int from, int to)
    {
        // The division rounds down: 600 new kills go in 60 steps of 10, 150 in 75 steps of 2, and
        // 30 in 30 steps of 1. The minimum of 1 keeps the loop moving.
        var (step, level) = (Math.Max(1, (to - from) / Steps), Board_BattlePass.GetLevelBattlePass(from));
        for (var kills = from; ; kills = Math.Min(kills + step, to))
        {
            Show(kills);
            if (Board_BattlePass.GetLevelBattlePass(kills) > level)
            {
                level = Board_BattlePass.GetLevelBattlePass(kills);
                btnBattlePassAnim.Trigger("Flick");
            }
            // Checked after Show, so the final count is always drawn, even when from equals to and
            // there is nothing to count.
            if (kills == to)
                yield break;
            yield return Wait.Frame;
        }
    }

    /// <summary>
    /// Fills the bar by the share of the way between two thresholds. With thresholds 50 and 120, 85
    /// kills at level 0 give 35 / 70, half a bar, and the number 1. Below the first threshold the
    /// level is -1, so the bar runs from 0 to levels[0] and the number is 0. The last level has no
    /// next threshold and shows a full bar.
    /// </summary>
    void Show(int kills)
    {
        var (levels, level) = (Board_BattlePass.allLevelKillsCount, Board_BattlePass.GetLevelBattlePass(kills));
        var start = level < 0 ? 0 : levels[level];
        bar.Value = level == levels.Length - 1 ? 1 : (kills - start) / (float)(levels[level + 1] - start);
        textLvMax.SetText("txt_levelnumber", level + 1);
    }

    protected override void Layout()
    {
        var body = Object.Group(0, 0, "Body");
        body.Heading(0.9f, 0.22f, "txt_battlepass", 3.2f, 4);
        bar = body.Bar(2.05f, -0.2f, 2.3f, 0.34f, Palette.Gold);
        textLvMax = body.Text(3.33f, -0.2f, "", TextStyles.OnBar, 3.2f, 2.4f, Align.Left);
        var ticket = body.Icon(0, 0, "menu/pass", 1.1f).Object;
        ticket.Pressable(1.5f, 1.2f, OpenPass);
        fxFocusBattlePass = ticket.Picture(0, 0, "ui/focus", 1.4f).Add<Pulse>().Object;
        fxFocusBattlePass.SetActive(false);
        dotFocus = ticket.Dot(0.5f, 0.45f);
        Rigs.Build("reward", body);
        btnBattlePassAnim = body.Get<Animator>()!;
    }
}
