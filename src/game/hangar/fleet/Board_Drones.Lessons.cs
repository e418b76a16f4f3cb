using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Hangar;

// The steps of the opening that concern drones. The hand always shows the next button, whatever the player does instead.
public sealed partial class Board_Drones
{
    const int FirstDrone = 20001, SecondDrone = 20002, TrainedLevel = 2;
    const int Equip = 1, Train = 4, Second = 5, Finished = 6;
    const float LookEvery = 0.1f;
    const string SecondDroneDone = "TUT_DRONE2";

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
        if (GP_Tutorials.IndexTutorial == Train && drones.GetLevel(FirstDrone) >= TrainedLevel)
        {
            GP_Tutorials.IndexTutorial = Second;
            sendsBack = true;
        }
        if (Store.GetInt(SecondDroneDone) != 0 || GP_Tutorials.IndexTutorial < Second)
            return;
        if (drones.FreeSlot >= 0 && drones.SlotOf(SecondDrone) < 0)
            return;
        Store.Set(SecondDroneDone, 1);
        GP_Tutorials.IndexTutorial = Finished;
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
            Equip => IsEquipping ? Of(FirstDrone, btnSelect) : btnBack,
            Train => Of(FirstDrone, btnUpByCoins.button),
            >= Second when DroneFleet.IsReady(SecondDrone) => Of(SecondDrone, btnUnlock),
            >= Second when IsEquipping => Of(SecondDrone, btnSelect),
            _ => sendsBack ? btnBack : null,
        };
    }

    /// <summary>Whether the present step asks to put a drone into a free slot.</summary>
    bool IsEquipping => GP_Tutorials.IndexTutorial switch
    {
        Equip => drones.GetUsed(0) == 0 && drones.GetUsed(1) == 0,
        >= Second => Store.GetInt(SecondDroneDone) == 0 && drones.IsOwned(SecondDrone),
        _ => false,
    };

    // A button belongs to a drone that has to be chosen first, from a list that may be covered.
    Component Of(int drone, Component button) => cellIndexCurrent == drone ? button : expand.Expanded ? btnTip : CellOf(drone);
}
