/*
 * Checks the daily quests of Board_Quest and the boxes of KeyBoxes by calling their static methods
 * and comparing what the player owns before and after. Each test starts with Begin, because keys,
 * gems and saved times are static state that a new Host sets up afresh. Quests pay keys into
 * GameDatas, and boxes are opened with those keys, with gems for the missing ones, or for free
 * after a wait.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Hangar;
using Quorvane.Rewards;

namespace Quorvane.Tests.Rewards;

/// <summary>
/// xUnit doesn't run the classes of one collection in parallel, which the shared static state
/// needs.
/// </summary>
[Collection("Host")]
public class QuestTests
{
    static void Begin() => _ = new Host(new HostOptions { Setup = Game.Setup, ClockStart = new DateTime(2025, 3, 1, 12, 0, 0) });

    static (int, int, int) Keys => (GameDatas.KeyCount0, GameDatas.KeyCount1, GameDatas.KeyCount2);

    [Fact]
    public void Each_target_pays_once()
    {
        Begin();
        Board_Quest.OnUpdateQuestValue(3, 1);
        Assert.Null(Board_Quest.Collect(3));
        Board_Quest.OnUpdateQuestValue(3, 5);
        // Tuple items are evaluated from left to right, so Collect has paid before Keys is read.
        // The second reward then adds 6 and 3, which makes 11 and 3.
        Assert.Equal((5, 0, 0), (Board_Quest.Collect(3)!.key0, Keys.Item2, Keys.Item3));
        Assert.NotNull(Board_Quest.Collect(3));
        Assert.Null(Board_Quest.Collect(3));
        Assert.Equal((11, 3, 0), Keys);
    }

    [Fact]
    public void All_quests_of_a_day_pay_once_more()
    {
        Begin();
        Board_Quest.ResetDailyQuest(true);
        for (var quest = 0; quest < Board_Quest.numberQuests; quest++)
        {
            Assert.Null(Board_Quest.CollectAll());
            Board_Quest.SetQuestValue(quest, 300);
            // One call pays one target, so it is repeated until nothing is left.
            while (Board_Quest.Collect(quest) != null) { }
        }
        var before = GameDatas.KeyCount2;
        Assert.NotNull(Board_Quest.CollectAll());
        Assert.Null(Board_Quest.CollectAll());
        Assert.Equal(before + 20, GameDatas.KeyCount2);

        Board_Quest.ResetDailyQuest(true);
        Assert.NotNull(Board_Quest.Collect(0));
    }

    [Fact]
    public void A_quest_with_nothing_left_to_raise_doesnt_stand_in_the_way_of_the_others()
    {
        Begin();
        foreach (var ship in Data_Players.Ships)
            Player_Saved_Datas.SetPlayerLevel(ship.id, 100);
        for (var stat = 0; stat < Tech_Datas.NumberTechStats(); stat++)
            Tech_Datas.SetTechStatPoints(stat, 100);
        Board_Quest.ResetDailyQuest(true);
        Assert.Equal((0, 0, 0), Keys);
        // Quests 1 and 3 are left out: with ships and stats at 100 they must not hold back
        // CanCollectAll.
        foreach (var quest in (ReadOnlySpan<int>)[0, 2, 4, 5, 6])
        {
            Assert.False(Board_Quest.CanCollectAll);
            Board_Quest.SetQuestValue(quest, 300);
            while (Board_Quest.Collect(quest) != null) { }
        }
        Assert.True(Board_Quest.CanCollectAll);
    }

    // 30 keys open a box; each that is missing costs gems.
    [Theory]
    [InlineData(0, 45, 0, true, 15, 0)]
    [InlineData(1, 29, 20, true, 0, 0)]
    [InlineData(1, 29, 19, false, 29, 19)]
    [InlineData(2, 0, 3000, true, 0, 0)]
    public void A_box_takes_keys_and_gems(int box, int keys, int gems, bool opens, int keysLeft, int gemsLeft)
    {
        // With 29 keys, box 1 takes 20 gems for the missing one; box 2 takes 3000 for all 30,
        // which is 100 each. A refused opening takes neither keys nor gems.
        Begin();
        (GameDatas.KeyCount0, GameDatas.KeyCount1, GameDatas.KeyCount2, GameDatas.Gems) = (keys, keys, keys, gems);
        var opening = KeyBoxes.OpenNow(box);
        Assert.Equal((opens, keysLeft), (opening != null, KeyBoxes.GetKeys(box)));

        // Gems may be in the box too.
        var found = opening?.Rewards.SkipLast(1).Where(reward => reward.Index == Granting.Gems).Sum(reward => reward.Amount) ?? 0;
        Assert.Equal(gemsLeft + found, GameDatas.Gems);
    }

    [Fact]
    public void The_last_reward_of_a_box_is_only_had_by_taking_it()
    {
        Begin();
        for (var i = 0; i < 20; i++)
        {
            GameDatas.KeyCount0 = 30;
            var before = Wealth();
            var opening = KeyBoxes.OpenNow(0)!;
            Assert.Equal(before + opening.Rewards.SkipLast(1).Sum(reward => reward.Amount), Wealth());
            opening.TakeBonus();
            opening.TakeBonus();
            Assert.Equal(before + opening.Rewards.Sum(reward => reward.Amount), Wealth());
        }

        // Adds unlike goods into one number, so that a reward of a counted kind raises it by its
        // amount. Gems aren't counted.
        static int Wealth() => GameDatas.Coins + GameDatas.OverDrive + GameDatas.Energy + GameDatas.WingCoins + Drone_Saved_Datas.GetDroneExp()
            + Enumerable.Range(0, 4).Sum(Stage_Datas.GetItemCount) + Device_Saved_Data.GetListSortDefault().Count;
    }

    // Hours on the clock after a free opening: five have to pass, and setting the clock back never makes the wait longer than that.
    [Theory]
    [InlineData(4.9, false)]
    [InlineData(5, true)]
    [InlineData(-2000, false)]
    public void A_free_opening_comes_back(double hours, bool isReady)
    {
        Begin();
        Assert.NotNull(KeyBoxes.OpenFree(0));
        Assert.Null(KeyBoxes.OpenFree(0));
        Assert.Null(KeyBoxes.OpenFree(2));
        // Moves the saved opening instead of the clock. At 4.9 hours 360 seconds remain; at -2000
        // the opening lies in the future, and the wait is held to 18000 seconds.
        Store.Set("TIME_OPEN_BOX0", new DateTime(2025, 3, 1, 12, 0, 0, DateTimeKind.Local).AddHours(-hours).ToBinary().ToString());
        Assert.Equal(isReady, KeyBoxes.IsReady(0));
        Assert.InRange(KeyBoxes.FreeIn(0), 0, 18000);
    }
}
