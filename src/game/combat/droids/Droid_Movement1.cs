/*
 * Runs the flight of the fetching droid, frame by frame. While it has time it collects items,
 * redraws the tether, drops a target that is gone, moves, and only then looks for a new target,
 * which therefore steers it from the next frame on. The base class ends this in its physics step
 * by setting isTimeOut and an exit point; from then on the droid only flies out and returns to its
 * pool.
 */
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Combat;

/// <summary>Flies on a tether to the ship, below enemies, and fetches the pick-ups that it passes.</summary>
public sealed class Droid_Movement1 : Droid_Movement
{
    const float PullRange = 5, TakeRange = 0.5f, LeaveSpeed = 4, OutX = 6, OutY = 11;

    static readonly List<Collider> items = [];

    public Line? lineRenderer;

    public override void OnEnable()
    {
        base.OnEnable();
        HideLine();
    }

    public override void OnFrame()
    {
        if (isTimeOut)
        {
            MoveTo(freePosition, LeaveSpeed);
            // The exit point lies at a height of 15, but the droid is pooled as soon as it passes
            // 11, so it need not arrive.
            if (MathF.Abs(Position.X) > OutX || MathF.Abs(Position.Y) > OutY)
                PoolingManager.PoolObject(Object);
            return;
        }
        CollectItems();
        DrawLine();
        if (!IsSeen(target) || target == player)
            target = null;
        // A radius of 0.1 puts the goal less than 0.1 from the item, well inside TakeRange.
        MoveTo(target != null ? GetBorderPosition(target.Position, 0.1f) : RoamingPlace(), speed);
        if (target != null)
            return;
        Roam();
        GetTarget(targetLayer);
    }

    protected override float ExitWidth => 3;
    protected override Vector3 Hover => new(0, -2, 0);
    protected override float RoamRadius => 2;
    protected override float UpperHalf => 0;

    /// <summary>
    /// OnFrame draws no tether once time is out, so the last one has to be cleared here.
    /// </summary>
    protected override void OnTimeOut() => HideLine();

    void CollectItems()
    {
        Physics.AllInBox(Field.Middle, Field.Size, 0, targetLayer, items);
        foreach (var collider in items)
            if (IsSeen(collider) && collider.Object != player)
                Collect(collider);
    }

    void Collect(SceneObject item)
    {
        var distance = Vector2.Distance(item.Position.XY(), Position.XY());
        // An item that is already being pulled fails this test and falls to the next, which takes
        // it once it is within 0.5. Things without IItem are not pulled and have to be flown over.
        if (distance < PullRange && item.Get<IItem>() is { } pulled && !pulled.IsForceCollect())
            pulled.CollectTo(Object);
        else if (distance < TakeRange)
        {
            this.PostEvent(EventID.CollectItems, item);
            PoolingManager.PoolObject(item);
            if (target == item)
                target = null;
        }
    }

    void DrawLine()
    {
        if (lineRenderer == null || !Exists(player))
            return;
        // The line is rebuilt each frame, as both of its ends move.
        lineRenderer.Points.Clear();
        lineRenderer.Points.Add(Position);
        lineRenderer.Points.Add(player!.Position);
    }

    void HideLine() => lineRenderer?.Points.Clear();
}
