/*
 * Shows one prize row, which BoardRewardSurvival fills through two calls, one for the amount and
 * one for the rank. Both write to parts that Layout makes, so it must have run before them.
 */
using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>The prize of one rank.</summary>
public sealed class RewardSurvivalItem : Widget
{
    const float Width = 7.4f, Height = 1.6f;

    Sprite medal = null!, heap = null!;
    Label rankText = null!, gemsText = null!;
    SceneObject frameMine = null!;

    public void Setup(int gems) => gemsText.Text = $"+{gems}";

    public void SetRank(int rank, bool isMine)
    {
        medal.Show($"icons/medals/{rank}");
        // Ranks 1 and 2 have their own picture; any other, such as 3, gets the single gem.
        heap.Show(rank == 1 ? "icons/packs/gems-2" : rank == 2 ? "icons/menu/gems" : "icons/menu/gem");
        rankText.Text = $"{rank:00}";
        frameMine.SetActive(isMine);
    }

    protected override void Layout()
    {
        Object.Inset(0, 0, Width, Height);
        frameMine = Object.Sliced(0, 0, Width + 0.16f, Height + 0.16f, "ui/field").Object;
        medal = Object.Picture(-2.7f, -0.02f, "", 1.35f);
        rankText = Object.Text(-2.7f, 0.05f, "", TextStyles.ButtonGold, 4.7f);
        heap = Object.Picture(2.7f, 0, "", 1.2f);
        gemsText = Object.Number(1.8f, 0, "", 7, align: Align.Right);
    }
}
