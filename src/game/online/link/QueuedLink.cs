using System.Threading;
using System.Threading.Tasks;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>
/// What both links share: calls run one after the other, away from the caller's thread, and fail when their time is up.
/// One that has failed while it waited for its turn is never sent.
/// </summary>
public abstract class QueuedLink : ILink
{
    protected static readonly Answer Unavailable = Answer.Refused(Refusal.Unavailable);

    static readonly TimeSpan lastWords = TimeSpan.FromSeconds(2);

    readonly Lock gate = new();
    Task last = Task.CompletedTask;
    volatile Account? player;

    public TimeSpan Patience { get; init; } = TimeSpan.FromSeconds(10);
    public Account? Player { get => player; protected set => player = value; }

    public abstract bool IsUp { get; }
    public abstract DateTime UtcNow { get; }

    public event Action<string, long, Json>? Changed;

    public Task<Answer> SignIn(string? key) => InTurn(async limit =>
    {
        var answer = await Send(nameof(SignIn), [key], limit);
        if (!answer.Ok)
            return answer;
        if (new DbSnapshot(answer.Value.Text).Read<Account>() is not { id: { } id, name: { Length: <= Lengths.Name } } account
            || !TreePath.IsKey(id) || key == null && !TreePath.IsKey(account.key ?? ""))
            return Unavailable;
        Player = account with { key = key ?? account.key };
        return answer;
    });

    public Task<Answer> Get(string path) => Call(nameof(Get), path);
    public Task<Answer> Top(string path, string property, int count) => Call(nameof(Top), path, property, count);
    public Task<Answer> Delete(string path) => Call(nameof(Delete), path);
    public Task<Answer> Watch(string path) => Call(nameof(Watch), path);
    public Task<Answer> Unwatch(string path) => Call(nameof(Unwatch), path);

    // Broken or oversized JSON would cost the connection.
    public Task<Answer> Set(string path, Json value) =>
        InTurn(limit => value.IsFitToSend ? Send(nameof(Set), [path, value], limit) : Task.FromResult(Answer.Refused(Refusal.Invalid)));

    public void SignOut()
    {
        Player = null;
        InTurn(async limit =>
        {
            Player = null; // a sign-in may have been under way
            await StartAnew().WaitAsync(limit);
            return Answer.Done();
        });
    }

    /// <summary>Waits until all calls made so far have been answered.</summary>
    public void Settle() => last.Wait();

    /// <summary>Gives the calls under way a moment, so that a score sent just before the end still arrives.</summary>
    public void Dispose()
    {
        last.Wait(lastWords);
        Close();
        GC.SuppressFinalize(this);
    }

    /// <summary>Makes one call, named as on the wire.</summary>
    protected abstract Task<Answer> Send(string call, object?[] arguments, CancellationToken limit);

    /// <summary>Gives up the session for one in which nobody is signed in.</summary>
    protected abstract Task StartAnew();

    protected abstract void Close();

    protected void Report(string path, long revision, Json state) => Changed?.Invoke(path, revision, state);

    protected Task<Answer> InTurn(Func<CancellationToken, Task<Answer>> call)
    {
        var limit = new CancellationTokenSource(Patience);
        lock (gate)
        {
            var before = last;
            var answer = Task.Run(async () =>
            {
                using (limit)
                {
                    await before;
                    try
                    {
                        return limit.IsCancellationRequested ? Unavailable : await call(limit.Token);
                    }
                    catch (OperationCanceledException)
                    {
                        return Unavailable;
                    }
                }
            });
            last = answer;
            return answer;
        }
    }

    Task<Answer> Call(string call, params object?[] arguments) => InTurn(limit => Send(call, arguments, limit));
}
