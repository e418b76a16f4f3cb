using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>A tip on getting further, drawn anew each time it is shown.</summary>
public sealed class TipText : Widget
{
    const int UsualTips = 2, AllTips = 5;

    Label textTip = null!;

    public override void OnEnable() => textTip.SetText("txt_tip_" + Draw(UsualTips, AllTips));

    /// <summary>Draws the number of a tip; players who know the settings get them all.</summary>
    internal static int Draw(int usual, int all) => Chance.Range(0, Store.GetInt("TutSettings") == 0 ? usual : all);

    protected override void Layout() => textTip = Object.Body(0, 0, "", 4, 8.2f);
}
