/*
 * Lists the rules of versus, one icon and text per row, in a panel whose height follows from the
 * number of rules.
 */
using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>The rules of versus.</summary>
public sealed class PopupTutorial : Popup
{
    const float Pitch = 1.6f, Head = 2.45f, Foot = 2.1f;

    static readonly (string Icon, string Text)[] rules =
    [
        ("menu/ships", "txt_versus_help_waves"), ("menu/target", "txt_versus_help_score"), ("menu/flag", "txt_versus_help_rank"),
        ("text/10", "txt_versus_help_bots"), ("menu/chat", "txt_versus_help_chat"), ("menu/trophy", "txt_versus_help_honour"),
    ];

    protected override void Layout(SceneObject window)
    {
        // Six rules give 2.45 + 6 * 1.6 + 2.1 = 14.15, with the first row at 7.075 - 2.45 - 0.8 =
        // 3.825. A further rule makes the panel 1.6 taller.
        var height = Head + rules.Length * Pitch + Foot;
        window.CrestedPanel(height, "menu/versus", "txt_versus_help", 9.4f);
        for (var i = 0; i < rules.Length; i++)
        {
            var row = window.Inset(0, height / 2 - Head - (i + 0.5f) * Pitch, 8.6f, Pitch - 0.15f);
            row.Icon(-3.55f, 0, rules[i].Icon, 0.9f);
            row.Body(-2.8f, 0, rules[i].Text, 4.2f, 6.8f);
        }
        window.Button(0, -height / 2 + 1.15f, 3.8f, 1.2f, Look.Gold, "txt_ok", OnPressedButtonExit);
    }
}
