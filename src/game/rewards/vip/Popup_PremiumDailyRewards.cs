/*
 * Lists the three parts of the premium daily gift and gives them when the player claims. The claim
 * only stores what PremiumGift.Take returned and hides the popup; OffBoard then hands that list to
 * the cover. Closing without a claim leaves the list empty, so no cover appears.
 */
using Quorvane.Core;
using Quorvane.Data;

namespace Quorvane.Rewards;

/// <summary>Offers the premium gift of the day.</summary>
public sealed class Popup_PremiumDailyRewards : Popup
{
    /// <summary>
    /// The order here is the order of the rows. Index picks both the icon and the amount from
    /// Shop_Pack.PremiumDailyRewards, so the text has to speak of the same kind.
    /// </summary>
    static readonly (int Index, string Info)[] parts =
        [(Granting.DroneCards, "txt_premium_info0"), (Granting.Gems, "txt_premium_info2"), (Granting.ShipCards, "txt_premium_info1")];

    List<Reward> rewards = [];
    RewardCover coverRewards = null!;

    void OnPressedButtonClaim()
    {
        // The list is empty if today's gift was already taken; the popup then just closes.
        rewards = PremiumGift.Take();
        Hide();
    }

    public override void OffBoard()
    {
        base.OffBoard();
        if (rewards.Count > 0)
            coverRewards.Show(rewards);
        // Without this, closing the popup later without a claim would show the old rewards again.
        rewards = [];
    }

    // The cover shows what the player got when the popup has gone, so it hangs beside it.
    protected override void Layout(SceneObject window)
    {
        coverRewards = Make<RewardCover>(Object.Parent);
        var rays = window.Picture(0, 4.4f, "ui/rays", 8);
        (rays.Color, rays.Glow) = (Palette.Gold.WithAlpha(0.35f), 1);
        rays.Add<Rotate>().speedRotate = 8;
        window.Panel(0, -0.65f, 8.4f, 10.1f);
        window.Icon(0, 4.5f, "menu/gift", 2.4f);
        window.Heading(0, 2.6f, "txt_premiumdailyrewards", 5, 7.6f, Align.Centre);
        for (var i = 0; i < parts.Length; i++)
        {
            var (index, info) = parts[i];
            var row = window.Inset(0, 1.15f - i * 1.6f, 7.6f, 1.48f);
            row.Icon(-3, 0, "rewards/" + index, 1.1f);
            row.Body(-2.2f, 0, "", 3.8f, 4.2f).Text = LanguageManager.GetText(info, "<color=#FFC800>", "</color>");
            row.Number(3.45f, 0, "+" + Shop_Pack.GetValueByIndex(Shop_Pack.PremiumDailyRewards, index), 5, align: Align.Right);
        }
        window.SoftBody(0, -3.4f, "txt_premium_explained", 3.5f, 7.4f, Align.Centre);
        window.Button(0, -4.7f, 5, 1.3f, Look.Green, "txt_claim", OnPressedButtonClaim, size: 5.4f);
        window.IconButton(3.65f, 3.9f, 0.6f, "menu/close", OnPressedButtonExit);
    }
}
