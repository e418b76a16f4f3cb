/*
 * Checks the rules behind the hangar's buttons by calling them directly: wearing and fusing
 * devices, buying item points and opening ships. Every test starts from a host set up by
 * Game.Setup, puts the balances it needs into GameDatas and compares both the returned result and
 * what is left. A refused action has to leave the balances and the stored devices as they were.
 */
using Quorvane.Combat;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;

namespace Quorvane.Tests.Hangar;

[Collection("Host")]
public class DeviceTests
{
    const int First = 10001, Wide = 10009;

    public DeviceTests() => _ = new Host(new HostOptions { Setup = Game.Setup });

    /// <summary>
    /// Four slots, each with the key of the device in it or -1 when empty.
    /// </summary>
    static int[] Worn(int ship) => Player_Device_Saved_Datas.GetPlayerDevices(ship);

    [Fact]
    public void A_device_leaves_its_old_slot_for_the_new_one()
    {
        var (plate, core) = (Device_Saved_Data.GetDevice(0)!, Device_Saved_Data.GetDevice(1)!);
        // The plate goes from slot 0 to slot 3 and then to the other ship, where the core takes
        // its slot. Each move has to clear the place before it, so the first ship ends up empty
        // and the second holds only key 1.
        Assert.True(DeviceRules.PutOn(plate, First, 0));
        Assert.True(DeviceRules.PutOn(plate, First, 3));
        Assert.True(DeviceRules.PutOn(plate, Wide, 2));
        Assert.True(DeviceRules.PutOn(core, Wide, 2));
        Assert.Equal([-1, -1, -1, -1], Worn(First));
        Assert.Equal([-1, -1, 1, -1], Worn(Wide));
        Assert.False(DeviceRules.PutOn(plate, 10003, 0));
    }

    /// <summary>
    /// A rank of -1 is an empty input. The five results are the chances of ranks 0 to 4 and add up
    /// to about 1, except that four empty inputs give only zeros. A single input of rank 2 gives
    /// 0.945 for rank 2 and 0.055 for rank 3.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 0, 0, 0 }, new[] { 0.5f, 0.5f, 0, 0, 0 })]
    [InlineData(new[] { 1, 1, 1, 1 }, new[] { 0, 0.818f, 0.182f, 0, 0 })]
    [InlineData(new[] { 3, 3, 3, 3 }, new[] { 0, 0, 0, 0.997f, 0.003f })]
    [InlineData(new[] { 4, 4, 4, 0 }, new[] { 0.276f, 0.276f, 0, 0.122f, 0.327f })]
    [InlineData(new[] { 2, -1, -1, -1 }, new[] { 0, 0, 0.945f, 0.055f, 0 })]
    [InlineData(new[] { -1, -1, -1, -1 }, new[] { 0f, 0, 0, 0, 0 })]
    public void The_ranks_of_the_inputs_decide_the_chances(int[] ranks, float[] chances)
    {
        var found = Board_BlackBox.GetFusionRankQuality(ranks);
        for (var i = 0; i < chances.Length; i++)
            Assert.Equal(chances[i], found[i], 0.001f);
    }

    [Fact]
    public void Only_four_free_devices_that_are_really_there_can_be_fused()
    {
        // These two bring the stock to five: one to wear and four to fuse.
        for (var i = 0; i < 2; i++)
            Device_Saved_Data.AddDevice(new Device(3013, 9, 2, 0), true);
        var all = Device_Saved_Data.GetListSortDefault();
        DeviceRules.PutOn(all[0], First, 0);
        // Refused in turn: a device that is worn, the same device twice, an empty place, and a
        // device that was constructed but never added to the stock.
        Assert.Null(Board_BlackBox.Fuse(all[..4]));
        Assert.Null(Board_BlackBox.Fuse([all[1], all[2], all[3], all[3]]));
        Assert.Null(Board_BlackBox.Fuse([all[1], all[2], all[3], null]));
        Assert.Null(Board_BlackBox.Fuse([all[1], all[2], all[3], new Device(3013, 9, 2, 77)]));
        // The refusals used nothing up.
        Assert.Equal(5, Device_Saved_Data.GetAllDevices().Count);

        Assert.NotNull(Board_BlackBox.Fuse(all[1..]));
        Device_Saved_Data.RefreshDatas();
        // Four of the five are gone and one was made, which leaves two.
        Assert.Equal(2, Device_Saved_Data.GetAllDevices().Count);
    }

    // Tab, stat, points in the stat before it, points held, VIP points, wing coins.
    [Theory]
    [InlineData(1, 0, 0, 0, 0, 10, Purchase.Done, 0)]
    [InlineData(1, 0, 0, 0, 0, 9, Purchase.NoWingCoins, 9)]
    [InlineData(1, 0, 0, 1, 0, 99, Purchase.Refused, 99)]
    [InlineData(1, 1, 0, 0, 1000, 99, Purchase.Refused, 99)]
    [InlineData(1, 1, 1, 0, 0, 99, Purchase.Refused, 99)]
    [InlineData(1, 1, 1, 0, 1000, 99, Purchase.Done, 74)]
    [InlineData(101, 3, 1, 4, 0, 90, Purchase.Done, 0)]
    [InlineData(101, 3, 1, 5, 0, 999, Purchase.Refused, 999)]
    [InlineData(102, 3, 1, 1, 0, 999, Purchase.Refused, 999)]
    public void A_point_asks_for_the_one_before_it_then_for_VIP_then_for_wing_coins(int tab, int stat, int before, int held, int vip, int coins,
        Purchase result, int left)
    {
        (GameDatas.VipPoints, GameDatas.WingCoins) = (vip, coins);
        // The first stat of a tab has none before it, so there is nothing to prepare.
        if (stat > 0)
            Board_Items.SetStatPoints(tab, stat - 1, before);
        Board_Items.SetStatPoints(tab, stat, held);
        // The rows show prices of 10 for stat 0, 25 for stat 1 and 90 for stat 3 of tab 101.
        // Neither VIP points without the earlier point nor the earlier point without VIP points is
        // enough for stat 1.
        Assert.Equal(result, Board_Items.BuyPoint(tab, stat));
        // A point is added only when the purchase is done; otherwise coins and points are
        // unchanged.
        Assert.Equal((left, held + (result == Purchase.Done ? 1 : 0)), (GameDatas.WingCoins, Board_Items.GetStatPoints(tab, stat)));
    }

    [Fact]
    public void The_first_point_of_a_droid_brings_the_droid()
    {
        GameDatas.WingCoins = 60;
        // Tuple items are evaluated from left to right, so the purchase comes before the two
        // reads. It takes all 60 coins.
        Assert.Equal((Purchase.Done, true, 0), (Board_Items.BuyPoint(102, 0), Droid_Data_Balance.IsBought(102), GameDatas.WingCoins));
    }

    // Two ships are there for the asking; the other ones cost gems.
    [Theory]
    [InlineData(10002, 2499, Purchase.NoGems, Purchase.Refused)]
    [InlineData(10002, 2500, Purchase.Done, Purchase.Refused)]
    [InlineData(10004, 9999, Purchase.Refused, Purchase.Done)]
    [InlineData(10006, 100, Purchase.NoGems, Purchase.Done)]
    [InlineData(10007, 9999, Purchase.Refused, Purchase.Refused)]
    public void A_ship_opens_as_its_buttons_promise(int id, int gems, Purchase byGems, Purchase now)
    {
        var ships = (ShipFleet)Fleet.Ships;
        GameDatas.Gems = gems;
        // Gems are tried first and the free way second, on the same ship. Ship 10006 is too dear
        // at 100 gems yet opens for free, and 10007 opens neither way.
        Assert.Equal((byGems, now), (ships.UnlockByGems(id), ships.UnlockNow(id)));
        // Gems are taken only when the purchase by gems succeeded, and then 2500 of them.
        Assert.Equal(gems - (byGems == Purchase.Done ? 2500 : 0), GameDatas.Gems);
    }
}
