using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Hangar;

// The steps of the opening that concern drones. The hand always shows the next button, whatever the player does instead.
public sealed partial class Board_Drones
{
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
            sendsBack |= GP_Tutorials.Advance();
            pointer.PointAt(NextButton()?.Object);
            yield return Wait.Seconds(LookEvery);
        }
    }

    Component? NextButton()
    {
        var task = GP_Tutorials.Task;
        if (popupPlayer.ActiveSelf)
            return task is LessonTask.TakeFirstDrone or LessonTask.TakeSecondDrone ? popupPlayer.cellInPopup[Math.Max(drones.FreeSlot, 0)] : null;
        if (popupCraft.ActiveSelf || popupTryNow.ActiveSelf || Popup.Top != null)
            return null;
        return task switch
        {
            LessonTask.TakeFirstDrone => Of(FleetIds.FirstDrone, btnSelect),
            LessonTask.TrainDrone => Of(FleetIds.FirstDrone, btnUpByCoins.button),
            LessonTask.OpenSecondDrone => Of(FleetIds.SecondDrone, btnUnlock),
            LessonTask.TakeSecondDrone => Of(FleetIds.SecondDrone, btnSelect),
            _ => sendsBack || task == LessonTask.Fly ? btnBack : null,
        };
    }

    // A button belongs to a drone that has to be chosen first, from a list that may be covered.
    Component Of(int drone, Component button) => cellIndexCurrent == drone ? button : expand.Expanded ? btnTip : CellOf(drone);
}
