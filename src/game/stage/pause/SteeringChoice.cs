using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Stage;

/// <summary>The three ways to steer: the ship is where the finger is, it moves as the finger does, or half as far again.</summary>
public sealed class SteeringChoice : Widget
{
    const float Pitch = ControlButton.Width + 0.08f;
    static readonly string[] schemes = ["txt_steering_pointer", "txt_steering_drag", "txt_steering_fast"];

    readonly ControlButton[] buttons = new ControlButton[schemes.Length];
    ControlButton? selected;

    /// <summary>Marks the saved one.</summary>
    public void Refresh() => OnPressedButtonControl(buttons[Math.Clamp(GameDatas.TypeControl, 0, buttons.Length - 1)]);

    public void OnPressedButtonControl(ControlButton button)
    {
        selected?.Select(false);
        selected = button;
        button.Select(true);
    }

    protected override void Layout()
    {
        for (var i = 0; i < schemes.Length; i++)
        {
            var button = buttons[i] = Object.Part<ControlButton>((i - 1) * Pitch, 0);
            button.type = i;
            button.Object.Text(0, 0.02f, schemes[i], TextStyles.ButtonBlue, 2.9f, ControlButton.Width - 0.25f);
            button.Object.Pressable(ControlButton.Width, ControlButton.Height, () => OnPressedButtonControl(button));
        }
    }
}
