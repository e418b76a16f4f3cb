namespace Quorvane.Service;

/// <summary>Accounts, records and rooms on one store. Any number of these, in any number of processes, may share a database.</summary>
public sealed class OnlineService : IDisposable
{
    /// <summary>How often its owner should call <see cref="Sweep"/>.</summary>
    public static readonly TimeSpan SweepEvery = TimeSpan.FromSeconds(1);

    readonly IStore store;
    readonly Action<Exception> onFailure;

    /// <param name="administratorKey">Without one there is no administrator.</param>
    /// <param name="onFailure">Hears what the callers only learn as "unavailable".</param>
    /// <param name="hasOperator">False for the one inside a game, which looks after itself.</param>
    public OnlineService(IStore store, TimeProvider clock, string? administratorKey, Action<Exception> onFailure, bool hasOperator = true)
    {
        (this.store, this.onFailure) = (store, onFailure);
        Accounts = new Accounts(store, administratorKey);
        Presence = new Presence(store, clock);
        Tree = new Tree(store, clock, Presence, hasOperator);
        store.RoomChangedElsewhere += room => _ = Guard(() => Presence.Refresh(room));
    }

    /// <summary>False while a sweep would find nothing to do, provided that no other process uses the database.</summary>
    public bool NeedsSweeps => Presence.MayHaveRooms;

    internal Accounts Accounts { get; }
    internal Presence Presence { get; }
    internal Tree Tree { get; }

    /// <summary>A new connection, with nobody signed in. Its reports come on any thread and must not wait.</summary>
    public Session Connect(Action<string, long, Json>? changed = null) => new(this, changed, null);

    /// <summary>A connection for whoever holds the database itself, and so needs no key.</summary>
    public Session ConnectAsOperator() => new(this, null, Accounts.Administrator);

    /// <summary>Takes the members who stay away out of their rooms, replaces idle masters, and catches up with what other processes have changed.</summary>
    public Task Sweep() => Guard(Presence.Sweep);

    public Task<bool> IsHealthy() => Guard(() => store.Read(db => db.Version()));

    public void Dispose() => store.Dispose();

    /// <summary>Whether the work came to its end.</summary>
    internal async Task<bool> Guard(Func<Task> work)
    {
        try
        {
            await work();
            return true;
        }
        catch (Exception e)
        {
            if (e is not ObjectDisposedException)
                onFailure(e);
            return false;
        }
    }
}
