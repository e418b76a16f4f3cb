using Quorvane.Core;

namespace Quorvane.Shell;

/// <summary>The row along the upper edge: energy, which is unlimited, then stars, coins and gems. Rewards fly to it.</summary>
public sealed class WalletCounters : Widget
{
    public const float Y = 8.9f, CoinsEnd = 1.7f, GemsEnd = 4.95f;

    public Counter energy = null!, stars = null!, coins = null!, gems = null!;

    public override void OnStart()
    {
        if (Sub_EfxGcoinExp.instance is { } flights)
            (flights.traPosEnergy, flights.traPosGcoin, flights.traPosGem) = (energy.icon.Object, coins.icon.Object, gems.icon.Object);
    }

    protected override void Layout()
    {
        energy = Object.Counter(-4.4f, 0, 1.35f, "menu/energy");
        energy.label.Text = "";
        energy.label.Object.Icon(-0.02f, 0, "menu/unlimited", 0.62f);
        stars = Object.Counter(-2.45f, 0, 1.7f, "menu/star");
        coins = Object.Counter(CoinsEnd - 1.4f, 0, 2.8f, "menu/coin");
        gems = Object.Counter(GemsEnd - 1.25f, 0, 2.5f, "menu/gem");
    }
}
