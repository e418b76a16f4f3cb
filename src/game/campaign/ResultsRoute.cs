using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Campaign;

/// <summary>Where the buttons of the results lead: each names the first board of the home scene and returns the scene to load.</summary>
static class ResultsRoute
{
    const int ZoneSize = 10, FullStars = 3, LessonStage = 2;

    public static LoadingManager.Scene BackToMap() => Home(BoardID.BoardMaps);
    public static LoadingManager.Scene Upgrade() => Home(BoardID.BoardUpgrades);

    public static LoadingManager.Scene Restart() => Home(GameMode.playMode switch
    {
        PlayMode.FightBoss => BoardID.BoardFightBoss,
        PlayMode.Challange => BoardID.BoardChallange,
        _ => BoardID.BoardStage,
    });

    public static LoadingManager.Scene Continue(RunSettlement run)
    {
        var scene = Restart();
        Stage_Datas.IsContinue = true;
        if (IsGateNext())
            Home(BoardID.BoardMaps);
        else if (Stage_Datas.StageCurrent < ZoneSize * Stage_Datas.ZoneUnlocked + ZoneSize)
            ChooseNextStage();

        // After the third stage a hand at home shows the way to the lab.
        if (run is { Victory: true, PlayMode: PlayMode.Normal, Stage: LessonStage } && GP_Tutorials.IndexTutorial == LabRules.LessonStep)
            return Home(BoardID.BoardHome);

        // The second lesson begins at once.
        if (!run.Victory || run.PlayMode != PlayMode.Normal || run.Lesson != 0)
            return scene;
        Opening.GiveDrone();
        return LoadingManager.Scene.Loading;
    }

    static LoadingManager.Scene Home(BoardID board)
    {
        Home_Loader.defaultBoard = board;
        return LoadingManager.Scene.Home;
    }

    /// <summary>The last stage of the zone is won, and only its gate leads on.</summary>
    static bool IsGateNext()
    {
        var (zone, target) = (Stage_Datas.ZoneUnlocked, Stage_Datas.StageTarget);
        return zone < Stage_Datas.MAX_ZONE_INDEX && target == ZoneSize * zone + ZoneSize - 1
            && Stage_Datas.StageCurrent == target && Stage_Datas.GetStarStageMaster(target, 0) > 0;
    }

    /// <summary>The next stage, or, where there is none, the first that still lacks stars.</summary>
    static void ChooseNextStage()
    {
        var target = Stage_Datas.StageTarget;
        if (Stage_Datas.StageCurrent != target || Stage_Datas.ModeCurrent >= 2)
        {
            Stage_Datas.StageCurrent = Math.Min(target, Stage_Datas.StageCurrent + 1);
            return;
        }
        for (var mode = 0; mode < 2; mode++)
            for (var stage = 0; stage <= target; stage++)
                if (Stage_Datas.GetStarStageMaster(stage, mode) < FullStars)
                {
                    (Stage_Datas.StageCurrent, Stage_Datas.ModeCurrent) = (stage, mode);
                    return;
                }
    }
}
