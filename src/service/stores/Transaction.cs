using System.Data.Common;
using Dapper;

namespace Quorvane.Service;

/// <summary>All that the service asks of a database, within one piece of work. The SQL is the same for both; they differ in how they lock.</summary>
partial class Transaction(DbConnection connection)
{
    Action? committed, failed;

    /// <summary>Ends a query whose rows nobody else may change until this work is over.</summary>
    protected virtual string Locking => "";

    /// <summary>Waits until no other work holds the lock, and holds it to the end.</summary>
    public virtual Task Lock(SharedLock name) => Task.CompletedTask;

    public void AfterCommit(Action action) => committed += action;
    public void AfterFailure(Action action) => failed += action;

    /// <summary>For the store: what was written is durable, or gone.</summary>
    public void End(bool isCommitted) => (isCommitted ? committed : failed)?.Invoke();

    public Task<int> Execute(string sql, object? values = null) => connection.ExecuteAsync(sql, values);
    public Task<int> Version() => One<int>("SELECT COUNT(*) FROM migrations");

    public Task<int> AddAccount(string id, string name, string hash) => Execute("INSERT INTO accounts VALUES (@id, @name, @hash)", new { id, name, hash });

    public async Task<Account?> FindAccount(string hash) =>
        await One<(string? Id, string Name)>("SELECT id, name FROM accounts WHERE key_hash = @hash", new { hash }) is ({ } id, var name)
            ? new(id, name, null) : null;

    public Task<string?> Record(string path) => One<string>("SELECT value FROM records WHERE path = @path", new { path });
    public Task<IEnumerable<string>> PathsBelow(string path) =>
        All<string>("SELECT path FROM records WHERE path LIKE @like ORDER BY path", new { like = path + "/%" });
    public Task RemoveRecord(string path) => Execute("DELETE FROM records WHERE path = @path", new { path });

    public Task PutRecord(string path, string value) =>
        Execute("INSERT INTO records VALUES (@path, @value) ON CONFLICT (path) DO UPDATE SET value = @value", new { path, value });

    /// <summary>Tells the other processes, when the work is committed.</summary>
    protected virtual Task Announce(string room) => Task.CompletedTask;

    Task<T?> One<T>(string sql, object? values = null) => connection.QueryFirstOrDefaultAsync<T>(sql, values);
    Task<IEnumerable<T>> All<T>(string sql, object? values = null) => connection.QueryAsync<T>(sql, values);
}
