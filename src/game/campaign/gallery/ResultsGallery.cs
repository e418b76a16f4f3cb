/*
 * Shows the results board for made-up runs, without loading another scene. An entry goes through
 * Add, which sets defaults, lets the entry describe its run, and then builds the scene parts and a
 * board manager that holds the results board. The description ends in Fly, directly or through
 * Handicaps; it fills the static fields of the run and settles it. The order matters, because the
 * board is only made once the settled values are there.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Campaign;

/// <summary>The results of runs that nobody had to fly.</summary>
static class ResultsGallery
{
    [Registers]
    static void Register()
    {
        Add("results", () => Fly(PlayMode.Normal, true, 97));
        // The extras are set before Fly, because Fly settles the run at once and later changes
        // would miss the settlement.
        Add("results, rich", () =>
        {
            (GameDatas.StarCount, GameDatas.VipPoints, Board_Endgame.countDroneCard) = (60, 400, 5);
            Board_Endgame.listUseItems[1] = true;
            Fly(PlayMode.Normal, true, 60);
        });
        Add("results, first lesson", () =>
        {
            GP_Tutorials.IndexTutorial = LessonStep.FirstStage;
            Fly(PlayMode.Normal, true, 80);
        });
        Add("results, last stage", () => Fly(PlayMode.Normal, true, 97, Stage_Datas.MAX_STAGE_INDEX));
        // 110 kills exceed the 100 enemies that Fly sets, so this also shows a count above the
        // total.
        Add("results, hard", () => Fly(PlayMode.Normal, true, 110, stageMode: 1));
        Add("results, defeat", () => Fly(PlayMode.Normal, false, 30));
        Add("results, boss", () => Fly(PlayMode.FightBoss, true, 40));
        Add("results, many gifts", () =>
        {
            (GameMode.indexBoss, Board_Endgame.countDroneCard) = (7, 6);
            Fly(PlayMode.FightBoss, true, 40);
        });
        Add("results, boss defeat", () => Fly(PlayMode.FightBoss, false, 40));
        Add("results, survival", () => Fly(PlayMode.Survival, false, 300));
        Add("results, challenge", () => Fly(PlayMode.Challange, true, 60));
        Add("results, challenge with handicaps", () => Handicaps(true, 2));
        Add("results, challenge with all handicaps", () => Handicaps(true, 5));
        Add("results, challenge defeat", () => Handicaps(false, 3));
    }

    /// <summary>
    /// Switches on the first count handicaps, so 2 means indices 0 and 1, and flies a challenge
    /// with 60 kills.
    /// </summary>
    static void Handicaps(bool victory, int count)
    {
        for (var i = 0; i < count; i++)
            GameMode.listChallangeMissionActived[i] = true;
        Fly(PlayMode.Challange, victory, 60);
    }

    static void Fly(PlayMode mode, bool victory, int kills, int stage = 4, int stageMode = 0)
    {
        (GameMode.playMode, Board_Endgame.stageMode, Stage_Datas.ModeCurrent) = (mode, stageMode, stageMode);
        (Board_Endgame.victory, Board_Endgame.killCount, Board_Endgame.countEnemies) = (victory, kills, 100);
        (Board_Endgame.coinRewarded, Board_Endgame.droneExpRewarded) = (438, 1260);
        (Board_Endgame.stageIndex, Stage_Datas.StageCurrent) = (stage, stage);
        RunSettlement.Settle();
    }

    static void Add(string name, Action run) => Gallery.Add(name, () =>
    {
        GP_Tutorials.IndexTutorial = LessonStep.Finished;
        // A default that entries may replace: "results, many gifts" raises it to 6 inside run.
        Board_Endgame.countDroneCard = 1;
        run();
        SceneParts.Add();
        RewardFlights.Add();
        var boards = new SceneObject("Boards") { Layer = Layer.UI }.Add<BoardManager>();
        boards.Add(BoardID.BoardEndgame, Board.Make<Board_Endgame>);
        boards.Add<BoardOpener>().id = BoardID.BoardEndgame;
    });
}
