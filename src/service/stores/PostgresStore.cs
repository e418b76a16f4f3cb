using System.Data.Common;
using Dapper;
using Npgsql;

namespace Quorvane.Service;

/// <summary>A database that several server processes share. They keep out of each other's way by locks on rows, and tell each other of changed rooms.</summary>
public sealed class PostgresStore : IStore
{
    const string Channel = "quorvane_rooms";

    // PostgreSQL takes 100 connections as it comes, and all processes must fit in.
    const int Connections = 20, WaitSeconds = 8;

    static readonly TimeSpan pauseBeforeListening = TimeSpan.FromSeconds(1);

    sealed class Writing(DbConnection connection, string process) : Transaction(connection)
    {
        protected override string Locking => " FOR UPDATE";

        public override Task Lock(SharedLock name) => Execute("SELECT pg_advisory_xact_lock(@name)", new { name = (long)name });
        protected override Task Announce(string room) => Execute("SELECT pg_notify(@Channel, @notice)", new { Channel, notice = $"{process} {room}" });
    }

    readonly string process = Guid.NewGuid().ToString("N");
    readonly NpgsqlDataSource source;
    readonly CancellationTokenSource ending = new();

    /// <summary>Connects, and makes or migrates the tables.</summary>
    public PostgresStore(string connectionString)
    {
        var settings = new NpgsqlConnectionStringBuilder
        {
            MaxPoolSize = Connections, Timeout = WaitSeconds, CommandTimeout = WaitSeconds, KeepAlive = WaitSeconds, MaxAutoPrepare = 64,
            GssEncryptionMode = GssEncryptionMode.Disable,
        };
        var given = new NpgsqlConnectionStringBuilder(connectionString);
        foreach (var key in given.Keys)
            settings[key] = given[key];
        source = NpgsqlDataSource.Create(settings);
        try
        {
            Task.Run(() => ((IStore)this).Write(Schema.Migrate)).GetAwaiter().GetResult();
        }
        catch
        {
            Dispose();
            throw;
        }
        _ = Task.Run(Listen);
    }

    public event Action<string>? RoomChangedElsewhere;

    async Task<T> IStore.Read<T>(Func<Transaction, Task<T>> work)
    {
        await using var connection = await source.OpenConnectionAsync();
        return await work(new Transaction(connection));
    }

    async Task<T> IStore.Write<T>(Func<Transaction, Task<T>> work)
    {
        await using var connection = await source.OpenConnectionAsync();
        await using var transaction = await connection.BeginTransactionAsync();
        var db = new Writing(connection, process);
        var isCommitted = false;
        try
        {
            // A process that hangs in the middle of its work must not keep its locks from the others.
            await db.Execute($"SET LOCAL idle_in_transaction_session_timeout = '{WaitSeconds}s'");
            var result = await work(db);
            await transaction.CommitAsync();
            isCommitted = true;
            return result;
        }
        finally
        {
            db.End(isCommitted);
        }
    }

    public void Dispose()
    {
        ending.Cancel();
        source.Dispose();
    }

    async Task Listen()
    {
        while (!ending.IsCancellationRequested)
        {
            try
            {
                await using var connection = await source.OpenConnectionAsync(ending.Token);
                connection.Notification += (_, notice) => Hear(notice.Payload);
                await connection.ExecuteAsync("LISTEN " + Channel);
                while (true)
                    await connection.WaitAsync(ending.Token);
            }
            catch (Exception e) when (e is DbException or TimeoutException or OperationCanceledException or InvalidOperationException)
            {
                // The sweep tells of the outage, and finds what is missed meanwhile.
                await Task.Delay(pauseBeforeListening);
            }
        }
    }

    void Hear(string notice)
    {
        if (notice.Split(' ') is [var from, var room] && from != process)
            RoomChangedElsewhere?.Invoke(room);
    }
}
