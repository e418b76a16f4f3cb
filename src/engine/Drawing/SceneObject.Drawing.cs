using System.Runtime.CompilerServices;

namespace Quorvane.Engine;

// What drawing needs to know of the tree. It is found when first asked for, and forgotten when the tree changes there.
public sealed partial class SceneObject
{
    DrawScope? scope, ownScope;
    SceneObject? top;
    int treeIndex;
    bool counted;
    float fade = 1;

    /// <summary>Set on copies for the pool: they are counted each on their own, by creation.</summary>
    internal bool CountedAlone;

    /// <summary>Fades all that is drawn on this object and below it.</summary>
    public float Fade
    {
        get => fade;
        set
        {
            if (fade == value)
                return;
            var hadScope = fade != 1;
            fade = value;
            if (!hadScope)
                ForgetScope();
        }
    }

    internal DrawScope Scope => scope ?? FindScope();

    /// <summary>The scene root or pool copy within which this object is counted.</summary>
    internal SceneObject Top
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            if (scope == null)
                FindScope();
            return top!;
        }
    }

    /// <summary>Place in the tree, counted from the top.</summary>
    internal int TreeIndex
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get
        {
            if (!Top.counted)
            {
                var next = 0;
                top!.Count(ref next);
                top.counted = true;
            }
            return treeIndex;
        }
    }

    internal void ForgetScope()
    {
        if (scope == null)
            return;
        scope = null;
        foreach (var child in children)
            child.ForgetScope();
    }

    void TreeChanged()
    {
        ForgetScope();
        ForgetCount();
        MaskArea.Changes++;
    }

    void ForgetCount()
    {
        for (var at = this; at != null; at = at.parent)
        {
            at.counted = false;
            if (at.CountedAlone)
                return;
        }
    }

    DrawScope FindScope()
    {
        var above = parent?.Scope;
        SortGroup? group = null;
        for (var i = 0; i < componentCount && group == null; i++)
            group = components[i] is SortGroup { Enabled: true } found ? found : null;
        top = parent == null || CountedAlone ? this : parent.top;
        if (group == null && fade == 1)
            return scope = above ?? DrawScope.Plain;
        ownScope ??= new DrawScope(this);
        ownScope.Above = above;
        ownScope.Group = group ?? above?.Group;
        return scope = ownScope;
    }

    void Count(ref int next)
    {
        treeIndex = next++;
        foreach (var child in children)
            if (!child.CountedAlone)
                child.Count(ref next);
    }
}
