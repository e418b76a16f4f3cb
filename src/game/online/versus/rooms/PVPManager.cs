using System.Globalization;
using System.Linq;
using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>
/// This player's side of the versus rooms. There is one current room, which outlives scenes and follows every report.
/// The service seats people and names the master; what is written here are wishes.
/// </summary>
public static class PVPManager
{
    public const string path = "Rank/PVP/", pathRooms = path + "Rooms/";

    const int RoomIdLength = 8;

    public static Room? currentRoom;

    /// <summary>Null: the room is gone, closed to this player, or no room at all. The last sound one stays the current room.</summary>
    public static event Action<Room?>? onRoomChanged;
    public static event Action<Dictionary<string, PlayerScore>?>? onScoreChanged;
    public static event Action<PlayerChat?>? onMessageChanged;

    static DbQuery? queryRoom, queryScore, queryMessage;

    /// <summary>Counts how often the player has left. A create or join that began before the last time is called off, and never calls back.</summary>
    static int visit;

    /// <summary>Who asked for the last seat. A server that comes back with another database knows nobody, but the match goes on.</summary>
    static (string Id, string Name) seated = ("", "");

    public static string idMine => ServiceManager.isSignin ? ServiceManager.user.id : seated.Id;
    public static string myName =>
        Cut(DataUser.userName is { Length: > 0 } chosen ? chosen : ServiceManager.isSignin ? ServiceManager.user.userName : seated.Name, Lengths.Name);
    public static bool IsMaster => currentRoom?.master == idMine;

    static FirebaseDatabaseManager Gateway => FirebaseDatabaseManager.Instance;

    public static string GetIDRandom(int digits) => string.Concat(Enumerable.Range(0, digits).Select(_ => Chance.Range(0, 10)));

    /// <summary>The rooms that wait; null when there are none, or no answer.</summary>
    public static void GetRooms(Action<List<Room>?> onGetRooms) => Gateway.DownloadDatabse(pathRooms, snapshot =>
        onGetRooms(snapshot?.Read<Dictionary<string, Room?>>()?.Values.OfType<Room>().Where(room => room.IsSound()).ToList()));

    public static void CreateRandomRoom(int max, Action<Room?>? onCreaterRoom) => CreateRoom(GetIDRandom(RoomIdLength), max, onCreaterRoom);

    /// <summary>Reports the room that the service gave, which is another when somebody else has just opened one; or null.</summary>
    public static void CreateRoom(string roomId, int max, Action<Room?>? onCreaterRoom) => ReadRoom(roomId, taken =>
    {
        if (taken != null)
            Enter(null, onCreaterRoom);
        else
            AskForSeat(new Room { roomId = roomId, master = idMine, max = max }, onCreaterRoom);
    });

    public static void JoinRoom(string roomId, Action<Room?>? onJoinRoom) => GetRoom(roomId, room =>
    {
        if (room == null)
            Enter(null, onJoinRoom);
        else
            AskForSeat(new Room { roomId = roomId, master = room.master, max = room.max }, onJoinRoom);
    });

    /// <summary>Calls back when the service has answered, whatever it says; without a room, never.</summary>
    public static void LeaveRoom(Action? onLeaveRoom = null)
    {
        var room = currentRoom;
        visit++;
        Enter(null, null);
        if (room != null)
            GiveUpSeat(room, onLeaveRoom);
    }

    public static void UpdateRoom(Action<bool>? onSuccess) => UpdateRoom(currentRoom!, onSuccess);
    public static void UpdateRoom(Room room, Action<bool>? onSuccess) => Gateway.UploadDatabase(pathRooms + room.roomId, JsonParse.ToJson(room), onSuccess);

    public static void UpdateStartRoom(bool active)
    {
        if (currentRoom is { } room && room.start != active)
            Gateway.UploadDatabseObj($"{pathRooms}{room.roomId}/start", active);
    }

    /// <summary>Without a room, or an entry in it, nothing is written and nobody is called.</summary>
    public static void UpdateCurrentState(int score, bool isLife, Action<bool>? onComplete = null) => WriteScore(idMine, score, isLife, onComplete);

    public static void UpdateMessage(string message) => WriteChat(idMine, message);

    internal static void WriteScore(string id, int score, bool isLife, Action<bool>? onComplete = null)
    {
        if (currentRoom is not { } room || !room.playerScores.TryGetValue(id, out var entry))
            return;
        (entry.scores, entry.isLife) = (score, isLife);
        Gateway.UploadDatabase($"{pathRooms}{room.roomId}/playerScores/{id}", JsonParse.ToJson(entry), onComplete);
    }

    internal static void WriteChat(string id, string message)
    {
        if (currentRoom is not { } room || !room.playerChats.TryGetValue(id, out var entry))
            return;
        (entry.message, entry.idMessage) = (Cut(message, Lengths.Chat), App.Now.ToString("yyyy-MM-dd HH:mm:ss.fff", CultureInfo.InvariantCulture));
        Gateway.UploadDatabase($"{pathRooms}{room.roomId}/playerChats/{id}", JsonParse.ToJson(entry));
    }

    static string Cut(string text, int length) => text.Length > length ? text[..length] : text;

    static Room? RoomIn(DbSnapshot? snapshot) => snapshot?.Read<Room>() is { } room && room.IsSound() ? room : null;

    static void ReadRoom(string roomId, Action<Room?> onRead)
    {
        var begun = visit;
        Gateway.DownloadDatabse(pathRooms + roomId, snapshot =>
        {
            if (begun == visit)
                onRead(RoomIn(snapshot));
        });
    }

    /// <summary>A full room in which people have started is closed to newcomers.</summary>
    static void GetRoom(string roomId, Action<Room?> onGetRoom) => ReadRoom(roomId, room =>
    {
        if (room == null)
            Log.Message("Room is null");
        onGetRoom(room is { start: true } && room.IsFull() && room.HasPerson() && !room.players.ContainsKey(idMine) ? null : room);
    });

    static void AskForSeat(Room wish, Action<Room?>? onSeated)
    {
        var begun = visit;
        seated = (idMine, myName);
        wish.Seat(idMine, myName, false);
        Gateway.Write(pathRooms + wish.roomId, JsonParse.ToJson(wish), answer =>
        {
            var room = answer.Ok ? RoomIn(new DbSnapshot(answer.Value.Text)) : null;
            if (begun == visit)
                Enter(room, onSeated);
            else if (room != null)
                GiveUpSeat(room, null);
        });
    }

    // The service takes the chat line with the seat, and keeps the score of a match that has started.
    static void GiveUpSeat(Room room, Action? onLeft) => Gateway.DeleteDatabse($"{pathRooms}{room.roomId}/players/{idMine}", _ => onLeft?.Invoke());

    /// <summary>Makes a room the current one, or none, and listens to it alone.</summary>
    static void Enter(Room? room, Action<Room?>? then)
    {
        queryRoom?.ValueChanged -= QueryRoom_ValueChanged;
        queryScore?.ValueChanged -= QueryScore_ValueChanged;
        queryMessage?.ChildChanged -= QueryMessage_ValueChanged;
        (currentRoom, queryRoom, queryScore, queryMessage) = (room, null, null, null);
        if (room != null)
        {
            var at = pathRooms + room.roomId;
            (queryRoom = Gateway.Query(at)).ValueChanged += QueryRoom_ValueChanged;
            (queryScore = Gateway.Query(at + "/playerScores")).ValueChanged += QueryScore_ValueChanged;
            (queryMessage = Gateway.Query(at + "/playerChats")).ChildChanged += QueryMessage_ValueChanged;
        }
        then?.Invoke(room);
    }

    static void QueryRoom_ValueChanged(DbSnapshot snapshot)
    {
        var room = RoomIn(snapshot) is { } reported && reported.roomId == currentRoom?.roomId ? reported : null;
        currentRoom = room ?? currentRoom;
        onRoomChanged?.Invoke(room);
    }

    static void QueryScore_ValueChanged(DbSnapshot snapshot) =>
        onScoreChanged?.Invoke(snapshot.Read<Dictionary<string, PlayerScore>>() is var scores && Room.AreSound(scores) ? scores : null);

    static void QueryMessage_ValueChanged(DbSnapshot snapshot) =>
        onMessageChanged?.Invoke(snapshot.Read<PlayerChat>() is { playerId: not null } chat ? chat : null);

    [ProcessReset]
    static void ResetStatics()
    {
        (currentRoom, queryRoom, queryScore, queryMessage, visit) = (null, null, null, null, 0);
        seated = ("", "");
        (onRoomChanged, onScoreChanged, onMessageChanged) = (null, null, null);
    }
}
