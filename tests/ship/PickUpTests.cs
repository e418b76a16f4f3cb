/*
 * Checks two things the ship picks up: coins, whose worth depends on stage and purse, and super
 * power taken while the ships change places. Both tests skip the flight of the item and trigger
 * the pick-up directly, by event or by delegate.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;
using Quorvane.Stage;

namespace Quorvane.Tests.Ship;

[Collection("Host")]
public class PickUpTests
{
    /// <summary>
    /// For coin 70001 in stage 25 the worth falls from 38 with an empty purse to 6 at 2800 coins
    /// and 3 at 7000.
    /// </summary>
    [Theory]
    [InlineData(70001, 0, 0, 14)]
    [InlineData(70002, 9, 2799, 36)]
    [InlineData(70011, 10, 0, 60)]
    [InlineData(70001, 25, 0, 38)]
    [InlineData(70002, 99, 0, 84)]
    [InlineData(70001, 25, 2800, 6)]
    [InlineData(70002, 25, 4000, 14)]
    [InlineData(70001, 25, 7000, 3)]
    [InlineData(70002, 25, 6500, 13)]
    public void A_coin_is_worth_more_in_deeper_stages_and_less_in_a_rich_run(int coin, int stage, int before, int worth)
    {
        var flight = new Flight(prepare: () => Stage_Datas.StageCurrent = stage);
        GP_Datas.coinCount = before;
        flight.ship.PostEvent(EventID.CollectItems, PoolingManager.GetObject(coin));
        Assert.Equal(before + worth, GP_Datas.coinCount);
    }

    [Fact]
    public void Super_power_taken_during_a_change_goes_to_the_ship_that_comes()
    {
        var flight = new Flight(10002, 10006);
        flight.ship.ChangePlayerTypes(false, null);
        // At 0.3 seconds the change is still under way. The tripled scale of the saw shows that
        // the power reached the newcomer.
        flight.Run(0.3f);
        flight.ship.playerPhysicsScript.onSuperPow!(flight.root);
        flight.Run(1);
        Assert.Equal(3, flight.root.GetInChildren<Saw_Physics>()!.Object.Scale.X, 0.01f);
    }
}
