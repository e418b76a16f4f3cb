/*
 * Offers the tech lab or the battle, with both actions supplied by the lobby before it calls Show.
 */
using Quorvane.Core;

namespace Quorvane.Campaign;

/// <summary>Advises the player to spend coins in the tech lab before a hard stage. The first time there is no other way.</summary>
sealed class Popup_GetStronger : Popup
{
    const float ButtonX = 1.95f;

    Button btnUpPower = null!, btnThrowPower = null!;

    public Action? onUpgrade, onPlayAnyway;

    public void Show(bool first)
    {
        // On the first showing the upgrade button stands alone in the middle; the cross still
        // closes the popup without either action.
        btnThrowPower.SetActive(!first);
        btnUpPower.LocalPosition = btnUpPower.LocalPosition with { X = first ? 0 : ButtonX };
        SetActive(true);
    }

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 8.4f, 6);
        window.Heading(0, 2.3f, "txt_getstrongest", 4.6f, 6, Align.Centre);
        window.IconButton(3.65f, 2.35f, 0.6f, "menu/close", OnPressedButtonExit);
        window.Icon(0, 0.95f, "menu/techlab", 1.7f);
        window.Body(0, -0.55f, "txt_getstrongest_desc", 3.9f, 7.4f, Align.Centre);
        btnThrowPower = window.Button(-ButtonX, -1.95f, 3.7f, 1.25f, Look.Blue, "txt_playanyway", () => Leave(onPlayAnyway), size: 4);
        btnUpPower = window.Button(ButtonX, -1.95f, 3.7f, 1.25f, Look.Gold, "txt_upgrade", () => Leave(onUpgrade), size: 4.4f);
    }

    void Leave(Action? then)
    {
        // Left with the base popup instead of being called here, and set before Hide starts the
        // closing. Null replaces an action from an earlier showing, so the cross triggers nothing.
        animEventCallback = then;
        Hide();
    }

    public override void OnPressedButtonExit() => Leave(null);
}
