/*
 * Callers use Show, which makes the popup active and then sets its sentence; the label exists only
 * once Layout has run, and the button just closes.
 */
using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>One sentence and a button.</summary>
public sealed class Popup_Notice : Popup
{
    Label noticeText = null!;

    public void Show(string text)
    {
        SetActive(true);
        noticeText.SetText(text);
    }

    public void OnExit() => OnPressedButtonExit();

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 8.4f, 4.4f);
        noticeText = window.Body(0, 0.8f, "", 4.2f, 7.4f, Align.Centre);
        window.Button(0, -1.1f, 3.6f, 1.2f, Look.Gold, "txt_ok", OnExit);
    }
}
