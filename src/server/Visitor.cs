/*
 * Stands between the hub and one Session. Each sign-in or call first has to pass the connection's
 * own call limit; attempts at keys and gift codes, and new accounts, also go through the
 * Doorkeeper by address. What passes is answered by the session, whose change reports travel back
 * to the client through Report, independently of the calls.
 */
using System.Net;
using System.Threading.RateLimiting;
using Microsoft.AspNetCore.SignalR;

namespace Quorvane.Server;

/// <summary>One connection: its session, the limits that it is held to, and the way back for its reports.</summary>
sealed class Visitor
{
    const int MostUnsentReports = 256;

    readonly Doorkeeper doorkeeper;
    readonly HubCallerContext connection;
    readonly IClientProxy client;
    readonly IPAddress address;
    readonly TokenBucketRateLimiter? calls;
    readonly Session session;
    int unsent;

    public Visitor(OnlineService service, Doorkeeper doorkeeper, HubCallerContext connection, IClientProxy client)
    {
        (this.doorkeeper, this.connection, this.client) = (doorkeeper, connection, client);
        address = connection.GetHttpContext()?.Connection.RemoteIpAddress ?? IPAddress.None;
        calls = doorkeeper.NewCallLimit();
        session = service.Connect((path, revision, state) => _ = Report(path, revision, state));
    }

    bool IsAdministrator => session.Caller?.id == Account.AdministratorId;

    public async Task<Answer> SignIn(string? key) =>
        !MayCall() ? Answer.Refused(Refusal.Limited)
        : key == null ? await doorkeeper.NewAccounts.Count(address, () => session.SignIn(null))
        : await doorkeeper.Keys.Guess(address, () => session.SignIn(key));

    public async Task<Answer> Call(string? path, Func<Session, string?, Task<Answer>> call)
    {
        // Counts as a guess only for a signed-in player who isn't the administrator, and only with
        // something after the folder's slash.
        var isGuess = session.Caller != null && !IsAdministrator && path?.StartsWith(TreePath.GiftCodes + "/", StringComparison.Ordinal) == true;
        var answer = !MayCall() ? Answer.Refused(Refusal.Limited)
            : isGuess ? await doorkeeper.Codes.Guess(address, () => call(session, path))
            : await call(session, path);
        // A call refused here never reached the session, which would have filled in the path. Text
        // that can't be parsed gives null.
        return answer.Error == Refusal.Limited ? answer with { Path = TreePath.Parse(path)?.Text } : answer;
    }

    public Task Close() => session.Close();

    bool MayCall()
    {
        calls?.TryReplenish();
        // The administrator spends no token, and without a limiter the null differs from false, so
        // the call passes.
        return IsAdministrator || calls?.AttemptAcquire().IsAcquired != false;
    }

    // Nobody waits for a client that doesn't read; it is dropped before its reports fill the memory.
    async Task Report(string path, long revision, Json state)
    {
        // Reports may come on several threads at once. The 257th under way aborts the connection;
        // a failed send is suppressed, so the count still goes down.
        if (Interlocked.Increment(ref unsent) > MostUnsentReports)
            connection.Abort();
        else
            await client.SendAsync("Changed", path, revision, state).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        Interlocked.Decrement(ref unsent);
    }
}
