/*
 * Registers shortcuts that put the campaign into a chosen state and then load the home scene on
 * the map or the stage board. Register hands its entries to Add, which wraps them: common defaults
 * first, then the entry's own preparation, and the scene load last, so that the board finds the
 * state in place. Progress writes the stars and the newest stage for entries that need a played
 * campaign.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Campaign;

/// <summary>Moments of the map and the stage preparation that take long to reach.</summary>
static class CampaignGallery
{
    [Registers]
    static void Register()
    {
        Add("map, gate closed", BoardID.BoardMaps, () => Progress(9, gateStars: 1, others: 0));
        Add("map, gate ready", BoardID.BoardMaps, () => Progress(9, gateStars: 3, others: 3));
        Add("stage, lesson", BoardID.BoardStage, () =>
        {
            GP_Tutorials.IndexTutorial = LessonStep.TakeItem;
            Stage_Datas.StageCurrent = Stage_Datas.StageTarget = 2;
        });
        Add("stage, hard opens", BoardID.BoardStage, () => Progress(9, gateStars: 0, others: 2));
        Add("stage, advice", BoardID.BoardStage, () =>
        {
            Progress(5, gateStars: 0, others: 2);
            (Stage_Datas.StageCurrent, GameDatas.Coins) = (5, 30000);
        });
        Add("stage, items used up", BoardID.BoardStage, () =>
        {
            Progress(9, gateStars: 0, others: 2);
            Stage_Datas.SetItemCount(3, 0);
            Stage_Datas.SetItemSelected(1, true);
            (Stage_Datas.StageCurrent, GameDatas.Coins) = (9, 1500);
        });
    }

    /// <summary>
    /// Writes mode 0 only: Progress(9, 1, 0) gives stages 0 to 8 no stars, stage 9 one star, and
    /// makes 9 the newest.
    /// </summary>
    static void Progress(int target, int gateStars, int others)
    {
        for (var stage = 0; stage < target; stage++)
            Stage_Datas.SetStarStageMaster(stage, 0, others);
        Stage_Datas.SetStarStageMaster(target, 0, gateStars);
        Stage_Datas.StageTarget = target;
    }

    static void Add(string name, BoardID board, Action prepare) => Gallery.Add(name, () =>
    {
        // Set before prepare runs, so that an entry about a lesson can put its own step over it.
        GP_Tutorials.IndexTutorial = LessonStep.Finished;
        MyLibrary.SetTimeNowLocalTime("LogInDays");
        prepare();
        Home_Loader.wantedBoard = board;
        LoadingManager.LoadScene(LoadingManager.Scene.Home);
    });
}
