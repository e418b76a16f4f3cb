namespace Quorvane.Core;

/// <summary>The back key: it closes the newest popup, else it goes to the top board. Nothing goes back while the picture fades.</summary>
public sealed class KeyboardInput : Component
{
    internal void Read()
    {
        if (!Input.Down(Key.Escape) || FadeScreen.IsFading || Popup.Top is { IsLeaving: true })
            return;
        if (Popup.Top is { } popup)
            popup.Escape();
        else
            Escape();
    }

    public void Escape() => this.PostEvent(EventID.OnEscape);
}
