/*
 * Keeps each record as JSON text under its path in the records table, once it has passed the check
 * against T.
 */
namespace Quorvane.Service;

/// <summary>Records with no rules but their shape, stored as they were sent.</summary>
sealed class PlainShelf<T>(string path, bool hasMany) : Shelf(path, hasMany) where T : IShape
{
    readonly bool hasMany = hasMany;

    protected override Task<string?> Read(Call call, string key) => call.Db.Record(PathOf(key));

    protected override Task Write(Call call, string key, string? json)
    {
        // Called only for its exception; the text is stored as sent.
        Shapes.Check<T>(json);
        return call.Db.PutRecord(PathOf(key), json!);
    }

    protected override Task Remove(Call call, string key) => call.Db.RemoveRecord(PathOf(key));
    /// <summary>
    /// Cuts off the shelf's path and the slash: below "a/b", "a/b/c" gives "c".
    /// </summary>
    protected override async Task<IEnumerable<string>> Keys(Transaction db) => (await db.PathsBelow(Path)).Select(path => path[(Path.Length + 1)..]);

    string PathOf(string key) => hasMany ? $"{Path}/{key}" : Path;
}
