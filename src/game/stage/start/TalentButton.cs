using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>The way to the talent picker, beside the start button. It shows the talent that is taken.</summary>
public sealed class TalentButton : Widget
{
    public Button button = null!;
    public SceneObject focusTalent = null!;

    protected override void Layout()
    {
        button = Object.RoundButton(0, 0.15f, 1.6f, "talents/0", () => { });
        Object.Text(0, -0.95f, "txt_talent", TextStyles.BattleNumber with { Capitals = true }, 3.4f, 2.2f);
        focusTalent = button.Object.Dot(0.6f, 0.6f);
    }
}
