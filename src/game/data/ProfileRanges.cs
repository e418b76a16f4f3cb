using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Hangar;
using Quorvane.Rewards;
using Quorvane.Stage;

namespace Quorvane.Data;

/// <summary>
/// What each saved number may be. The store holds to it for what it reads from the disk and for all that is written later,
/// by the game or by a restored backup, so that no reader has to doubt a value. A key stands for all keys that only add numbers to it.
/// </summary>
public static class ProfileRanges
{
    /// <summary>Where amounts and counters stop. Two of them still add up to a whole number, and it fits the counters on the screen.</summary>
    public const int Top = 999_999_999;

    /// <summary>For numbers that are multiplied or walked through; far above what play can bring.</summary>
    const int Plenty = 9999;

    const int LowestRank = 2, HighestLevel = 100;

    /// <summary>A value beyond an end becomes that end.</summary>
    static (int Least, int Most, string[] Keys)[] Ranges =>
    [
        (-Top, Top, ["GCoins"]),
        (0, Top, ["Gems", "Energy", "OverDrive", "StarCount", "KeyCount", "WingCoins", "VipPoints", "ItemCount", "PLAYER_CARDS", "DroneCards", "DroneExp"]),
        (0, Top, ["TotalGemSpend", "TOTAL_KILLS", "TOTAL_KILLS_OLD", "LogInDailyCount", "VICTORY_COUNT", "OPEN_GAME", "CountShowTutorial"]),
        (0, Top, ["BeginPlayAbilityCount", "CountOpen", "SHOP_RS_COUNT"]),
        (-1, Top, ["Quest_Value_Key", "MapPopRate"]),
        (0, Plenty, ["TimeRewards", "ChallangeLevel", "Quest_Collect_Index", "Quest_Check_Collect_Index", "SHOP_STOCK", "ResourcePackValues"]),
        (0, Plenty, ["ITEM_TIME_NUMBERS", "DEVICE_TIME_NUMBERS", "Daily0CountEnergy", "countPercentLucky"]),
        (0, 100, ["SHOP_SALEOFF", "ITEM_SAVE_COUNT", "DEVICE_SAVE_COUNT"]),
        (0, 2, ["ControlType", "DefeatStageMode", "Daily0CountItems"]),
        (0, 1, ["UILeftRight", "AutoChangePlayer", "AutoChangePosition"]),
        (0, GameDatas.percentGraphics.Length - 1, ["GraphicsLevel"]),
        (LessonStep.FirstStage, LessonStep.Finished, ["TUTORIAL"]),
        (0, Stage_Datas.MAX_STAGE_INDEX, ["StageTarget", "DefeatStageIndex"]),
        (0, Stage_Datas.MAX_ZONE_INDEX + 1, ["ZoneUnlocked"]),
        (0, 3, ["StarStageMaster", "StarStageBranch"]),
        (LowestRank, Fleet.HighestRank, ["PLAYER_RANK", "DroneRank"]),
        (0, HighestLevel, ["PLAYER_LEVEL", "DroneLevel", "DROID_LEVEL", "PlayerStatPoints"]),
        (0, LabRules.Abilities, ["PlayerStatLevel"]),
        (0, Tech_Datas.MAX_LV_TECHLAB, ["TECHLAB_LV"]),
        (0, 5, ["DROPITEMS_POINTS"]),
        (-1, Board_BattlePass.allLevelKillsCount.Length - 1, ["BATTLEPASS_UNLOCKED"]),
    ];

    /// <summary>Numbers that name something: one that names nothing becomes the default.</summary>
    static (string Key, Predicate<int> IsKnown)[] Names =>
    [
        ("DroneUsed", id => id == 0 || id >= FleetIds.FirstDrone && id < FleetIds.FirstDrone + Drone_Get_Datas.CountDrones),
        ("TALENT_SELECTED", talent => talent >= -1 && talent < Tech_Datas.NumberTechStats() - LabRules.BasicStats),
        ("TECH_STATBASIC_CURRENT", stat => stat is >= 0 and < LabRules.BasicStats),
        ("ChallangeIndexExtraBonus", kind => Array.IndexOf(Board_Challange.extraBonusKinds, kind) >= 0),
        ("Language", language => Enum.IsDefined((Language)language)),
    ];

    [Registers]
    static void Register()
    {
        foreach (var (least, most, keys) in Ranges)
            foreach (var key in keys)
                Store.Keep(key, value => Math.Clamp(value, least, most));
        foreach (var (key, isKnown) in Names)
            Store.Keep(key, value => isKnown(value) ? value : null);

        // The default of one slot may be the ship in the other; no ship at all sets both back.
        Store.Keep("PlayerUsed", id => id >= FleetIds.FirstShip && id < FleetIds.FirstShip + Player_Get_Datas.CountPlayers ? id : 0);

        // A device without a word is new: somebody may own thousands, and a backup has to hold them.
        Store.Keep("IsDeviceNew", isNew => isNew == 0 ? 0 : null);
        Store.Keep("VolumeSound", 0, 1);
        Store.Keep("VolumeMusic", 0, 1);
    }
}
