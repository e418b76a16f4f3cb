/*
 * Runs the battle pass board. Opening it works out the level from the kills, fills header and
 * marks, and scrolls to the first level with something to take. A click on a reward goes through
 * OnClick and Take to the static Collect, which checks and saves. A routine moves the season on by
 * the clock every second and refreshes the board when a new one begins.
 */
using Quorvane.Core;
using Quorvane.Online;

namespace Quorvane.Rewards;

/// <summary>The rewards of a season, one level after another, for the enemies shot down in it.</summary>
[Board(BoardID.BoardBattlePass)]
public sealed partial class Board_BattlePass : Board
{
    public static BoardID backBoard = BoardID.BoardMaps;

    public override void OpenBoard()
    {
        base.OpenBoard();
        // Comes first because it stores IndexUnlocked, which the scrolling reads.
        Refresh();
        ShowCurrentLevel();
    }

    public override void CloseBoard()
    {
        backBoard = BoardID.BoardMaps;
        base.CloseBoard();
    }

    public override void OnEnable() => StartRoutine(UpdateSeason());

    public override void Escape() => OnPressedButtonBack();

    public void OnPressedButtonBack()
    {
        // Read before closing, because CloseBoard sets backBoard to the map again.
        var back = backBoard;
        Close(BoardID.BoardBattlePass);
        Open(back);
    }

    void OnClick(int level, int track)
    {
        // True only when the free reward was taken once and can be had once more; this second
        // taking follows a video. Other clicks go straight to Take.
        if (track == Free && IsCollectedFree(level) && CanCollect(level, Free))
            VideoAds.Offer(() =>
            {
                Take(level, track);
                FBLogEvents.LogWatchVideoAdsEvent(battlePass: true);
            });
        else
            Take(level, track);
    }

    void Take(int level, int track)
    {
        // Null for a level not reached or a reward already taken, so such a click changes nothing.
        if (Collect(level, track) is not { } rewards)
            return;
        tabs[level].SetMarks();
        coverRewards.Show(rewards);
    }

    void Refresh()
    {
        var kills = TotalKillsCount;
        var level = IndexUnlocked = GetLevelBattlePass(kills);
        var last = allLevelKillsCount.Length - 1;
        // With 700 kills the level is 1, the span 600 to 1000, the bar 0.25, and 300 kills are
        // missing. Below 200 the level is -1 and the span 0 to 200. On the last level both ends
        // are equal, so the lines below avoid the division.
        var (from, to) = (level < 0 ? 0 : allLevelKillsCount[level], allLevelKillsCount[Math.Min(level + 1, last)]);
        textLvMax.Text = $"{level + 1}";
        processRenderer.Value = level == last ? 1 : (kills - from) / (float)(to - from);
        processRenderer.Text = level == last ? $"{kills}" : $"{kills}/{to}";
        textKills.Text = level == last ? LanguageManager.GetText("txt_battlepass_maxlvreached")
            : LanguageManager.GetText("txt_battlepass_killmore", to - kills);
        foreach (var tab in tabs)
            tab.SetMarks();
    }

    /// <summary>The first level with something to take, else the one the player is at.</summary>
    void ShowCurrentLevel()
    {
        var level = 0;
        // Ends at IndexUnlocked if nothing is left; with no level reached it stays at 0.
        while (level < IndexUnlocked && !CanCollect(level, Free) && !CanCollect(level, Vip))
            level++;
        var view = parentTabs.view!;
        // Scrolls to one row above the level, so level 3 lies two pitches down and the row before
        // it stays in view.
        view.SetPosition(view.Position + new Vector3(0, view.GetTop() + Math.Max(0, level - 1) * Tab_BattlePass.Pitch, 0));
    }

    IEnumerable<Wait> UpdateSeason()
    {
        while (true)
        {
            // Remembered before the check, which may open the season itself. Only a change from
            // closed to open has cleared kills and marks and needs a refresh.
            var wasOpen = IsSeasonOpen;
            if (CheckSeasonOpening() && !wasOpen)
                Refresh();
            textTimeReset.SetText(IsSeasonOpen ? "txt_season_end" : "txt_season_start", MyLibrary.SecondsToFullString(Math.Max(0, TimeLeft), false));
            yield return Wait.Seconds(1);
        }
    }

    [ProcessReset]
    static void ResetStatics() => backBoard = BoardID.BoardMaps;
}
