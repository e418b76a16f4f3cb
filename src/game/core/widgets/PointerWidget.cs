namespace Quorvane.Core;

/// <summary>Base of what is dragged: lists, pages and sliders. It follows the pointer and knows whether something else covers it there.</summary>
public abstract class PointerWidget : Component
{
    /// <summary>The main one when none is set.</summary>
    public Camera? cameraView;

    Vector2 travel, lastTravel;

    /// <summary>Where the pointer is, and where it last went down, in the measures of this object.</summary>
    protected Vector2 PointerAt { get; private set; }
    protected Vector2 PressedAt { get; private set; }

    /// <summary>The pointer's way in one frame. A button may let go one frame after the finger has stopped, so the faster of the last two counts.</summary>
    protected Vector2 Flick => travel.LengthSquared() > lastTravel.LengthSquared() ? travel : lastTravel;

    /// <summary>The part of the interface that lies on top under the pointer.</summary>
    protected Collider? Touched => MyPhysics2D.GetCol2D(cameraView!, Input.Pointer, Layer.UI);

    /// <summary>Whether a popup, a bar or another dragged thing keeps the pointer away. The widget's own parts and what it lies on don't.</summary>
    protected bool IsCovered
    {
        get
        {
            if (Touched is not { } top || top.GetInParents<PointerWidget>() == this)
                return false;
            for (var ground = Parent; ground != null; ground = ground.Parent)
                if (ground == top.Object)
                    return false;
            return true;
        }
    }

    public sealed override void OnFrame()
    {
        cameraView ??= Camera.Main;
        if (cameraView == null)
            return;
        var now = Object.ToLocal(cameraView.ToWorld(Input.Pointer).WithZ()).XY();
        if (Input.PointerDown)
            PointerAt = PressedAt = now;
        (lastTravel, travel) = (travel, now - PointerAt);
        PointerAt = now;
        Follow();
    }

    /// <summary>The work of a frame, once the pointer is read.</summary>
    protected abstract void Follow();
}
