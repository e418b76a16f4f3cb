using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>What the player has chosen for the run, read afresh from the stores.</summary>
public static class GP_Setup
{
    public static int stageIndex => App.Developer && GameDatas.fixedStagePlay ? Enemies.Map_Get_Datas.mapCurrentPlayTest : Stage_Datas.StageCurrent;
    public static int stageMode => Stage_Datas.ModeCurrent;

    /// <summary>The ships of both slots.</summary>
    public static int[] indexPlayers => [Player_Saved_Datas.GetPlayerUsed(0), Player_Saved_Datas.GetPlayerUsed(1)];

    /// <summary>The drones of both slots; 0: the slot is empty.</summary>
    public static int[] indexDrones => [Drone_Saved_Datas.GetDroneUsed(0), Drone_Saved_Datas.GetDroneUsed(1)];

    public static bool autoChange => GameDatas.AutoChangePlayer == 1;
    public static bool autoChangePosition => GameDatas.AutoChangePosition == 1;
    public static bool uiOnLeft => GameDatas.UILeftRight == 0;
    public static int maxCountOverDrive => Stage_Datas.GetMaxCountOverDrive();
}
