/*
 * Popup_Rate opens this after five stars, when it has already stopped its own asking, so either
 * button here merely closes the popup, and only the OK button opens the store link first.
 */
using Quorvane.Core;
using Quorvane.Online;

namespace Quorvane.Shell;

/// <summary>Asks a content player to say so in the store.</summary>
public sealed class Popup_ConfirmRate : Popup
{
    public void OnOk()
    {
        App.OpenLink(GameHyperlinks.LinkRateUs);
        OnPressedButtonExit();
    }

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 8.4f, 6.8f);
        window.Icon(0, 2.2f, "menu/star", 1.5f);
        window.Heading(0, 0.9f, "txt_thankyou", 5, 7.6f, Align.Centre);
        window.Body(0, -0.35f, "txt_confirmrate_desc", 3.8f, 7.4f, Align.Centre);
        window.Button(-1.95f, -2.3f, 3.6f, 1.2f, Look.Blue, "txt_notnow", OnPressedButtonExit);
        window.Button(1.95f, -2.3f, 3.6f, 1.2f, Look.Gold, "txt_ok", OnOk);
    }
}
