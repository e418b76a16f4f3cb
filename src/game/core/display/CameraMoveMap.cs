namespace Quorvane.Core;

/// <summary>
/// Lets the finger drag a camera over a large picture. The view never leaves an outer box; let go, it glides on,
/// and from beyond an inner box it comes back into that.
/// </summary>
public sealed class CameraMoveMap : Component
{
    const float Stillness = 0.0001f;

    public Camera cameraView = null!;
    public BoxCollider boxMax = null!, boxMin = null!;
    public bool vertical = true, horizontal = true;

    /// <summary>While it says no, the finger is ignored.</summary>
    public Func<bool>? condition;

    /// <summary>Share of the way back that a frame covers, and how fast a glide loses speed.</summary>
    public float speedAmplitude = 1, friction = 0.05f;

    Vector3 startPosition, direction;
    Vector2 pushPosition;
    bool scrollScreen;
    Routine setSmoothPositionControl, moveAddControl;

    public override void OnStart() => startPosition = Position;

    public override void OnFrame()
    {
        if (condition?.Invoke() != false)
            ScrollScreen();
    }

    public void ScrollScreen()
    {
        var finger = cameraView.ToWorld(Input.Pointer);
        if (Input.PointerDown)
        {
            (scrollScreen, pushPosition) = (true, finger);
            StopMove();
        }
        scrollScreen &= Input.Touches.Length <= 1;
        if (!scrollScreen)
            return;
        if (!Input.PointerHeld)
        {
            scrollScreen = false;
            MoveAdd(direction);
            return;
        }
        var wanted = Position + (pushPosition - finger).WithZ();
        var bounded = GetPositionCameraInBound(wanted, cameraView, boxMax);
        // At an edge the finger takes hold anew, so that the view follows it back at once.
        pushPosition += (bounded - wanted).XY();
        (direction, Position) = (bounded - Position, bounded);
    }

    public void StopMove()
    {
        setSmoothPositionControl.Stop();
        moveAddControl.Stop();
    }

    /// <summary>The nearest place from which the camera sees nothing but the box; of one that is too small, its lower left corner.</summary>
    public Vector3 GetPositionCameraInBound(Vector3 position, Camera camera, BoxCollider box)
    {
        var half = new Vector2(camera.Aspect, 1) * camera.Size;
        var inside = Vector2.Max(Vector2.Min(position.XY(), box.Bounds.Max - half), box.Bounds.Min + half);
        return new Vector3(horizontal ? inside.X : startPosition.X, vertical ? inside.Y : startPosition.Y, position.Z);
    }

    /// <param name="step">The way of the first frame.</param>
    public void MoveAdd(Vector3 step)
    {
        moveAddControl.Stop();
        moveAddControl = StartRoutine(Glide(step));
    }

    public void SetSmoothPosition(Vector3 position)
    {
        setSmoothPositionControl.Stop();
        setSmoothPositionControl = StartRoutine(Ease(position));
    }

    // Once the way back has begun the glide ends, or what is left of it would carry the view out again.
    IEnumerable<Wait> Glide(Vector3 step)
    {
        do
        {
            Position = GetPositionCameraInBound(Position + step, cameraView, boxMax);
            if (GetPositionCameraInBound(Position, cameraView, boxMin) is var inner && !Maths.Same(inner, Position))
            {
                SetSmoothPosition(inner);
                yield break;
            }
            step /= 1 + friction;
            yield return Wait.Frame;
        }
        while (step.Length() > Stillness);
    }

    IEnumerable<Wait> Ease(Vector3 target)
    {
        while (!Maths.Same(Position, target))
        {
            Position = Maths.Lerp(Position, target, speedAmplitude * Time.Scale);
            yield return Wait.Frame;
        }
    }
}
