using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>A tip on getting further, drawn anew each time it is shown.</summary>
public sealed class TipText : Widget
{
    const int UsualTips = 2;

    public Label textTip = null!;
    public string tipStr = "txt_tip_{0}";

    /// <summary>Tips of players who know the settings.</summary>
    public int number = 5;

    public override void OnEnable() =>
        textTip.SetText(Markup.Format(tipStr, Chance.Range(0, Store.GetInt("TutSettings") == 0 ? UsualTips : number)));

    protected override void Layout() => textTip = Object.Body(0, 0, "", 4, 8.2f);
}
