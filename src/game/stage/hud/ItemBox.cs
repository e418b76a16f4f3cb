using Quorvane.Core;

namespace Quorvane.Stage;

/// <summary>Something found in the run that counts only after it: drone cards and the lucky star.</summary>
public sealed class ItemBox : Widget
{
    Sprite icon = null!;
    Label count = null!;

    public string Icon { set => icon.Show(value); }

    /// <param name="found">How many; a single thing shows no number.</param>
    public void Show(int found)
    {
        if (found > 1)
            count.Text = found.ToString();
        SetActive(found > 0);
    }

    protected override void Layout()
    {
        Object.Picture(0, 0, "ui/timer", ItemTimer.Size);
        icon = Object.Picture(0, 0, "items/70009", ItemTimer.Size * 0.72f);
        count = Object.Text(0.34f, -0.22f, "", TextStyles.BattleNumber, 2.8f, 0, Align.Right);
        SetActive(false);
    }
}
