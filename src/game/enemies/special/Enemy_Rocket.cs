/*
 * Holds a rocket back for a warning, then lets Enemy_Movement resume. OnEnable picks the routine
 * by typeRocket: FollowColumn shows a lane that trails the ship, MarkLane a fixed one.
 * MoveInThenCheckPlayer has no lane; its Aim starts when the movement reports its stop.
 */
using Quorvane.Core;
using Quorvane.Stage;

namespace Quorvane.Enemies;

/// <summary>A rocket that announces itself for two seconds before it dives.</summary>
public sealed class Enemy_Rocket : Component
{
    const int Lane = 90011;
    const float WarnTime = 2, MarkHeight = 9, DiveHeight = 11, FollowRate = 5, EdgeX = 5.2f, Ahead = 2;

    public TypeRocket typeRocket;
    public Enemy_LookAtPlayer lookatPlayerScript = null!;
    public Enemy_Movement movementScript = null!;

    SceneObject? fx;

    /// <summary>The lane that it shows while it warns: from this place downwards, turned as the object is.</summary>
    public SceneObject? Mark => fx;

    public override void OnCreate()
    {
        // Looked at only on creation, so typeRocket must be set by then.
        if (typeRocket == TypeRocket.MoveInThenCheckPlayer)
            movementScript.onRocketStopped = () => StartRoutine(Aim());
    }

    public override void OnEnable()
    {
        lookatPlayerScript.Enabled = false;
        if (typeRocket == TypeRocket.AttackAfterCheck)
            StartRoutine(FollowColumn());
        else if (typeRocket != TypeRocket.MoveInThenCheckPlayer)
            StartRoutine(MarkLane());
    }

    public override void OnDisable()
    {
        // A rocket disabled during its warning would otherwise leave its lane standing.
        StopRoutines();
        PoolMark();
    }

    IEnumerable<Wait> Aim()
    {
        // It turns after the ship only while it warns; the dive keeps the last direction.
        lookatPlayerScript.Enabled = true;
        yield return Wait.Seconds(WarnTime);
        lookatPlayerScript.Enabled = false;
        movementScript.RocketResumeMove();
    }

    IEnumerable<Wait> MarkLane()
    {
        while (!Exists(GP_Datas.Instance.player))
            yield return Wait.Frame;
        ShowMark(LaneStart(), Object.Child(0).Angle);
        yield return Wait.Seconds(WarnTime);
        movementScript.RocketResumeMove();
        PoolMark();
    }

    IEnumerable<Wait> FollowColumn()
    {
        while (!Exists(GP_Datas.Instance.player))
            yield return Wait.Frame;
        ShowMark(new Vector3(Position.X, MarkHeight, Position.Z - 1), 0);
        for (var until = Time.Now + WarnTime; !Time.Reached(until);)
        {
            // Without a ship the lane stays where it last was, and the rocket dives there.
            if (fx is { } mark && GP_Datas.Instance.player is { } ship && Exists(ship))
                mark.Position = Maths.Lerp(mark.Position, new Vector3(ship.Position.X, MarkHeight, 0), FollowRate * Time.Delta);
            yield return Wait.Frame;
        }
        // The dive starts in the lane's column, not the rocket's; if the pool gave no lane, its
        // own X is used.
        movementScript.SetPositionAndAngle(new Vector3(fx?.Position.X ?? Position.X, DiveHeight, Position.Z), -90);
        movementScript.RocketResumeMove();
        PoolMark();
    }

    // A slanted lane begins at the edge of the picture, a straight one below the rocket.
    Vector3 LaneStart()
    {
        var angle = Object.Child(0).Angle;
        // For a slanted lane this point only gives the direction. From (-8, 10) at angle 45 the
        // line runs down to the right and meets the edge X -5.2 at height 7.2, where the lane
        // begins.
        var q = Position.XY() + Maths.Right(angle - 90) * Ahead;
        if (angle == 0)
            return q.WithZ(Position.Z - 1);
        var edge = Position.X < 0 ? -EdgeX : EdgeX;
        return MyPhysics2D.GetIntersectionPointCoordinates(Position.XY(), q, new Vector2(edge, 0), new Vector2(edge, 1), out _).WithZ(Position.Z - 1);
    }

    void ShowMark(Vector3 at, float angle)
    {
        fx = PoolingManager.GetObject(Lane, at, angle);
        fx?.SetActive(true);
    }

    void PoolMark()
    {
        PoolingManager.PoolObject(fx);
        // Forgotten at once, so that OnDisable can't hand back a lane that was already returned.
        fx = null;
    }
}
