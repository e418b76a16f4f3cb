using Quorvane.Core;

namespace Quorvane.Hangar;

/// <summary>Buys one level. It shows the price, and in grey also what else is lacking.</summary>
public sealed class LevelButton : Widget
{
    const float Width = 3.1f, Height = 0.95f, Raised = 0.19f;

    public Button button = null!;

    Label textLack = null!;

    /// <param name="icon">0 coins, 1 gems.</param>
    /// <param name="lack">What stands in the way besides the price, or nothing.</param>
    public void Show(int icon, int price, int have, string lack = "")
    {
        button.Look = have >= price && lack == "" ? Look.Blue : Look.Grey;
        button.Text = $"+1 lvl <sprite={icon}> {(have >= price ? $"{price}" : $"<color=#FFB4A4>{price}</color>")}";
        button.label!.LocalPosition = button.label.LocalPosition with { Y = lack == "" ? 0.02f : Raised };
        textLack.SetText(lack);
    }

    protected override void Layout()
    {
        button = Object.Button(0, 0, Width, Height, Look.Blue, "+1 lvl", () => { }, size: 3.6f);
        textLack = button.Object.Text(0, -0.16f, "", TextStyles.OnBar, 2.7f, Width - 0.3f);
        textLack.Color = Palette.Gold;
    }
}
