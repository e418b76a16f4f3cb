namespace Quorvane.Enemies;

/// <summary>A row of posts across a part of the road. All stand again whenever it is used.</summary>
public sealed class Barrier : ObjectInRoad
{
    BarrierNode[]? barrierNodes;

    public override void OnEnable()
    {
        Object.SetParent(MapController.Ground);
        if (barrierNodes == null)
        {
            var found = new List<BarrierNode>();
            Object.GetAll(found);
            barrierNodes = [.. found];
        }
        foreach (var node in barrierNodes)
            node.Init();
    }
}
