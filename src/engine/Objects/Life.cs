using System.Runtime.InteropServices;

namespace Quorvane.Engine;

/// <summary>
/// Creation, activation, deactivation and the end of objects and components, and the callbacks that go with them.
/// Flags change for a whole subtree first; then the callbacks run in tree order, and before each one its component is looked at again.
/// </summary>
static class Life
{
    static readonly Stack<List<Component>> spare = new();
    static readonly List<SceneObject> held = [], switched = [];
    static int building;

    // Set while a subtree is being marked active: all that get their calls once it is.
    static List<Component>? marked;

    public static readonly List<SceneObject> Doomed = [];

    public static void ObjectMade(SceneObject made)
    {
        if (building > 0 && (made.Parent == null || made.Parent.ActiveInTree))
        {
            made.Held = true;
            held.Add(made);
        }
        else
            made.ActiveInTree = made.Parent?.ActiveInTree ?? true;
    }

    public static void ComponentAdded(Component component)
    {
        if (!component.Object.ActiveInTree || building > 0 && component.Object.Held)
            return;
        component.Activating();
        Create(component);
        Enable(component);
        if (component.Kind.HearsContacts && component.Object.FirstCollider != null)
            Physics.Renew(component.Object);
    }

    /// <summary>Runs a builder. What it makes comes alive together when the outermost builder has returned.</summary>
    public static T? Build<T>(Func<T> builder, string what) where T : class
    {
        var first = held.Count;
        building++;
        T? made = null;
        try
        {
            made = builder();
        }
        catch (Exception e)
        {
            Log.Error($"The builder of {what} failed: {e}");
            for (var i = held.Count - 1; i >= first; i--)
                Discard(held[i]);
            held.RemoveRange(first, held.Count - first);
        }
        if (--building == 0)
            Release();
        return made;
    }

    /// <summary>Keeps an object made by a builder out of the release at its end: the caller brings it to life later.</summary>
    public static void KeepHeld(SceneObject made) => held.Remove(made);

    static void Release()
    {
        if (held.Count == 0)
            return;
        var made = held.ToArray();
        held.Clear();
        foreach (var one in made)
            one.Held = false;
        Activate(made);
    }

    /// <summary>Brings the state in the tree in line with the flags, and calls whoever it concerns.</summary>
    public static void Refresh(SceneObject changed)
    {
        if (marked != null)
            switched.Add(changed);
        else if (ShouldBeActive(changed) == changed.ActiveInTree)
            return;
        else if (changed.ActiveInTree)
            Deactivate(changed);
        else
            Activate(new ReadOnlySpan<SceneObject>(ref changed));
    }

    static bool ShouldBeActive(SceneObject one) => one is { ActiveSelf: true, Held: false, Gone: false } && (one.Parent?.ActiveInTree ?? true);

    // Animators pose their nodes while these are marked. What they switch on or off counts before anybody is called.
    static void Activate(ReadOnlySpan<SceneObject> roots)
    {
        var list = marked = Take();
        foreach (var one in roots)
            if (!one.ActiveInTree && ShouldBeActive(one))
                MarkActive(one, list);
        for (var i = 0; i < switched.Count; i++)
        {
            var one = switched[i];
            if (ShouldBeActive(one) == one.ActiveInTree)
                continue;
            if (one.ActiveInTree)
                Deactivate(one);
            else
                MarkActive(one, list);
        }
        switched.Clear();
        marked = null;
        for (var i = 0; i < list.Count; i++)
            Create(list[i]);
        for (var i = 0; i < list.Count; i++)
            Enable(list[i]);
        Give(list);
    }

    static void Deactivate(SceneObject root)
    {
        var list = Take();
        MarkInactive(root, list);
        foreach (var component in CollectionsMarshal.AsSpan(list))
        {
            component.Deactivated();
            Routines.StopAll(component);
        }
        for (var i = 0; i < list.Count; i++)
            Disable(list[i]);
        Give(list);
    }

    static void MarkActive(SceneObject from, List<Component> list)
    {
        from.ActiveInTree = true;
        foreach (var component in from.Components)
        {
            component.Activating();
            list.Add(component);
        }
        for (var i = 0; i < from.ChildCount; i++)
        {
            var child = from.Child(i);
            if (child.ActiveSelf && !child.Held)
                MarkActive(child, list);
        }
    }

    static void MarkInactive(SceneObject from, List<Component> list)
    {
        from.ActiveInTree = false;
        foreach (var component in from.Components)
            list.Add(component);
        for (var i = 0; i < from.ChildCount; i++)
        {
            var child = from.Child(i);
            if (child.ActiveInTree)
                MarkInactive(child, list);
        }
    }

    static void Create(Component component)
    {
        if (component.Object.ActiveInTree)
            CreateNow(component);
    }

    static void CreateNow(Component component)
    {
        if (component.Created || component.Gone)
            return;
        component.Created = true;
        try
        {
            component.OnCreate();
        }
        catch (Exception e)
        {
            Log.Failure(component, nameof(Component.OnCreate), e);
        }
    }

    /// <summary>Runs only the creation of a whole copy, but for branches whose own flag is off.</summary>
    public static void CreateParked(SceneObject root)
    {
        var list = Take();
        root.GetAll(list);
        for (var i = 0; i < list.Count; i++)
            CreateNow(list[i]);
        list.Clear();
        root.GetAll(list, true);
        foreach (var component in list)
            component.Prepare();
        Give(list);
    }

    public static void Enable(Component component)
    {
        if (component.On || component.Gone || !component.Created || !component.Enabled || !component.Object.ActiveInTree)
            return;
        if (marked != null)
        {
            marked.Add(component);
            return;
        }
        component.On = true;
        Passes.Join(component);
        component.ActivityChanged(true);
        try
        {
            component.OnEnable();
        }
        catch (Exception e)
        {
            Log.Failure(component, nameof(Component.OnEnable), e);
        }
    }

    public static void Disable(Component component)
    {
        if (!component.On || component.Enabled && component.Object.ActiveInTree && !component.Gone)
            return;
        component.On = false;
        Passes.Leave(component);
        component.ActivityChanged(false);
        try
        {
            component.OnDisable();
        }
        catch (Exception e)
        {
            Log.Failure(component, nameof(Component.OnDisable), e);
        }
    }

    /// <summary>Ends all that asked for it this frame.</summary>
    public static void BuryDoomed()
    {
        for (var i = 0; i < Doomed.Count; i++)
            Discard(Doomed[i]);
        Doomed.Clear();
    }

    /// <summary>Ends an object and everything below it at once, but for what its last calls move elsewhere.</summary>
    public static void Discard(SceneObject root)
    {
        if (root.Gone)
            return;
        root.SetActive(false);
        TellEnd(root);
        End(root);
        root.Detach();
    }

    static void TellEnd(SceneObject from)
    {
        foreach (var component in from.Components)
        {
            if (!component.Created)
                continue;
            try
            {
                component.OnDestroy();
            }
            catch (Exception e)
            {
                Log.Failure(component, nameof(Component.OnDestroy), e);
            }
        }
        for (var i = 0; i < from.ChildCount;)
        {
            var child = from.Child(i);
            TellEnd(child);
            if (i < from.ChildCount && from.Child(i) == child)
                i++;
        }
    }

    static void End(SceneObject from)
    {
        from.Gone = true;
        foreach (var component in from.Components)
        {
            Routines.StopAll(component);
            DelayedCalls.Cancel(component, null);
            component.Gone = true;
        }
        foreach (var child in from.Children)
            End(child);
    }

    public static void Clear()
    {
        held.Clear();
        Doomed.Clear();
        switched.Clear();
        marked = null;
        building = 0;
    }

    static List<Component> Take() => spare.TryPop(out var list) ? list : [];

    static void Give(List<Component> list)
    {
        list.Clear();
        spare.Push(list);
    }
}
