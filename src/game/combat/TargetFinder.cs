using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Looks for something to aim at. Shields, and whatever can't be hurt or is dead, are never chosen.</summary>
public static class TargetFinder
{
    /// <summary>The field, with room above and below.</summary>
    public static readonly Vector2 TallField = new(2 * Field.Side, 24);

    static readonly List<Collider> found = [];

    /// <summary>The target nearest to a place among those in a field round the origin.</summary>
    public static SceneObject? Nearest(Vector2 place, Vector2 field, Layer mask, HashSet<int>? ignored = null)
    {
        Physics.AllInBox(Vector2.Zero, field, 0, mask, found);
        return Nearest(place, found, float.MaxValue, ignored)?.Object;
    }

    /// <summary>The nearest target of a list whose middle lies within reach.</summary>
    /// <param name="ignored">Pool ids that are never chosen.</param>
    /// <param name="visited">Targets that have had their turn.</param>
    /// <param name="firstWins">Of equally near ones the earlier in the list is chosen; else the later.</param>
    public static Collider? Nearest(Vector2 place, List<Collider> among, float reach, HashSet<int>? ignored,
        HashSet<SceneObject>? visited = null, bool firstWins = false)
    {
        Collider? best = null;
        foreach (var collider in among)
        {
            var distance = Vector2.Distance(place, collider.Position.XY());
            if (distance > reach || firstWins && distance == reach || visited?.Contains(collider.Object) == true || !IsTarget(collider, ignored))
                continue;
            (best, reach) = (collider, distance);
        }
        return best;
    }

    /// <summary>Whether a weapon may choose it: no shield, not ignored, alive and able to be hurt.</summary>
    public static bool IsTarget(Collider collider, HashSet<int>? ignored = null) =>
        collider.Object.Tag != Tag.Shield
        && collider.Get<Obj_Collider>() is { } proxy
        && Exists(proxy.GetIDamageable())
        && proxy.GetIAlive() is { } alive && Exists(alive) && alive.IsAlive()
        && ignored?.Contains(proxy.GetId()) != true;
}
