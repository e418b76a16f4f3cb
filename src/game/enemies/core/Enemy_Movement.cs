using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Enemies;

/// <summary>
/// Moves an enemy along a path, from point to point, or straight: then it first flies a short way in, waits for another
/// component, and flies on until it has left the field.
/// </summary>
public class Enemy_Movement : Component
{
    public enum TypeMove { PathFollower, PointToPoint, Linearly }
    public enum TypeMoveEnded { Destroy, Event }

    const float EntryHeight = 20;

    public EndOfPathInstruction endOfPathInstruction = EndOfPathInstruction.Stop;

    /// <summary>Whether the end of its way is the enemy's own end; else only the event comes.</summary>
    public TypeMoveEnded typeMoveEnded;
    public Action? moveEndedEvent;

    /// <summary>Whether it turns along a path.</summary>
    public bool facingMove = true;

    /// <summary>It stands on something that moves, and ends when it has dropped out of the field.</summary>
    public bool isTurret;

    /// <summary>The part that turns; 0 points down.</summary>
    public SceneObject parentRotate = null!;
    public bool fixedAngle;

    /// <summary>Units a second before the run makes them faster; each leg of a way has its own, the last one goes on.</summary>
    public float[] listSpeeds = [5];

    /// <summary>The field: left, right, bottom, top.</summary>
    public Vector4 border = new(-10, 10, -15, 15);

    public Action? onEnded, onRocketStopped;

    public float zFixed = 6;
    public float speed;
    public float dstTravelled;
    public bool moving;
    public TypeMove typeMove;

    protected VertexPath? path;

    Vector3 velocityVector, crtPos, nextPos;
    Vector2[] waypoints = [];
    int pointIndex;
    float dstRocket = 3;
    bool movein;
    Action? end, endAndTell, told;

    public override void OnEnable() => zFixed = GameLayer.layerEnemy;

    public override void OnFrame()
    {
        if (!moving)
            return;
        if (typeMove == TypeMove.PathFollower)
            FollowPath();
        else if (typeMove == TypeMove.PointToPoint)
            FollowPoints();
        else
            FlyStraight();
    }

    public override void OnPhysics()
    {
        if (moving)
            CheckBorder();
    }

    /// <param name="onDestroyWhenMoveEnded">Called after the end of the way, unless only the event is wanted.</param>
    public void SetEventMoveEnded(Action? onDestroyWhenMoveEnded)
    {
        end ??= OnPathEnded;
        if (endAndTell == null || told != onDestroyWhenMoveEnded)
        {
            told = onDestroyWhenMoveEnded;
            endAndTell = end + told;
        }
        onEnded = typeMoveEnded == TypeMoveEnded.Destroy ? endAndTell : end;
    }

    public void SetPathFollower(Trellmark follow)
    {
        dstTravelled = 0;
        typeMove = TypeMove.PathFollower;
        speed = Scaled(listSpeeds[^1]);
        path = follow.path;
        PlaceAt(path.GetPointAtDistance(0, endOfPathInstruction, null).XY());
    }

    public void SetWaypoints(Vector2[] points)
    {
        if (points.Length < 2)
        {
            Log.Message("No waypoints assigned");
            return;
        }
        // The array stays the caller's: given again, it lets the next enemy enter further up.
        points[0] = new Vector2(points[1].X, points[0].Y + EntryHeight);
        waypoints = points;
        dstTravelled = 0;
        typeMove = TypeMove.PointToPoint;
        pointIndex = 0;
        speed = Scaled(points.Length > 2 ? listSpeeds[0] : listSpeeds[^1]);
        nextPos = points[1].WithZ(zFixed);
        // This way never turns it, and a path may have in its last life.
        SetAngle(0);
        PlaceAt(points[0]);
        crtPos = Position;
    }

    /// <param name="dst">How far it flies in before it waits.</param>
    /// <param name="spd">0: the first of its speeds.</param>
    public void SetMoveLinearly(Vector3 position, float angle, float dst, float spd)
    {
        dstTravelled = 0;
        typeMove = TypeMove.Linearly;
        speed = Scaled(spd == 0 ? listSpeeds[0] : spd);
        movein = false;
        moving = true;
        dstRocket = dst;
        velocityVector = Maths.Right(angle).WithZ();
        parentRotate.Angle = angle + 90;
        PlaceAt(position.XY());
    }

    public void SetPosition(Vector3 position)
    {
        Position = position;
        SetActive(true);
    }

    public void SetAngle(float angle)
    {
        if (!fixedAngle)
            parentRotate.Angle = angle;
    }

    public void SetPositionAndAngle(Vector3 position, float angle)
    {
        moving = movein = false;
        Position = position;
        SetAngle(angle + 90);
        SetActive(true);
    }

    public void StartMove() => moving = true;
    public void StopMove() => moving = false;

    /// <summary>Flies on along its heading until it has left the field.</summary>
    public void RocketResumeMove()
    {
        typeMove = TypeMove.Linearly;
        velocityVector = Maths.Right(parentRotate.Angle - 90).WithZ();
        speed = Scaled(listSpeeds[^1]);
        movein = true;
        moving = true;
        dstTravelled = dstRocket;
    }

    public void OnPathEnded()
    {
        moving = false;
        moveEndedEvent?.Invoke();
    }

    protected virtual void CheckBorder()
    {
        var at = Position;
        if (isTurret && at.Y < border.Z)
            onEnded?.Invoke();
        else if (movein && typeMove == TypeMove.Linearly && (at.Y > border.W || at.Y < border.Z || at.X < border.X || at.X > border.Y))
            onEnded?.Invoke();
    }

    void FollowPath()
    {
        if (path == null)
            return;
        dstTravelled += speed * Time.Delta;
        var p = path.GetPointAtDistance(dstTravelled, endOfPathInstruction, onEnded);
        var back = (Position - p).XY();
        if (facingMove && back != Vector2.Zero)
            parentRotate.Angle = Maths.AngleOf(back) - 90;
        Position = p with { Z = zFixed };
    }

    void FollowPoints()
    {
        if (pointIndex >= waypoints.Length)
            return;
        crtPos = Maths.MoveTowards(crtPos.XY(), nextPos.XY(), speed * Time.Delta).WithZ(zFixed);
        Position = crtPos;
        if (crtPos.X != nextPos.X || crtPos.Y != nextPos.Y)
            return;
        if (++pointIndex >= waypoints.Length - 1)
        {
            onEnded?.Invoke();
            return;
        }
        // A way without a middle leg has no drift either.
        speed = Scaled(waypoints.Length == 3 ? listSpeeds[^1] : listSpeeds[Math.Min(pointIndex, listSpeeds.Length - 1)]);
        nextPos = waypoints[pointIndex + 1].WithZ(zFixed);
    }

    void FlyStraight()
    {
        var step = speed * Time.Delta;
        if (!movein)
            step = MathF.Min(step, dstRocket - dstTravelled);
        Position = (Position + velocityVector * step) with { Z = zFixed };
        if (movein)
            return;
        dstTravelled += step;
        if (dstTravelled < dstRocket)
            return;
        movein = true;
        moving = false;
        onRocketStopped?.Invoke();
    }

    void PlaceAt(Vector2 at)
    {
        Position = at.WithZ(zFixed);
        SetActive(true);
    }

    static float Scaled(float s)
    {
        if (Stage_Datas.ModeCurrent == 2)
            s *= 1.5f;
        if (Stage.RunKind.Current.IsEndless)
            s *= MathF.Min(1 + 0.1f * MapController.WavesSoFar, 2.5f);
        return s * 1.5f * Enemy_Get_Datas.speedMovement;
    }
}
