/*
 * Hands each enemy the world positions of its own child group of parentPoints, read when that
 * enemy is launched.
 */
namespace Quorvane.Enemies;

/// <summary>Each has points of its own, which makes a formation.</summary>
public sealed class Waypoints_Spawner : SequentialSpawner
{
    protected override bool Launch(SceneObject enemy, int slot)
    {
        // Slot 3 needs a fourth group with at least two points; unlike PointOf, the last group
        // does not repeat, and the base withdraws the enemy.
        if (dataScript.parentPoints is not { } groups || slot >= groups.ChildCount || groups.Child(slot).ChildCount < 2)
            return false;
        if (enemy.Get<IPathFromObjects>() is not { } flyer)
            return false;
        flyer.SetWaypoints(PlacesOf(groups.Child(slot)));
        return true;
    }

    internal static Vector2[] PlacesOf(SceneObject group)
    {
        var places = new Vector2[group.ChildCount];
        for (var i = 0; i < places.Length; i++)
            places[i] = group.Child(i).Position.XY();
        return places;
    }
}
