namespace Quorvane.Core;

/// <summary>
/// Moves a strip of content behind a window: it follows the finger, glides on after a flick and springs back at its ends.
/// It makes no items; whoever does puts them below the content and sets the content's size.
/// </summary>
public sealed partial class ScrollView : PointerWidget
{
    const float DragAfter = 0.15f, Stillness = 0.0001f, Visible = 0.03f;
    const float WheelStep = 1.6f, WheelSpeed = 14;

    /// <summary>The object that moves, with the content on it, and the visible window.</summary>
    public SceneObject viewPort = null!;
    public BoxCollider boxBound = null!, boxContent = null!;

    public TypeScroll type;

    /// <summary>All of these must agree before a finger takes hold.</summary>
    public readonly List<Func<bool>> condition = [];

    /// <summary>How fast a flick loses speed, and how strongly the ends pull back.</summary>
    public float friction = 0.2f, forceAmplitude = 1;

    /// <summary>Whether the ends stop the content hard.</summary>
    public bool lockBound;

    /// <summary>Whether the list begins at its start each time it is shown.</summary>
    public bool fixedViewPortOnEnable = true;

    /// <summary>Slow drift by itself while nobody touches the list; the speed and the delay also serve <see cref="MoveToPosition(Vector3)"/>.</summary>
    public bool autoScroll, scrollInverse;
    public float speedAutoScroll = 1, timeDelay;

    Vector3 viewPortStartPos;
    Vector2 grab;
    float inertia, glideSpeed, glideDelay, timeCount;
    Vector2 velocity;
    Vector2? glideTo;
    bool isEnabled = true, canPush;

    /// <summary>Whether the finger is moving the content.</summary>
    public bool IsDragged { get; private set; }

    /// <summary>Whether the content moved visibly in the last frame, by itself or with the finger.</summary>
    public bool IsMoving { get; private set; }

    public bool EnableScrollView
    {
        get => isEnabled;
        set
        {
            isEnabled = value;
            if (!value)
                IsDragged = canPush = false;
        }
    }

    // Where the moving object stands when the content's edge meets the window's. Content that fits stays at its start.
    public float GetTop() => Window.Max.Y - Content.Max.Y;
    public float GetBottom() => Math.Max(GetTop(), Window.Min.Y - Content.Min.Y);
    public float GetLeft() => Window.Min.X - Content.Min.X;
    public float GetRight() => Math.Min(GetLeft(), Window.Max.X - Content.Max.X);

    /// <summary>Puts the moving object to a place in the world, as far as the ends allow, at once.</summary>
    public void SetPosition(Vector3 point)
    {
        StopMotions();
        Place(InBounds(Axis * Object.ToLocal(point).XY()));
    }

    /// <summary>Glides there with the view's own speed and delay.</summary>
    public void MoveToPosition(Vector3 point)
    {
        StopMotions();
        MoveToPosition(point, speedAutoScroll, timeDelay);
    }

    public void MoveToPosition(Vector3 point, float speed, float delay) => Glide(InBounds(Axis * Object.ToLocal(point).XY()), speed, delay);

    /// <summary>Scrolls as little as possible to show an item whole.</summary>
    public void Reveal(SceneObject item, float halfSize, bool atOnce = false)
    {
        var at = Object.ToLocal(item.Position).XY();
        var (window, place) = (Window, viewPort.LocalPosition.XY());
        var low = Vector2.Min(Vector2.Zero, at - new Vector2(halfSize) - window.Min);
        var high = Vector2.Max(Vector2.Zero, at + new Vector2(halfSize) - window.Max);
        var target = InBounds(place - Axis * (low + high));
        StopMotions();
        if (atOnce)
            Place(target);
        else
            Glide(target, WheelSpeed, 0);
    }

    /// <summary>Back to the start of the list, at once.</summary>
    public void SetToStart()
    {
        StopMotions();
        Place(Start);
    }

    /// <summary>Moves the content up or to the right, as far as the ends allow.</summary>
    public void Shift(float way) => Place(InBounds(Place() + Axis * way));

    public override void OnCreate() => viewPortStartPos = viewPort.LocalPosition;

    public override void OnEnable()
    {
        timeCount = 0;
        if (fixedStep)
            MoveToHome();
        else if (fixedViewPortOnEnable)
            viewPort.LocalPosition = viewPortStartPos;
        else if (autoScroll)
            Place(DriftStart);
    }

    public override void OnDisable()
    {
        StopMotions();
        IsDragged = IsMoving = canPush = false;
    }

    public override void OnFocus(bool gained)
    {
        if (IsDragged)
            Release();
        canPush = false;
    }

    protected override void Follow()
    {
        if (!isEnabled)
            return;
        timeCount += Time.Delta;
        var before = Place();
        if (Input.PointerDown && IsUnderPointer)
        {
            canPush = true;
            if (!fixedStep)
                StopMotions();
        }
        if (Input.PointerHeld)
            Drag();
        else
        {
            canPush = false;
            if (IsDragged)
                Release();
            else if (Input.Wheel != 0 && IsUnderPointer)
                Turn(Input.Wheel);
            else if (autoScroll && timeCount > timeDelay)
                Shift(Time.Delta * speedAutoScroll * (scrollInverse ? -1 : 1));
            // Also after a press has stopped the content beyond an end, or the list has become shorter.
            SpringBack();
        }
        Glide();
        Drift();
        IsMoving = Vector2.Distance(before, Place()) > Visible;
    }

    Vector2 Axis => type == TypeScroll.vertical ? Vector2.UnitY : Vector2.UnitX;
    Vector2 Start => type == TypeScroll.vertical ? new Vector2(0, GetTop()) : new Vector2(GetLeft(), 0);

    // The end from which a drifting list has its whole way before it.
    Vector2 DriftStart => InBounds(Axis * (scrollInverse ? float.MaxValue : float.MinValue));

    // The window in the measures of the view's object, the content in those of the moving one.
    Rect Window => Measure(boxBound);
    Rect Content => Measure(boxContent);

    static Rect Measure(BoxCollider box) => Rect.Around(box.LocalPosition.XY() + box.Offset * box.Scale, box.Size * box.Scale);

    Vector2 Place() => viewPort.LocalPosition.XY();
    void Place(Vector2 at) => viewPort.LocalPosition = at.WithZ(viewPort.LocalPosition.Z);

    Vector2 InBounds(Vector2 at) => type == TypeScroll.vertical
        ? at with { Y = Math.Clamp(at.Y, GetTop(), GetBottom()) }
        : at with { X = Math.Clamp(at.X, GetRight(), GetLeft()) };

    bool IsUnderPointer => Window.Contains(PointerAt) && !IsCovered && IsAllowed;
    bool IsAllowed => condition.TrueForAll(allows => allows());

    void Drag()
    {
        if (canPush && Vector2.Distance(PressedAt, PointerAt) > DragAfter && IsAllowed)
        {
            StopMotions();
            canPush = false;
            IsDragged = true;
            grab = PointerAt - Place();
        }
        if (!IsDragged)
            return;
        var target = Axis * (PointerAt - grab);
        if (lockBound && InBounds(target) is var held && held != target)
        {
            // At a hard end the finger takes hold anew, so that the content follows it back at once.
            target = held;
            grab = PointerAt - held;
        }
        Place(target);
    }

    void Release()
    {
        IsDragged = false;
        velocity = Axis * Flick;
        if (fixedStep)
            Settle(velocity);
        else
            inertia = 1;
    }

    void Turn(float wheel)
    {
        inertia = 0;
        var way = wheel * (fixedStep ? step : WheelStep) * (type == TypeScroll.vertical ? 1 : -1);
        var target = (glideTo ?? Place()) - Axis * way;
        Glide(InBounds(fixedStep ? PlaceOfStep(StepAt(target)).XY() : target), WheelSpeed, 0);
    }

    void Drift()
    {
        if (inertia <= 0)
            return;
        var way = velocity * inertia;
        inertia /= 1 + friction;
        var at = Place() + way;
        if (lockBound && InBounds(at) is var held && held != at)
        {
            at = held;
            inertia = 0;
        }
        Place(at);
        if (way.LengthSquared() < Stillness * Stillness)
            inertia = 0;
    }

    void SpringBack()
    {
        if (glideTo == null && InBounds(Place()) is var end && end != Place())
            Glide(end, forceAmplitude * 10, 0);
    }

    void Glide(Vector2 target, float speed, float delay)
    {
        glideTo = target;
        glideSpeed = speed;
        glideDelay = delay;
    }

    void Glide()
    {
        if (glideTo is not { } target)
            return;
        if (glideDelay > 0)
        {
            glideDelay -= Time.Delta;
            return;
        }
        var at = Maths.Lerp(Place(), target, glideSpeed * Time.RealDelta);
        if (Vector2.Distance(at, target) < Stillness * 10)
        {
            at = target;
            glideTo = null;
        }
        Place(at);
        ReportStep();
    }

    void StopMotions()
    {
        inertia = 0;
        glideTo = null;
    }
}
