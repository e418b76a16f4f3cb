using Quorvane.Data;
using Quorvane.Hangar;

namespace Quorvane.Rewards;

// What the quests pay, and when.
public partial class Board_Quest
{
    /// <summary>Keys for each target of each quest.</summary>
    public static readonly Bonus_Quest[][] allQuestBonus =
    [
        [new(5, 0, 0)],
        [new(5, 0, 0), new(6, 2, 0)],
        [new(5, 0, 0), new(5, 2, 0)],
        [new(5, 0, 0), new(6, 3, 0)],
        [new(5, 3, 0), new(0, 0, 2)],
        [new(5, 0, 0), new(0, 3, 1)],
        [new(6, 2, 0)],
    ];

    /// <summary>For all quests of a day.</summary>
    public static readonly Bonus_Quest bonusClearAllQuests = new(0, 0, 20);

    const int Taken = -1;

    public static int numberQuests => allQuestMaxValues.Length;

    /// <summary>Levels of a quest whose reward was taken.</summary>
    public static int GetQuestCollectIndex(int quest) => Store.GetInt(collected[quest]);

    public static void SetQuestCollectIndex(int quest, int value)
    {
        Store.Set(collected[quest], value);
        if (GetQuestCheckCollectIndex(quest) < value)
            SetQuestCheckCollectIndex(quest, value);
    }

    /// <summary>Quests whose last reward was taken today; -1 once the reward for all of them was taken too.</summary>
    static int ClearedQuests
    {
        get => Math.Min(GetQuestValue(AllQuests), numberQuests);
        set => SetQuestValue(AllQuests, value);
    }

    static bool IsDone(int quest) => GetQuestCollectIndex(quest) >= allQuestMaxValues[quest].Length;

    static int CurrentLevel(int quest) => Math.Min(GetQuestCollectIndex(quest), allQuestMaxValues[quest].Length - 1);

    static Bonus_Quest GetBonusQuest(int quest) => allQuestBonus[quest][CurrentLevel(quest)];

    static int GetQuestMaxValue(int quest) => allQuestMaxValues[quest][CurrentLevel(quest)];

    public static bool CanCollect(int quest) => ClearedQuests != Taken && !IsDone(quest) && GetQuestValue(quest) >= GetQuestMaxValue(quest);

    public static bool CanCollectAll => ClearedQuests == numberQuests;

    /// <summary>Pays the next level of a quest; null if its target isn't reached.</summary>
    public static Bonus_Quest? Collect(int quest)
    {
        if (!CanCollect(quest))
            return null;
        var bonus = GetBonusQuest(quest);
        AddKeys(bonus);
        SetQuestCollectIndex(quest, GetQuestCollectIndex(quest) + 1);
        if (IsDone(quest))
            ClearedQuests++;
        return bonus;
    }

    /// <summary>Whether all that a quest asks to raise is at its end.</summary>
    static bool HasNothingLeft(int quest) => quest switch
    {
        Ships => Fleet.Ships.IsComplete,
        Drones => Fleet.Drones.IsComplete,
        Lab => LabRules.IsComplete,
        _ => false,
    };

    /// <summary>Counts a quest as collected, without its keys.</summary>
    static void Skip(int quest)
    {
        SetQuestCollectIndex(quest, allQuestMaxValues[quest].Length);
        ClearedQuests++;
    }

    /// <summary>Pays for all quests of the day, once.</summary>
    public static Bonus_Quest? CollectAll()
    {
        if (!CanCollectAll)
            return null;
        AddKeys(bonusClearAllQuests);
        ClearedQuests = Taken;
        return bonusClearAllQuests;
    }

    /// <summary>Whether something waits here: a reward, or a box that can be opened without gems.</summary>
    public static bool IsFocus()
    {
        for (var quest = 0; quest < numberQuests; quest++)
            if (CanCollect(quest))
                return true;
        for (var box = 0; box < KeyBoxes.Count; box++)
            if (KeyBoxes.IsReady(box))
                return true;
        return CanCollectAll;
    }

    static void AddKeys(Bonus_Quest bonus)
    {
        GameDatas.KeyCount0 += bonus.key0;
        GameDatas.KeyCount1 += bonus.key1;
        GameDatas.KeyCount2 += bonus.key2;
    }
}
