using System.Linq;
using Quorvane.Core;
using Quorvane.Online;
using Quorvane.Service;
using Quorvane.Shell;
using Quorvane.Stage;
using Quorvane.Tests.Stage;

namespace Quorvane.Tests.Online;

/// <summary>Base of the versus tests: a player past the gate, on the home screen, and a real service with room for others.</summary>
public abstract class VersusGame : IDisposable
{
    protected const int Second = 60;

    private protected readonly Flight flight = new(new RunOptions { Preset = "stage16", Board = "BoardHome", Invincible = true }, ignoresDevices: false);
    private protected readonly TestService service = new();

    protected static BoardRoomPVP? WaitingRoom => Scenes.First<BoardRoomPVP>();

    /// <summary>The room as the service has it.</summary>
    protected Room? Stored(string id) => service.Operator.Get(PVPManager.pathRooms + id).Read<Room>();

    public void Dispose()
    {
        service.Dispose();
        Assert.Equal([], Log.Errors);
        Assert.Equal([], Log.Warnings);
    }

    protected static List<string> TextsOf(Component? screen)
    {
        var labels = new List<Label>();
        screen?.Object.GetAll(labels);
        return [.. labels.Select(label => label.Text)];
    }

    protected void Await(Func<bool> done, float seconds = 5) => Assert.True(flight.Host.RunUntil(done, (int)(seconds * Second)));

    protected void PressVersus()
    {
        Await(() => Scenes.First<Board_Home>() != null);
        Scenes.First<Board_Home>()!.OnPressedButtonPlayPVP();
        flight.Run(3);
    }

    protected void Search(int max)
    {
        PressVersus();
        Scenes.First<PopupPVP>()!.JoinOrCreateRandomRoom(max);
    }

    /// <summary>Searches until it has a seat; answers the room's id.</summary>
    protected string Sit(int max)
    {
        Search(max);
        Await(() => PVPManager.currentRoom != null);
        flight.Run(3);
        return PVPManager.currentRoom!.roomId;
    }

    /// <summary>Somebody who opens a room, or comes into the one that waits.</summary>
    private protected OtherPlayer Rival(int max, string name = "Other")
    {
        var rival = service.NewPlayer();
        rival.Sit(max, name);
        return rival;
    }

    protected void TakeOff()
    {
        Await(() => Scenes.First<Board_Begin>() != null, 60);
        flight.Start();
    }

    protected IReadOnlyList<RunFigures.Rank> Lose()
    {
        flight.Post(EventID.OnExitReborn);
        Await(() => RunFigures.Current.Ranked, 8);
        return RunFigures.Current.Ranking;
    }

    /// <summary>From now on the server answers every write in the room with this, as its newest state.</summary>
    protected void Lie(string state)
    {
        var (revision, path) = (1000, PVPManager.pathRooms + PVPManager.currentRoom!.roomId);
        state = state.Replace("ROOM", PVPManager.currentRoom.roomId).Replace("ME", PVPManager.idMine).Replace('\'', '"');
        service.Link.Spoil = (_, _, _) => new Answer(true, null, path, revision++, new Json(state));
    }
}
