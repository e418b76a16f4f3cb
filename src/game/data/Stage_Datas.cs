namespace Quorvane.Data;

/// <summary>Progress of the campaign, the stage and mode to play next, and the items taken along.</summary>
public static class Stage_Datas
{
    public const int MAX_STAGE_INDEX = 99;
    public const int MAX_ZONE_INDEX = 9;
    public const int CostOverDrive = 2000;

    /// <summary>Coins for one battle item and for a pack of them.</summary>
    public static readonly int[] CostItems = [1200, 3500];

    /// <summary>Battle items of a new player.</summary>
    static readonly int[] startItems = [3, 3, 4, 3];

    static readonly SavedInt stageTarget = new("StageTarget", GameDatas.Start(0, GameDatas.cheatStageUnlocked));
    static readonly SavedInt zoneUnlocked = new("ZoneUnlocked", GameDatas.Start(0, GameDatas.cheatZoneUnlocked));
    static readonly SavedKeys masterStars = new("StarStageMaster");
    static readonly SavedKeys branchStars = new("StarStageBranch");
    static readonly SavedKeys itemCounts = new("ItemCount");
    static readonly SavedFlags itemSelected = new("ItemSelected");
    static readonly SavedFlag isNotStrongest = new("IsNotStrongest", true), ignoresAdvice = new("IsIgroneStrongest"),
        wasCheckedStrong = new("FisrtCheckStrong"), hasTestStars = new("SET_TEST");
    static readonly SavedInt defeatStage = new("DefeatStageIndex"), defeatMode = new("DefeatStageMode");

    /// <summary>Stage index and difficulty of the next or current run.</summary>
    public static int StageCurrent, ModeCurrent;

    /// <summary>The player went on from the results: the map centres on the next stage.</summary>
    public static bool IsContinue;

    /// <summary>The highest stage the player may enter.</summary>
    public static int StageTarget
    {
        get
        {
            if (App.Developer && hasTestStars.First())
                GiveAllStars();
            return stageTarget.Value;
        }
        set => stageTarget.Value = value;
    }

    /// <summary>The highest zone whose gate is open.</summary>
    public static int ZoneUnlocked { get => zoneUnlocked.Value; set => zoneUnlocked.Value = value; }

    public static bool IsNotStrongest { get => isNotStrongest.IsSet; set => isNotStrongest.Set(value); }

    /// <summary>The player chose to go on without getting stronger.</summary>
    public static bool IsIgroneStrongest { get => ignoresAdvice.IsSet; set => ignoresAdvice.Set(value); }

    public static bool FisrtCheckStrong { get => wasCheckedStrong.IsSet; set => wasCheckedStrong.Set(value); }

    /// <summary>Stage and mode of the last finished run.</summary>
    public static int defeatStageIndex { get => defeatStage.Value; set => defeatStage.Value = value; }
    public static int defeatStageMode { get => defeatMode.Value; set => defeatMode.Value = value; }

    public static int GetStarStageMaster(int stage, int mode) => Store.GetInt(masterStars[stage, mode]);
    public static void SetStarStageMaster(int stage, int mode, int stars) => Store.Set(masterStars[stage, mode], stars);
    public static int GetStarStageBranch(int stage, int mode) => Store.GetInt(branchStars[stage, mode]);
    public static void SetStarStageBranch(int stage, int mode, int stars) => Store.Set(branchStars[stage, mode], stars);

    public static bool IsItemSelected(int item) => itemSelected[item];
    public static void SetItemSelected(int item, bool selected) => itemSelected[item] = selected;

    /// <summary>Items owned. During the first three stages an empty stock is filled up first.</summary>
    public static int GetItemCount(int item)
    {
        var count = Store.GetInt(itemCounts[item], startItems[item]);
        if (count >= 1 || StageTarget > 2)
            return count;
        SetItemCount(item, startItems[item]);
        return startItems[item];
    }

    public static void SetItemCount(int item, int count) => Store.Set(itemCounts[item], count);

    /// <summary>The most overdrive charges a run accepts.</summary>
    public static int GetMaxCountOverDrive() => 2;

    /// <summary>Stars that open the gate of a zone.</summary>
    public static int GetStarFotificationUnlock(int zone) => 10 * zone + 10;

    /// <summary>Energy is unlimited, so no run takes it.</summary>
    public static int GetCostEnergyForPlay(int stage, int mode) => stage switch { < 5 => 5, < 15 => 6, < 31 => 8, < 41 => 9, < 51 => 10, < 61 => 11, _ => 12 };

    static void GiveAllStars()
    {
        for (var stage = 0; stage <= MAX_STAGE_INDEX; stage++)
            SetStarStageMaster(stage, 0, 3);
    }

    [ProcessReset]
    static void ResetStatics()
    {
        StageCurrent = ModeCurrent = 0;
        IsContinue = false;
    }
}
