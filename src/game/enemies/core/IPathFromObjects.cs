namespace Quorvane.Enemies;

public interface IPathFromObjects
{
    /// <summary>Flies from point to point. The first one is rewritten: it becomes the place of entry above the second.</summary>
    void SetWaypoints(Vector2[] waypoints);
}
