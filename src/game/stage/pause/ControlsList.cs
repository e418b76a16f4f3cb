using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>What mouse and keys do, in two columns.</summary>
public sealed class ControlsList : Widget
{
    public const float Height = Rows * Pitch + 0.3f;
    const int Rows = 4;
    const float Pitch = 0.54f;

    static readonly (string Key, string Text)[] controls =
    [
        ("txt_key_leftbutton", "txt_controls_fly"), ("txt_key_letgo", "txt_controls_transform"), ("txt_key_rightbutton", "txt_controls_talent"),
        ("1", "txt_controls_charge"), ("Q", "txt_overdrive"), ("W  E", "txt_controls_drones"), ("Esc", "txt_controls_pause"), ("F11", "txt_fullscreen"),
    ];

    protected override void Layout()
    {
        for (var i = 0; i < controls.Length; i++)
        {
            var (column, row) = Math.DivRem(i, Rows);
            var (left, keyWidth, room) = column == 0 ? (-4.65f, 2.2f, 3.3f) : (1.15f, 0.9f, 2.55f);
            var y = ((Rows - 1) / 2f - row) * Pitch;
            Object.KeyCap(left + keyWidth / 2, y, controls[i].Key, keyWidth);
            Object.SoftBody(left + keyWidth + 0.15f, y, controls[i].Text, 3.1f, room);
        }
    }
}
