/*
 * Join and Leave enter a component in the lists its kind asks for, and Physics, Frame and Late run
 * one list each. Before each of these passes, Start works off the queue of components yet to
 * start, since a pass skips those that haven't. Focus and Quit go through Tell to a shared list of
 * listeners.
 */
namespace Quorvane.Engine;

/// <summary>Who gets which call of the frame, and the starts that come before every pass.</summary>
static class Passes
{
    static readonly PassList physics = new(PassList.Pass.Physics), frame = new(PassList.Pass.Frame), late = new(PassList.Pass.Late);
    static readonly PriorityQueue<Component, (int Order, long Since)> starts = new();
    static readonly List<Component> listeners = [];
    static long since;

    public static void Join(Component component)
    {
        var kind = component.Kind;
        if (!component.Started)
        {
            // With nothing to start and no load waiting, the component counts as started at once.
            // During a load it is queued even so, which keeps the passes from calling it too
            // early.
            if (!kind.Starts && !Scenes.LoadWaits)
                component.Started = true;
            else if (!component.StartWaits)
            {
                // Keeps a component that leaves and joins again before its start from being queued
                // twice.
                component.StartWaits = true;
                starts.Enqueue(component, (kind.Order, ++since));
            }
        }
        if (kind.Physics)
            physics.Join(component);
        if (kind.Frame)
            frame.Join(component);
        if (kind.Late)
            late.Join(component);
        if (kind.Focus || kind.Quit)
            listeners.Add(component);
    }

    /// <summary>
    /// An entry in the start queue stays; Start checks it when its turn comes.
    /// </summary>
    public static void Leave(Component component)
    {
        var kind = component.Kind;
        if (kind.Physics)
            physics.Leave(component);
        if (kind.Frame)
            frame.Leave(component);
        if (kind.Late)
            late.Leave(component);
        if (kind.Focus || kind.Quit)
            listeners.Remove(component);
    }

    public static void Physics()
    {
        Start();
        physics.Run();
    }

    public static void Frame()
    {
        Start();
        frame.Run();
    }

    public static void Late()
    {
        Start();
        late.Run();
    }

    public static void Focus(bool gained) => Tell(component => component.Kind.Focus, component => component.OnFocus(gained), nameof(Component.OnFocus));

    public static void Quit() => Tell(component => component.Kind.Quit, component => component.OnQuit(), nameof(Component.OnQuit));

    public static void Clear()
    {
        physics.Clear();
        frame.Clear();
        late.Clear();
        starts.Clear();
        listeners.Clear();
    }

    static void Start()
    {
        // The load is asked about before every start, and components queued by an OnStart are
        // still served in this same loop.
        while (!Scenes.LoadWaits && starts.TryDequeue(out var component, out _))
        {
            // Reset before the checks, so one that is switched off now can be queued again by its
            // next Join.
            component.StartWaits = false;
            if (component.Started || component.Gone || !component.On)
                continue;
            // Set before the call, so an OnStart that throws is logged and not tried again.
            component.Started = true;
            if (!component.Kind.Starts)
                continue;
            try
            {
                component.OnStart();
            }
            catch (Exception e)
            {
                Log.Failure(component, nameof(Component.OnStart), e);
            }
        }
    }

    static void Tell(Func<Component, bool> wants, Action<Component> call, string name)
    {
        // Goes through a copy, because a call may make components join or leave. On is therefore
        // asked just before each call.
        foreach (var component in listeners.ToArray())
        {
            if (!component.On || !wants(component))
                continue;
            try
            {
                call(component);
            }
            catch (Exception e)
            {
                Log.Failure(component, name, e);
            }
        }
    }
}
