using System.Collections.Concurrent;
using System.Threading.Tasks;
using Microsoft.Extensions.Time.Testing;
using Quorvane.Service;

namespace Quorvane.Tests.Service;

/// <summary>A service on an empty database, with a clock that the test turns.</summary>
sealed class ServiceRig : IDisposable
{
    public const string AdministratorKey = "open sesame";

    readonly List<OnlineService> services = [];

    public ServiceRig(string kind)
    {
        Database = new TestDatabase(kind);
        Service = Another();
        Operator = Service.ConnectAsOperator();
    }

    public TestDatabase Database { get; }
    public FakeTimeProvider Clock { get; } = new(new DateTimeOffset(2025, 1, 1, 12, 0, 0, TimeSpan.Zero));
    public OnlineService Service { get; }
    public Session Operator { get; }

    /// <summary>What went wrong inside; a test that expects something takes it out.</summary>
    public ConcurrentQueue<Exception> Failures { get; } = new();

    /// <summary>As a second process on the same database.</summary>
    public OnlineService Another(string? administratorKey = AdministratorKey, bool hasOperator = true)
    {
        services.Add(new OnlineService(Database.Open(), Clock, administratorKey, Failures.Enqueue, hasOperator));
        return services[^1];
    }

    public async Task<Session> Player(OnlineService? on = null, Action<string, long, Json>? changed = null)
    {
        var session = (on ?? Service).Connect(changed);
        await session.SignIn(null).Ok();
        return session;
    }

    /// <summary>Lets time pass with a service at work.</summary>
    public async Task Pass(int seconds, OnlineService? on = null)
    {
        for (var i = 0; i < seconds; i++)
        {
            Clock.Advance(OnlineService.SweepEvery);
            await (on ?? Service).Sweep();
        }
    }

    public void Dispose()
    {
        // A notice from another process may still be followed up while the tables go.
        var failures = Failures.ToArray();
        services.ForEach(service => service.Dispose());
        Database.Dispose();
        Assert.Empty(failures);
    }
}
