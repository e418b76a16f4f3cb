using System.Threading.Tasks;
using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>
/// The gateway to the online database. Callbacks are optional and come in the frame loop, a frame later at the earliest, also across scene loads;
/// only without network do uploads and downloads answer inside the call. Every request ends: after ten seconds it has failed.
/// The gateway signs nobody in, and all but "GameConfig" is denied before <see cref="ServiceManager.SignInService"/> has succeeded.
/// </summary>
public sealed class FirebaseDatabaseManager : Lasting<FirebaseDatabaseManager>
{
    static readonly Answer offline = Answer.Refused(Refusal.Unavailable);

    public FirebaseDatabaseManager() => Rooms = new WatchedRooms(this);

    internal WatchedRooms Rooms { get; }

    static ILink? firebaseDatabase => OnlineServer.Link;

    /// <summary>Whether the service can be reached, as far as is known. The embedded one always can.</summary>
    public static bool CanActive() => firebaseDatabase?.IsUp ?? false;

    public void UploadDatabase(string path, string jsonValue, Action<bool>? onComplete = null) =>
        Write(path, jsonValue, answer => onComplete?.Invoke(answer.Ok));

    /// <summary>Writes one plain value: a flag, a number or a text.</summary>
    public void UploadDatabseObj(string path, object obj, Action<bool>? onComplete = null) => UploadDatabase(path, JsonParse.ToJson(obj), onComplete);

    /// <summary>Answers null when the read failed. A read that is stopped through its handle never calls back.</summary>
    public Routine DownloadDatabse(string path, Action<DbSnapshot?>? onComplete = null) => Read(path, answer => onComplete?.Invoke(SnapshotOf(answer)));

    /// <summary>Reads the children with the highest values of a property, as an object by key.</summary>
    public Routine DownloadDatabseQueryRank(string path, string property, int limited, Action<DbSnapshot?>? onComplete = null) =>
        RequestOnline(link => link.Top(path, property, limited), answer => onComplete?.Invoke(SnapshotOf(answer)));

    public void DeleteDatabse(string path, Action<bool>? onComplete = null) =>
        Begin(Await(Ask(link => link.Delete(path)), answer => onComplete?.Invoke(answer.Ok)));

    /// <summary>
    /// An upload that tells the whole answer: why it failed, or in a room that room's path and new state, which its listeners have heard by then.
    /// <c>new DbSnapshot(answer.Value.Text).Read&lt;Room&gt;()</c> is the room that a request for a seat was given.
    /// </summary>
    public void Write(string path, string json, Action<Answer>? onComplete = null) => RequestOnline(link => link.Set(path, new Json(json)), onComplete);

    /// <summary>A download that tells the whole answer.</summary>
    public Routine Read(string path, Action<Answer>? onComplete = null) => RequestOnline(link => link.Get(path), onComplete);

    public DbQuery Query(string path) => new(path);

    public void AddEventOnChangeValue(string path, Action<DbSnapshot> handler) => Query(path).ValueChanged += handler;
    public void RemoveEventOnChangeValue(string path, Action<DbSnapshot> handler) => Query(path).ValueChanged -= handler;
    public void AddEventOnChangeChild(string path, Action<DbSnapshot> handler) => Query(path).ChildChanged += handler;
    public void RemoveEventOnChangeChild(string path, Action<DbSnapshot> handler) => Query(path).ChildChanged -= handler;

    public override void OnFrame()
    {
        OnlineServer.Advance();
        Rooms.Report();
    }

    // A seat that stays taken would let the next player start against nobody.
    public override void OnQuit()
    {
        PVPManager.LeaveRoom();
        OnlineServer.Close();
    }

    internal static Task<Answer> Ask(Func<ILink, Task<Answer>> request) => firebaseDatabase is { } link ? request(link) : Task.FromResult(offline);
    internal static Wait WaitTask(Task request) => Wait.Until(() => OnlineServer.HasEnded(request));

    static DbSnapshot? SnapshotOf(Answer answer) => answer.Ok ? new DbSnapshot(answer.Value.Text) : null;

    Routine RequestOnline(Func<ILink, Task<Answer>> request, Action<Answer>? onComplete)
    {
        if (CanActive())
            return Begin(Await(Ask(request), onComplete));
        onComplete?.Invoke(offline);
        return default;
    }

    IEnumerable<Wait> Await(Task<Answer> request, Action<Answer>? onComplete)
    {
        yield return WaitTask(request);
        Rooms.Report(request.Result);
        onComplete?.Invoke(request.Result);
    }
}
