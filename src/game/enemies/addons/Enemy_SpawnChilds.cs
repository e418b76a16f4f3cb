/*
 * Runs one routine from each activation to the next deactivation: Send keeps the rhythm, and
 * Launch takes a random id of listId from the pool and lays its path.
 */
using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>A carrier: it sends smaller enemies down the picture, three at a time.</summary>
public sealed class Enemy_SpawnChilds : Component
{
    const int Group = 3;
    const float Pause = 2, Deep = 4, Bottom = -12, Highest = 9, Lowest = -2;

    public int[] listId = [30004, 34001, 30002, 30005, 34003];

    Routine sending;

    public override void OnEnable() => sending = StartRoutine(Send());
    public override void OnDisable() => sending.Stop();

    IEnumerable<Wait> Send()
    {
        while (true)
        {
            for (var i = 0; i < Group; i++)
            {
                // The first of a group leaves at once; a launch skipped for height still costs its
                // wait.
                if (i > 0)
                    yield return Wait.Seconds(Chance.Range(1, 1.5f));
                // From further down the children would have no way to fly.
                if (Position.Y is < Highest and > Lowest)
                    Launch();
            }
            yield return Wait.Seconds(Pause);
        }
    }

    void Launch()
    {
        var child = PoolingManager.GetObject(listId[Chance.Range(0, listId.Length)]);
        if (child?.Get<IPathFromObjects>() is not { } path)
            return;
        if (child.Get<IBringItem>() is { } carrier)
            carrier.IsBringItems = false;
        // The whole-number range excludes its upper end, so the shift is -1, 0 or 1. From (0, 5)
        // with shift 1 the path is (1, 5), (1, 1), (1, -12).
        var p = Position.XY() + new Vector2(Chance.Range(-1, 2), 0);
        path.SetWaypoints([p, p - new Vector2(0, Deep), p with { Y = Bottom }]);
    }
}
