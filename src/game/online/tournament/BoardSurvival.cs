using Quorvane.Campaign;
using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>The tournament as it stands when the board is opened: its period, the ranking by the kills of everybody's latest run, and the prizes.</summary>
[Board(BoardID.BoardTournament)]
public sealed partial class BoardSurvival : RunLobby
{
    const float Depth = -30;

    /// <summary>Made once for the life of the board, so that they don't change with each opening.</summary>
    readonly List<SurvivalPlayerData> bots = [];

    bool start, end, hasPeriod;
    int rankMine;

    /// <summary>When the tournament ends that runs while the board is open.</summary>
    DateTime? endsAt;

    protected override BoardID Id => BoardID.BoardTournament;

    public override void OpenBoard()
    {
        base.OpenBoard();
        Position = Position with { Z = Depth };
        ShowRows([]);
        ShowMine(null);
        empty.SetActive(false);
        loading.SetActive(true);
        if (ServiceManager.IsSignInService())
            Survival.LoadSetup(OnSetup);
        else
            ServiceManager.SignInService(_ => Survival.LoadSetup(OnSetup));
    }

    // The prizes take the place of a run that would no longer count.
    public override void OnFrame()
    {
        if (!(TimeOnline.UTCValue > endsAt))
            return;
        endsAt = null;
        Survival.LoadSetup(OnSetup);
    }

    public override void Escape() { }
    public override void OnPressedButtonBack() => Open(BoardID.BoardHome);

    public override void OnPressedButtonPlay()
    {
        Prepare(PlayMode.Survival);
        ThrowGetStrongest();
    }

    /// <summary>The line above the bar.</summary>
    public static string Countdown(SurvivalSetup setup, DateTime now)
    {
        if (now > setup.end)
            return Survival.Ended;
        if (now <= setup.start)
            return $"Start in: {TimeSpan.FromSeconds((long)(setup.start - now).TotalSeconds):c}";
        var left = setup.end - now;
        return $"End in: {left.Days}days - {left.Hours}:{left.Minutes}:{left.Seconds}";
    }

    void ShowReward() => boardReward.SetActive(true);

    void OnSetup(SurvivalSetup? setup)
    {
        if (!Exists(this))
            return;
        ShowPeriod(setup);
        Survival.LoadDatas(Fill);
    }

    void ShowPeriod(SurvivalSetup? setup)
    {
        hasPeriod = setup != null;
        if (setup == null)
        {
            ShowOffline();
            return;
        }
        var now = TimeOnline.UTCValue;
        (start, end) = (now > setup.start, now > setup.end);
        endsAt = end ? null : setup.end;
        textNotice.Text = Countdown(setup, now);
        boardReward.SetPeriod(setup.end);
        progressBar.Value = setup.end > setup.start ? (float)((setup.end - now) / (setup.end - setup.start)) : 1;
        btnPlay.SetActive(start && !end);
        btnPrizes.SetActive(end);
        btnRewards.SetActive(!end);
        noEntry.SetActive(!end);
    }

    void Fill(List<SurvivalPlayerData>? entries)
    {
        if (!Exists(this))
            return;
        if (entries == null)
        {
            loading.SetActive(false);
            empty.SetActive(true);
            textEmpty.SetText(end ? "txt_tournament_none" : "txt_tournament_empty");
            if (!hasPeriod || !FirebaseDatabaseManager.CanActive())
                ShowOffline();
            return;
        }
        if (bots.Count == 0 && entries.Count > SurvivalBots.FewestEntries && !end)
            bots.AddRange(SurvivalBots.For(entries));
        entries.AddRange(bots);
        Survival.SortData(entries);
        ShowRows(entries);
        if (rankMine != PlayerSurvivalItem.NoRank)
            ShowMine(entries[rankMine - 1]);
        else
            Survival.LoadData(ShowMine);
    }

    // Who has runs there would miss them on a list that says it is empty.
    void ShowOffline()
    {
        textNotice.Text = "No connection!";
        textEmpty.Text = "";
        noEntry.SetActive(false);
    }

    void ShowRows(List<SurvivalPlayerData> entries)
    {
        listDataParent.Show<PlayerSurvivalItem>(entries.Count,
            (row, i) => row.Setup(entries[i], PlayerSurvivalItem.IconOf(entries[i].spaceScraftIndex), i + 1));
        contentScaler.maxSize = PlayerSurvivalItem.Pitch * entries.Count + 1;
        rankMine = entries.FindIndex(entry => entry.id == Survival.idMine) is >= 0 and var index ? index + 1 : PlayerSurvivalItem.NoRank;

        // Without its period a list may be the next tournament's, which must not pay the last one's prize.
        boardReward.Setup(end && hasPeriod, rankMine);
        ShowDots();
    }

    void ShowMine(SurvivalPlayerData? entry)
    {
        if (!Exists(this))
            return;
        loading.SetActive(false);
        itemMine.SetActive(entry != null);
        noEntry.SetActive(entry == null && !end);
        if (entry != null)
            itemMine.Setup(entry, PlayerSurvivalItem.IconOf(entry.spaceScraftIndex), rankMine);
    }

    void ShowDots() => dot.SetActive(boardReward.CanClaim);
}
