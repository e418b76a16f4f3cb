namespace Quorvane.Engine;

/// <summary>
/// The components that want one kind of call, sorted by their order and then by when they were enabled.
/// Leaving makes a hole, so nothing is ever searched; many holes are closed together after a pass.
/// </summary>
sealed class PassList(PassList.Pass pass)
{
    public enum Pass { Physics, Frame, Late }

    const int MostHoles = 4;

    sealed class Lane(int order)
    {
        public readonly int Order = order;
        public Component?[] Items = new Component?[64];

        /// <summary>How many of the items the pass has yet to call; who joins meanwhile waits for the next one.</summary>
        public int Due;
        public int Count, Holes;
    }

    readonly List<Lane> lanes = [];

    public void Join(Component component)
    {
        var lane = LaneOf(component.Kind.Order);
        if (lane.Count == lane.Items.Length)
            Array.Resize(ref lane.Items, lane.Count * 2);
        Index(component) = lane.Count;
        lane.Items[lane.Count++] = component;
    }

    public void Leave(Component component)
    {
        ref var index = ref Index(component);
        if (index < 0)
            return;
        var lane = LaneOf(component.Kind.Order);
        lane.Items[index] = null;
        lane.Holes++;
        index = -1;
    }

    public void Run()
    {
        foreach (var lane in lanes)
            lane.Due = lane.Count;
        // A lane may appear during the pass and push others back, so each one's share is taken before it runs.
        for (var l = 0; l < lanes.Count; l++)
        {
            var lane = lanes[l];
            var due = lane.Due;
            lane.Due = 0;
            for (var i = 0; i < due; i++)
            {
                if (i + Cache.Far < due)
                    LookAhead(lane, i);
                var component = lane.Items[i];
                if (component is not { Started: true })
                    continue;
                try
                {
                    switch (pass)
                    {
                        case Pass.Physics: component.OnPhysics(); break;
                        case Pass.Frame: component.OnFrame(); break;
                        default: component.OnLate(); break;
                    }
                }
                catch (Exception e)
                {
                    Log.Failure(component, "On" + pass, e);
                }
            }
        }
        foreach (var lane in lanes)
            if (lane.Holes > lane.Count / MostHoles)
                CloseHoles(lane);
    }

    public void Clear() => lanes.Clear();

    static void LookAhead(Lane lane, int from)
    {
        Cache.Fetch(lane.Items[from + Cache.Far]);
        if (lane.Items[from + Cache.Near] is not { } next)
            return;
        Cache.Fetch(next.Object);
        Cache.Fetch(next.Object.FirstCollider);
    }

    void CloseHoles(Lane lane)
    {
        var items = lane.Items;
        var count = 0;
        for (var i = 0; i < lane.Count; i++)
        {
            var component = items[i];
            if (component == null)
                continue;
            if (count != i)
            {
                items[count] = component;
                Index(component) = count;
            }
            count++;
        }
        Array.Clear(items, count, lane.Count - count);
        lane.Count = count;
        lane.Holes = 0;
    }

    Lane LaneOf(int order)
    {
        var at = 0;
        for (; at < lanes.Count && lanes[at].Order <= order; at++)
            if (lanes[at].Order == order)
                return lanes[at];
        var lane = new Lane(order);
        lanes.Insert(at, lane);
        return lane;
    }

    ref int Index(Component component)
    {
        switch (pass)
        {
            case Pass.Physics: return ref component.PhysicsIndex;
            case Pass.Frame: return ref component.FrameIndex;
            default: return ref component.LateIndex;
        }
    }
}
