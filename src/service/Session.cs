/*
 * Holds the state of one connection and passes its calls to the Tree. Every public call goes
 * through InTurn, which lets one run at a time and turns a failure into an answer, so Caller and
 * closed change only within a turn. Reports don't take a turn and can arrive while a call runs.
 */
namespace Quorvane.Service;

/// <summary>One connection to the service: who is signed in on it, and its calls, which run one at a time and never throw.</summary>
public sealed class Session
{
    readonly OnlineService service;
    readonly Action<string, long, Json>? changed;
    readonly SemaphoreSlim turn = new(1);
    bool closed;

    internal Session(OnlineService service, Action<string, long, Json>? changed, Account? caller) =>
        (this.service, this.changed, Caller) = (service, changed, caller);

    public Account? Caller { get; private set; }

    /// <summary>Kept by <see cref="Watchers"/>, under its lock.</summary>
    internal List<RoomWatch> Watches { get; } = [];

    public Task<Answer> SignIn(string? key) => InTurn(async () =>
    {
        // No key makes a new account, and an unknown key finds none. A refusal leaves the earlier
        // Caller signed in.
        if ((key == null ? await service.Accounts.Create() : await service.Accounts.Find(key)) is not { } account)
            return Answer.Refused(Refusal.Denied) with { GuessedWrong = true };
        // Watches go while Caller still names the old account; signing in to the same account
        // again keeps them.
        if (account.id != Caller?.id)
            await service.Presence.Unwatch(this, null);
        // The session forgets the key, but the answer is written from the full account: only a
        // hash is stored, so a new player learns the key here or not at all.
        Caller = account with { key = null };
        return Answer.Done(Shapes.Write(account));
    });

    public Task<Answer> Get(string? path) => Run(Verb.Get, path);
    public Task<Answer> Top(string? path, string? property, int count) => Run(Verb.Top, path, default, property, count);
    public Task<Answer> Set(string? path, Json value) => Run(Verb.Set, path, value);
    public Task<Answer> Delete(string? path) => Run(Verb.Delete, path);
    public Task<Answer> Watch(string? path) => Run(Verb.Watch, path);
    public Task<Answer> Unwatch(string? path) => Run(Verb.Unwatch, path);

    /// <summary>The connection is gone. Its player keeps the seat for a while, to come back to.</summary>
    public Task Close() => InTurn(async () =>
    {
        // Calls still waiting for their turn will find this set and be answered as unavailable.
        closed = true;
        await service.Presence.Unwatch(this, null);
        return Answer.Done();
    });

    internal void Report(string room, long revision, string? state) => changed?.Invoke(Room.PathOf(room), revision, new Json(state));

    async Task<Answer> Run(Verb verb, string? text, Json value = default, string? property = null, int count = 0)
    {
        var path = TreePath.Parse(text);
        var answer = await InTurn(() => path == null
            ? Task.FromResult(Answer.Refused(Refusal.Invalid))
            : service.Tree.Run(new Call(this, verb, path) { Value = value.Text, Property = property, Count = count }));
        return answer.Path == null ? answer with { Path = path?.Text } : answer;
    }

    async Task<Answer> InTurn(Func<Task<Answer>> call)
    {
        // Stays the answer if the session is closed or the call throws. Guard catches what the
        // call throws, so Release is reached without a finally, provided that onFailure doesn't
        // throw.
        var answer = Answer.Refused(Refusal.Unavailable);
        await turn.WaitAsync();
        if (!closed)
            await service.Guard(async () => answer = await call());
        turn.Release();
        return answer;
    }
}
