/*
 * Start runs a routine's first step at once; later steps come from Run, or from RunFrameEnd for
 * those that wait for the frame's end. Step moves the iterator on and notes what it waits for
 * next. Stop only ends a routine and takes it off its owner's chain; its record stays in the
 * running list until a later pass hands it to Forget, which leaves a hole. Holes are closed after
 * the pass at the frame's end, so places hold still during a pass.
 */
namespace Quorvane.Engine;

/// <summary>All running routines, in the order in which they were started. Ended records are used again.</summary>
static class Routines
{
    static readonly List<RoutineRecord?> running = [];
    static readonly Stack<RoutineRecord> spare = new();
    static int holes;
    /// <summary>
    /// True during the pass at the frame's end; Step notes it for waits that begin there.
    /// </summary>
    static bool frameEnding;

    public static Routine Start(Component owner, IEnumerable<Wait> steps)
    {
        if (owner.Gone || !owner.Object.ActiveInTree)
            return default;
        if (!spare.TryPop(out var record))
            record = new RoutineRecord();
        // Raised here and again in Forget, so handles from an earlier use no longer match.
        record.Life++;
        record.Owner = owner;
        record.Steps = steps.GetEnumerator();
        record.Next = owner.Routines;
        owner.Routines = record;
        // Listed before its first step, so routines started within that step come after it.
        running.Add(record);
        var handle = new Routine(record);
        Step(record, running.Count - 1);
        return handle;
    }

    public static void StopAll(Component owner)
    {
        // Stop takes the head off the chain even if it is in the middle of a step, so the loop
        // moves on.
        while (owner.Routines != null)
            Stop(owner.Routines);
    }

    public static void Stop(RoutineRecord record)
    {
        var steps = record.Steps;
        if (steps == null)
            return;
        // Cleared first, so a Stop that comes from the iterator's own closing code returns at
        // once.
        record.Steps = null;
        Unlink(record);
        // An iterator can't be closed from within its own step; it is closed when that step returns.
        if (!record.Stepping)
            Close(record, steps);
    }

    /// <summary>The pass of the frame: all routines whose wait is over.</summary>
    public static void Run() => Run(false);

    /// <summary>The pass at the frame's end, only for those that wait for it.</summary>
    public static void RunFrameEnd()
    {
        frameEnding = true;
        Run(true);
        frameEnding = false;
        if (holes > 0)
            CloseHoles();
    }

    public static void Clear()
    {
        running.Clear();
        holes = 0;
        frameEnding = false;
    }

    static void Run(bool end)
    {
        // Taken beforehand: routines started during this pass have had their first step and wait
        // for a later pass.
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            var record = running[i];
            if (record == null)
                continue;
            if (record.Steps == null)
            {
                // A stopped record whose step hasn't returned is still in use by Step and can't be
                // made spare yet.
                if (!record.Stepping)
                    Forget(record, i);
                continue;
            }
            // Lets frame-end waits through only in the end pass, and all others only in the usual
            // one.
            if (record.Stepping || record.Wait.What == WaitKind.FrameEnd != end)
                continue;
            if (record.Wait.What == WaitKind.Seconds)
                RunBeats(record, i);
            else if (IsOver(record))
                Step(record, i);
        }
    }

    // Game time is waited for in beats, so that a loop takes as many steps in a second at every pace.
    static void RunBeats(RoutineRecord record, int index)
    {
        if (record.SteppedIn >= Time.Frame || Time.Exact < record.Due - Time.Tolerance)
            return;
        // Two beats in a frame can mean two steps, and no beat means waiting on. A step may end
        // the routine, change its wait or halt time, so all of it is asked again at each beat.
        foreach (var _ in Time.Beats)
            if (record.Steps != null && record.Wait.What == WaitKind.Seconds && Time.Scale > 0 && Time.Exact >= record.Due - Time.Tolerance)
                Step(record, index);
    }

    static bool IsOver(RoutineRecord record)
    {
        // Due is 0 for a wait begun before the end pass, which ends in the same frame's pass. One
        // begun within that pass has 1 and needs a later frame, so a loop gets one step per frame.
        if (record.Wait.What == WaitKind.FrameEnd)
            return record.SteppedIn < Time.Frame || record.Due == 0;
        // One step a frame at most, even for a wait of no length.
        if (record.SteppedIn >= Time.Frame)
            return false;
        switch (record.Wait.What)
        {
            case WaitKind.Frame: return true;
            case WaitKind.RealSeconds: return Time.ExactReal >= record.Due - Time.Tolerance;
            case WaitKind.Routine: return !record.Wait.Other.Running;
            default:
                try
                {
                    return record.Wait.Condition!();
                }
                catch (Exception e)
                {
                    Log.Failure(record.Owner, "a wait", e);
                    // A condition that throws ends its routine, or it would fail again in every
                    // frame.
                    Stop(record);
                    return false;
                }
        }
    }

    static void Step(RoutineRecord record, int index)
    {
        // Kept apart, because the step may stop its own routine and clear record.Steps; the
        // iterator must still be closed afterwards.
        var steps = record.Steps!;
        var goesOn = false;
        record.Stepping = true;
        try
        {
            goesOn = steps.MoveNext();
        }
        catch (Exception e)
        {
            // goesOn is still false here, so a routine that throws is stopped like one that has
            // run out.
            Log.Failure(record.Owner, "a routine", e);
        }
        record.Stepping = false;
        if (record.Steps == null)
            Close(record, steps);
        else if (!goesOn)
            Stop(record);
        else
        {
            record.Wait = steps.Current;
            record.SteppedIn = Time.Frame;
            record.Due = record.Wait.What switch
            {
                WaitKind.Seconds => Time.LastBeat + record.Wait.Length,
                WaitKind.RealSeconds => Time.ExactReal + record.Wait.Length,
                WaitKind.FrameEnd => frameEnding ? 1 : 0,
                _ => 0,
            };
        }
    }

    /// <summary>
    /// Disposing runs the iterator's pending finally blocks; what they throw is logged, so the pass
    /// or StopAll goes on.
    /// </summary>
    static void Close(RoutineRecord record, IEnumerator<Wait> steps)
    {
        try
        {
            steps.Dispose();
        }
        catch (Exception e)
        {
            Log.Failure(record.Owner, "the end of a routine", e);
        }
    }

    static void Unlink(RoutineRecord record)
    {
        var owner = record.Owner;
        if (owner.Routines == record)
            owner.Routines = record.Next;
        else
            for (var at = owner.Routines; at != null; at = at.Next)
            {
                if (at.Next != record)
                    continue;
                at.Next = record.Next;
                break;
            }
        record.Next = null;
    }

    /// <summary>
    /// The record leaves the list before it becomes spare, so it never stands there twice. Clearing
    /// Wait lets go of its condition.
    /// </summary>
    static void Forget(RoutineRecord record, int index)
    {
        running[index] = null;
        holes++;
        record.Wait = default;
        record.Life++;
        spare.Push(record);
    }

    /// <summary>
    /// Moves the rest forward in their order, so A, hole, B becomes A, B. Not for use during a
    /// pass, which goes by index.
    /// </summary>
    static void CloseHoles()
    {
        holes = 0;
        var count = 0;
        for (var i = 0; i < running.Count; i++)
            if (running[i] is { } record)
                running[count++] = record;
        running.RemoveRange(count, running.Count - count);
    }
}
