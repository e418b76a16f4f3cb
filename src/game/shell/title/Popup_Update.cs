using Quorvane.Core;
using Quorvane.Online;

namespace Quorvane.Shell;

/// <summary>Says that there is a newer version. Without "Later" the only way on is the update.</summary>
public sealed class Popup_Update : Popup
{
    const float ButtonX = 1.95f, ButtonY = -2;

    Button btnUpdate = null!, btnLater = null!;

    /// <summary>Whether there is a place to get the update. Without one, nobody is kept from playing.</summary>
    public static bool HasLink => Uri.TryCreate(GameHyperlinks.LinkRateUs, UriKind.Absolute, out var link) && link.Scheme is "http" or "https";

    public static void OnPressedButtonUpdate() => App.OpenLink(GameHyperlinks.LinkRateUs);

    public void Show(bool isRequired)
    {
        btnUpdate.SetActive(HasLink);
        btnLater.SetActive(!isRequired || !HasLink);
        var x = btnUpdate.Object.ActiveSelf && btnLater.Object.ActiveSelf ? ButtonX : 0;
        (btnLater.LocalPosition, btnUpdate.LocalPosition) = (new Vector3(-x, ButtonY, 0), new Vector3(x, ButtonY, 0));
        SetActive(true);
    }

    public override void OnPressedButtonExit()
    {
        if (btnLater.Object.ActiveSelf)
            Hide();
    }

    protected override void Layout(SceneObject window)
    {
        window.CrestedPanel(6.2f, "menu/upgrade", "txt_newversion");
        window.Body(0, -0.15f, "txt_remindedupdate", 4.2f, 7.4f, Align.Centre);
        btnLater = window.Button(-ButtonX, ButtonY, 3.6f, 1.2f, Look.Blue, "txt_later", OnPressedButtonExit);
        btnUpdate = window.Button(ButtonX, ButtonY, 3.6f, 1.2f, Look.Gold, "txt_update", OnPressedButtonUpdate);
    }
}
