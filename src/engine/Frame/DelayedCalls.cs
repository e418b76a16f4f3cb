/*
 * Add puts a record both into a queue sorted by due time and into a chain on its owner, where
 * Waits and Cancel find it. Run takes due records from the queue and calls them. Cancelling only
 * clears a record's owner; the record stays queued until it is due, and Run then makes it spare.
 */
namespace Quorvane.Engine;

/// <summary>Calls of methods at a later game time, due ones by time and then by order of scheduling.</summary>
static class DelayedCalls
{
    static readonly PriorityQueue<DelayRecord, (double Due, long Since)> waiting = new();
    static readonly Stack<DelayRecord> spare = new();
    static readonly List<(DelayRecord Record, (double, long) Key)> later = [];
    static long since;

    public static void Add(Component owner, string method, float seconds, float every)
    {
        if (owner.Gone)
            return;
        if (owner.Kind.Method(method) is not { } call)
        {
            Log.Error($"{owner} has no method {method} to call later");
            return;
        }
        if (!spare.TryPop(out var record))
            record = new DelayRecord();
        record.Owner = owner;
        record.Method = method;
        record.Call = call;
        // A negative delay counts as none.
        record.Due = Time.Exact + Math.Max(0, seconds);
        record.Every = every;
        record.AddedIn = Time.Frame;
        record.Next = owner.Delays;
        owner.Delays = record;
        waiting.Enqueue(record, (record.Due, ++since));
    }

    public static bool Waits(Component owner, string method)
    {
        for (var at = owner.Delays; at != null; at = at.Next)
            if (at.Method == method)
                return true;
        return false;
    }

    /// <summary>
    /// Without a method name all of the owner's calls go. The chain is rebuilt from those kept, in
    /// their old order.
    /// </summary>
    public static void Cancel(Component owner, string? method)
    {
        DelayRecord? kept = null, last = null;
        for (var at = owner.Delays; at != null;)
        {
            var next = at.Next;
            at.Next = null;
            if (method != null && at.Method != method)
            {
                if (last == null)
                    kept = at;
                else
                    last.Next = at;
                last = at;
            }
            else
                at.Owner = null;
            at = next;
        }
        owner.Delays = kept;
    }

    public static void Run()
    {
        if (Time.Scale <= 0)
            return;
        while (waiting.TryPeek(out var record, out var key) && key.Due <= Time.Exact + Time.Tolerance)
        {
            waiting.Dequeue();
            var owner = record.Owner;
            if (owner == null)
            {
                spare.Push(record);
                continue;
            }
            // What was scheduled in this frame waits for the next, under its old key. Otherwise a
            // method that schedules itself without delay would keep this loop going for ever.
            if (record.AddedIn >= Time.Frame)
            {
                later.Add((record, key));
                continue;
            }
            var call = record.Call;
            if (record.Every > 0)
            {
                // Counted from the due time, not the clock, so lateness doesn't add up: due at
                // 1.0, every 0.5 and called at 1.01, it comes next at 1.5. The new AddedIn allows
                // one call a frame. Queued before the call, it can be cancelled from within.
                record.Due += record.Every;
                record.AddedIn = Time.Frame;
                waiting.Enqueue(record, (record.Due, ++since));
            }
            else
            {
                // Unlinked before the call, so the method may schedule itself anew, even with this
                // same record; owner and call were copied for that.
                Unlink(record);
                spare.Push(record);
            }
            try
            {
                call(owner);
            }
            catch (Exception e)
            {
                Log.Failure(owner, "a delayed call", e);
            }
        }
        // Put back only after the loop, which would otherwise meet them again at once.
        foreach (var (record, key) in later)
            waiting.Enqueue(record, key);
        later.Clear();
    }

    public static void Clear()
    {
        waiting.Clear();
        later.Clear();
    }

    static void Unlink(DelayRecord record)
    {
        var owner = record.Owner!;
        record.Owner = null;
        if (owner.Delays == record)
            owner.Delays = record.Next;
        else
            for (var at = owner.Delays; at != null; at = at.Next)
            {
                if (at.Next != record)
                    continue;
                at.Next = record.Next;
                break;
            }
        record.Next = null;
    }
}
