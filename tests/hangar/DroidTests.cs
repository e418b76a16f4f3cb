/*
 * Buys and upgrades droids by tapping through the BoardDroids screen with a timed script, then
 * reads the stored result. Begin sets the balances and locks both droids before the taps arrive.
 */
using Quorvane.Combat;
using Quorvane.Data;
using Quorvane.Tests.Shell;

namespace Quorvane.Tests.Hangar;

[Collection("Host")]
public class DroidTests
{
    /// <summary>
    /// Each step is a frame number, the action and a position on the screen.
    /// </summary>
    const string OpenPopup = "230 tap 0 -2.4", Confirm = "260 tap 1.95 -2.9";

    [Theory]
    [InlineData(101, 50, 0, true)]
    [InlineData(101, 49, 0, false)]
    [InlineData(102, 125, 499, false)]
    [InlineData(102, 124, 500, false)]
    [InlineData(102, 125, 500, true)]
    public void A_droid_asks_for_stars_and_takes_gems(int id, int stars, int gems, bool opens)
    {
        new Visit("BoardDroids", () => Begin(stars, gems), $"200 tap {(id == 101 ? "-2.4" : "0")} -5", OpenPopup, Confirm).Until(290);
        // Stars are a condition and are not spent. Droid 102 needs 125 of them and also costs 500
        // gems, and one short of either keeps it shut.
        Assert.Equal((opens, opens ? 0 : gems, stars), (Droid_Data_Balance.IsBought(id), GameDatas.Gems, GameDatas.StarCount));
    }

    [Fact]
    public void Every_level_costs_the_first_price_while_the_coins_last()
    {
        new Visit("BoardDroids", () => Begin(50, 0), OpenPopup, Confirm, "300 tap -1.7 -2.4", "320 tap -1.7 -2.4", "340 tap -1.7 -2.4").Until(360);
        // Two levels cost 526 of the 600 coins, and the remaining 74 do not pay for the third tap.
        Assert.Equal(600 - 2 * 263, GameDatas.Coins);
    }

    static void Begin(int stars, int gems)
    {
        (GameDatas.StarCount, GameDatas.Gems, GameDatas.Coins) = (stars, gems, 600);
        Store.Set("DROID_UNLOCKED101", 0);
        Store.Set("DROID_UNLOCKED102", 0);
    }
}
