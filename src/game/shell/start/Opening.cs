using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Shell;

/// <summary>Leads a player who is still in the opening to the next battle, past title and home.</summary>
static class Opening
{
    /// <summary>Prepares the next step; returns the scene that it needs, or null when the opening is over.</summary>
    public static LoadingManager.Scene? Prepare()
    {
        switch (GP_Tutorials.IndexTutorial)
        {
            case LessonStep.FirstStage:
                return LoadingManager.Scene.Loading;
            case LessonStep.SecondStage:
                GiveDrone();
                (Stage_Datas.StageCurrent, Stage_Datas.ModeCurrent) = (1, 0);
                return LoadingManager.Scene.Loading;
            case LessonStep.TakeItem:
                Home_Loader.defaultBoard = BoardID.BoardStage;
                (Stage_Datas.StageCurrent, Stage_Datas.ModeCurrent) = (2, 0);
                return LoadingManager.Scene.Home;
            default:
                return null;
        }
    }

    /// <summary>The first drone takes the first slot, if that is free.</summary>
    public static void GiveDrone()
    {
        if (Drone_Saved_Datas.GetDroneUsed(0) == 0)
            Drone_Saved_Datas.SetDroneUsed(0, FleetIds.FirstDrone);
    }
}
