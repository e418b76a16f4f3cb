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
    static readonly SavedKeys itemSelected = new("ItemSelected");

    static bool[]? selectedItems;

    /// <summary>Stage index and difficulty of the next or current run.</summary>
    public static int StageCurrent, ModeCurrent;

    /// <summary>The player went on from the results: the map centres on the next stage.</summary>
    public static bool IsContinue;

    /// <summary>The highest stage the player may enter.</summary>
    public static int StageTarget
    {
        get
        {
            if (App.Developer && !stageTarget.IsRead)
                GiveAllStars();
            return stageTarget.Value;
        }
        set => stageTarget.Value = value;
    }

    /// <summary>The highest zone whose gate is open.</summary>
    public static int ZoneUnlocked { get => zoneUnlocked.Value; set => zoneUnlocked.Value = value; }

    public static bool IsNotStrongest
    {
        get => Store.GetInt("IsNotStrongest", 1) == 1;
        set => Store.Set("IsNotStrongest", value ? 1 : 0);
    }

    /// <summary>The player chose to go on without getting stronger.</summary>
    public static bool IsIgroneStrongest
    {
        get => Store.GetInt("IsIgroneStrongest") == 1;
        set => Store.Set("IsIgroneStrongest", value ? 1 : 0);
    }

    public static bool FisrtCheckStrong
    {
        get => Store.GetInt("FisrtCheckStrong") == 1;
        set => Store.Set("FisrtCheckStrong", value ? 1 : 0);
    }

    /// <summary>Stage and mode of the last finished run.</summary>
    public static int defeatStageIndex
    {
        get => Store.GetInt("DefeatStageIndex");
        set => Store.Set("DefeatStageIndex", value);
    }

    public static int defeatStageMode
    {
        get => Store.GetInt("DefeatStageMode");
        set => Store.Set("DefeatStageMode", value);
    }

    public static int GetStarStageMaster(int stage, int mode) => Store.GetInt(masterStars[stage, mode]);
    public static void SetStarStageMaster(int stage, int mode, int stars) => Store.Set(masterStars[stage, mode], stars);
    public static int GetStarStageBranch(int stage, int mode) => Store.GetInt(branchStars[stage, mode]);
    public static void SetStarStageBranch(int stage, int mode, int stars) => Store.Set(branchStars[stage, mode], stars);

    public static bool IsItemSelected(int item) => LoadSelectedItems()[item];

    public static void SetItemSelected(int item, bool selected)
    {
        LoadSelectedItems()[item] = selected;
        Store.Set(itemSelected[item], selected ? 1 : 0);
    }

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

    /// <summary>Makes the progress read the store again, after a profile was restored.</summary>
    public static void RefreshDatas()
    {
        stageTarget.Forget();
        zoneUnlocked.Forget();
        selectedItems = null;
    }

    static void GiveAllStars()
    {
        if (Store.GetInt("SET_TEST") != 0)
            return;
        Store.Set("SET_TEST", 1);
        for (var stage = 0; stage <= MAX_STAGE_INDEX; stage++)
            SetStarStageMaster(stage, 0, 3);
    }

    static bool[] LoadSelectedItems()
    {
        if (selectedItems is null)
        {
            selectedItems = new bool[startItems.Length];
            for (var i = 0; i < selectedItems.Length; i++)
                selectedItems[i] = Store.GetInt(itemSelected[i]) == 1;
        }
        return selectedItems;
    }

    [ProcessReset]
    static void ResetStatics()
    {
        RefreshDatas();
        StageCurrent = ModeCurrent = 0;
        IsContinue = false;
    }
}
