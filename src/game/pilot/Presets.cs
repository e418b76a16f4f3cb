using Quorvane.Campaign;
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Rewards;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Pilot;

/// <summary>Prepared profiles, for looking at the game from a later point. They write into an empty store.</summary>
public static class Presets
{
    /// <summary>The stages before this one teach the game while they are flown.</summary>
    public const int FirstFreeStage = 2;

    const int HighestRank = 4;
    const string Career = "stage";

    /// <summary>Marks of lessons and first-time hints, which would otherwise cover the screens.</summary>
    static readonly SavedFlag[] lessons =
    [
        GP_Tutorials.TouchSkillDone, GP_Tutorials.MainSkillDone, GP_Tutorials.SpeedHintDone, GP_Tutorials.SecondDroneDone, Drone_Get_Datas.skillUsed,
        Board_Devices.wasInstalled, Player_Device_Saved_Datas.wasUsed, LoadingTipText.wasShown, Board_Talents.WasOpened, Board_Stage.wasAdvised,
        Panel_OverDrive.firstTaken,
    ];

    /// <summary>The most points in the stats of each droid.</summary>
    static readonly int[][] droidPoints = [[1, 5, 5, 5, 5], [1, 5, 5, 1, 1], [1, 5, 5, 1, 1]];

    static readonly Dictionary<string, Action> all = new(StringComparer.OrdinalIgnoreCase)
    {
        ["fresh"] = () => { },
        ["veteran"] = MakeVeteran,
        ["everything"] = MakeEverything,
    };

    public static IEnumerable<string> Names => [.. all.Keys, $"{Career}0 to {Career}{Stage_Datas.MAX_STAGE_INDEX}"];

    /// <summary>Makes the store that profile; false when there is none of that name.</summary>
    public static bool Apply(string name)
    {
        if (!all.TryGetValue(name, out var make))
            return name.StartsWith(Career, StringComparison.OrdinalIgnoreCase) && int.TryParse(name[Career.Length..], out var stage) && MakeCareer(stage);
        make();
        return true;
    }

    /// <summary>No lesson and no first-time hint comes any more.</summary>
    public static void SkipLessons()
    {
        GP_Tutorials.IndexTutorial = LessonStep.Finished;
        GameDatas.countShowTutorial = 3;
        foreach (var lesson in lessons)
            lesson.Set();
    }

    /// <summary>What the automatic player had when its career first came to that stage.</summary>
    static bool MakeCareer(int stage)
    {
        if (!CareerRecord.Restore(stage))
            return false;
        if (stage >= FirstFreeStage)
            FinishLessons();
        return true;
    }

    /// <summary>A player of the second day: the lessons and twelve stages are done, the second zone is open.</summary>
    static void MakeVeteran()
    {
        FinishLessons();
        ClearStages(12, modes: 1);
        Stage_Datas.ZoneUnlocked = 1;
        GameDatas.Coins = 12000;
        GameDatas.WingCoins = 40;

        Player_Saved_Datas.SetPlayerLevel(FleetIds.FirstShip, 8);
        Player_Saved_Datas.SetPlayerLevel(FleetIds.SecondShip, 5);
        Drone_Saved_Datas.SetDroneLevel(FleetIds.FirstDrone, 3);
        Drone_Saved_Datas.SetDroneUsed(0, FleetIds.FirstDrone);
        Tech_Datas.UnlockStat(TechStat.SecretWeapon);
        int[] points = [9, 8, 7, 5, 3];
        for (var stat = 0; stat < points.Length; stat++)
            Tech_Datas.SetTechStatPoints(stat, points[stat]);
    }

    static void MakeEverything()
    {
        FinishLessons();
        ClearStages(Stage_Datas.MAX_STAGE_INDEX + 1, modes: 2);
        Stage_Datas.ZoneUnlocked = Stage_Datas.MAX_ZONE_INDEX + 1;
        GameDatas.Coins = 1000000;
        GameDatas.Gems = 100000;
        GameDatas.VipPoints = 1000; // opens the last talents of the lab

        for (var id = FleetIds.FirstShip; id < FleetIds.FirstShip + Player_Get_Datas.CountPlayers; id++)
        {
            Player_Saved_Datas.SetPlayerUnlocked(id);
            Player_Saved_Datas.SetPlayerRank(id, HighestRank);
            Player_Saved_Datas.SetPlayerLevel(id, Player_Saved_Datas.MaxLevelPerRanks[HighestRank]);
        }
        for (var id = FleetIds.FirstDrone; id < FleetIds.FirstDrone + Drone_Get_Datas.CountDrones; id++)
        {
            Drone_Saved_Datas.SetDroneUnlocked(id);
            Drone_Saved_Datas.SetDroneRank(id, HighestRank);
            Drone_Saved_Datas.SetDroneLevel(id, Drone_Get_Datas.MaxLevelPerRanks[HighestRank]);
        }
        Drone_Saved_Datas.SetDroneUsed(0, FleetIds.FirstDrone);
        Drone_Saved_Datas.SetDroneUsed(1, FleetIds.SecondDrone);
        for (var droid = 0; droid < droidPoints.Length; droid++)
        {
            Droid_Data_Balance.SetBought(101 + droid);
            for (var stat = 0; stat < droidPoints[droid].Length; stat++)
                Board_Items.SetStatPoints(101 + droid, stat, droidPoints[droid][stat]);
        }
        Tech_Datas.SetTechLabLevel(Tech_Datas.MAX_LV_TECHLAB);
        for (var stat = 0; stat < Tech_Datas.NumberTechStats(); stat++)
        {
            Tech_Datas.UnlockStat(stat);
            Tech_Datas.SetTechStatPoints(stat, 100);
            Tech_Datas.SetTechStatLevel(stat, 10);
        }
    }

    static void FinishLessons()
    {
        SkipLessons();
        GameDatas.IsCollectPremiumDailyGift = true;
        // A pack that is still due would bring the premium gift back.
        Shop_Gifts.Offer(items: 0, energy: 10);
        MyLibrary.SetTimeNowLocalTime("TimeShopDaily");
        MyLibrary.SetTimeNowLocalTime("LogInDays");
        Board_GiftLogin.LogInCount = 2;
        Board_GiftLogin.FisrtInit();
        Board_Quest.ResetDailyQuest(true);
        Store.Set("MapPopRate", -1);
    }

    static void ClearStages(int count, int modes)
    {
        for (var stage = 0; stage < count; stage++)
            for (var mode = 0; mode < modes; mode++)
                Stage_Datas.SetStarStageMaster(stage, mode, 3);
        Stage_Datas.StageTarget = count;
    }
}
