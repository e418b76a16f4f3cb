/*
 * Turns pages by moving their parent along X: page n is in view at X = -n * twoObjectsDistance.
 * Follow moves the row with the finger, and on release SetToScreen picks a target to which Glide
 * brings it, a part of the way per call. CurrentScreen keeps its value during a drag and changes
 * in a glide once another page is nearest, so listeners may hear of pages passed on the way.
 */
namespace Quorvane.Core;

/// <summary>A row of pages of which one is shown: a swipe turns one page, and one more for each page width the finger travels.</summary>
public sealed class ScrollViewFixed : PointerWidget
{
    const float GlideShare = 0.1f, Near = 0.001f;

    /// <summary>Its children are the pages.</summary>
    public SceneObject moveParent = null!;
    public float minDistanceToScroll = 1, twoObjectsDistance = 10.8f;

    /// <summary>Half width and height of the area in which a swipe begins.</summary>
    public Vector2 workField = new(2, 2);
    public Action<int>? onChangedScreen;

    float grab, targetX;
    bool holding, gliding;

    public int CurrentScreen { get; private set; }

    /// <summary>Whether the finger holds the row.</summary>
    public bool IsHeld => holding;

    int Pages => moveParent.ChildCount;

    public void SetToScreen(int index, bool glide)
    {
        holding = false;
        index = Math.Clamp(index, 0, Math.Max(0, Pages - 1));
        targetX = -twoObjectsDistance * index;
        gliding = glide;
        // A glide leaves CurrentScreen and the callback to Glide; only a jump reports here, even
        // when the page is the same.
        if (glide)
            return;
        Move(targetX);
        CurrentScreen = index;
        onChangedScreen?.Invoke(index);
    }

    public void LerpToScreen(int index)
    {
        if (index != CurrentScreen)
            SetToScreen(index, true);
    }

    public int GetCurrentPositionToScreenIndex() =>
        Math.Clamp((int)Math.Abs(Maths.Round(moveParent.LocalPosition.X / twoObjectsDistance)), 0, Math.Max(0, Pages - 1));

    public override void OnDisable() => holding = false;

    protected override void Follow()
    {
        if (Input.PointerDown)
        {
            if (IsInBound && !IsCovered)
            {
                (holding, gliding) = (true, false);
                // Keeping the distance between finger and row stops the row from jumping to the
                // finger.
                grab = PointerAt.X - moveParent.LocalPosition.X;
            }
        }
        else if (holding)
        {
            if (Input.PointerHeld)
                Move(Math.Clamp(PointerAt.X - grab, twoObjectsDistance * (1 - Pages), 0));
            else
                Release(PressedAt.X - PointerAt.X);
        }
        if (gliding)
            Glide();
    }

    bool IsInBound => Math.Abs(PointerAt.X) < workField.X && Math.Abs(PointerAt.Y) < workField.Y;

    void Release(float swipe)
    {
        var pages = 0;
        // A swipe to the left is positive and leads to higher pages. With the default sizes, 3
        // units turn one page and 12 turn two; 1 or less turns none, and the row glides back.
        if (Math.Abs(swipe) > minDistanceToScroll)
            pages = Math.Sign(swipe) * ((int)Math.Abs(swipe / twoObjectsDistance) + 1);
        SetToScreen(CurrentScreen + pages, true);
    }

    void Glide()
    {
        var x = moveParent.LocalPosition.X;
        x += (targetX - x) * GlideShare;
        // A tenth of the rest per call never quite arrives, so the last bit is a jump that ends
        // the glide.
        if (Math.Abs(targetX - x) < Near)
        {
            x = targetX;
            gliding = false;
        }
        Move(x);
        var now = GetCurrentPositionToScreenIndex();
        if (now == CurrentScreen)
            return;
        CurrentScreen = now;
        onChangedScreen?.Invoke(now);
    }

    void Move(float x) => moveParent.LocalPosition = moveParent.LocalPosition with { X = x };
}
