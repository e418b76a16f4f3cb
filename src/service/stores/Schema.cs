/*
 * Builds the database and brings an older one up to date by running numbered steps in order.
 * Migrate records each finished step in the migrations table, so the number of rows there is also
 * the index of the next step to run. Both stores call it from their constructors as one piece of
 * writing work, so a step that fails undoes the whole migration.
 */
using System.IO;

namespace Quorvane.Service;

/// <summary>The tables, in SQL that both databases speak. A change is one more step at the end; times are milliseconds since 1970.</summary>
static class Schema
{
    /// <summary>
    /// A step is known only by its position, so inserting, removing or reordering steps would make
    /// existing databases skip or repeat some. Several inserts elsewhere name no columns, so a new
    /// column in such a table needs a change there too; the insert into rooms names its columns.
    /// </summary>
    static readonly Func<Transaction, Task>[] steps =
    [
        db => db.Execute("""
            CREATE TABLE accounts (id TEXT PRIMARY KEY, name TEXT NOT NULL, key_hash TEXT NOT NULL UNIQUE);
            CREATE TABLE records (path TEXT PRIMARY KEY, value TEXT NOT NULL);
            CREATE TABLE tournament (one INTEGER PRIMARY KEY, value TEXT NOT NULL, read_as_ended BIGINT);
            CREATE TABLE entries (id TEXT PRIMARY KEY, killed INTEGER NOT NULL, gold INTEGER NOT NULL, value TEXT NOT NULL);
            CREATE INDEX entries_by_rank ON entries (killed DESC, gold);
            CREATE TABLE gifts (code TEXT PRIMARY KEY, taken BIGINT NOT NULL, value TEXT NOT NULL);
            CREATE TABLE receivers (code TEXT NOT NULL, player TEXT NOT NULL, PRIMARY KEY (code, player));
            CREATE TABLE rooms (
                id TEXT PRIMARY KEY, size INTEGER NOT NULL, taken INTEGER NOT NULL, started BOOLEAN NOT NULL,
                opened BIGINT NOT NULL, revision BIGINT NOT NULL, value TEXT NOT NULL);
            CREATE INDEX rooms_waiting ON rooms (size, taken DESC, opened) WHERE NOT started;
            CREATE TABLE members (player TEXT PRIMARY KEY, room TEXT NOT NULL, seen BIGINT NOT NULL);
            CREATE TABLE watches (room TEXT NOT NULL, player TEXT NOT NULL, id TEXT NOT NULL, process TEXT NOT NULL, PRIMARY KEY (room, player, id));
            CREATE TABLE processes (id TEXT PRIMARY KEY, seen BIGINT NOT NULL);
            """),
        db => db.PutRecord("GameConfig", Shapes.Write(Configuration.First)),
        db => db.Execute("ALTER TABLE rooms ADD COLUMN idle_since BIGINT NOT NULL DEFAULT 0"),
        db => db.Execute("""
            ALTER TABLE rooms ADD COLUMN missing TEXT NOT NULL DEFAULT '';
            ALTER TABLE rooms ADD COLUMN abandoned BIGINT;
            CREATE INDEX rooms_abandoned ON rooms (abandoned) WHERE abandoned IS NOT NULL;
            """),
        db => db.Execute("ALTER TABLE rooms ADD COLUMN had_idle_master BOOLEAN NOT NULL DEFAULT FALSE"),
    ];

    /// <summary>Takes the steps that the database hasn't had, and says how many there were.</summary>
    public static async Task<int> Migrate(Transaction db)
    {
        // Taken before counting: of two processes that start together, the second waits here and
        // then finds the first one's steps done.
        await db.Lock(SharedLock.Schema);
        await db.Execute("CREATE TABLE IF NOT EXISTS migrations (step INTEGER PRIMARY KEY)");
        var done = await db.Version();
        if (done > steps.Length)
            throw new InvalidDataException("The database was made by a newer version of the service");
        // With 3 steps recorded out of 5, this runs indexes 3 and 4, and 2 is returned.
        for (var step = done; step < steps.Length; step++)
        {
            await steps[step](db);
            await db.Execute("INSERT INTO migrations VALUES (@step)", new { step });
        }
        return steps.Length - done;
    }
}
