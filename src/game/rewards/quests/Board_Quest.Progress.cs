using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

// The progress of the daily quests, which all other screens report without the board.
public partial class Board_Quest
{
    /// <summary>Targets of each quest: log-in, ship levels, drone levels, tech lab, shop, stages won, gems spent.</summary>
    public static readonly int[][] allQuestMaxValues = [[1], [2, 5], [2, 5], [2, 5], [3, 5], [2, 5], [300]];

    static readonly SavedKeys values = new("Quest_Value_Key");
    static readonly SavedKeys announced = new("Quest_Check_Collect_Index");
    static readonly SavedKeys collected = new("Quest_Collect_Index");
    static readonly SavedInt gemsSpent = new("TotalGemSpend");
    static readonly SavedFlag hasClock = new("IsFirstOpenQuest");

    /// <summary>Stands for the reward for all quests of a day.</summary>
    const int AllQuests = 999;

    /// <summary>Gems spent since the last daily reset.</summary>
    public static int TotalGemSpend { get => gemsSpent.Value; set => gemsSpent.Value = value; }

    public static int GetQuestValue(int quest) => Store.GetInt(values[quest]);
    public static void SetQuestValue(int quest, int value) => Store.Set(values[quest], value);

    /// <summary>Levels of a quest whose target was reached and announced.</summary>
    public static int GetQuestCheckCollectIndex(int quest) => Store.GetInt(announced[quest]);
    public static void SetQuestCheckCollectIndex(int quest, int value) => Store.Set(announced[quest], value);

    /// <summary>Reports progress: 1 adds one, any other value is the new total.</summary>
    public static void OnUpdateQuestValue(int questIndex, int value)
    {
        StartClock();
        SetQuestValue(questIndex, value == 1 ? GetQuestValue(questIndex) + 1 : value);
        RefreshOpenBoard();
        if (questIndex >= allQuestMaxValues.Length)
            return;
        var targets = allQuestMaxValues[questIndex];
        for (var level = GetQuestCheckCollectIndex(questIndex); level < targets.Length && GetQuestValue(questIndex) >= targets[level]; level++)
        {
            SetQuestCheckCollectIndex(questIndex, level + 1);
            if (questIndex != 0)
                QuestBanner.Show(GetQuestInfo(questIndex, level));
        }
    }

    /// <summary>All quests begin anew. On a new day the log-in counts at once; after a restored profile it keeps what it has.</summary>
    public static void ResetDailyQuest(bool newDay)
    {
        hasClock.Set();
        MyLibrary.SetTimeNowLocalTime("TimeDailyQuest");
        for (var quest = newDay ? 0 : 1; quest < allQuestMaxValues.Length; quest++)
            Clear(quest);
        Clear(AllQuests);
        for (var quest = 0; quest < allQuestMaxValues.Length; quest++)
            if (HasNothingLeft(quest))
                Skip(quest);
        TotalGemSpend = 0;
        Store.Set("TotalCoinsSpend", 0);
        if (newDay)
            OnUpdateQuestValue(0, 1);
        RefreshOpenBoard();
    }

    /// <summary>As after a restored profile; the free openings of the three boxes wait their full time again.</summary>
    public static void ClearDatas()
    {
        ResetDailyQuest(false);
        for (var box = 0; box < 3; box++)
            MyLibrary.UpdateSystemTimeSaved("TIME_OPEN_BOX" + box);
    }

    static void Clear(int quest)
    {
        SetQuestCheckCollectIndex(quest, 0);
        Store.Set(collected[quest], 0);
        SetQuestValue(quest, 0);
    }

    static void StartClock()
    {
        if (hasClock.First())
            MyLibrary.SetTimeNowLocalTime("TimeDailyQuest");
    }
}
