/*
 * Checks the rules behind the stored balances, stars and items: what a new profile starts with,
 * where values stop, and which writes are ignored. The constructor makes a new Host, so each case
 * starts from an empty profile. Most tests set a property of GameDatas or Stage_Datas and read the
 * effect back through another one, since a single write may also move a quest, a level or the
 * stage target.
 */
using Quorvane.Data;
using Quorvane.Rewards;

namespace Quorvane.Tests.Data;

[Collection("Host")]
public class WalletTests
{
    public WalletTests() => _ = new Host(new HostOptions { Setup = Game.Setup });

    [Fact]
    public void A_new_profile_holds_what_a_new_player_gets()
    {
        Assert.Equal((0, 600, 200, 3, 0), (GameDatas.Coins, GameDatas.Gems, GameDatas.Energy, GameDatas.OverDrive, GameDatas.StarCount));
        Assert.Equal((1, 0, 1, 5), (GameDatas.TypeControl, GameDatas.UILeftRight, GameDatas.AutoChangePlayer, GameDatas.GraphicsLevel));
        Assert.Equal((10001, 10002), (Player_Saved_Datas.GetPlayerUsed(0), Player_Saved_Datas.GetPlayerUsed(1)));
        Assert.True(Player_Saved_Datas.IsPlayerUnlocked(10001));
        Assert.False(Player_Saved_Datas.IsPlayerUnlocked(10002));
        Assert.True(Player_Saved_Datas.IsPlayerUnlocked(10005));
        Assert.True(Drone_Saved_Datas.IsDroneUnlocked(20001));
        Assert.False(Drone_Saved_Datas.IsDroneUnlocked(20002));
        Assert.False(Stage_Datas.FisrtCheckStrong);
    }

    [Fact]
    public void Gems_stop_at_zero_and_count_as_spent_while_coins_may_be_owed()
    {
        GameDatas.Coins = -50;
        GameDatas.Gems += 400;
        Assert.Equal(0, Board_Quest.TotalGemSpend);

        // Gems stand at 600 + 400 = 1000, so the setter receives -50. It stores 0 but counts the
        // whole difference, 1000 - (-50) = 1050, as spent; the gain before it counted nothing.
        GameDatas.Gems -= 1050;
        Assert.Equal((-50, 0), (GameDatas.Coins, GameDatas.Gems));
        Assert.Equal(1050, Board_Quest.TotalGemSpend);
        Assert.Equal(1050, Board_Quest.GetQuestValue(6));
        Assert.Equal(1, Board_Quest.GetQuestCheckCollectIndex(6));
    }

    /// <summary>
    /// The levels begin at 20 points and end with level 6 at 1000; more points add nothing.
    /// </summary>
    [Theory]
    [InlineData(19, 0)]
    [InlineData(20, 1)]
    [InlineData(999, 5)]
    [InlineData(1000, 6)]
    [InlineData(5000, 6)]
    public void Vip_points_give_a_level(int points, int level)
    {
        GameDatas.VipPoints = points;
        Assert.Equal(level, GameDatas.PlayerVipLevel);
    }

    [Fact]
    public void Stars_on_the_stage_after_the_target_raise_the_target_and_stay()
    {
        Stage_Datas.StageTarget = 5;
        Stage_Datas.SetStarStageMaster(0, 0, 3);
        // Stage 6 is the one right after target 5, so its stars are kept and the target becomes 6.
        // Stage 8 is then two past the target, and its 3 stars are dropped: 3 + 2 = 5 in all.
        Stage_Datas.SetStarStageMaster(6, 0, 2);
        Stage_Datas.SetStarStageMaster(8, 1, 3);
        Assert.Equal(5, GameDatas.StarCount);
        Assert.Equal(6, Stage_Datas.StageTarget);
        Assert.Equal((2, 0), (Stage_Datas.GetStarStageMaster(6, 0), Stage_Datas.GetStarStageMaster(8, 1)));
    }

    [Fact]
    public void Stars_of_a_side_node_are_kept_apart_from_those_of_the_stage()
    {
        Stage_Datas.SetStarStageBranch(0, 1, 2);
        Assert.Equal((2, 0), (Stage_Datas.GetStarStageBranch(0, 1), Stage_Datas.GetStarStageBranch(0, 0)));
        Assert.Equal((2, 0), (Store.GetInt("StarStageBranch0_1"), Stage_Datas.GetStarStageMaster(0, 1)));
    }

    [Fact]
    public void A_restored_profile_counts_at_once()
    {
        // Read once before the restore, so that a value remembered from this read would show up
        // below. The restored target 120 comes back as 99, the highest stage.
        Assert.Equal((0, 0), (GameDatas.Coins, Stage_Datas.StageTarget));
        Store.Set("GCoins", 77);
        Store.Set("StageTarget", 120);
        Store.Set("FisrtCheckStrong", 1);
        Assert.Equal((77, 99, true), (GameDatas.Coins, Stage_Datas.StageTarget, Stage_Datas.FisrtCheckStrong));
    }

    [Fact]
    public void Items_are_refilled_during_the_first_three_stages_only()
    {
        Assert.Equal((3, 4), (Stage_Datas.GetItemCount(0), Stage_Datas.GetItemCount(2)));
        Stage_Datas.SetItemCount(0, 0);
        Stage_Datas.StageTarget = 2;
        Assert.Equal(3, Stage_Datas.GetItemCount(0));
        // Set to 0 while the target is still 2, yet it reads 0 once the target is 3: setting a
        // count does not refill it by itself.
        Stage_Datas.SetItemCount(0, 0);
        Stage_Datas.StageTarget = 3;
        Assert.Equal(0, Stage_Datas.GetItemCount(0));
    }
}
