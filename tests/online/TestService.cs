using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;
using System.Threading.Tasks;
using Quorvane.Online;
using Quorvane.Service;

namespace Quorvane.Tests.Online;

/// <summary>
/// A real service in memory, on the game's clock, for a test that needs an operator, other players, or one service for two hosts in turn.
/// A test that needs none of these has the embedded service anyway. Every answer comes in the next frame; a sign-in's at the end of that frame.
/// </summary>
sealed class TestService : IDisposable
{
    public const string AdministratorKey = "the key of the tests";

    readonly ConcurrentQueue<Exception> failures = new();
    readonly OnlineService service;

    /// <summary>Make the host first: its game talks to this service from now on.</summary>
    public TestService()
    {
        GameClock.Shared.Follow();
        service = new OnlineService(new SqliteStore(null), GameClock.Shared, AdministratorKey, failures.Enqueue);
        Operator = new OtherPlayer(service.ConnectAsOperator());
        Attach();
    }

    /// <summary>The game's link, for letting the network fail.</summary>
    public SpoiltLink Link { get; private set; }

    /// <summary>May do everything: sets the configuration, periods, entries and gift codes, and reads any record.</summary>
    public OtherPlayer Operator { get; }

    /// <summary>Lets the game of the present host talk to this service; a name makes it pass for a server.</summary>
    [MemberNotNull(nameof(Link))]
    public void Attach(string asServer = OnlineServer.Local) => OnlineServer.Use(Link = new SpoiltLink(service), asServer);

    /// <summary>Somebody else, signed in with a new account.</summary>
    public OtherPlayer NewPlayer()
    {
        var session = service.Connect();
        Assert.True(Task.Run(() => session.SignIn(null)).Result.Ok);
        return new OtherPlayer(session);
    }

    /// <summary>Signs the game's player in, and answers the id.</summary>
    public static string SignIn(Host host)
    {
        bool? signedIn = null;
        ServiceManager.SignInService(ok => signedIn = ok);
        host.RunUntil(() => signedIn != null, 3);
        Assert.True(signedIn);
        return ServiceManager.user.id;
    }

    public void Dispose()
    {
        service.Dispose();
        Assert.Empty(failures);
    }
}
