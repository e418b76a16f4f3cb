/*
 * IsDue tells whether the gift may be offered, and the claim button pays it out and closes the
 * popup. A saved flag links the two: once it is set, the gift is no longer due. Layout must have
 * made both reward boxes before OnEnable fills them.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Shell;

/// <summary>A gift for coming back: it is offered at the second start of the game, until it is taken or the game is closed.</summary>
public sealed class Popup_SpecialGift : Popup
{
    const int GiftGems = 300, GiftCoins = 10000, SecondStart = 2;

    static readonly SavedFlag claimed = new("CLAIM_GIFT1_0_10");

    Box_Rewards gems = null!, coins = null!;

    /// <summary>
    /// Only the second start counts: with starts at 1 or 3 this is false even if the gift was never
    /// taken.
    /// </summary>
    public static bool IsDue => Preload_Behaviour.starts.Value == SecondStart && !claimed.IsSet;

    public override void OnEnable()
    {
        base.OnEnable();
        // The boxes show the same constants that the claim grants, so the promise and the payment
        // can't drift apart.
        gems.Show(Granting.Gems, GiftGems);
        coins.Show(Granting.Coins, GiftCoins);
    }

    public void OnPressedButtonClaimSpecialGift()
    {
        // The flag is asked before anything is granted, so that a second press leaves here without
        // paying again.
        if (!claimed.First())
            return;
        Granting.SaveDataReward(Granting.Gems, GiftGems);
        Sub_EfxGcoinExp.CallEffectStatic(TypeEfxGcoinExp.Gem, gems.Position);
        Granting.SaveDataReward(Granting.Coins, GiftCoins);
        Sub_EfxGcoinExp.CallEffectStatic(TypeEfxGcoinExp.Gcoin, coins.Position);
        Hide();
    }

    protected override void Layout(SceneObject window)
    {
        var rays = window.Picture(0, 3.6f, "ui/rays", 8);
        (rays.Color, rays.Glow) = (Palette.Gold.WithAlpha(0.35f), 1);
        rays.Add<Rotate>().speedRotate = 8;
        window.Panel(0, -0.4f, 8.4f, 7.6f);
        window.Icon(0, 3.7f, "menu/gift", 2.4f);
        window.Heading(0, 1.75f, "txt_specialgift", 5.4f, 7.6f, Align.Centre);
        window.Text(0, 1, "txt_specialgift_desc", TextStyles.SoftBody, 3.8f, 7.4f);
        gems = window.Part<Box_Rewards>(-1.3f, -0.75f);
        coins = window.Part<Box_Rewards>(1.3f, -0.75f);
        window.Button(0, -3, 5, 1.3f, Look.Green, "txt_claim", OnPressedButtonClaimSpecialGift, size: 5.4f);
        window.IconButton(3.65f, 2.9f, 0.6f, "menu/close", OnPressedButtonExit);
    }
}
