/*
 * Answers the link's calls from a service in the same process. Send opens the service and a
 * session when there is none, then turns the call's name into the session's method. Sweeping and
 * closing go through InTurn, and after closing Send opens nothing more.
 */
using System.Threading;
using System.Threading.Tasks;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>The link to a service in this process, which is opened by the first call.</summary>
/// <param name="open">Null when the service can't be had.</param>
public class EmbeddedLink(Func<OnlineService?> open, TimeProvider clock, bool ownsService) : QueuedLink
{
    /// <summary>
    /// Volatile because Sweep reads it outside InTurn, while Send sets it.
    /// </summary>
    volatile OnlineService? service;
    Session? session;
    bool isClosed;

    public override bool IsUp => true;
    public override DateTime UtcNow => clock.GetUtcNow().UtcDateTime;

    /// <summary>Lets the service look after its rooms; costs nothing while there are none.</summary>
    public void Sweep()
    {
        if (service is { NeedsSweeps: true })
            InTurn(SweepNow);
    }

    protected override Task<Answer> Send(string call, object?[] arguments, CancellationToken limit)
    {
        // If open gives null, the call is answered with Unavailable and the next one tries again.
        if (session == null && !isClosed)
        {
            service = open();
            session = service?.Connect(Report);
        }
        if (session == null)
            return Task.FromResult(Unavailable);
        var first = (string?)arguments[0];
        var answer = call switch
        {
            nameof(SignIn) => session.SignIn(first),
            nameof(Get) => session.Get(first),
            nameof(Top) => session.Top(first, (string?)arguments[1], (int)arguments[2]!),
            nameof(Set) => session.Set(first, (Json)arguments[1]!),
            nameof(Delete) => session.Delete(first),
            nameof(Watch) => session.Watch(first),
            _ => session.Unwatch(first),
        };
        // The limit ends only this wait, not the session's work.
        return answer.WaitAsync(limit);
    }

    protected override Task StartAnew()
    {
        var old = session;
        session = service?.Connect(Report);
        return old?.Close() ?? Task.CompletedTask;
    }

    protected override void Close() => InTurn(async limit =>
    {
        isClosed = true;
        if (session != null)
            await session.Close().WaitAsync(limit);
        // The session is closed first, since it works on the service.
        if (ownsService)
            service?.Dispose();
        return Answer.Done();
    }).Wait();

    async Task<Answer> SweepNow(CancellationToken limit)
    {
        await service!.Sweep().WaitAsync(limit);
        return Answer.Done();
    }
}
