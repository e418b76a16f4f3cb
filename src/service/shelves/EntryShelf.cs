/*
 * Serves the tournament's entries by key through the base class, and answers Top itself with the
 * best of them. Load first notes for writes whether the period runs.
 */
namespace Quorvane.Service;

/// <summary>The tournament's list: the latest run of each player.</summary>
sealed class EntryShelf() : Shelf(Calendar.Folder + "/PlayerDatas", hasMany: true)
{
    const int LongestTop = 50;

    /// <summary>
    /// Without a stored period the comparison with true gives false, so it counts as not running.
    /// </summary>
    public override async Task<Call> Load(Call call) =>
        call.Writes ? call with { PeriodRuns = (await call.Db.Period()).Period?.Runs(call.Now) == true } : call;

    public override async Task<Answer> Run(Call call)
    {
        if (call.Verb != Verb.Top || call.Path.Text != Path)
            return await base.Run(call);
        Shapes.Require(call.Count > 0 && call.Property == nameof(Entry.countKilled));
        // A player who asks for 200 gets at most 50, an administrator up to 200.
        return Answer.Done(Shapes.Join(await call.Db.BestEntries(call.IsAdministrator ? call.Count : Math.Min(call.Count, LongestTop))));
    }

    protected override Task<string?> Read(Call call, string key) => call.Db.Entry(key);
    protected override Task Write(Call call, string key, string? json) => call.Db.PutEntry(Shapes.Check<Entry>(json) with { id = key });
    protected override Task Remove(Call call, string key) => call.Db.RemoveEntry(key);
    protected override Task<IEnumerable<string>> Keys(Transaction db) => db.EntryIds();
}
