namespace Quorvane.Engine;

// What drawing needs to know of the tree. It is found when first asked for, and forgotten when the tree changes there.
public sealed partial class SceneObject
{
    DrawScope? scope, ownScope;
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
            if (fade == value) return;
            var hadScope = fade != 1;
            fade = value;
            if (!hadScope) ForgetScope();
        }
    }

    internal DrawScope Scope => scope ?? FindScope();

    /// <summary>Place in the tree, counted from the scene root or pool copy above.</summary>
    internal int TreeIndex
    {
        get
        {
            var top = Scope.Top;
            if (!top.counted)
            {
                var next = 0;
                top.Count(ref next);
                top.counted = true;
            }
            return treeIndex;
        }
    }

    internal void ForgetScope()
    {
        if (scope == null) return;
        scope = null;
        foreach (var child in children) child.ForgetScope();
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
            if (at.CountedAlone) return;
        }
    }

    DrawScope FindScope()
    {
        var above = parent?.Scope;
        SortGroup? group = null;
        for (var i = 0; i < componentCount && group == null; i++) group = components[i] is SortGroup { Enabled: true } found ? found : null;
        if (above != null && group == null && fade == 1 && !CountedAlone) return scope = above;
        ownScope ??= new DrawScope(this);
        ownScope.Above = above;
        ownScope.Group = group ?? above?.Group;
        ownScope.Top = above == null || CountedAlone ? this : above.Top;
        return scope = ownScope;
    }

    void Count(ref int next)
    {
        treeIndex = next++;
        foreach (var child in children)
            if (!child.CountedAlone) child.Count(ref next);
    }
}
