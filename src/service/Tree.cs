/*
 * Takes a Call from a Session to its answer. Rights are asked in two steps: Rights.For refuses
 * what no stored record could allow, before any transaction, and the test it returns is run once
 * the shelf has loaded the record. Paths that lie on no shelf go to AboveShelves, which puts a
 * branch together from the shelves beneath it.
 */
using System.Text.Json.Nodes;

namespace Quorvane.Service;

/// <summary>The tree of records: finds the shelf that a path leads to, asks the rights, and runs the call in one transaction.</summary>
sealed class Tree(IStore store, TimeProvider clock, Presence presence, bool hasOperator)
{
    readonly Shelf[] shelves =
    [
        new PlainShelf<Configuration>("GameConfig", hasMany: false),
        new PlainShelf<Backup>("BackupDatas", hasMany: true),
        new PlainShelf<Backup>("Backup", hasMany: true),
        new PeriodShelf(),
        new EntryShelf(),
        new GiftShelf(),
        new RoomShelf(presence),
    ];

    public async Task<Answer> Run(Call call)
    {
        if (Rights.For(call) is not { } allows)
            return Answer.Refused(Refusal.Denied);
        // The returned test isn't run for this verb: a matching row and a signed-in caller are
        // enough.
        if (call.Verb == Verb.Unwatch)
        {
            await presence.Unwatch(call.Session, call.Path.Text);
            return Answer.Done();
        }

        var now = clock.GetUtcNow();
        // Done before the call's own transaction begins, and with the same time that the call will
        // see.
        if (call.Path.IsAtOrBelow(Calendar.Folder))
            await Calendar.Keep(store, now, isRead: call.Verb == Verb.Get && call.Path.Text == Calendar.PeriodPath, hasOperator);
        try
        {
            return await (call.Writes ? store.Write(Work) : store.Read(Work));
        }
        catch (ShapeException)
        {
            // Other exceptions pass on to the session's Guard and become "unavailable".
            return Answer.Refused(Refusal.Invalid);
        }

        async Task<Answer> Work(Transaction db)
        {
            call = call with { Db = db, Now = now };
            if (Array.Find(shelves, shelf => call.Path.IsAtOrBelow(shelf.Path)) is not { } shelf)
                return allows(call) ? await AboveShelves(call) : Answer.Refused(Refusal.Denied);
            // Load must come before the test, which may look at the room or at whether the period
            // runs.
            call = await shelf.Load(call);
            return allows(call) ? await shelf.Run(call) : Answer.Refused(Refusal.Denied);
        }
    }

    // Only an administrator comes here: to a branch such as "Rank", or to where nothing can be stored.
    async Task<Answer> AboveShelves(Call call)
    {
        if (call.Verb is not (Verb.Get or Verb.Delete))
            return Answer.Refused(Refusal.Invalid);
        var branch = new JsonObject();
        foreach (var shelf in shelves)
        {
            var path = TreePath.Parse(shelf.Path)!;
            // The path is tested first, so shelves outside the branch are never run. For Delete,
            // this run is the deletion itself.
            if (!path.IsAtOrBelow(call.Path.Text) || (await shelf.Run(call with { Path = path })).Value.Text is not { } value)
                continue;
            var parent = branch;
            // Walks the keys between the branch and the shelf's last one: for a call on "Rank" and
            // a shelf at "Rank/Survival/Setup" that is "Survival", and the value goes in it under
            // "Setup".
            foreach (var key in path.Keys[call.Path.Keys.Length..^1])
                parent = (JsonObject)(parent[key] ??= new JsonObject());
            parent[path.Keys[^1]] = JsonNode.Parse(value);
        }
        return Answer.Done(branch.Count > 0 ? Shapes.Write(branch) : null);
    }
}
