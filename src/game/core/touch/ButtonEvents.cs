namespace Quorvane.Core;

/// <summary>
/// Makes a button of an object with a collider on the interface layer. A press that leaves the button is no click,
/// even if it comes back.
/// </summary>
public class ButtonEvents : Component, IButton
{
    const string KeyDown = "IsDown";
    const float PressFrames = 3;

    /// <summary>A press that comes so soon after a click, and so near to it, is the second half of a double click.</summary>
    const float DoubleClickTime = 0.25f, DoubleClickReach = 0.2f;

    static (ButtonEvents? Button, Vector2 Place, float Time) lastClick;

    public TouchType touchType;
    public ButtonType type = ButtonType.ScaleIn;

    /// <summary>Size of the button while it is pressed.</summary>
    public float ratioScale = 0.85f;

    /// <summary>How far a press may move inside the button if it is not static.</summary>
    public float delta = 0.25f;

    /// <summary>Whether a press may move about inside the button. In a list it never may: there the finger scrolls.</summary>
    public bool btnStatic = true;

    public Action? eventDown, eventClick, eventMoved;
    public Animator? animator;

    Vector2 start, restScale, restSize, restOffset;
    bool exit = true, moved;
    ScrollView? list;
    float shown = 1, wanted = 1;

    public virtual TouchType GetTouchType() => touchType;

    public virtual void OnButtonDown(Vector3 pos)
    {
        list = GetInParents<ScrollView>();
        start = pos.XY();
        // A finger that stops a gliding list means the list.
        moved = exit = list is { IsMoving: true } || EndsDoubleClickOfAnother;
        if (!exit)
            ActionDown();
    }

    public virtual void OnButton(SceneObject? hit, Vector3 pos)
    {
        var isHere = hit == Object;
        var isNear = Vector2.Distance(start, pos.XY()) <= delta;
        if (!exit && (!isHere || !isNear && (!btnStatic || list != null) || list is { IsDragged: true }))
        {
            ActionExit();
            exit = true;
        }
        if (!moved && !(isHere && isNear))
        {
            ActionMoved();
            moved = true;
        }
        ActionMove();
    }

    public virtual void OnButtonUp(SceneObject? hit, Vector3 pos)
    {
        if (exit)
            return;
        // The click may hide the button, which would end the press once more.
        exit = true;
        lastClick = (this, pos.XY(), Time.Real);
        ActionUp();
    }

    /// <summary>Ends a press without a click.</summary>
    public void Cancel()
    {
        if (exit)
            return;
        exit = true;
        ActionExit();
    }

    public override void OnFrame()
    {
        if (shown != wanted)
            Show(Maths.MoveTowards(shown, wanted, Math.Abs(1 - PressedScale) / PressFrames));
    }

    public override void OnDisable()
    {
        Cancel();
        if (shown != 1)
            Show(wanted = 1);
    }

    protected virtual void ActionDown()
    {
        eventDown?.Invoke();
        if (type == ButtonType.Animator)
            (animator ??= Get<Animator>())?.SetBool(KeyDown, true);
        else
            wanted = PressedScale;
    }

    protected virtual void ActionMove() { }
    protected virtual void ActionMoved() { }

    protected virtual void ActionExit()
    {
        if (type == ButtonType.Animator)
            (animator ??= Get<Animator>())?.SetBool(KeyDown, false);
        wanted = 1;
        eventMoved?.Invoke();
    }

    protected virtual void ActionUp()
    {
        eventClick?.Invoke();
        ActionExit();
    }

    // What a click has just brought under the pointer was not seen yet, and it may cost something.
    bool EndsDoubleClickOfAnother => lastClick.Button != null && lastClick.Button != this
        && Time.Real - lastClick.Time < DoubleClickTime && Vector2.Distance(start, lastClick.Place) < DoubleClickReach;

    float PressedScale => type switch
    {
        ButtonType.ScaleIn => ratioScale,
        ButtonType.ScaleOut => 1 / ratioScale,
        _ => 1,
    };

    // The touch area keeps its size and place in the world, so that a press near the edge doesn't slip off the shrinking button.
    void Show(float size)
    {
        var area = Get<Collider>();
        if (shown == 1)
        {
            restScale = Scale;
            restOffset = area?.Offset ?? default;
            restSize = area switch { BoxCollider box => box.Size, CircleCollider circle => new Vector2(circle.Radius), _ => default };
        }
        shown = size;
        Scale = restScale * size;
        if (area != null)
            area.Offset = restOffset / size;
        if (area is BoxCollider boxArea)
            boxArea.Size = restSize / size;
        else if (area is CircleCollider circleArea)
            circleArea.Radius = restSize.X / size;
    }

    [ProcessReset]
    static void ResetStatics() => lastClick = default;
}
