/*
 * Runs the log-in board: OnEnable opens the tab in defaultTab and starts a routine that refreshes
 * the visible state twice a second. Taking a gift goes through the static Collect for a day or
 * through IdleGift.Collect, and both return null when there is nothing to give. On success the
 * reward cover is shown and the page is filled again from the saved values.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>Gifts for nothing but coming: one for each log-in day, and one that grows while the player is away.</summary>
[Board(BoardID.BoardLogIn)]
public sealed partial class Board_GiftLogin : Board
{
    const int Days = 0, Idle = 1;

    /// <summary>The idle gift is always paid twice.</summary>
    const int Multiple = 2;

    /// <summary>The tab with which the board opens.</summary>
    public static int defaultTab;

    /// <summary>
    /// The log-in count with which the rows were last filled; the routine compares it with the
    /// saved one to notice a change.
    /// </summary>
    int dayLogin;

    public override void OnEnable()
    {
        tabs.Show(defaultTab);
        OnTab(defaultTab);
        StartRoutine(UpdateTextTimers());
    }

    public override void Escape() => OnPressedButtonBack();

    // It lies over the screen it was opened from.
    public void OnPressedButtonBack()
    {
        // Closing comes first, so that currentBoard tells whether another board remains; home
        // opens only if none does.
        Close(BoardID.BoardLogIn);
        if (BoardManager.currentBoard == BoardID.None)
            Open(BoardID.BoardHome);
    }

    void OnTab(int tab)
    {
        parentTabLogIn.view!.SetActive(tab == Days);
        parentGifts.SetActive(tab == Idle);
        SetRewards();
        SetGifts();
        // The list must be filled by SetRewards before it is scrolled.
        if (tab == Days)
            ShowCurrentDay();
    }

    void OnCollect(Tab_LogIn row)
    {
        // With four log-ins and only day 0 taken, pressing day 2 ends here with a message. A day
        // not reached passes on to Collect, which returns null.
        if (IsReached(row.indexTab) && !IsInOrder(row.indexTab))
        {
            FloatingText.Show("txt_giftcollectinorder", Palette.Warning);
            return;
        }
        if (Collect(row.indexTab) is not { } rewards)
            return;
        // A collected day needs at least one log-in, so a count of 0 after Collect can only mean
        // that the last gift restarted the cycle.
        coverRewards.Show(rewards, LogInCount == 0 ? BeginAnew : null);
        SetRewards();
    }

    void BeginAnew()
    {
        FloatingText.Show("txt_giftreset", Palette.Gold);
        ShowCurrentDay();
    }

    void OnPressedButtonCollectGifts()
    {
        if (IdleGift.Collect(Multiple) is not { } rewards)
            return;
        coverRewards.Show(rewards);
        SetGifts();
    }

    /// <summary>
    /// Writes the capped count back to the save and to dayLogin alike, so the routine sees no
    /// difference and doesn't refill the rows in every pass.
    /// </summary>
    void SetRewards()
    {
        // Whoever comes more often than there are gifts keeps those that are still to be taken.
        dayLogin = LogInCount = Math.Min(LogInCount, DayLogInCounts.Length);
        parentTabLogIn.Show<Tab_LogIn>(DayLogInCounts.Length, (row, day) =>
        {
            row.onCollect = OnCollect;
            row.SetDay(day, dayLogin);
            row.ShowRewards(Shop_Pack.GetListIndexRewards(Shop_Pack.allLogInRewards[day]), index => GetAmount(day, index));
        });
    }

    void ShowCurrentDay()
    {
        var day = 0;
        // Finds the first day not yet taken and stops at the last row at the latest.
        while (day < DayLogInCounts.Length - 1 && IsCollectGift(day))
            day++;
        var view = parentTabLogIn.view!;
        view.SetPosition(view.Position + new Vector3(0, view.GetTop() + day * Tab_LogIn.Pitch, 0));
    }

    void SetGifts()
    {
        // This call may also draw and save items or devices for periods that have passed, so it
        // does more than read.
        var content = IdleGift.GetContent();
        for (var i = 0; i < gifts.Length; i++)
        {
            gifts[i].SetActive(i < content.Count);
            if (i < content.Count)
                gifts[i].Promise(content[i].Index, content[i].Amount);
        }
        giftRow.OnUpdateList();
        textEmpty.SetActive(content.Count == 0);
        // The same limit as in IdleGift.Collect, which gives nothing below one coin, even if other
        // kinds have gathered.
        btnCollect.Usable = IdleGift.Coins > 0;
        // Three hours of the usual ten fill the bar to 0.3.
        storeProgress.Value = (float)(IdleGift.Time / IdleGift.MaxTime);
        textTimer.Text = IdleGift.IsFull ? LanguageManager.GetText("txt_timemaximum")
            : LanguageManager.GetText("txt_timerewards", MyLibrary.SecondsToFullString((int)IdleGift.Time, false));
        textCoinRate.SetText("txt_min", $"<sprite=0> {IdleGift.RateCoins}");
    }

    IEnumerable<Wait> UpdateTextTimers()
    {
        while (true)
        {
            if (parentGifts.ActiveSelf)
                SetGifts();
            // Catches a count that changed while the board stays open.
            if (dayLogin != LogInCount)
                SetRewards();
            // The dot points to waiting log-in gifts, so it shows only while the idle page hides
            // them.
            focusTabLogin.SetActive(parentGifts.ActiveSelf && IsCanCollectLogin());
            yield return Wait.Seconds(0.5f);
        }
    }

    [ProcessReset]
    static void ResetStatics() => defaultTab = Days;
}
