/*
 * Pins the numbers of the game's balance: enemy damage and speed, mission pay, prices, and the
 * values of player and drones. The data classes keep their state in statics, so a test first sets
 * the stage, mode, level or points and then asks for the result. Some questions change that state
 * themselves, which makes the order of calls part of what is tested.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Tests.Data;

[Collection("Host")]
public class BalanceTests
{
    /// <summary>
    /// The test framework constructs the class anew for each case, so each one starts on a fresh
    /// host and can rely on starting values such as the speed of 0.8.
    /// </summary>
    public BalanceTests() => _ = new Host(new HostOptions());

    /// <summary>
    /// The damage is what a base of 100 turns into. At stage 10 the three modes give 65, 115 and
    /// 240, and the rows around 15 and 16 hold the jump from 90 to 120.333.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 7.692f)]
    [InlineData(10, 0, 65)]
    [InlineData(10, 1, 115)]
    [InlineData(10, 2, 240)]
    [InlineData(15, 0, 90)]
    [InlineData(15, 2, 300.019f)]
    [InlineData(16, 0, 120.333f)]
    [InlineData(30, 0, 279)]
    [InlineData(40, 0, 347.653f)]
    [InlineData(40, 1, 511.48f)]
    [InlineData(40, 2, 1265.165f)]
    [InlineData(61, 0, 400.167f)]
    [InlineData(99, 0, 431.833f)]
    [InlineData(99, 2, 1585.07f)]
    public void Enemy_damage_grows_with_stage_and_mode(int stage, int mode, float damage)
    {
        (Stage_Datas.StageCurrent, Stage_Datas.ModeCurrent) = (stage, mode);
        Assert.Equal(damage, Enemy_Get_Datas.GetDamagePowered(100), 0.001f);
    }

    [Fact]
    public void Enemy_damage_of_other_runs_follows_their_own_rules()
    {
        GameMode.playMode = PlayMode.Survival;
        Assert.Equal(20, Enemy_Get_Datas.GetDamagePowered(100));
        GameMode.playMode = PlayMode.FightBoss;
        Assert.Equal(86.667f, Enemy_Get_Datas.GetDamagePowered(100), 0.001f);
        GameMode.playMode = PlayMode.Challange;
        // The mode is already set; this switches on a single mission, and the expected 72.8 holds
        // with that one active.
        GameMode.listChallangeMissionActived[2] = true;
        Assert.Equal(72.8f, Enemy_Get_Datas.GetDamagePowered(100), 0.001f);
    }

    [Fact]
    public void Enemies_get_faster_until_the_hundredth_asks()
    {
        // Reading the property counts as one request and raises the speed for later ones, so even
        // this assertion uses one up.
        Assert.Equal(0.8f, Enemy_Get_Datas.speedMovement);
        for (var i = 0; i < 150; i++)
            _ = Enemy_Get_Datas.speedMovement;
        // The counter stops at 100 despite the further reads, with the speed 1.0 above its start,
        // an average of 0.01 per request.
        Assert.Equal((1.8f, 100), (Enemy_Get_Datas.speedMovement, Enemy_Get_Datas.numberObjGetSpeed));
    }

    /// <summary>
    /// From stage 0 to stage 4 in mode 1, the first two missions grow by the same factor, 350 and
    /// 600 times 3.72, while the third goes from 10 to 30.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 350)]
    [InlineData(0, 0, 1, 600)]
    [InlineData(0, 0, 2, 10)]
    [InlineData(4, 1, 0, 1302)]
    [InlineData(4, 1, 1, 2232)]
    [InlineData(4, 1, 2, 30)]
    public void Missions_pay(int stage, int mode, int mission, int bonus) =>
        Assert.Equal(bonus, Stage_Get_Datas.GetBonus(stage, mode, mission));

    /// <summary>
    /// The price depends on the stat as well as on the points held: the first point of stat 0 is
    /// free, that of stat 4 costs 500.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, 1, 500)]
    [InlineData(4, 0, 500)]
    [InlineData(4, 10, 13880)]
    [InlineData(1, 100, 65000)]
    public void Points_of_the_tech_lab_cost(int stat, int held, int coins) =>
        Assert.Equal(coins, Tech_Datas.GetTechStatUpgradePrice(stat, held));

    [Fact]
    public void Levels_cost_coins_or_gems()
    {
        Assert.Equal((1282, 13), (Tech_Datas.GetPlayerUpgradePrice(10001, 0), Tech_Datas.GetUpgradePlayerPriceGem(10001, 0)));
        // The level has to be set first, because the two upgrade questions take no argument and
        // answer for the current level.
        Tech_Datas.SetTechLabLevel(9);
        Assert.Equal((6000, 450), (Tech_Datas.GetCostUpgrade(), Tech_Datas.GetStarToUpgrade()));
        Assert.Equal((3500, 500), (Drone_Get_Datas.GetUnlockNowCost(20010), Drone_Get_Datas.GetUnlockStarCost(20010)));
    }

    [Fact]
    public void The_magnet_starts_again_from_lower_after_its_twentieth_point()
    {
        Tech_Datas.SetTechStatPoints(3, 20);
        Assert.Equal(7.5f, Player_Get_Datas.GetMagnetRange(), 0.0001f);
        // One more point lowers the range from 7.5 to 4, so a change to the formula must keep the
        // break between 20 and 21.
        Tech_Datas.SetTechStatPoints(3, 21);
        Assert.Equal(4, Player_Get_Datas.GetMagnetRange(), 0.0001f);
        Assert.Equal(1.08f, Player_Get_Datas.GetMagnetStatPercent(), 0.0001f);
    }

    [Fact]
    public void The_start_item_is_used_up_by_the_first_question()
    {
        Tech_Datas.SetTechLabLevel(8);
        GP_Datas.listUseItems[3] = true;
        // The item adds 3 to the 4 points of this level, and asking consumes it, so a caller has
        // to keep the first answer.
        Assert.Equal(7, Player_Get_Datas.GetStartPowerUpPoints());
        Assert.Equal(4, Player_Get_Datas.GetStartPowerUpPoints());
    }

    [Fact]
    public void Drone_skills_come_back_sooner_the_first_time_and_with_the_right_ability()
    {
        Drone_Saved_Datas.SetDroneUsed(0, 20003);
        Assert.Equal(8, Drone_Get_Datas.GetDroneAbilityCooldown(0));
        // The first question answered 8 and used up the short wait; from then on the full 90
        // applies.
        Assert.Equal(90, Drone_Get_Datas.GetDroneAbilityCooldown(0));
        GP_Datas.allAbilities.AddRange([14, 14]);
        // Holding ability 14 twice leaves a quarter of the wait, 90 / 4 = 22.5.
        Assert.Equal(22.5f, Drone_Get_Datas.GetDroneAbilityCooldown(0));
        // No drone was set for slot 1, and an empty slot answers 0.
        Assert.Equal(0, Drone_Get_Datas.GetDroneAbilityCooldown(1));
    }
}
