using System.Text.Json.Nodes;

namespace Quorvane.Service;

/// <summary>
/// Where the records of one kind stand: one alone at the shelf's path, or many, each under its key. A shelf reads, writes and removes whole records;
/// paths inside a record and the shelf as a whole are worked out here. The rights have been asked by then.
/// </summary>
abstract class Shelf(string path, bool hasMany)
{
    readonly int depth = path.Split('/').Length + (hasMany ? 1 : 0);

    public string Path => path;

    /// <summary>Adds what the rights need to know, and takes the locks of a write.</summary>
    public virtual Task<Call> Load(Call call) => Task.FromResult(call);

    public virtual async Task<Answer> Run(Call call)
    {
        if (call.Path.Keys.Length < depth)
            return await RunOnAll(call);
        var (key, inside) = (call.Path.Keys[depth - 1], call.Path.Keys[depth..]);
        switch (call.Verb)
        {
            case Verb.Get:
                return Answer.Done(Inside(await Read(call, key), inside));
            case Verb.Set:
                await Write(call, key, inside.Length == 0 ? call.Value : Patch(await Read(call, key), inside, Shapes.Check<JsonNode>(call.Value)));
                return Answer.Done();
            case Verb.Delete when inside.Length == 0:
                await Remove(call, key);
                return Answer.Done();
            case Verb.Delete:
                if (await Read(call, key) is { } record && Inside(record, inside) != null)
                    await Write(call, key, Patch(record, inside, null));
                return Answer.Done();
            default:
                return Answer.Refused(Refusal.Invalid);
        }
    }

    protected abstract Task<string?> Read(Call call, string key);

    /// <exception cref="ShapeException">It is no record for this shelf.</exception>
    protected abstract Task Write(Call call, string key, string? json);

    protected abstract Task Remove(Call call, string key);

    /// <summary>Of a shelf that has many.</summary>
    protected virtual Task<IEnumerable<string>> Keys(Transaction db) => throw new NotSupportedException();

    async Task<Answer> RunOnAll(Call call)
    {
        if (call.Verb is not (Verb.Get or Verb.Delete))
            return Answer.Refused(Refusal.Invalid);
        var records = new List<(string, string)>();
        foreach (var key in await Keys(call.Db))
        {
            if (call.Verb == Verb.Delete)
                await Remove(call, key);
            else if (await Read(call, key) is { } record)
                records.Add((key, record));
        }
        return Answer.Done(Shapes.Join(records));
    }

    static string? Inside(string? record, string[] keys) =>
        record == null || keys.Length == 0 ? record : Descend(JsonNode.Parse(record), keys) is { } node ? Shapes.Write(node) : null;

    static string Patch(string? record, string[] keys, JsonNode? value)
    {
        var whole = JsonNode.Parse(record ?? "{}");
        var parent = Descend(whole, keys[..^1]) as JsonObject ?? throw new ShapeException();
        if (value == null)
            parent.Remove(keys[^1]);
        else
            parent[keys[^1]] = value;
        try
        {
            return Shapes.Write(whole);
        }
        catch (InvalidOperationException)
        {
            throw new ShapeException(); // a broken text in the value shows only now
        }
    }

    static JsonNode? Descend(JsonNode? node, string[] keys) => keys.Aggregate(node, (parent, key) => (parent as JsonObject)?[key]);
}
