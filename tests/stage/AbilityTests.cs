using System.Linq;
using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;
using Quorvane.Stage;

namespace Quorvane.Tests.Stage;

/// <summary>The ability that a boss fight or a challenge begins with.</summary>
[Collection("Host")]
public class AbilityTests
{
    /// <param name="wave">Of a boss fight; -1 is a challenge.</param>
    /// <param name="lab">At its last level the power can't grow any more.</param>
    [Theory]
    [InlineData(8, 3, 4, 0, 1, 0, "", "3 4 5 7 10 11 13")]
    [InlineData(9, 0, -1, 0, 1, 0, "", "1 2 3 4 5 6 7 8 9 10 11 12 13")]
    [InlineData(9, 1, 0, 0, 0, 0, "", "3 4 5 6 7 8 9 10 11 12 13 14 15")]
    [InlineData(9, 0, 1, 10, 1, 9, "", "0 1 2 4 5 6 7 8 9 10 11")]
    [InlineData(9, 9, 7, 9, 0, 9, "4 4 5 6 7 8 9 10 13 15 16 18", "0 3 5 7 11 14 17 19 20 21 22 23 24 25 26 27")]
    public void Only_what_still_helps_is_offered(int starts, int zone, int wave, int power, int overdrive, int lab, string taken, string offered)
    {
        _ = new Host(new HostOptions { Setup = Game.Setup });
        (GameMode.playMode, GameMode.waveIndex) = wave < 0 ? (PlayMode.Challange, 0) : (PlayMode.FightBoss, wave);
        Store.Set("BeginPlayAbilityCount", starts);
        Stage_Datas.ZoneUnlocked = zone;
        Player_Ingame.Level = power;
        Tech_Datas.SetTechStatPoints(4, overdrive);
        Tech_Datas.SetTechLabLevel(lab);
        GP_Datas.allAbilities.AddRange(taken.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse));
        Assert.Equal(offered, string.Join(' ', Board_Begin.GetListIndex()));
    }

    [Theory]
    [InlineData(13, 0, 1, "3 4 5 7 10 11 13 14 15")]
    [InlineData(50, 0, 2, "4 7 11 14 15")]
    [InlineData(12, 1, 2, "4 7 11 14 15")]
    [InlineData(12, 0, 2, "1 2 3 4 5 6 7 8 9 10 11 12 13 14 15")]
    [InlineData(13, 0, 0, "1 2 3 4 5 6 7 8 9 10 11 12 13 14 15")]
    public void Special_stages_offer_rare_abilities_after_defeats(int stage, int mode, int defeats, string offered)
    {
        var flight = new Flight(new RunOptions { Stage = stage, Mode = mode, Preset = "veteran" });
        Store.Set("BeginPlayAbilityCount", 9);
        Board_Begin.stageUnlockAbilities = 0;
        for (var run = -2; run < defeats; run++)
        {
            Board_Endgame.victory = run == -1;
            RunSettlement.Settle();
        }
        Assert.Equal(offered, string.Join(' ', Board_Begin.GetListIndex()));
        flight.Start();
        Assert.Contains(Assert.Single(GP_Datas.allAbilities).ToString(), offered.Split(' '));
    }

    [Fact]
    public void Nothing_starts_before_the_choice_and_the_choice_counts_from_the_first_shot()
    {
        var flight = new Flight(new RunOptions { Boss = 0, Preset = "veteran" });
        flight.Run(400);
        var board = Scenes.First<Board_Begin>()!;
        board.OnPressedButtonStartPlay();
        Assert.Equal((GameState.InInit, 0), (GP_States.gameState, GP_Datas.allAbilities.Count));
        board.OnPressedButtonSelectAbility(2);
        board.OnPressedButtonSelectAbility(1);
        board.OnPressedButtonStartPlay();
        board.OnPressedButtonStartPlay();
        Assert.Equal((GameState.Playing, 1, 1), (GP_States.gameState, GP_Datas.allAbilities.Count, Store.GetInt("BeginPlayAbilityCount")));
    }

    [Fact]
    public void Who_has_learnt_all_starts_without_an_ability()
    {
        var flight = new Flight(new RunOptions { Boss = 0 });
        for (var id = 0; id < GP_Datas.limitOfAbilities.Length; id++)
            GP_Datas.allAbilities.AddRange(Enumerable.Repeat(id, GP_Datas.limitOfAbilities[id]));
        var taken = GP_Datas.allAbilities.Count;
        flight.Start();
        Assert.Equal(taken, GP_Datas.allAbilities.Count);
        Assert.Equal([], Log.Errors);
    }
}
