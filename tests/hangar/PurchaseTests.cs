/*
 * Checks what purchases in the hangar take, what they leave alone and which refusal wins when
 * several would apply. Each test calls Begin for a new host, writes balances and saved progress,
 * then buys through the drone fleet or LabRules. It compares the returned Purchase with the
 * balances and levels left behind. Balances and progress are static, so Begin has to come before
 * they are written.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Rewards;
using Quorvane.Stage;

namespace Quorvane.Tests.Hangar;

[Collection("Host")]
public class PurchaseTests
{
    const int Dish = 20002, Prism = 20004;

    static readonly DroneFleet drones = (DroneFleet)Fleet.Drones;

    static void Begin()
    {
        _ = new Host(new HostOptions { Setup = Game.Setup });
        GP_Tutorials.IndexTutorial = 6;
    }

    // From level 2 the second drone asks for 1875 coins and 3400 experience.
    [Theory]
    [InlineData(true, 1874, 3399, 2, Purchase.NoCoins)]
    [InlineData(true, 1875, 3399, 2, Purchase.NoExp)]
    [InlineData(true, 1875, 3400, 2, Purchase.Done)]
    [InlineData(false, 1875, 3400, 2, Purchase.Refused)]
    [InlineData(true, 99999, 99999, 30, Purchase.Refused)]
    [InlineData(true, 0, 99999, 30, Purchase.NoCoins)]
    public void A_level_takes_coins_then_experience_then_room_below_the_cap(bool owned, int coins, int exp, int level, Purchase result)
    {
        Begin();
        if (owned)
            Drone_Saved_Datas.SetDroneUnlocked(Dish);
        Drone_Saved_Datas.SetDroneLevel(Dish, level);
        Drone_Saved_Datas.SetDroneExp(exp);
        GameDatas.Coins = coins;

        // At level 30 without coins the answer is NoCoins, although the cap would refuse as well;
        // only with enough of both does the cap show as Refused.
        Assert.Equal(result, drones.LevelUpByCoins(Dish));
        // Serves as a factor: 1 asks for 1875 coins and 3400 experience less and one more level
        // and quest count, while 0 asks that nothing has moved.
        var bought = result == Purchase.Done ? 1 : 0;
        Assert.Equal((coins - 1875 * bought, exp - 3400 * bought, level + bought, bought),
            (GameDatas.Coins, drones.Exp, drones.GetLevel(Dish), Board_Quest.GetQuestValue(2)));
    }

    [Fact]
    public void The_first_two_levels_of_the_first_drone_are_free()
    {
        Begin();
        // These are three purchases in a row, since tuple items run in order. The third is the
        // first to ask for coins that aren't there.
        Assert.Equal((Purchase.Done, Purchase.Done, Purchase.NoCoins),
            (drones.LevelUpByCoins(20001), drones.LevelUpByCoins(20001), drones.LevelUpByCoins(20001)));
    }

    // What isn't owned yet is built from cards alone and keeps its rank.
    [Theory]
    [InlineData(false, 2, 80, 0, Purchase.Done, 2, 0)]
    [InlineData(true, 2, 79, 0, Purchase.NoCards, 2, 79)]
    [InlineData(true, 2, 80, 499, Purchase.NoGems, 2, 80)]
    [InlineData(true, 2, 90, 500, Purchase.Done, 3, 10)]
    [InlineData(true, 4, 250, 9999, Purchase.Refused, 4, 250)]
    public void A_rank_takes_cards_then_gems(bool owned, int rank, int cards, int gems, Purchase result, int newRank, int left)
    {
        Begin();
        if (owned)
            Drone_Saved_Datas.SetDroneUnlocked(Dish);
        Drone_Saved_Datas.SetDroneRank(Dish, rank);
        Drone_Saved_Datas.SetDroneCards(Dish, cards);
        GameDatas.Gems = gems;

        // With 90 cards and 500 gems at rank 2, 80 cards and all the gems go, which leaves rank 3
        // and 10 cards. The same 80 cards open a drone that isn't owned at its rank 2, without
        // gems. With 79 cards and no gems the answer is NoCards, so cards are looked at first.
        Assert.Equal(result, drones.Craft(Dish));
        Assert.Equal((owned || result == Purchase.Done, newRank, left), (drones.IsOwned(Dish), drones.GetRank(Dish), drones.GetCards(Dish)));
        // The rows that succeed start with just the gems they need, 0 or 500, so success must end
        // at 0.
        Assert.Equal(result == Purchase.Done ? 0 : gems, GameDatas.Gems);
    }

    [Fact]
    public void Stars_open_a_drone_and_stay_but_only_gems_open_the_rare_ones()
    {
        Begin();
        GameDatas.StarCount = 19;
        Assert.Equal(Purchase.NoStars, drones.UnlockByStars(Dish));
        GameDatas.StarCount = 500;
        Assert.Equal((Purchase.Done, Purchase.Refused, Purchase.Refused),
            (drones.UnlockByStars(Dish), drones.UnlockByStars(Dish), drones.UnlockByStars(Prism)));
        GameDatas.Gems = 2600;
        // The second call must be refused without a charge: 2600 gems less one price of 2500 leave
        // 100, and the stars are untouched.
        Assert.Equal((Purchase.Done, Purchase.Refused, 100, 500), (drones.UnlockNow(Prism), drones.UnlockNow(Prism), GameDatas.Gems, GameDatas.StarCount));
    }

    [Fact]
    public void Drones_change_places_when_one_takes_the_slot_of_the_other()
    {
        Begin();
        Drone_Saved_Datas.SetDroneUnlocked(Dish);
        drones.Assign(0, 20001);
        drones.Assign(1, Dish);
        // Dish already sits in slot 1, so 20001 has to move there instead of dropping out.
        drones.Assign(0, Dish);
        Assert.Equal((Dish, 20001), (drones.GetUsed(0), drones.GetUsed(1)));
        // Prism was not unlocked here, so the call must leave the slot as it is.
        drones.Assign(1, Prism);
        Assert.Equal(20001, drones.GetUsed(1));
    }

    // Points and abilities beyond the end come from restored profiles.
    [Theory]
    [InlineData(0, 0, 0, 3, Purchase.Done, -1)]
    [InlineData(0, 9, 0, 3, Purchase.Done, 0)]
    [InlineData(0, 10, 1, 3, Purchase.Refused, -1)]
    [InlineData(1, 10, 1, 3, Purchase.Done, -1)]
    [InlineData(9, 99, 9, 3, Purchase.Done, 9)]
    [InlineData(9, 99, 14, 3, Purchase.Done, -1)]
    [InlineData(9, 100, 10, 3, Purchase.Refused, -1)]
    [InlineData(12, 100, 10, 3, Purchase.Refused, -1)]
    [InlineData(0, 0, 0, 5, Purchase.Refused, -1)]
    public void Points_stop_at_the_level_of_the_lab_and_every_tenth_opens_an_ability(int lab, int points, int abilities, int stat, Purchase result, int ability)
    {
        Begin();
        Tech_Datas.SetTechLabLevel(lab);
        Tech_Datas.SetTechStatPoints(stat, points);
        Tech_Datas.SetTechStatLevel(stat, abilities);
        GameDatas.Coins = 100000;

        // Lab level 0 allows 10 points, and levels 9 and 12 both allow 100. Going from 9 to 10
        // points opens ability 0 and from 99 to 100 opens ability 9, but with 14 abilities on
        // record nothing opens and the result is -1. Stat 5 is refused outright.
        Assert.Equal((result, ability), (LabRules.BuyPoint(stat, out var opened), opened));
        Assert.Equal(points + (result == Purchase.Done ? 1 : 0), Tech_Datas.GetTechStatPoints(stat));
        Assert.Equal(result != Purchase.Done, GameDatas.Coins == 100000);
    }

    [Fact]
    public void The_price_of_a_closed_stat_brings_its_first_point()
    {
        Begin();
        GameDatas.Coins = 2999;
        // The first call takes 2000 of the 2999 coins, and the 999 left are too few for the
        // second.
        Assert.Equal((Purchase.Done, Purchase.NoCoins), (LabRules.BuyPoint(4, out _), LabRules.BuyPoint(4, out _)));
        Assert.Equal((999, 1, true), (GameDatas.Coins, Tech_Datas.GetTechStatPoints(4), Tech_Datas.IsStatUnlocked(4)));
    }

    [Theory]
    [InlineData(0, 1199, 45, Purchase.NoGems)]
    [InlineData(0, 1200, 44, Purchase.NoStars)]
    [InlineData(0, 1200, 45, Purchase.Done)]
    [InlineData(9, 99999, 600, Purchase.Refused)]
    public void The_lab_grows_for_gems_once_there_are_enough_stars(int level, int gems, int stars, Purchase result)
    {
        Begin();
        Tech_Datas.SetTechLabLevel(level);
        (GameDatas.Gems, GameDatas.StarCount) = (gems, stars);
        var bought = result == Purchase.Done;
        // CanUpgradeLab is read before UpgradeLab changes the balances, so it has to foretell the
        // result.
        Assert.Equal((bought, result), (LabRules.CanUpgradeLab, LabRules.UpgradeLab()));
        // A successful upgrade uses up all 1200 gems, while the 45 stars only have to be there and
        // stay.
        Assert.Equal((level + (bought ? 1 : 0), bought ? 0 : gems, stars), (Tech_Datas.GetTechLabLevel(), GameDatas.Gems, GameDatas.StarCount));
    }
}
