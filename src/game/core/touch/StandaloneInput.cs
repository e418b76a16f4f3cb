namespace Quorvane.Core;

/// <summary>Lets the pointer press buttons, and tells the screen when it is over something that can be pressed.</summary>
public sealed class StandaloneInput : Component
{
    readonly Hover hover = new();
    Finger? oldButton;
    Vector2? firstPlace;

    internal void Read(GesturesManager hub)
    {
        var pointer = Input.Pointer;
        if (oldButton is { } held)
        {
            if (Input.PointerHeld)
            {
                held.Hold(pointer, hub.uiLayer);
                return;
            }
            oldButton = null;
            if (Input.PointerUp)
                held.Up(pointer, hub.uiLayer);
            else
                held.Cancel(pointer);
        }
        var under = hub.Under(pointer, out var camera);
        Screen.OverButton = under != null && (under.Get<IButton>() is { } and not Component { Enabled: false } || under.GetInParents<Slider>() != null);
        // A pointer that hasn't moved yet means nothing, and one that is held steers the ship.
        hover.MoveTo(Screen.OverButton && pointer != (firstPlace ??= pointer) && (Input.PointerDown || !Input.PointerHeld) ? under : null);
        if (!Input.PointerDown || under == null)
            return;
        var pressed = new Finger(under, camera!, TouchType.Single);
        oldButton = pressed;
        pressed.Down(pointer);
    }
}
