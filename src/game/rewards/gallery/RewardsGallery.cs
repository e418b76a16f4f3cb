/*
 * Registers named gallery states for quests, key boxes, log-in gifts, idle gift and battle pass,
 * each with a board and an action that writes the saved values it needs. Nothing is prepared at
 * registration. When an entry runs, Add sets common defaults, calls the action, names the wanted
 * board and loads the home scene, in that order. Leave and Progress are shared set-up steps for
 * the idle gift and the quests.
 */
using System.Globalization;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Rewards;

/// <summary>States of the reward screens that a player needs days for.</summary>
static class RewardsGallery
{
    [Registers]
    static void Register()
    {
        Add("quests", BoardID.BoardQuest, () => Progress([1, 2, 1, 0, 3, 4, 120]));
        Add("quests, all done", BoardID.BoardQuest, () =>
        {
            Progress([1, 5, 5, 5, 5, 5, 300]);
            for (var quest = 0; quest < Board_Quest.numberQuests; quest++)
                while (Board_Quest.Collect(quest) != null) { }
        });
        Add("quests, gift taken", BoardID.BoardQuest, () =>
        {
            Progress([1, 5, 5, 5, 5, 5, 300]);
            for (var quest = 0; quest < Board_Quest.numberQuests; quest++)
                while (Board_Quest.Collect(quest) != null) { }
            Board_Quest.CollectAll();
        });
        for (var box = 0; box < KeyBoxes.Count; box++)
        {
            // The lambda runs after the loop, when box already equals KeyBoxes.Count, so each
            // entry needs a copy of its own.
            var kind = box;
            Add("key box " + box, BoardID.BoardQuestRewards, () => (Board_QuestRewards.typeBox, GameDatas.KeyCount1, GameDatas.Gems) = (kind, 34, 4000));
        }
        Add("gifts", BoardID.BoardLogIn, () =>
        {
            Board_GiftLogin.LogInCount = 4;
            // Four log-ins reach days 0 to 3. Collect refuses a day before its turn, so 0 goes
            // before 1, and days 2 and 3 stay open to take.
            Board_GiftLogin.Collect(0);
            Board_GiftLogin.Collect(1);
        });
        Add("gifts, last day", BoardID.BoardLogIn, () =>
        {
            Board_GiftLogin.LogInCount = 17;
            // Stops before the last day, because taking that one would set the count to 0 and
            // clear every flag.
            for (var day = 0; day < Board_GiftLogin.DayLogInCounts.Length - 1; day++)
                Board_GiftLogin.Collect(day);
        });
        Add("idle gift", BoardID.BoardLogIn, () => Leave(hours: 3, vipPoints: 0));
        Add("home, idle gift full", BoardID.BoardHome, () =>
        {
            // Replaces the 40 stars that Add has set just before.
            GameDatas.StarCount = 0;
            Leave(hours: 30, vipPoints: 0);
        });
        Add("idle gift, full", BoardID.BoardLogIn, () => Leave(hours: 30, vipPoints: 700));
        Add("battle pass, beginning", BoardID.BoardBattlePass, () => { });
        Add("battle pass", BoardID.BoardBattlePass, () =>
        {
            Board_BattlePass.TotalKillsCount = 1730;
            // Set by hand because Collect checks it, while the board works it out from the kills
            // only when it opens. 1730 kills lie past 1500, the threshold of level 3.
            Board_BattlePass.IndexUnlocked = 3;
            Board_BattlePass.Collect(0, Board_BattlePass.Free);
            // The free reward can be taken twice, so this call marks the second taking.
            Board_BattlePass.Collect(0, Board_BattlePass.Free);
            Board_BattlePass.Collect(0, Board_BattlePass.Vip);
            Board_BattlePass.Collect(1, Board_BattlePass.Free);
        });
        Add("battle pass, last level", BoardID.BoardBattlePass, () => Board_BattlePass.TotalKillsCount = 19000);
    }

    static void Leave(int hours, int vipPoints)
    {
        // Backdates the start that IdleGift reads from the same key. Three hours are 10800 of
        // 36000 seconds; thirty hours are 108000, past the longer limit of 72000 too.
        Store.Set("TimeRewardGifts", App.Now.AddHours(-hours).ToBinary().ToString(CultureInfo.InvariantCulture));
        (GameDatas.VipPoints, Board_GiftLogin.defaultTab) = (vipPoints, 1);
    }

    static void Progress(int[] values)
    {
        Board_Quest.ResetDailyQuest(true);
        for (var quest = 0; quest < values.Length; quest++)
            Board_Quest.SetQuestValue(quest, values[quest]);
        (GameDatas.KeyCount0, GameDatas.KeyCount1) = (17, 30);
    }

    internal static void Add(string name, BoardID board, Action prepare) => Gallery.Add(name, () =>
    {
        // These defaults come before prepare, so that a state can override them.
        GP_Tutorials.IndexTutorial = LessonStep.Finished;
        GameDatas.StarCount = 40;
        GameDatas.IsCollectPremiumDailyGift = true;
        MyLibrary.SetTimeNowLocalTime("LogInDays");
        prepare();
        Home_Loader.wantedBoard = board;
        LoadingManager.LoadScene(LoadingManager.Scene.Home);
    });
}
