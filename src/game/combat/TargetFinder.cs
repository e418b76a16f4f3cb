using Quorvane.Core;

namespace Quorvane.Combat;

/// <summary>Looks for something to aim at. Shields, and whatever can't be hurt or is dead, are never chosen.</summary>
public static class TargetFinder
{
    /// <summary>What every screen shows, and the same with room above and below.</summary>
    public static readonly Vector2 Field = new(10.8f, 19.2f), TallField = new(10.8f, 24);

    static readonly List<Collider> found = [];

    /// <summary>The target nearest to a place among those in a field round the origin; of equally near ones the later in the list.</summary>
    public static SceneObject? Nearest(Vector2 place, Vector2 field, Layer mask, HashSet<int>? ignored = null)
    {
        Physics.AllInBox(Vector2.Zero, field, 0, mask, found);
        Collider? best = null;
        var least = float.MaxValue;
        foreach (var collider in found)
        {
            var distance = Vector2.DistanceSquared(place, collider.Position.XY());
            if (distance > least || !IsTarget(collider, ignored))
                continue;
            least = distance;
            best = collider;
        }
        return best?.Object;
    }

    /// <summary>Whether a weapon may choose it: no shield, not ignored, alive and able to be hurt.</summary>
    public static bool IsTarget(Collider collider, HashSet<int>? ignored = null) =>
        collider.Object.Tag != Tag.Shield
        && collider.Get<Obj_Collider>() is { } proxy
        && Exists(proxy.GetIDamageable())
        && proxy.GetIAlive() is { } alive && Exists(alive) && alive.IsAlive()
        && ignored?.Contains(proxy.GetId()) != true;
}
