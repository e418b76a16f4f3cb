using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>A tray that goes away when the player presses beside the interface.</summary>
public sealed class PopupMessage : Component
{
    public Camera camView = null!;
    public Layer layerUI;

    public override void OnFrame()
    {
        if (Input.PointerDown && MyPhysics2D.GetCol2D(camView, Input.Pointer, layerUI) == null)
            SetActive(false);
    }
}
