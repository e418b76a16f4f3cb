using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Hangar;

// The steps of the opening that concern drones. The hand always shows the next button, whatever the player does instead.
public sealed partial class Board_Drones
{
    const int TrainedLevel = 2;
    const float LookEvery = 0.1f;

    readonly Pointer pointer = new();
    Routine lessons;

    /// <summary>A lesson has just ended here, and nothing else is left to do.</summary>
    bool sendsBack;

    void BeginLessons()
    {
        sendsBack = false;
        lessons.Stop();
        lessons = StartRoutine(Guide());
    }

    IEnumerable<Wait> Guide()
    {
        while (true)
        {
            NoteProgress();
            pointer.PointAt(NextButton()?.Object);
            yield return Wait.Seconds(LookEvery);
        }
    }

    void NoteProgress()
    {
        if (GP_Tutorials.IndexTutorial == LessonStep.TrainDrone && drones.GetLevel(FleetIds.FirstDrone) >= TrainedLevel)
        {
            GP_Tutorials.IndexTutorial = LessonStep.SecondDrone;
            sendsBack = true;
        }
        if (GP_Tutorials.SecondDroneDone.IsSet || GP_Tutorials.IndexTutorial < LessonStep.SecondDrone)
            return;
        if (drones.FreeSlot >= 0 && drones.SlotOf(FleetIds.SecondDrone) < 0)
            return;
        GP_Tutorials.SecondDroneDone.Set();
        GP_Tutorials.IndexTutorial = LessonStep.Finished;
        sendsBack = true;
    }

    Component? NextButton()
    {
        if (popupPlayer.ActiveSelf)
            return IsEquipping ? popupPlayer.cellInPopup[Math.Max(drones.FreeSlot, 0)] : null;
        if (popupCraft.ActiveSelf || popupTryNow.ActiveSelf || Popup.Top != null)
            return null;
        return GP_Tutorials.IndexTutorial switch
        {
            LessonStep.SecondStage => IsEquipping ? Of(FleetIds.FirstDrone, btnSelect) : btnBack,
            LessonStep.TrainDrone => Of(FleetIds.FirstDrone, btnUpByCoins.button),
            >= LessonStep.SecondDrone when DroneFleet.IsReady(FleetIds.SecondDrone) => Of(FleetIds.SecondDrone, btnUnlock),
            >= LessonStep.SecondDrone when IsEquipping => Of(FleetIds.SecondDrone, btnSelect),
            _ => sendsBack ? btnBack : null,
        };
    }

    /// <summary>Whether the present step asks to put a drone into a free slot.</summary>
    bool IsEquipping => GP_Tutorials.IndexTutorial switch
    {
        LessonStep.SecondStage => drones.GetUsed(0) == 0 && drones.GetUsed(1) == 0,
        >= LessonStep.SecondDrone => !GP_Tutorials.SecondDroneDone.IsSet && drones.IsOwned(FleetIds.SecondDrone),
        _ => false,
    };

    // A button belongs to a drone that has to be chosen first, from a list that may be covered.
    Component Of(int drone, Component button) => cellIndexCurrent == drone ? button : expand.Expanded ? btnTip : CellOf(drone);
}
