using System.Threading.Tasks;
using Quorvane.Core;
using Quorvane.Online;
using Quorvane.Service;

namespace Quorvane.Tests.Online;

/// <summary>Somebody beside the game on a <see cref="TestService"/>. Calls have happened when they return; the game hears of them in its next frame.</summary>
sealed class OtherPlayer(Session session)
{
    public string Id => session.Caller!.id;

    /// <summary>The path of the room that the last request for a seat was answered with.</summary>
    public string Room { get; private set; } = "";

    public DbSnapshot Get(string path) => new(Wait(() => session.Get(path)).Value.Text);

    /// <summary>Writes any record, also an anonymous one.</summary>
    public Answer Set(string path, object value) => Wait(() => session.Set(path, new Json(JsonParse.ToJson(value))));

    public Answer Delete(string path) => Wait(() => session.Delete(path));

    /// <summary>Asks for a seat in a room of that size, and watches it.</summary>
    public void Sit(int max, string playerName = "Other")
    {
        Room = Set(TreePath.Rooms + "/0", new { max, players = new Dictionary<string, object> { [Id] = new { playerName } } }).Path!;
        Assert.True(Wait(() => session.Watch(Room)).Ok);
    }

    public Answer Post(int scores, bool isLife = true, string playerName = "Other") => Set($"{Room}/playerScores/{Id}", new { playerName, scores, isLife });
    public Answer Say(string message) => Set($"{Room}/playerChats/{Id}", new { message, idMessage = Guid.NewGuid().ToString() });
    public Answer Leave() => Delete($"{Room}/players/{Id}");

    /// <summary>Loses the connection; some twenty seconds of frames later the service takes the player out of the room.</summary>
    public void Vanish() => Task.Run(session.Close).Wait();

    // Away from the test runner's own few threads, which a waiting test may hold all of.
    static Answer Wait(Func<Task<Answer>> call) => Task.Run(call).Result;
}
