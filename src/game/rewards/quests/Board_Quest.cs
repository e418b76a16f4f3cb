/*
 * Runs the quest screen while it is open. Progress and rewards live in saved static state, which
 * other screens can change without a board; the instance set in OnEnable lets those changes redraw
 * an open one. Collecting first pays into the saved state, then ShowKeys animates the counters
 * towards it and refreshes the rows. A separate routine renews the countdowns every second.
 */
using Quorvane.Core;
using Quorvane.Hangar;
using Quorvane.Online;

namespace Quorvane.Rewards;

/// <summary>The quests of the day, and the boxes that their keys open.</summary>
[Board(BoardID.BoardQuest)]
public sealed partial class Board_Quest : Board
{
    /// <summary>
    /// Quest numbers index the targets, bonuses, icons, text names and saved values, so changing
    /// their order means changing all of these together. Quest 0 is the log-in.
    /// </summary>
    const int Ships = 1, Drones = 2, Lab = 3, Shop = 4, Stages = 5, Gems = 6;
    const int KeysInFlight = 5, KeySteps = 88;
    const float KeySize = 4.2f, KeyRunSize = 5, IconScale = 0.4f;

    /// <summary>The board while it is open.</summary>
    public static Board_Quest? instance;

    /// <summary>
    /// Key counts as drawn, which lag behind the saved ones while a counter runs.
    /// </summary>
    readonly int[] keys = new int[KeyBoxes.Count];
    readonly Routine[] keyRoutines = new Routine[KeyBoxes.Count];

    public override void OpenBoard()
    {
        base.OpenBoard();
        // Progress reported while the board was closed has not been drawn yet.
        ResfreshQuests();
    }

    public override void Escape() => Open(BoardID.BoardHome);

    public override void OnEnable()
    {
        instance = this;
        // Counters start at the saved counts at once, without a run.
        for (var kind = 0; kind < KeyBoxes.Count; kind++)
            WriteKeys(kind, KeyBoxes.GetKeys(kind), KeySize);
        StartRoutine(UpdateTimers());
    }

    public override void OnDisable() => instance = null;

    public void OnPressedButtonOpenBox(int index)
    {
        // Set before the board opens, so that it is there when the board needs it.
        Board_QuestRewards.typeBox = index;
        Open(BoardID.BoardQuestRewards);
    }

    public void OnPressedButtonCAQCollect()
    {
        // Null unless the reward is due. Paying marks it as taken, so a second press pays nothing.
        if (CollectAll() is { } bonus)
            ShowKeys(bonus, btnCollectAll.Object);
    }

    static void GoWatchVideo() => VideoAds.Offer(() =>
    {
        // The value 1 adds one, which is enough for the log-in target of 1.
        OnUpdateQuestValue(0, 1);
        FBLogEvents.LogWatchVideoAdsEvent(quest: true);
    });

    void OnQuestCollect(Quest_Bar bar)
    {
        if (Collect(bar.questIndex) is { } bonus)
            ShowKeys(bonus, bar.pointCollect);
    }

    void OnQuestGo(Quest_Bar bar)
    {
        switch (bar.questIndex)
        {
            case 0:
                GoWatchVideo();
                break;
            case Ships:
                Board_Players.backBoard = BoardID.BoardQuest;
                Open(BoardID.BoardPlayers);
                break;
            case Drones:
                Board_Drones.backBoard = BoardID.BoardQuest;
                Open(BoardID.BoardDrones);
                break;
            case Lab:
                Board_TechLab.backBoard = BoardID.BoardQuest;
                Open(BoardID.BoardUpgrades);
                break;
            case Stages:
                Open(BoardID.BoardMaps);
                break;
            case Shop or Gems:
                (Board_Shop.backBoard, Board_Shop.tab) = (BoardID.BoardQuest, ShopTab.Sale);
                Open(BoardID.BoardShopBig);
                break;
        }
    }

    /// <summary>Lets keys fly to their counters, which run to what the player has now.</summary>
    void ShowKeys(Bonus_Quest bonus, SceneObject from)
    {
        AudioManager.PlayOneShot(AllClipName.Sfx_Star);
        for (var kind = 0; kind < KeyBoxes.Count; kind++)
        {
            if (bonus[kind] == 0)
                continue;
            // The row may be hidden at once, and its place with it.
            Sub_EfxGcoinExp.CallEffectStatic(TypeEfxGcoinExp.Key0 + kind, from, textKeys[kind].Object, IconScale, KeysInFlight * bonus[kind]);
            // Ends an earlier run, so that two routines don't write the same counter. The new run
            // goes on from the count that is drawn.
            keyRoutines[kind].Stop();
            keyRoutines[kind] = StartRoutine(RunKeys(kind));
        }
        ResfreshQuests();
    }

    IEnumerable<Wait> RunKeys(int kind)
    {
        var to = KeyBoxes.GetKeys(kind);
        // Whole-number division: from 0 to 265 the step is 3, and the run takes 89 frames.
        // Differences below 176 move by 1 a frame.
        var step = Math.Max(1, Math.Abs(to - keys[kind]) / KeySteps);
        while (keys[kind] != to)
        {
            // Stops exactly at the goal, from either side. Without the limit a step of 3 would go
            // from 264 to 267, and the loop would miss 265.
            var now = keys[kind] < to ? Math.Min(keys[kind] + step, to) : Math.Max(keys[kind] - step, to);
            WriteKeys(kind, now, KeyRunSize);
            yield return Wait.Frame;
        }
        WriteKeys(kind, to, KeySize);
    }

    void WriteKeys(int kind, int count, float size)
    {
        keys[kind] = count;
        textKeys[kind].Size = size;
        textKeys[kind].Text = $"{count}/{BoxKeyCost[kind]}";
    }

    void ResfreshQuests()
    {
        var shown = 0;
        for (var quest = 0; quest < numberQuests; quest++)
        {
            // A quest with two targets keeps its row after the first reward and moves on to the
            // next target. With targets 2 and 5, "2/2" collected becomes "2/5", as the value isn't
            // reset.
            var isOpen = ClearedQuests != Taken && !IsDone(quest);
            bars[quest].SetActive(isOpen);
            if (!isOpen)
                continue;
            shown++;
            bars[quest].SetQuest(quest, GetBonusQuest(quest), LanguageManager.GetText("txt_quest_name_" + quest),
                GetQuestInfo(quest, CurrentLevel(quest)), GetQuestValue(quest), GetQuestMaxValue(quest));
        }
        parentQuests.Arrange();
        panelCleared.SetActive(shown == 0);

        // Hidden once ClearedQuests is -1, so the count of remaining quests below is never seen
        // with that value.
        panelAll.SetActive(ClearedQuests != Taken);
        textRemain.Text = CanCollectAll ? LanguageManager.GetText("txt_quest_completed")
            : LanguageManager.GetText("txt_pair", "txt_remain", $"<color=#FFFFFF>{numberQuests - ClearedQuests}</color>");
        btnCollectAll.Usable = CanCollectAll;
    }

    /// <summary>
    /// The level must be a valid place in the quest's targets. CurrentLevel keeps it there even
    /// when the quest is done.
    /// </summary>
    static string GetQuestInfo(int quest, int level) => LanguageManager.GetText("txt_quest_info_" + quest, allQuestMaxValues[quest][level]);

    IEnumerable<Wait> UpdateTimers()
    {
        while (true)
        {
            var left = MyLibrary.GetDailyTimeSpanToReset();
            textReset.SetText("txt_pair", "txt_quest_reset", MyLibrary.GetStringTimeSpan(left, 2));
            textQuestsCleared.SetText("txt_clearquest", MyLibrary.GetStringTimeSpan(left, 3));
            for (var box = 0; box < KeyBoxes.Count; box++)
            {
                var wait = KeyBoxes.FreeIn(box);
                textFree[box].Text = wait <= 0 ? LanguageManager.GetText("txt_free_now")
                    : LanguageManager.GetText("txt_pair", "txt_free_after", MyLibrary.SecondsToFullString(wait, false));
                textFree[box].Style = wait <= 0 ? freeStyle : TextStyles.Caption;
                // The dot follows IsReady, not the free countdown alone.
                dotBoxes[box].SetActive(KeyBoxes.IsReady(box));
            }
            yield return Wait.Seconds(1);
        }
    }

    static void RefreshOpenBoard()
    {
        // Progress can be reported with no board open; the saved values are then drawn at the next
        // opening.
        if (Exists(instance))
            instance!.ResfreshQuests();
    }

    [ProcessReset]
    static void ResetStatics() => instance = null;
}
