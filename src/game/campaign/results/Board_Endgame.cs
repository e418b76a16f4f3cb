/*
 * Runs the results screen from its opening to the change of scene. OpenBoard takes the last
 * settlement, adds up what it paid and starts the routines that present it; nothing is paid here.
 * Three counts hold what has not been seen to arrive, and Arrive lowers them as icons fly to the
 * wallet. After a campaign win the gifts open when the missions are through, otherwise at once,
 * while the collected coins count up alongside. Each button ends in Leave, which acts once.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Shell;

namespace Quorvane.Campaign;

/// <summary>
/// Shows what a run has brought: stars, missions, coins and gifts, one after another. All of it is in the player's hands before
/// the screen opens, so leaving at any moment costs nothing.
/// </summary>
[Board(BoardID.BoardEndgame, LoadingManager.Scene.Endgame)]
public sealed partial class Board_Endgame : Board
{
    const float FadeSpeed = 2, FirstMission = 0.7f, NextMission = 0.5f, FirstStar = 2, NextStar = 0.2f, CountAfter = 1, NextBox = 0.1f;
    const int CountSteps = 30;

    RunSettlement run = null!;
    bool isShown, isQuiting;

    /// <summary>What is in the wallet already but has not been seen to arrive.</summary>
    int coinsToCome, gemsToCome, starsToCome;

    // Saved with the profile; no rule asks for it, so boss fights pay every time.
    public static bool IsCollectFightBossRewards(int boss) => false;
    public static void CollectFightBossRewards(int boss) => Store.Set("IsCollectFightBossRewards" + boss, 1);

    public override void OpenBoard()
    {
        base.OpenBoard();
        // Opening the board again must not add the outstanding amounts and the gift boxes a second
        // time.
        if (isShown)
            return;
        isShown = true;
        // With no settled run, a fresh one only copies the outcome fields: it has no gifts, no
        // challenge and no mission reached.
        run = RunSettlement.Last ?? new RunSettlement();
        // ShowPaid and RefreshWallet read these counts, so they must be complete first.
        CountWhatComes();
        ShowPaid();
        RefreshWallet();
        ShowHeader();
        ShowSubject();
        ShowButtons();
        FillGifts();
        StartRoutine(CountCoins());
        if (GameMode.IsCampaign && run.Victory)
        {
            StartRoutine(ShowMissions());
            StartRoutine(ShowStars());
        }
        else
            StartRoutine(Unbox());
    }

    public override void Escape() => OnPressedButtonBackToMap();

    void OnPressedButtonBackToMap() => Leave(ResultsRoute.BackToMap);
    void OnPressedButtonRestart() => Leave(ResultsRoute.Restart);
    void OnPressedButtonContinue() => Leave(() => ResultsRoute.Continue(run));
    void OnPressedButtonGoToUpgrade() => Leave(ResultsRoute.Upgrade);

    /// <summary>
    /// Takes the route as a function because calling it has effects, such as choosing the next
    /// stage. A second press returns before it is called.
    /// </summary>
    void Leave(Func<LoadingManager.Scene> route)
    {
        if (isQuiting)
            return;
        isQuiting = true;
        LoadingManager.FadeToScene(route(), FadeSpeed);
    }

    /// <summary>
    /// Has to mirror what RunSettlement paid. A campaign run with 100 coins and neither item nor
    /// VIP bonus comes to 100 + 300 from the stage gift = 400, plus the bonuses of new missions.
    /// </summary>
    void CountWhatComes()
    {
        coinsToCome = run.Coins;
        if (run.Victory && run.Challenge is { } challenge)
        {
            coinsToCome += challenge.Win + challenge.Handicaps;
            gemsToCome += challenge.Extra is { Index: Granting.Gems } extra ? extra.Amount : 0;
        }
        foreach (var gift in run.Gifts)
            Expect(gift.Index, gift.Amount);
        for (var i = 0; i < RunSettlement.Missions; i++)
            if (run.IsNew(i))
            {
                starsToCome++;
                Expect(KindOfBonus(i), BonusOf(i));
            }
    }

    /// <summary>
    /// Kinds other than coins and gems are ignored, as no outstanding count is kept for them.
    /// Arrive passes a negative amount to take something off.
    /// </summary>
    void Expect(int index, int amount)
    {
        if (index == Granting.Coins)
            coinsToCome += amount;
        else if (index == Granting.Gems)
            gemsToCome += amount;
    }

    /// <summary>Lets coins, gems or energy fly to their counter, which then counts them.</summary>
    void Arrive(int index, int amount, SceneObject from)
    {
        Expect(index, -amount);
        RewardFlights.Burst(index, from, FlyingIcons);
        RefreshWallet();
    }

    /// <summary>
    /// Must agree with the kinds that RunSettlement.AddStars pays: coins for missions 0 and 1, gems
    /// for 2.
    /// </summary>
    static int KindOfBonus(int mission) => mission < 2 ? Granting.Coins : Granting.Gems;
    int BonusOf(int mission) => Stage_Get_Datas.GetBonus(run.Stage, run.Mode, mission);

    /// <summary>
    /// Shows a star for each mission this run reached, new or not; with Reached at -1 there is
    /// none.
    /// </summary>
    IEnumerable<Wait> ShowStars()
    {
        yield return Wait.RealSeconds(FirstStar);
        for (var i = 0; i <= run.Reached; i++)
        {
            ShowStar(i);
            AudioManager.PlayOneShot(AllClipName.Sfx_Star);
            yield return Wait.RealSeconds(NextStar);
        }
    }

    IEnumerable<Wait> ShowMissions()
    {
        for (var i = 0; i < RunSettlement.Missions; i++)
            listMissions[i].InitMission(run.DoneBefore[i], Stage_Get_Datas.GetStringInfo(run.Stage, run.Mode, i), BonusText(i));
        yield return Wait.Seconds(FirstMission);
        for (var i = 0; i < RunSettlement.Missions; i++)
        {
            if (!run.IsNew(i))
                continue;
            listMissions[i].ClearMission(BonusText(i));
            // Lowered before Arrive, whose RefreshWallet then updates the star counter too.
            starsToCome--;
            Arrive(KindOfBonus(i), BonusOf(i), listMissions[i].textBonus.Object);
            yield return Wait.Seconds(NextMission);
        }
        yield return Wait.For(StartRoutine(Unbox()));
    }

    string BonusText(int mission) => $"{BonusOf(mission)} <sprite={KindOfBonus(mission)}>";

    IEnumerable<Wait> CountCoins()
    {
        ShowCoins(0);
        if (run.Coins == 0)
            yield break;
        yield return Wait.Seconds(CountAfter);
        for (var step = 1; step <= CountSteps; step++)
        {
            // Multiplying as long avoids an overflow, which 30 steps would cause above some 71
            // million coins. With 100 coins the steps show 3, 6, 10 and so on, and the last
            // exactly 100.
            ShowCoins((int)((long)run.Coins * step / CountSteps));
            yield return Wait.Frame;
        }
        Arrive(Granting.Coins, run.Coins, textCoins.Object);
    }

    /// <summary>
    /// Starts the boxes 0.1 seconds apart without waiting for one to finish; each reports through
    /// onOpened when its own animation ends.
    /// </summary>
    IEnumerable<Wait> Unbox()
    {
        foreach (var gift in listGifts)
        {
            if (gift.IsRewarded())
                continue;
            yield return Wait.Seconds(NextBox);
            gift.Unbox(false);
        }
    }
}
