/*
 * Checks what the shop boards sell and give away: the restocked sale, coins, energy, VIP bundles,
 * daily gifts and the opening of a season. Each test starts with Begin, then sets the purse in
 * GameDatas, calls a board's static methods and compares the Purchase result with what was taken
 * and given. Time passes only by setting App.ClockShift, and broken saves are made by writing to
 * Store directly. CheckTimer stocks the sale, so it runs before the offers are read.
 */
using System.Linq;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Rewards;

namespace Quorvane.Tests.Rewards;

[Collection("Host")]
public class ShopTests
{
    /// <summary>
    /// These are compared with PackIndex in the resource group, whereas Granting.Energy is compared
    /// with the dataIndex of a pack. The two must not be mixed.
    /// </summary>
    const int Energy = 0, Overdrives = 2, WingCoins = 7;

    static void Begin() => _ = new Host(new HostOptions { Setup = Game.Setup, ClockStart = new DateTime(2025, 3, 1, 12, 0, 0) });

    /// <summary>
    /// Numbers the cells through all groups and splits the number again: with three cells in a
    /// group, place 4 would be group 1, cell 1. The query is lazy and reads the offers anew on each
    /// pass, so a test that wants to keep them has to call ToList.
    /// </summary>
    static IEnumerable<(int Group, int Cell, SaleOffer Offer)> Offers() =>
        from place in Enumerable.Range(0, Board_BigShop.Groups * Board_BigShop.CellsInGroup)
        let at = Math.DivRem(place, Board_BigShop.CellsInGroup)
        select (at.Quotient, at.Remainder, Board_BigShop.GetOffer(at.Quotient, at.Remainder));

    [Theory]
    [InlineData(24, 0)]
    [InlineData(25, 1)]
    public void A_restock_offers_different_goods_that_the_player_can_use(int stars, int overdrivePoints)
    {
        Begin();
        Assert.True(Board_BigShop.HasFreeDevice());
        Board_BigShop.CheckTimer();
        var seen = new HashSet<int>();
        // One restock shows only a few of the goods, so seen gathers them over 200. Stars and gems
        // are set again in each round, because every restock has to be paid for.
        for (var i = 0; i < 200; i++)
        {
            (GameDatas.StarCount, GameDatas.Gems) = (stars, 90);
            Tech_Datas.SetTechStatPoints(4, overdrivePoints);
            Assert.Equal(Purchase.Done, Board_BigShop.BuyRestock());
            var offers = Offers().ToList();
            // The group is part of the key because the same PackIndex can stand for different
            // goods in different groups.
            Assert.Equal(9, offers.DistinctBy(one => (one.Group, one.Offer.PackIndex)).Count());
            Assert.InRange(offers.Count(one => one.Offer.IsFree), 1, 2);
            Assert.All(offers, one => Assert.Equal(one.Offer.IsFree, one.Offer.Price == 0));
            Assert.DoesNotContain(offers, one => one.Group == Board_BigShop.ResourceGroup && one.Offer.PackIndex == WingCoins && one.Offer.IsFree);
            Assert.DoesNotContain(offers, one => one.Offer.Pack.dataIndex == Granting.Energy && !one.Offer.IsFree);
            seen.UnionWith(offers.Where(one => one.Group == Board_BigShop.ResourceGroup).Select(one => one.Offer.PackIndex));
        }
        // Energy turns up in both cases, overdrives only once stat 4 has points, and wing coins
        // only from 25 stars. With 24 stars and no points the result is (true, false, false).
        Assert.Equal((true, overdrivePoints > 0, stars >= 25), (seen.Contains(Energy), seen.Contains(Overdrives), seen.Contains(WingCoins)));
    }

    [Fact]
    public void A_cell_that_names_no_goods_is_restocked()
    {
        Begin();
        Board_BigShop.CheckTimer();
        Store.Set("SHOP_PACK_10", 99);
        // The free device has to be reported even while the cell is broken; CheckTimer then
        // replaces the goods without the clock having moved.
        Assert.True(Board_BigShop.HasFreeDevice());
        Board_BigShop.CheckTimer();
        Assert.InRange(Board_BigShop.GetOffer(1, 0).PackIndex, 0, 2);
    }

    [Fact]
    public void Each_offer_takes_its_price_and_gives_its_goods_until_it_is_sold_out()
    {
        Begin();
        for (var i = 0; i < 40; i++)
        {
            (GameDatas.Coins, GameDatas.Gems) = (0, 90);
            Board_BigShop.CheckTimer();
            Board_BigShop.BuyRestock();
            foreach (var (group, cell, offer) in Offers())
            {
                var isCoins = offer.Pack.typePrice == TypeResource.Coins;
                (GameDatas.Coins, GameDatas.Gems) = isCoins ? (offer.Price - 1, 0) : (0, offer.Price - 1);
                // The purse is one short of the price here. A free offer can't be tested that way,
                // as its price is 0.
                if (!offer.IsFree)
                    Assert.Equal(isCoins ? Purchase.NoCoins : Purchase.NoGems, Board_BigShop.Buy(group, cell, out _));

                (GameDatas.Coins, GameDatas.Gems) = isCoins ? (offer.Price * offer.Left, 0) : (0, offer.Price * offer.Left);
                var (before, quest) = (Owned(), Board_Quest.GetQuestValue(4));
                // The purse holds exactly enough for all pieces. The loop counts in its own
                // variable, since offer.Left is needed below as the number from before the
                // purchases.
                for (var left = offer.Left; left > 0; left--)
                    Assert.Equal(Purchase.Done, Board_BigShop.Buy(group, cell, out _));
                Assert.Equal((0, 0), (GameDatas.Coins, GameDatas.Gems));
                // An offer of 5 pieces that can be bought 3 times raises Owned by 15, but quest 4
                // by 3, one for each purchase.
                Assert.Equal((before + offer.Amount * offer.Left, quest + offer.Left), (Owned(), Board_Quest.GetQuestValue(4)));
                // The purse is empty, yet the answer is Refused and not NoCoins or NoGems, so
                // being sold out counts before the price.
                Assert.Equal(Purchase.Refused, Board_BigShop.Buy(group, cell, out _));
            }
        }

        // Everything that the sale can give, counted together.
        static int Owned() =>
            Drone_Saved_Datas.GetDroneExp() + GameDatas.OverDrive + GameDatas.Energy + GameDatas.WingCoins + Device_Saved_Data.GetListSortDefault().Count
            + Enumerable.Range(0, 4).Sum(Stage_Datas.GetItemCount)
            + Enumerable.Range(20001, 9).Sum(Drone_Saved_Datas.GetDroneCards) + Enumerable.Range(10001, 10).Sum(Player_Saved_Datas.GetPlayerCards);
    }

    [Fact]
    public void Free_offers_come_back_with_time_and_never_by_a_clock_set_back()
    {
        Begin();
        Board_BigShop.CheckTimer();
        var goods = Offers().ToList();
        Assert.Equal((true, true), (TakeGems(), TakePack()));
        Assert.Equal((false, false), (TakeGems(), TakePack()));

        // ClockShift is set and not added to, so 0 brings the clock back to the start. Neither the
        // way back nor the return may renew a gift or change the goods.
        foreach (var days in (ReadOnlySpan<int>)[-1, -40, 0])
        {
            App.ClockShift = TimeSpan.FromDays(days);
            Board_BigShop.CheckTimer();
            Assert.Equal((false, false), (TakeGems(), TakePack()));
            Assert.Equal(goods, Offers());
        }

        App.ClockShift = TimeSpan.FromDays(1);
        // The gifts are free again before CheckTimer runs; the sale changes only with that call.
        Assert.Equal((true, true), (TakeGems(), TakePack()));
        Board_BigShop.CheckTimer();
        Assert.NotEqual(goods, Offers());

        static bool TakeGems() => Board_ShopGems.TakeFreeGems();
        static bool TakePack()
        {
            // Lets Shop_Gifts notice a new day before the gift is taken. An empty list means that
            // there was nothing to take.
            Shop_Gifts.CheckNewDay();
            return Shop_Gifts.Take().Count > 0;
        }
    }

    [Theory]
    [InlineData(0, 29, Purchase.NoGems, 0, 29)]
    [InlineData(0, 30, Purchase.Done, 2250, 0)]
    [InlineData(5, 2100, Purchase.Done, 326000, 100)]
    public void Coins_are_bought_with_gems(int pack, int gems, Purchase result, int coins, int left)
    {
        // Pack 0 costs 30 gems, and pack 5 costs 2000, as 100 of 2100 are left. One gem too few
        // leaves both sums as they were.
        Begin();
        GameDatas.Gems = gems;
        Assert.Equal(result, Board_ShopCoins.Buy(pack));
        Assert.Equal((coins, left), (GameDatas.Coins, GameDatas.Gems));
    }

    [Theory]
    [InlineData(200, 99, Purchase.NoGems, 200, 225)]
    [InlineData(950, 100, Purchase.Done, 999, 999)]
    [InlineData(999, 100, Purchase.Refused, 999, 999)]
    public void Energy_is_bought_and_given_up_to_its_ceiling(int energy, int gems, Purchase result, int bought, int given)
    {
        Begin();
        (GameDatas.Energy, GameDatas.Gems) = (energy, gems);
        // A purchase costs 100 gems and stops at 999, so 950 gains only 49. At 999 it is refused
        // and the gems are kept.
        Assert.Equal(result, Board_ShopEnergy.BuyEnergy());
        Assert.Equal((bought, result == Purchase.Done ? 0 : gems), (GameDatas.Energy, GameDatas.Gems));
        // The gift adds 25, as 200 becomes 225, but nothing above 999. A second one on the same
        // day is refused.
        Board_ShopEnergy.TakeFreeEnergy();
        Assert.False(Board_ShopEnergy.TakeFreeEnergy());
        Assert.Equal(given, GameDatas.Energy);
    }

    [Fact]
    public void A_season_that_is_saved_as_open_and_closed_is_closed_and_begins_again()
    {
        Begin();
        // Sets only the closed flag and leaves the rest of the season as Begin made it. The flag
        // has to win at first, but must not keep the season shut on the next day.
        Store.Set("IsSeasonClose", 1);
        Assert.False(Board_BattlePass.CheckSeasonOpening());
        App.ClockShift = TimeSpan.FromDays(1);
        Assert.True(Board_BattlePass.CheckSeasonOpening());
    }

    // The third level asks for 160 points; its bundle costs 800 gems and holds 60,000 coins, three devices and 120 wing coins.
    [Theory]
    [InlineData(159, 800, Purchase.Refused)]
    [InlineData(160, 799, Purchase.NoGems)]
    [InlineData(160, 800, Purchase.Done)]
    public void A_vip_bundle_is_sold_once_to_those_who_reached_its_level(int points, int gems, Purchase result)
    {
        Begin();
        (GameDatas.VipPoints, GameDatas.Gems) = (points, gems);
        // Devices are compared by difference, the other goods by their full count.
        var devices = Device_Saved_Data.GetListSortDefault().Count;
        Assert.Equal(result, Board_Vip.BuyBundle(3, out _));
        Assert.Equal(result == Purchase.Done ? (0, 60000, 120, 3) : (gems, 0, 0, 0),
            (GameDatas.Gems, GameDatas.Coins, GameDatas.WingCoins, Device_Saved_Data.GetListSortDefault().Count - devices));
        // No gems are left by now, so Refused instead of NoGems shows that the earlier sale is
        // what counts.
        if (result == Purchase.Done)
            Assert.Equal(Purchase.Refused, Board_Vip.BuyBundle(3, out _));
    }

    [Fact]
    public void The_free_gifts_of_a_day_are_given_once()
    {
        Begin();
        Assert.Empty(Board_Vip.TakeFreeBundle());
        (GameDatas.VipPoints, GameDatas.Gems) = (160, 0);
        Assert.NotEmpty(Board_Vip.TakeFreeBundle());
        Assert.Empty(Board_Vip.TakeFreeBundle());
        Assert.Equal((12000, 60), (GameDatas.Coins, GameDatas.Gems));

        var premium = PremiumGift.Take();
        Assert.Empty(PremiumGift.Take());
        // The 60 gems of the bundle and 300 from the premium gift make 360. Cards of one kind are
        // summed because they may be spread over several rewards.
        Assert.Equal((360, 20, 10), (GameDatas.Gems, Cards(Granting.DroneCards), Cards(Granting.ShipCards)));

        int Cards(int kind) => premium.Where(reward => reward.Index == kind).Sum(reward => reward.Amount);
    }
}
