/*
 * Lays out a fixed table of keys and their meanings, with no state and no input of its own. Height
 * is public so that the pause board can size the panel around it.
 */
using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>What mouse and keys do, in two columns, and below them the button that has no key.</summary>
public sealed class ControlsList : Widget
{
    /// <summary>
    /// Four rows and the last line: 5 * 0.52 + 0.3 = 2.9.
    /// </summary>
    public const float Height = (Rows + 1) * Pitch + 0.3f;
    const int Rows = 4;
    const float Pitch = 0.52f, Left = -4.65f, WideKey = 2.2f, Gap = 0.15f;

    /// <summary>
    /// Fills the left column first. Eight entries are the limit: a ninth would land on the fifth.
    /// </summary>
    static readonly (string Key, string Text)[] controls =
    [
        ("txt_key_leftbutton", "txt_controls_fly"), ("txt_key_letgo", "txt_controls_transform"), ("txt_key_rightbutton", "txt_controls_talent"),
        ("1", "txt_controls_charge"), ("Q", "txt_overdrive"), ("W  E", "txt_controls_drones"), ("Esc", "txt_controls_pause"), ("F11", "txt_fullscreen"),
    ];

    protected override void Layout()
    {
        for (var i = 0; i < controls.Length; i++)
        {
            // Entry 5 gives column 1, row 1, and so y = (2 - 1) * 0.52 = 0.52.
            var (column, row) = Math.DivRem(i, Rows);
            var (left, keyWidth, room) = column == 0 ? (Left, WideKey, 3.3f) : (1.15f, 0.9f, 2.55f);
            var y = (Rows / 2f - row) * Pitch;
            Object.KeyCap(left + keyWidth / 2, y, controls[i].Key, keyWidth);
            Object.SoftBody(left + keyWidth + Gap, y, controls[i].Text, 3.1f, room);
        }
        // One pitch below the fourth row, at -1.04, which mirrors the first row at 1.04.
        const float lastY = -Rows / 2f * Pitch;
        Object.KeyCap(Left + WideKey / 2, lastY, "", WideKey).Icon(0, 0, "menu/change", 0.4f);
        Object.SoftBody(Left + WideKey + Gap, lastY, "txt_controls_change", 3.1f, 6.9f);
    }
}
