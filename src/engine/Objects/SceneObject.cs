/*
 * Holds one node of the scene: its parent, its ordered children and its components. Join and
 * Detach put it into and out of the parent's child list, or World's roots when it has no parent.
 * Creation, SetActive, SetParent and new components are handed on to Life, which settles
 * ActiveInTree and runs the callbacks. Destroy only queues the object in Life.Doomed; once Life
 * has marked it Gone, changes of parent, activity and sibling place are ignored.
 */
namespace Quorvane.Engine;

/// <summary>A thing in the scene: a place in the tree and in the world, and the components that make it what it is.</summary>
public sealed partial class SceneObject : IEnrolled
{
    // Most objects have no children; they share this list.
    static readonly List<SceneObject> none = [];

    List<SceneObject> children = none;
    Component[] components = [];
    int componentCount;
    SceneObject? parent;
    bool activeSelf = true;
    Layer layer;

    /// <summary>
    /// Life.End sets Gone on a whole subtree, while Dying marks only the object that was asked to
    /// end. Held keeps what a builder makes inactive until its release.
    /// </summary>
    internal bool Gone, Dying, Held, Survives;
    int IEnrolled.Place { get; set; } = -1;
    internal readonly int Number = World.NextNumber();

    public SceneObject(string name, SceneObject? parent = null)
    {
        Name = name;
        // Copied once: a later change of the parent's layer does not reach this object.
        Layer = parent?.Layer ?? Layer.Default;
        // A parent that is already gone counts as none, and the object lands at the top level.
        this.parent = parent is { Gone: false } ? parent : null;
        // A new root's world values equal its local defaults; below a parent they still have to be
        // worked out.
        stale = this.parent != null;
        Join();
        ForgetCount();
        // Comes after the parent is set, since Life reads it to decide whether the object is
        // active now or held for a builder.
        Life.ObjectMade(this);
    }

    public string Name;
    public Layer Layer
    {
        get => layer;
        set
        {
            if (layer == value)
                return;
            layer = value;
            if (FirstCollider != null)
                Physics.Renew(this);
        }
    }

    public Tag Tag;

    public bool ActiveSelf => activeSelf;
    public bool ActiveInTree { get; internal set; }
    public SceneObject? Parent => parent;
    public int ChildCount => children.Count;
    public SceneObject Child(int index) => children[index];

    /// <summary>Place among the children of its parent. Top-level objects have none: they stand in order of creation.</summary>
    public int SiblingIndex
    {
        get => parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Gone || parent == null)
                return;
            // The index counts after the removal, so it is the final place: with A, B, C, setting
            // A to 2 gives B, C, A. Values out of range go to the nearest end.
            parent.children.Remove(this);
            parent.children.Insert(Math.Clamp(value, 0, parent.children.Count), this);
            ForgetCount();
        }
    }

    public void SetActive(bool on)
    {
        if (Gone || activeSelf == on)
            return;
        // Has to change before Refresh, which compares it with ActiveInTree and calls nobody if a
        // parent is inactive anyway.
        activeSelf = on;
        Life.Refresh(this);
    }

    public void SetParent(SceneObject? newParent, bool keepWorld = true)
    {
        if (Gone || newParent is { Gone: true } || newParent == parent)
            return;
        // Meeting this object on the way up means the move would close a loop, and walks towards
        // the root would not end.
        for (var above = newParent; above != null; above = above.parent)
        {
            if (above != this)
                continue;
            Log.Warning($"{Path()} can't hang below itself");
            return;
        }
        // Read before Detach, while the old parent still defines them.
        var place = Position;
        var angle = Angle;
        var scale = WorldScale;
        Detach();
        parent = newParent;
        Join();
        TreeChanged();
        // The cached world values belong to the old parent. Without keepWorld the local values
        // stay as they are, and the object jumps to wherever they lead below the new one.
        MarkMoved(true);
        if (keepWorld)
            SetWorld(place, angle, scale);
        // Last, so that callbacks run by the new parent's activity already see the final place.
        Life.Refresh(this);
    }

    /// <summary>A child by name, inactive ones too; steps are joined by '/'.</summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (var step in path.AsSpan().Split('/'))
        {
            SceneObject? next = null;
            foreach (var child in at.children)
            {
                // Compares the whole name, case included; among siblings of the same name the
                // first wins.
                if (!path.AsSpan()[step].SequenceEqual(child.Name))
                    continue;
                next = child;
                break;
            }
            if (next == null)
                return null;
            at = next;
        }
        return at;
    }

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Attach(component);
        return component;
    }

    /// <summary>As <see cref="Add{T}"/>, for a type that data names.</summary>
    public Component Add(Type type)
    {
        // The flag admits a non-public constructor too. A type without a parameterless one, or one
        // that is no Component, throws.
        var component = (Component)Activator.CreateInstance(type, true)!;
        Attach(component);
        return component;
    }

    public T? Get<T>() where T : class
    {
        for (var i = 0; i < componentCount; i++)
            if (components[i] is T found)
                return found;
        return null;
    }

    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at != null; at = at.parent)
            if (at.Get<T>() is { } found)
                return found;
        return null;
    }

    public T? GetInChildren<T>(bool inactive = false) where T : class
    {
        if (Get<T>() is { } own)
            return own;
        // Depth first: a match deep below the first child wins over one directly on the second.
        // Only the flags of children are tested, not that of the object where the search starts.
        foreach (var child in children)
            if ((inactive || child.activeSelf) && child.GetInChildren<T>(inactive) is { } found)
                return found;
        return null;
    }

    /// <summary>Adds all of this object and everything below it to the list.</summary>
    public void GetAll<T>(List<T> into, bool inactive = false) where T : class
    {
        for (var i = 0; i < componentCount; i++)
            if (components[i] is T found)
                into.Add(found);
        foreach (var child in children)
            if (inactive || child.activeSelf)
                child.GetAll(into, inactive);
    }

    /// <summary>Ends the object at the end of the frame; until then it is found and called as before, but drawn no more.</summary>
    public void Destroy()
    {
        if (Gone || Dying)
            return;
        // Keeps a second call from queuing it again. What is destroyed during the last callbacks
        // still ends in the same pass, because BuryDoomed reads the count anew at each step.
        Dying = true;
        Life.Doomed.Add(this);
    }

    /// <summary>Moves the object to the top level and keeps it when scenes change.</summary>
    public void SurviveLoads()
    {
        SetParent(null);
        Survives = true;
    }

    public string Path() => parent == null ? Name : parent.Path() + "/" + Name;
    public override string ToString() => Path();

    /// <summary>Negative when the first comes before the second: parents before children, earlier siblings before later ones.</summary>
    internal static int CompareInTree(SceneObject a, SceneObject b)
    {
        if (a == b)
            return 0;
        var (depthA, depthB) = (a.Depth(), b.Depth());
        var (upA, upB) = (a, b);
        // Lifts the deeper one to the level of the other. For A/B/C against A/D, C is replaced by
        // B, and then B and D compare as siblings.
        for (var depth = depthA; depth > depthB; depth--)
            upA = upA.parent!;
        for (var depth = depthB; depth > depthA; depth--)
            upB = upB.parent!;
        // One stands above the other, so the shallower comes first.
        if (upA == upB)
            return depthA.CompareTo(depthB);
        // Ends at the latest at two roots, whose parents are both null; those are ordered by
        // World.
        while (upA.parent != upB.parent)
            (upA, upB) = (upA.parent!, upB.parent!);
        return upA.parent != null ? upA.SiblingIndex.CompareTo(upB.SiblingIndex) : World.Order(upA).CompareTo(World.Order(upB));
    }

    int Depth()
    {
        var depth = 0;
        for (var at = parent; at != null; at = at.parent)
            depth++;
        return depth;
    }

    /// <summary>
    /// A view of fixed length: a component added during a walk is not visited by it.
    /// </summary>
    internal ReadOnlySpan<Component> Components => new(components, 0, componentCount);
    internal List<SceneObject> Children => children;

    void Join()
    {
        if (parent == null)
        {
            World.AddRoot(this);
            return;
        }
        // The shared list must be replaced before the first child goes in, or every childless
        // object would seem to have that child.
        if (parent.children == none)
            parent.children = [];
        parent.children.Add(this);
    }

    internal void Detach()
    {
        if (parent != null)
            parent.children.Remove(this);
        else
            World.RemoveRoot(this);
        parent = null;
    }

    void Attach(Component component)
    {
        component.Object = this;
        // Capacity goes 0, 4, 8, 16.
        if (componentCount == components.Length)
            Array.Resize(ref components, Math.Max(4, componentCount * 2));
        components[componentCount++] = component;
        if (component is Collider collider)
        {
            collider.NextOnObject = FirstCollider;
            FirstCollider = collider;
        }
        // Needs Object and the collider chain in place. On an active object that is not held,
        // OnCreate and OnEnable run in here, before Add returns.
        Life.ComponentAdded(component);
    }
}
