using Quorvane.Data;

namespace Quorvane.Campaign;

// What the battle tells the results screen about the run that has ended.
public sealed partial class Board_Endgame
{
    public static bool victory = true;
    public static int killCount, countEnemies, stageIndex, stageMode;

    /// <summary>Earned in the run and not yet in the wallet.</summary>
    public static int coinRewarded, droneExpRewarded;
    public static int countDroneCard = 1;
    public static bool[] listUseItems = new bool[4];

    /// <summary>The highest mission that a number of kills reaches, -1 for none.</summary>
    public static int GetMissionCompleted(int killCount, int maxCount)
    {
        var reached = -1;
        foreach (var share in Player_Get_Datas.GetKillPercentMissionComplete(Stage_Datas.ModeCurrent))
            if (killCount >= (int)(share * maxCount))
                reached++;
        return reached;
    }

    [ProcessReset]
    static void ResetOutcome()
    {
        victory = true;
        killCount = countEnemies = stageIndex = stageMode = coinRewarded = droneExpRewarded = 0;
        countDroneCard = 1;
        listUseItems = new bool[4];
    }
}
