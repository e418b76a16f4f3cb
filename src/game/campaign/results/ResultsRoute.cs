using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Campaign;

/// <summary>Where the buttons of the results lead: each names the first board of the home scene and returns the scene to load.</summary>
static class ResultsRoute
{
    const int LessonStage = 2;

    public static LoadingManager.Scene BackToMap() => Home(BoardID.BoardMaps);
    public static LoadingManager.Scene Upgrade() => Home(BoardID.BoardUpgrades);

    public static LoadingManager.Scene Restart() => Home(RunKind.Current.Lobby);

    public static LoadingManager.Scene Continue(RunSettlement run)
    {
        var scene = Restart();
        Stage_Datas.IsContinue = true;
        if (IsGateNext())
            Home(BoardID.BoardMaps);
        else if (Stage_Datas.StageCurrent <= ZoneGates.StageOf(Stage_Datas.ZoneUnlocked))
            ChooseNextStage();

        // After the third stage a hand at home shows the way to the lab.
        if (GameMode.IsCampaign && run is { Victory: true, Stage: LessonStage } && GP_Tutorials.IndexTutorial == LessonStep.BuyPoint)
            return Home(BoardID.BoardHome);

        // The second lesson begins at once.
        if (!run.Victory || !GameMode.IsCampaign || run.Lesson != LessonStep.FirstStage)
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
        return zone < Stage_Datas.MAX_ZONE_INDEX && target == ZoneGates.StageOf(zone) && Stage_Datas.StageCurrent == target && ZoneGates.IsReached(zone);
    }

    /// <summary>The next stage, or, where there is none, the first that still lacks stars.</summary>
    static void ChooseNextStage()
    {
        if (Stage_Datas.StageCurrent != Stage_Datas.StageTarget)
            Stage_Datas.StageCurrent = Math.Min(Stage_Datas.StageCurrent + 1, Stage_Datas.StageTarget);
        else
            StageModes.ChooseUnfinished();
    }
}
