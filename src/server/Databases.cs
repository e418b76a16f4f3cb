/*
 * Chooses the store by the look of one string: a PostgreSQL connection string gives a
 * PostgresStore, anything else is a file path for SQLite.
 */
using System.IO;
using System.Text.RegularExpressions;

namespace Quorvane.Server;

/// <summary>Opens the database that the operator names.</summary>
static partial class Databases
{
    public const string Variable = "QUORVANE_DATABASE";

    const string WrongString = "The PostgreSQL connection string can't be read; it looks like Host=127.0.0.1;Database=quorvane;Username=NAME;Password=SECRET";

    /// <exception cref="FormatException">A connection string is wrong; the message doesn't repeat it, since it may hold a password.</exception>
    public static IStore Open(string? named)
    {
        // Only null falls back to the variable; an empty argument goes straight to the default
        // file.
        named ??= Environment.GetEnvironmentVariable(Variable);
        if (string.IsNullOrEmpty(named))
        {
            var data = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
            named = Path.Combine(data, "Quorvane", "quorvane.db");
        }
        else if (ConnectionString().IsMatch(named))
        {
            try
            {
                return new PostgresStore(named);
            }
            catch (ArgumentException)
            {
                throw new FormatException(WrongString);
            }
        }
        var file = Path.GetFullPath(named);
        // The full path gives even a bare file name a folder, and SQLite wouldn't create a missing
        // one.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        return new SqliteStore(file);
    }

    [GeneratedRegex(@"^postgres(ql)?://|(^|[; ])(host|server|database|username|password) *=", RegexOptions.IgnoreCase)]
    private static partial Regex ConnectionString();
}
