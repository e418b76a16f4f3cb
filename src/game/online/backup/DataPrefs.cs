/*
 * Supplies DataStruct with the names and fallback values of the keys in a backup, and with the
 * rule that keeps some keys on this computer. DataStruct.GetDatas calls the dictionary methods,
 * reads the saved value of each key and takes the fallback where there is none; it then adds the
 * saved keys that the catalogue lacks and IsLocal does not hold back. A restore asks IsLocal again
 * before it deletes or writes. Numbered keys are built from a stem and a number by Each, and plain
 * ones that fall back to 0 by Zero.
 */
using System.Linq;
using Quorvane.Campaign;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Rewards;
using Quorvane.Stage;

namespace Quorvane.Online;

/// <summary>
/// Which saved keys a backup carries: all, but for those named in <see cref="IsLocal"/>, so that new progress needs no line here.
/// The catalogue below lists the keys that every backup has, each with the value it takes when it was never saved.
/// </summary>
public static class DataPrefs
{
    /// <summary>The text of a moment that was never saved.</summary>
    public const string NoTime = "Qel-TimeDefault";

    const int Items = 4, Slots = 2, DeviceSlots = 4, Modes = 3, DropStats = 5, BossEvery = 5;

    /// <summary>
    /// Names are compared letter for letter, case included, so an entry must be spelled just as the
    /// key is saved. The config's keys are copied in once, when this class is first used.
    /// </summary>
    static readonly HashSet<string> local =
    [
        // Who is signed in here, and what the server said.
        "UserID", Board_Profile.WasSignedInKey, "VersionProfile", .. ConfigStruct.SavedKeys,

        // What suits this computer.
        "ControlType", "UILeftRight", "AutoChangePlayer", "AutoChangePosition", "GraphicsLevel", "MUTE_AUDIO", "VibrateEnable",
        "SflashIndex", "CHECK_PLAYER_CHEAT_TIME_BACK",
    ];

    /// <summary>Whether a key belongs to this computer: no backup has it, and no restore touches it.</summary>
    public static bool IsLocal(string key) => local.Contains(key) || key.StartsWith(GiftCode.NoteStem, StringComparison.Ordinal);

    /// <summary>
    /// Built anew at each call, because the fallbacks are the game's current values and not
    /// constants.
    /// </summary>
    public static Dictionary<string, int> GetDictionaryKeyIntResourceDatas() => new()
    {
        ["Gems"] = GameDatas.Gems,
        ["GCoins"] = GameDatas.Coins,
        ["OverDrive"] = GameDatas.OverDrive,
        ["Energy"] = GameDatas.Energy,
        ["StarCount"] = GameDatas.StarCount,
        ["KeyCount0"] = GameDatas.KeyCount0,
        ["KeyCount1"] = GameDatas.KeyCount1,
        ["KeyCount2"] = GameDatas.KeyCount2,
        ["WingCoins"] = GameDatas.WingCoins,
        ["TimeRewards"] = GameDatas.TimeRewards,
        ["VipPoints"] = GameDatas.VipPoints,
        ["CountShowTutorial"] = GameDatas.countShowTutorial,
    };

    public static Dictionary<string, int> GetDictionaryKeyIntPlayerDatas()
    {
        var keys = new Dictionary<string, int> { ["LogInDailyCount"] = Board_GiftLogin.LogInCount };
        keys.Zero("SpecialGift070220", "FirstUnlockBattlePass", "IsFirstOpenQuest");
        keys["StageTarget"] = Stage_Datas.StageTarget;
        keys["ZoneUnlocked"] = Stage_Datas.ZoneUnlocked;
        keys["Language"] = (int)LanguageManager.language;
        keys["TUTORIAL"] = GP_Tutorials.IndexTutorial;
        keys.Zero("HAS_CHEAT_TIME", "RATE", "POP_RATE_COUNT", "VICTORY_COUNT");
        // Falls back to 5, so it cannot join the names given to Zero.
        keys["MapPopRate"] = 5;
        // ItemCount0 to ItemCount3 are also in GetDictionaryKeyInt. Both groups read the same
        // saved key, so they agree, and a restore simply writes the number twice.
        keys.Each(0, Items, ("ItemCount", Stage_Datas.GetItemCount));
        return keys;
    }

    public static Dictionary<string, int> GetDictionaryKeyInt()
    {
        var keys = new Dictionary<string, int> { ["COUNT_CHECK_UPDATE"] = 0, ["ChallangeIndexExtraBonus"] = Board_Challange.IndexExtraBonus };
        for (var challenge = 0; challenge < Board_Challange.NumberChallanges; challenge++)
        {
            keys.Zero("ChallangeLevel_" + challenge);
            // The challenge is part of the stem and Each adds the mission: challenge 0, mission 0
            // is ChallangeMissionCompleted_0_0.
            keys.Each(0, Board_Challange.NumberMissions, ($"ChallangeMissionCompleted_{challenge}_", None));
        }
        keys.Zero("PREMIUM_DAILY_COLLECTED");
        keys["IndexPlayerOffer"] = Player_Saved_Datas.IndexPlayerOffer;
        keys["IndexPlayerRankOffer"] = Player_Saved_Datas.IndexPlayerRankOffer;
        keys.Zero("OPEN_GAME", "CLAIM_GIFT1_0_10");
        AddFleet(keys);
        AddCampaign(keys);
        keys.Zero("SHOP_RS_COUNT");
        keys.Each(0, 3, ("FreeDevices", None));
        keys.Zero("FocusBuyItem");
        keys.Each(0, Tech_Datas.NumberTechStats(), ("STAT_UNLOCKED", Flag(Tech_Datas.IsStatUnlocked)));
        keys.Each(0, 10, ("IsBoughtVipRewards", None));
        keys.Zero("FIRST_TIP_LOADING", "BeginPlayAbilityCount");
        keys["TALENT_SELECTED"] = Board_Talents.GetTalentIndex;
        return keys;
    }

    /// <summary>
    /// A key may repeat among the int groups, but not under a second type: DataStruct.IsSound turns
    /// down a record that has one name as both a number and a float or text.
    /// </summary>
    public static Dictionary<string, float> GetDictionaryKeyFloat() => new() { ["VolumeSound"] = 1, ["VolumeMusic"] = 1 };

    /// <summary>
    /// NoTime is a marker and not a time. When a restore meets it, it deletes the key, so a box
    /// that was never opened comes back as never saved.
    /// </summary>
    public static Dictionary<string, string> GetDictionaryKeyString() => new()
    {
        ["PlayerName"] = LanguageManager.GetText("yourName"),
        ["DATA_DEVICES"] = Device_Saved_Data.strDatas,
        ["TIME_OPEN_BOX0"] = NoTime,
        ["TIME_OPEN_BOX1"] = NoTime,
        ["TIME_OPEN_BOX2"] = NoTime,
    };

    /// <summary>The flags that only repeat what the server said.</summary>
    public static Dictionary<string, int> GetDictionaryKeyIntGameConfig() => new() { ["BackupAvailable"] = 0, ["RestoreAvaiable"] = 0, ["ClaimSurvival"] = 0 };

    static void AddFleet(Dictionary<string, int> keys)
    {
        // Droids are numbered from 101, which gives DROID_LEVEL101 to DROID_LEVEL103 and the same
        // for DROID_UNLOCKED.
        keys.Each(101, 3, ("DROID_LEVEL", Droid_Data_Balance.GetDroidLevel), ("DROID_UNLOCKED", Flag(Droid_Data_Balance.IsBought)));
        keys.Zero("FIRST_USE_DRONESKILL", "TutSettings", GP_Tutorials.SpeedHintDone.Key, "TUT_MAIN_CANNON", GP_Tutorials.MainSkillDone.Key,
            GP_Tutorials.TouchSkillDone.Key, "countPercentLucky1", "FirstDroidAppear");
        keys.Each(FleetIds.FirstDrone, Drone_Get_Datas.CountDrones, ("DroneUnlocked", Flag(Drone_Saved_Datas.IsDroneUnlocked)),
            ("DroneLevel", Drone_Saved_Datas.GetDroneLevel), ("DroneRank", Drone_Saved_Datas.GetDroneRank), ("DroneCards", Drone_Saved_Datas.GetDroneCards));
        keys["DroneExp"] = Drone_Saved_Datas.GetDroneExp();
        keys.Each(0, Slots, ("DroneUsed", Drone_Saved_Datas.GetDroneUsed));
        foreach (var ship in Data_Players.Ships)
            keys.Each(0, DeviceSlots, ($"PLAYER_DEVICE_{ship.id}_", _ => -1));
        keys.Zero("FIRST_INSTALL_DEVICE");
        keys.Each(FleetIds.FirstShip, Player_Get_Datas.CountPlayers, ("PlayerUnlocked", Flag(Player_Saved_Datas.IsPlayerUnlocked)),
            ("PLAYER_LEVEL", Player_Saved_Datas.GetPlayerLevel), ("PLAYER_RANK", Player_Saved_Datas.GetPlayerRank),
            ("PLAYER_CARDS", Player_Saved_Datas.GetPlayerCards));
        keys.Zero("TECHLAB_LV");
        keys.Each(0, Tech_Datas.NumberTechStats(),
            ("PlayerStatPoints", Player_Saved_Datas.GetTechStatPoints), ("PlayerStatLevel", Player_Saved_Datas.GetTechStatLevel));
        keys.Each(0, Slots, ("PlayerUsed", Player_Saved_Datas.GetPlayerUsed));
        keys.Zero("FirstOpenTalentBoard", GP_Tutorials.SecondDroneDone.Key);
    }

    static void AddCampaign(Dictionary<string, int> keys)
    {
        // Starts at -1 and goes up by 5, so the keys end in -1, 4, 9, 14 and so on, up to the last
        // stage index at most. Another start or step would name other keys than those.
        for (var stage = -1; stage <= Stage_Datas.MAX_STAGE_INDEX; stage += BossEvery)
            keys.Zero("FirstKillBoss" + stage, "IsCollectFightBossRewards" + stage);
        keys.Zero("CountOpen", "FirstGetPower");
        keys.Each(0, Board_GiftLogin.DayLogInCounts.Length, ("IsCollectGiftLogIn", None));
        keys.Each(1, 3, ("BN_", None));
        // Tabs 0 to 9 and 101 to 109 with five numbers each make 95 keys; the underscore keeps tab
        // and number apart.
        foreach (var tab in Enumerable.Range(0, 10).Concat(Enumerable.Range(101, 9)))
            keys.Each(0, DropStats, ($"DROPITEMS_POINTS{tab}_", None));
        // The last index is included, so there are MAX_STAGE_INDEX + 1 stages with three keys
        // each, from StarStageMaster0_0 on.
        for (var stage = 0; stage <= Stage_Datas.MAX_STAGE_INDEX; stage++)
            keys.Each(0, Modes, ($"StarStageMaster{stage}_", None));
        keys.Each(0, Items, ("ItemSelected", None), ("ItemCount", Stage_Datas.GetItemCount));
    }

    static int None(int number) => 0;
    /// <summary>
    /// Turns a yes-or-no question into the 1 or 0 in which such flags are saved, in the shape that
    /// Each expects.
    /// </summary>
    static Func<int, int> Flag(Func<int, bool> isSet) => number => isSet(number) ? 1 : 0;

    static void Zero(this Dictionary<string, int> keys, params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            keys[name] = 0;
    }

    /// <summary>
    /// The second number is a count and not the last one: 101 and 3 give 101, 102 and 103, and a
    /// count of 0 adds nothing. The fallback is worked out for each number, also where a saved
    /// value will replace it. A key that is already there is overwritten without an error, so the
    /// later call wins.
    /// </summary>
    static void Each(this Dictionary<string, int> keys, int first, int count, params ReadOnlySpan<(string Stem, Func<int, int> Default)> families)
    {
        for (var number = first; number < first + count; number++)
            foreach (var (stem, otherwise) in families)
                keys[stem + number] = otherwise(number);
    }
}
