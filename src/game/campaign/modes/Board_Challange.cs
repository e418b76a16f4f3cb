/*
 * Lets the player pick a challenge and its handicaps, shows what a win would pay, and starts the
 * run. OnChallange is the central refresh: it runs when the scroll view changes page and when
 * UpdateTimer sees that the saved state has changed. It sets currentChallange first, because the
 * rewards, the mission marks and the play button are all worked out from it. Play leads through a
 * confirmation to ThrowGetStrongest, which copies the choice into GameMode, where OnCreate finds
 * it next time.
 */
using Quorvane.Core;
using Quorvane.Online;
using Quorvane.Rewards;
using Quorvane.Stage;

namespace Quorvane.Campaign;

/// <summary>The four challenges. Handicaps, which the player switches on, raise the reward, each once a day.</summary>
[Board(BoardID.BoardChallange)]
public sealed partial class Board_Challange : RunLobby
{
    const float TimerPause = 0.2f, ListY = -2, ListYWhenDone = -0.5f;

    public static BoardID backBoard = BoardID.BoardMaps;

    int currentChallange;

    /// <summary>The handicaps done and the extra bonus on the screen; midnight changes both.</summary>
    (int Done, int Extra) shown;

    protected override BoardID Id => BoardID.BoardChallange;

    /// <summary>The last run's choice comes back.</summary>
    public override void OnCreate()
    {
        currentChallange = GameMode.indexChallange;
        for (var m = 0; m < NumberMissions; m++)
            allMissions[m].IsOn = GameMode.listChallangeMissionActived[m];
        scrollViewScript.onChangedScreen = OnChallange;
    }

    public override void OnEnable()
    {
        scrollViewScript.SetToScreen(currentChallange, false);
        StartRoutine(UpdateTimer());
    }

    public override void OnPressedButtonBack()
    {
        // The way back is read before it is reset, so a board set here by a caller serves for one
        // return only.
        Open(backBoard);
        backBoard = BoardID.BoardMaps;
    }

    public override void OnPressedButtonPlay()
    {
        // The button stays pressable when all handicaps are done and only turns grey, so the press
        // has to be refused here.
        if (IsAllCompleted())
            return;
        if (Board_Stage.IsNotStrongest())
            GetStrongest(AskToStart);
        else
            AskToStart();
    }

    public override void ThrowGetStrongest()
    {
        // Leaving here keeps the quest count and the logged event from being repeated while the
        // board is already quitting.
        if (isQuiting)
            return;
        GP_Datas.allAbilities.Clear();
        (GameMode.playMode, GameMode.indexChallange) = (PlayMode.Challange, currentChallange);
        Board_Quest.OnUpdateQuestValue(8, 1);
        FBLogEvents.LogPlayChallangeEvent(currentChallange, GetChallangeLevel(currentChallange));
        // The choice is stored before the base method is called, and each flag is written, so
        // handicaps from an earlier run don't linger.
        for (var m = 0; m < NumberMissions; m++)
            GameMode.listChallangeMissionActived[m] = allMissions[m].IsOn;
        base.ThrowGetStrongest();
    }

    void OnPressedButtonRuler() =>
        Popup_Notices.Shared.SetPopup(LanguageManager.GetText("txt_headerrules"), LanguageManager.GetText("txt_inforules"), null);

    void AskToStart() =>
        Popup_Notices.Shared.SetPopup(LanguageManager.GetText("txt_challange_name_" + currentChallange), LanguageManager.GetText("txt_challange_start"),
            ThrowGetStrongest);

    /// <summary>
    /// Adding NumberChallanges keeps the sum from going negative, as % keeps the sign in C#: from
    /// page 0 one step back gives (0 - 1 + 4) % 4 = 3.
    /// </summary>
    void Turn(int by) => scrollViewScript.LerpToScreen((currentChallange + by + NumberChallanges) % NumberChallanges);

    void OnChallange(int c)
    {
        currentChallange = c;
        textChallangeInfo.SetText("txt_challange_short_" + c);
        for (var i = 0; i < NumberChallanges; i++)
            pips[i].Show(i == c ? "ui/pip" : "ui/pip-off");
        SetRewards(true);
        SetMissionStatus();
        CheckButton();
    }

    /// <summary>
    /// Handicaps don't change the base coins, so the first box is left alone and doesn't play its
    /// animation again.
    /// </summary>
    void ActiveMissions() => SetRewards(false);

    void SetMissionStatus()
    {
        // Records what UpdateTimer compares with. Without this step it would refresh the board at
        // each tick after a change.
        shown = (CountDone(), IndexExtraBonus);
        for (var m = 0; m < NumberMissions; m++)
            allMissions[m].IsDone = IsMissionCompleted(currentChallange, m);
    }

    void CheckButton()
    {
        var all = IsAllCompleted();
        // With all handicaps done the rewards are hidden, and the list moves up from -2 to -0.5 to
        // fill their place.
        parentObjectMissions.LocalPosition = new Vector3(0, all ? ListYWhenDone : ListY, 0);
        parentObjectRewards.SetActive(!all);
        btnPlay.Text = all ? "txt_completed" : "txt_play";
        btnPlay.Look = all ? Look.Grey : Look.Gold;
    }

    bool IsAllCompleted() => CountDone() == NumberMissions;

    int CountDone()
    {
        var done = 0;
        for (var m = 0; m < NumberMissions; m++)
            if (IsMissionCompleted(currentChallange, m))
                done++;
        return done;
    }

    /// <summary>Shows what a win would pay now.</summary>
    void SetRewards(bool isChangedMode)
    {
        var reward = allRewards[currentChallange];
        if (isChangedMode)
            Show(0, Granting.Coins, reward);

        // Total counts handicaps that are done or switched on, fresh only those switched on and
        // not yet done today. Each fresh one pays the base reward again: at level 2 the base is
        // 1000, so two fresh ones show 2000 in the second box. The extra bonus needs all five in
        // total with at least one fresh, for example three done and two switched on.
        var (total, fresh) = (0, 0);
        for (var m = 0; m < NumberMissions; m++)
        {
            var isDone = IsMissionCompleted(currentChallange, m);
            if (isDone || allMissions[m].IsOn)
                total++;
            if (!isDone && allMissions[m].IsOn)
                fresh++;
        }
        var hasExtra = fresh > 0 && total == NumberMissions;
        addSymbolObject.SetActive(fresh > 0);
        if (fresh > 0)
            Show(1, Granting.Coins, reward * fresh);
        else
            allBoxRewards[1].SetActive(false);
        // Kinds and amounts are parallel arrays: kind 19 is at place 2, which gives 30. The saved
        // kind must be one of extraBonusKinds, or the lookup returns -1 and the index fails.
        if (hasExtra)
            Show(2, IndexExtraBonus, numberExtraBonus[Array.IndexOf(extraBonusKinds, IndexExtraBonus)]);
        else
            allBoxRewards[2].SetActive(false);

        // What is shown stands in the middle.
        var middle = hasExtra ? (allBoxRewards[0].LocalPosition.X + allBoxRewards[2].LocalPosition.X) / 2
            : fresh > 0 ? addSymbolObject.LocalPosition.X : allBoxRewards[0].LocalPosition.X;
        // The middle is in the row's own units, so it is scaled before the shift. With one box it
        // is -3 and the row moves by 2.1; with two it is -1.5 and the row moves by 1.05; with
        // three it is 0.
        parentRewards.LocalPosition = new Vector3(-middle * parentRewards.Scale.X, 0, 0);
    }

    void Show(int box, int kind, int amount)
    {
        var cell = allBoxRewards[box];
        // Must be read before the box is switched on, since it decides between "Pop" for a box
        // that appears and "Flick" for one whose content changes.
        var wasShown = cell.ActiveSelf;
        cell.SetActive(true);
        cell.Show(kind, amount, cardOf: -1);
        cell.Get<Animator>()!.Trigger(wasShown ? "Flick" : "Pop");
    }

    IEnumerable<Wait> UpdateTimer()
    {
        while (true)
        {
            textChallangeTimer.SetText("txt_pair", "txt_quest_reset", MyLibrary.GetStringTimeSpanNoChar(MyLibrary.GetDailyTimeSpanToReset()));
            // Saved progress can change while the board is open, so it is compared at each tick.
            // OnChallange updates shown, and the refresh therefore runs once per change.
            if ((CountDone(), IndexExtraBonus) != shown)
                OnChallange(currentChallange);
            yield return Wait.RealSeconds(TimerPause);
        }
    }

    [ProcessReset]
    static void ResetStatics() => backBoard = BoardID.BoardMaps;
}
