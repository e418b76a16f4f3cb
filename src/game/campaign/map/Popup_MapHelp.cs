/*
 * Lays out a help popup as four rows, each pairing an icon with a text. The close button and the
 * OK button share one handler.
 */
using Quorvane.Core;

namespace Quorvane.Campaign;

/// <summary>Explains the map: stars, bosses, gates and the second difficulty.</summary>
sealed class Popup_MapHelp : Popup
{
    /// <summary>
    /// The place in this array also picks the text: entry 2, the gate, goes with "txt_maphelp_2",
    /// so a new order needs its text keys moved too.
    /// </summary>
    static readonly string[] pictures = ["icons/menu/star", "map/node-boss", "map/gate", "icons/menu/trophy"];

    protected override void Layout(SceneObject window)
    {
        window.Panel(0, 0, 8.4f, 9.4f);
        window.Heading(0, 4.05f, "txt_map", 4.8f, 6, Align.Centre);
        window.IconButton(3.65f, 4.05f, 0.6f, "menu/close", OnPressedButtonExit);
        for (var i = 0; i < pictures.Length; i++)
        {
            var row = window.Inset(0, 2.55f - i * 1.6f, 7.7f, 1.45f);
            row.Picture(-3.05f, 0, pictures[i], 1.1f);
            row.Body(-2.25f, 0, "txt_maphelp_" + i, 3.2f).WrapWidth = 5.8f;
        }
        window.Button(0, -3.75f, 3.6f, 1.2f, Look.Blue, "txt_ok", OnPressedButtonExit);
    }
}
