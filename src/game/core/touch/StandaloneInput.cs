namespace Quorvane.Core;

/// <summary>Lets the pointer press buttons, and tells the screen when it is over something that can be pressed.</summary>
public sealed class StandaloneInput : Component
{
    Finger? oldButton;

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
        if (!Input.PointerDown || under == null)
            return;
        var pressed = new Finger(under, camera!, TouchType.Single);
        oldButton = pressed;
        pressed.Down(pointer);
    }
}
