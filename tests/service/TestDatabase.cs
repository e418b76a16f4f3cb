/*
 * Gives each test a database of its own and removes it afterwards, on either of two engines. The
 * constructor makes a temporary folder or a fresh schema, Open hands out a store on it, and
 * Dispose deletes whichever was made. Only one of the two private fields is set, and a null check
 * on it picks the engine in the other methods.
 */
using System.IO;
using System.Reflection;
using Dapper;
using Npgsql;
using Quorvane.Service;
using Xunit.Sdk;

namespace Quorvane.Tests.Service;

/// <summary>An empty database for one test: a file, or a schema of the PostgreSQL that the environment names.</summary>
sealed class TestDatabase : IDisposable
{
    public const string Sqlite = "SQLite", Postgres = "PostgreSQL", Variable = "QUORVANE_TEST_POSTGRES";

    public static readonly string? Server = Environment.GetEnvironmentVariable(Variable);

    readonly string? folder, schema;

    public TestDatabase(string kind)
    {
        if (kind == Sqlite)
        {
            folder = Directory.CreateTempSubdirectory().FullName;
            Name = Path.Combine(folder, "test.db");
            return;
        }
        // The GUID keeps tests on one server apart, and Search Path sends unqualified table names
        // to this schema. Name must be set before Execute, which connects by it.
        schema = $"test_{Guid.NewGuid():N}";
        Name = $"{Server};Search Path={schema};Application Name={schema}";
        Execute($"CREATE SCHEMA {schema}");
    }

    /// <summary>As the server's --database takes it.</summary>
    public string Name { get; }

    public IStore Open() => schema == null ? new SqliteStore(Name) : new PostgresStore(Name);

    /// <summary>Runs SQL behind the service's back.</summary>
    public void Execute(string sql)
    {
        using System.Data.Common.DbConnection connection = schema == null
            ? new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={Name};Pooling=false")
            : new NpgsqlConnection(Name + ";Pooling=false;GSS Encryption Mode=Disable");
        connection.Execute(sql);
    }

    public void Dispose()
    {
        if (folder != null)
            Directory.Delete(folder, true);
        else
            Execute($"DROP SCHEMA {schema} CASCADE");
    }
}

sealed class OnSqliteAttribute : DataAttribute
{
    public override IEnumerable<object[]> GetData(MethodInfo test) => [[TestDatabase.Sqlite]];
}

sealed class OnPostgresAttribute : DataAttribute
{
    /// <summary>
    /// Skip is settled when the attribute is built, so a theory without a server is reported as
    /// skipped, not failed.
    /// </summary>
    public OnPostgresAttribute() =>
        Skip = string.IsNullOrEmpty(TestDatabase.Server) ? $"No PostgreSQL is named by {TestDatabase.Variable}; .ci/postgres ./test starts one" : null;

    public override IEnumerable<object[]> GetData(MethodInfo test) => [[TestDatabase.Postgres]];
}
