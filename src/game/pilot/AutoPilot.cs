using Quorvane.Core;
using Quorvane.Online;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Pilot;

/// <summary>
/// Plays the game as a person does who has had it for a day: with one finger and a few keys, late eyes and limited speed.
/// It does what lessons and screens ask, waits in a versus room, takes no continue, and goes on from the results.
/// </summary>
public sealed class AutoPilot
{
    /// <summary>It thinks about the flight every few frames, and about screens a little less often.</summary>
    const int SteerEvery = 4, ReadEvery = 12, TapFrames = 4;
    const int RestFrames = 20, SkillEvery = 300;

    /// <summary>After a tap it waits to see what comes of it, or it would press through a notice that is closing.</summary>
    const int LookFrames = 16;

    readonly Finger finger = new();
    readonly Sight sight = new();
    readonly Helm helm = new();
    readonly Screens screens = new();

    Vector2? tap;
    int tapDue, tapLeft, rest, look;
    long frame;

    /// <summary>Whether it wants to go home instead of on to the next stage.</summary>
    bool homeward;

    /// <summary>The size of the versus room that it wants instead of the campaign.</summary>
    int? versus;

    public static void Begin(bool homeward, int? versus = null)
    {
        var pilot = new AutoPilot { homeward = homeward, versus = versus };
        Input.Driver = pilot.Drive;
    }

    void Drive(ref Devices devices)
    {
        frame++;
        if (FadeScreen.IsFading)
        {
            finger.Lift();
            tap = null;
        }
        else if (tap != null)
            Tap();
        else if (IsFlying)
            Fly();
        else
            ReadScreen();
        finger.Move(ref devices);
    }

    static bool IsFlying => Scenes.Index == (int)LoadingManager.Scene.Game && GP_States.gameState == GameState.Playing
        && BoardManager.currentBoard == BoardID.None;

    static bool IsOnTheWayHome => BoardManager.currentBoard != BoardID.BoardHome
        && Scenes.Index is (int)LoadingManager.Scene.Endgame or (int)LoadingManager.Scene.Home;

    void Fly()
    {
        var ship = GP_Datas.Instance.player;
        sight.Look(ship, finger.Place);
        if (frame % ReadEvery == 0 && Time.Scale == 0 && screens.FindMarked() is { } marked)
        {
            PlanTap(marked);
            return;
        }

        // A lesson asks to let go of the ship and to take it again.
        if (GP_Tutorials.AsksForChange && finger.IsDown)
        {
            finger.Lift();
            rest = RestFrames;
        }
        if (rest-- > 0)
            return;
        if (!finger.IsDown)
        {
            TakeShip(ship);
            return;
        }
        if (!sight.IsOpen || frame % SteerEvery != 0)
            return;
        var place = sight.ShipNow(finger.Place);
        finger.Go(finger.Place + helm.Choose(place, sight) - place);
        if (frame % SkillEvery == 0 && (sight.Health < 0.5f || sight.Dangers.Count > 30))
            finger.Strike((frame / SkillEvery % 3) switch { 0 => Key.Q, 1 => Key.W, _ => Key.E });
    }

    /// <summary>Presses on the ship, or beside it where a button lies over it.</summary>
    void TakeShip(SceneObject ship)
    {
        var place = Finger.ToFrame(Camera.Main!.ToScreen(ship.Position));
        var free = place;
        for (var i = 1; i < 12 && GesturesManager.Instance?.Under(Finger.ToScreen(free), out _) != null; i++)
            free = place with { X = place.X * (1 - i / 12f), Y = place.Y + 0.3f * i };
        finger.Go(free);
        if (finger.HasArrived)
            finger.Press();
    }

    void ReadScreen()
    {
        finger.Lift();
        sight.Close();
        if (look-- > 0 || frame % ReadEvery != 0 || Popup.Top is BoardRoomPVP)
            return;
        // It takes no continue, and leaves the shop at once.
        if (BoardManager.currentBoard is BoardID.BoardReborn or BoardID.BoardShopBig)
            finger.Strike(Key.Escape);
        else if (WayToVersus() is { } way)
        {
            if (Screens.CanPress(way, out var place))
                PlanTap(place);
        }
        else if (screens.FindMarked() is { } marked)
            PlanTap(marked);
        else if (homeward && IsOnTheWayHome)
            finger.Strike(Key.Escape);
        else if (screens.FindWayOn() is { } button)
            PlanTap(button);
    }

    ButtonEvents? WayToVersus() => versus is not { } size ? null : Popup.Top switch
    {
        PopupPVP sizes => sizes.ButtonOf(size),
        null => Scenes.First<Board_Home>()?.btnPVP,
        _ => null,
    };

    void PlanTap(Vector2 place)
    {
        finger.Lift();
        (tap, tapDue, tapLeft) = (place, Sight.Delay, TapFrames);
    }

    /// <summary>Goes to a button that it has just seen, presses it and lets go.</summary>
    void Tap()
    {
        finger.Go(tap!.Value);
        if (tapDue-- > 0 || !finger.HasArrived)
            return;
        if (tapLeft-- > 0)
            finger.Press();
        else
        {
            finger.Lift();
            tap = null;
            look = LookFrames;
        }
    }
}
