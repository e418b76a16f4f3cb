/*
 * Stores the tournament's period and its ranked entries. The period is a single row under key 1,
 * together with the time its end was noted, while entries has a row for each id. The two are
 * independent: replacing or removing the period leaves the entries, which RemoveEntries clears.
 */
namespace Quorvane.Service;

partial class Transaction
{
    public async Task<(Period? Period, DateTimeOffset? ReadAsEnded)> Period()
    {
        // Without a row both values are null, the same as for no period and no noted end.
        var (value, readAsEnded) = await One<(string?, long?)>("SELECT value, read_as_ended FROM tournament");
        return (value == null ? null : Shapes.Read<Period>(value), readAsEnded is { } time ? DateTimeOffset.FromUnixTimeMilliseconds(time) : null);
    }

    /// <summary>
    /// A new period also clears the noted end, which belonged to the one before.
    /// </summary>
    public Task PutPeriod(Period period) => Execute(
        "INSERT INTO tournament VALUES (1, @value, NULL) ON CONFLICT (one) DO UPDATE SET value = @value, read_as_ended = NULL",
        new { value = Shapes.Write(period) });

    /// <summary>
    /// Null clears the note; without a period there is no row, and nothing happens.
    /// </summary>
    public Task NotePeriodEnd(DateTimeOffset? at) => Execute("UPDATE tournament SET read_as_ended = @at", new { at = at?.ToUnixTimeMilliseconds() });
    public Task RemovePeriod() => Execute("DELETE FROM tournament");

    public Task<string?> Entry(string id) => One<string>("SELECT value FROM entries WHERE id = @id", new { id });
    public Task<IEnumerable<string>> EntryIds() => All<string>("SELECT id FROM entries ORDER BY id");
    public Task RemoveEntry(string id) => Execute("DELETE FROM entries WHERE id = @id", new { id });
    public Task RemoveEntries() => Execute("DELETE FROM entries");

    /// <summary>Of equal kills, less gold ranks higher, as in the game's list.</summary>
    public Task<IEnumerable<(string, string)>> BestEntries(int count) =>
        All<(string, string)>("SELECT id, value FROM entries ORDER BY killed DESC, gold LIMIT @count", new { count });

    /// <summary>
    /// Kills and gold stand in columns beside the full record so that BestEntries can sort by them.
    /// </summary>
    public Task PutEntry(Entry entry) => Execute(
        "INSERT INTO entries VALUES (@id, @killed, @gold, @value) ON CONFLICT (id) DO UPDATE SET killed = @killed, gold = @gold, value = @value",
        new { entry.id, killed = entry.countKilled, gold = entry.goldCollected, value = Shapes.Write(entry) });
}
