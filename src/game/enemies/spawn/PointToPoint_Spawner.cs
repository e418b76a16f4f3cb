namespace Quorvane.Enemies;

/// <summary>All fly the same points. They share one array, in which each enemy moves the entry further up: so they come as a train.</summary>
public sealed class PointToPoint_Spawner : SequentialSpawner
{
    Vector2[]? places;

    protected override bool Launch(SceneObject enemy, int slot)
    {
        if (dataScript.parentPoints is not { ChildCount: >= 2 } points || enemy.Get<IPathFromObjects>() is not { } flyer)
            return false;
        flyer.SetWaypoints(places ??= Waypoints_Spawner.PlacesOf(points));
        return true;
    }
}
