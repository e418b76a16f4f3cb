using System.Collections.Concurrent;
using Dapper;
using Microsoft.Data.Sqlite;

namespace Quorvane.Service;

/// <summary>
/// A database in one file, or in memory. One thread writes: it takes all the work that is waiting and commits it together,
/// since waiting for the disk costs far more than the work. Readers have connections of their own and wait for nobody.
/// </summary>
public sealed class SqliteStore : IStore
{
    const int LargestBatch = 256, BusySeconds = 5;

    sealed record Job(Func<Transaction, Task> Work, TaskCompletionSource Done);

    readonly string? file;
    readonly SqliteConnection writer;
    readonly ConcurrentBag<SqliteConnection> readers = [];
    readonly BlockingCollection<Job> jobs = [];
    readonly Thread thread;

    /// <summary>Opens the file, and makes or migrates its tables; without a file, all is kept in memory.</summary>
    public SqliteStore(string? file)
    {
        this.file = file;
        writer = Connect();
        thread = new Thread(WriteLoop) { IsBackground = true, Name = "Database writer" };
        thread.Start();
        try
        {
            writer.Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; PRAGMA cache_size = -32000");
            ((IStore)this).Write(Schema.Migrate).GetAwaiter().GetResult();
        }
        catch
        {
            Dispose();
            throw;
        }
    }

    // A file has one server; what the operator changes beside it is found by the sweep.
    event Action<string>? IStore.RoomChangedElsewhere { add { } remove { } }

    async Task<T> IStore.Read<T>(Func<Transaction, Task<T>> work)
    {
        if (file == null)
            return await ((IStore)this).Write(work);
        ObjectDisposedException.ThrowIf(jobs.IsAddingCompleted, this);
        var reader = readers.TryTake(out var idle) ? idle : Connect();
        try
        {
            return await work(new Transaction(reader));
        }
        finally
        {
            readers.Add(reader);
        }
    }

    async Task<T> IStore.Write<T>(Func<Transaction, Task<T>> work)
    {
        T result = default!;
        var job = new Job(async db => result = await work(db), new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously));
        lock (jobs)
        {
            ObjectDisposedException.ThrowIf(jobs.IsAddingCompleted, this);
            jobs.Add(job);
        }
        await job.Done.Task.ConfigureAwait(false);
        return result;
    }

    /// <summary>Finishes the work that is waiting.</summary>
    public void Dispose()
    {
        lock (jobs)
            jobs.CompleteAdding();
        thread.Join();
        while (readers.TryTake(out var reader))
            reader.Dispose();
        writer.Dispose();
    }

    SqliteConnection Connect()
    {
        var settings = new SqliteConnectionStringBuilder { DataSource = file ?? ":memory:", Pooling = false, DefaultTimeout = BusySeconds };
        var connection = new SqliteConnection(settings.ConnectionString);
        connection.Open();
        return connection;
    }

    void WriteLoop()
    {
        foreach (var first in jobs.GetConsumingEnumerable())
        {
            List<Job> batch = [first];
            while (batch.Count < LargestBatch && jobs.TryTake(out var next))
                batch.Add(next);
            Commit(batch);
        }
    }

    void Commit(List<Job> batch)
    {
        var transactions = batch.ConvertAll(_ => new Transaction(writer));
        var failures = new Exception?[batch.Count];
        try
        {
            using var all = writer.BeginTransaction();
            for (var i = 0; i < batch.Count; i++)
                failures[i] = Try(batch[i], transactions[i], all);
            all.Commit();
        }
        catch (Exception e)
        {
            Array.Fill(failures, e);
        }

        for (var i = 0; i < batch.Count; i++)
        {
            transactions[i].End(failures[i] == null);
            if (failures[i] is { } failure)
                batch[i].Done.SetException(failure);
            else
                batch[i].Done.SetResult();
        }
    }

    // One job's failure undoes only that job.
    static Exception? Try(Job job, Transaction db, SqliteTransaction all)
    {
        const string Mark = "job";
        all.Save(Mark);
        Exception? failure = null;
        try
        {
            job.Work(db).GetAwaiter().GetResult();
        }
        catch (Exception e)
        {
            failure = e;
            all.Rollback(Mark);
        }
        all.Release(Mark);
        return failure;
    }
}
