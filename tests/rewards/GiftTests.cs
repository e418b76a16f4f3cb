/*
 * Checks the gifts that depend on time or progress: log-in days, the idle gift, the battle pass
 * and its seasons. Begin sets up a fresh host whose clock starts at a fixed noon and has to come
 * first; Mark then backdates a saved time, so that hours or days pass without waiting. A Collect
 * that has nothing to give returns null.
 */
using System.Globalization;
using System.Linq;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Tests.Rewards;

[Collection("Host")]
public class GiftTests
{
    static readonly DateTime noon = new(2025, 3, 1, 12, 0, 0, DateTimeKind.Local);

    static void Begin() => _ = new Host(new HostOptions { Setup = Game.Setup, ClockStart = noon });

    /// <summary>
    /// Saves the time as the text of its binary form. Negative hours lie in the future, like the
    /// -50 of the idle gift, which must then pay nothing.
    /// </summary>
    static void Mark(string key, double hoursAgo) => Store.Set(key, noon.AddHours(-hoursAgo).ToBinary().ToString(CultureInfo.InvariantCulture));

    [Fact]
    public void Log_in_gifts_are_taken_once_in_order_and_begin_anew_after_the_last()
    {
        Begin();
        // Two log-ins open days 0 and 1. Day 1 is refused until day 0 is taken, and day 2 has not
        // been reached.
        Board_GiftLogin.LogInCount = 2;
        Assert.Null(Board_GiftLogin.Collect(1));
        Assert.NotNull(Board_GiftLogin.Collect(0));
        Assert.Null(Board_GiftLogin.Collect(0));
        Assert.NotNull(Board_GiftLogin.Collect(1));
        Assert.Null(Board_GiftLogin.Collect(2));
        Assert.Equal((600 + 320, 10, 1), (GameDatas.Gems, GameDatas.VipPoints, GameDatas.TimeRewards));

        Board_GiftLogin.LogInCount = 15;
        for (var day = 2; day < 15; day++)
            Assert.NotNull(Board_GiftLogin.Collect(day));
        // Taking the fifteenth gift resets the count and the marks; day 0 is open again but needs
        // a new log-in.
        Assert.Equal((0, false), (Board_GiftLogin.LogInCount, Board_GiftLogin.IsCollectGift(0)));
        Assert.False(Board_GiftLogin.IsCanCollectLogin());
    }

    // 7 coins a minute and more with VIP levels: items from the second, drone experience from the third, 20 hours from the fourth.
    [Theory]
    [InlineData(1, 0, 840, 0)]
    [InlineData(100, 0, 8400, 0)]
    [InlineData(100, 350, 16800, 12000)]
    [InlineData(-50, 350, 0, 0)]
    public void The_idle_gift_grows_until_it_is_full(double hoursAgo, int vipPoints, int coins, int droneExp)
    {
        Begin();
        GameDatas.VipPoints = vipPoints;
        Mark("TimeRewardGifts", hoursAgo);
        // One hour gives 60 x 7 = 420 coins, which Collect(2) doubles to 840. The 8400 are thus
        // ten full hours, and the 16800 twenty. The first call empties the gift, so the next gets
        // null.
        Assert.Equal(coins > 0, IdleGift.Collect(2) != null);
        Assert.Null(IdleGift.Collect(2));
        Assert.Equal((coins, droneExp), (GameDatas.Coins, Drone_Saved_Datas.GetDroneExp()));
    }

    [Fact]
    public void Each_device_of_the_idle_gift_is_one_of_its_own()
    {
        Begin();
        GameDatas.VipPoints = 1000;
        Mark("TimeRewardGifts", 30);
        Store.Set("DEVICE_TIME_NUMBERS", 99);
        Store.Set("DEVICE_SAVE_COUNT", 3);
        var before = Device_Saved_Data.GetListSortDefault().Count;
        IdleGift.Collect(2);
        var devices = Device_Saved_Data.GetListSortDefault();
        // Six devices are added, and no id may occur twice among old and new.
        Assert.Equal((before + 6, before + 6), (devices.Count, devices.Select(device => device.instanceId).Distinct().Count()));
    }

    [Fact]
    public void A_reached_level_of_the_battle_pass_pays_twice_free_and_once_vip()
    {
        Begin();
        Board_BattlePass.TotalKillsCount = 200;
        Board_BattlePass.IndexUnlocked = Board_BattlePass.GetLevelBattlePass(Board_BattlePass.TotalKillsCount);
        // The 200 kills do not reach level 1.
        Assert.Null(Board_BattlePass.Collect(1, Board_BattlePass.Free));
        for (var i = 0; i < 3; i++)
        {
            Assert.Equal(i < 2, Board_BattlePass.Collect(0, Board_BattlePass.Free) != null);
            Assert.Equal(i < 1, Board_BattlePass.Collect(0, Board_BattlePass.Vip) != null);
        }
        Assert.Equal((6000, 800, false), (GameDatas.Coins, GameDatas.Gems, Board_BattlePass.hasGet()));
    }

    [Fact]
    public void A_season_lasts_a_week_and_the_next_begins_a_day_later_with_nothing()
    {
        Begin();
        Assert.True(Board_BattlePass.CheckSeasonOpening());
        Board_BattlePass.TotalKillsCount = 5000;
        Mark("TIME_RESET_BATTLEPASS", 7 * 24);
        Assert.False(Board_BattlePass.CheckSeasonOpening());
        // A season marked a week ago has closed, and a pause is now counted from this second time.
        // At 23.9 hours it still holds and the kills are kept; at 24 the next season opens and
        // sets them to zero.
        Mark("TIME_START_BATTLEPASS", 23.9);
        Assert.False(Board_BattlePass.CheckSeasonOpening());
        Assert.Equal(5000, Board_BattlePass.TotalKillsCount);
        Mark("TIME_START_BATTLEPASS", 24);
        Assert.True(Board_BattlePass.CheckSeasonOpening());
        Assert.Equal(0, Board_BattlePass.TotalKillsCount);
    }
}
