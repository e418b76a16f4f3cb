namespace Quorvane.Engine;

/// <summary>Keeps what hangs below it together when things are sorted for drawing.</summary>
public sealed class SortGroup : Component
{
    static readonly List<SortGroup> all = [];

    public int Order { get; set; }

    /// <summary>Place among the active groups by the tree, from 1: it decides between groups of one order and depth.</summary>
    internal int Rank { get; private set; }

    // The list hardly changes from picture to picture, so it is nearly sorted already.
    internal static void RankAll()
    {
        for (var i = 0; i < all.Count; i++)
        {
            var group = all[i];
            var at = i;
            for (; at > 0 && IsBefore(group.Object, all[at - 1].Object); at--) all[at] = all[at - 1];
            all[at] = group;
        }
        for (var i = 0; i < all.Count; i++) all[i].Rank = i + 1;
    }

    internal override void ActivityChanged(bool active)
    {
        Object.ForgetScope();
        if (active) all.Add(this);
        else all.Remove(this);
    }

    static bool IsBefore(SceneObject a, SceneObject b)
    {
        var order = a.Top.Number - b.Top.Number;
        return order != 0 ? order < 0 : a.TreeIndex < b.TreeIndex;
    }

    [ProcessReset]
    static void ResetStatics() => all.Clear();
}
