/*
 * Checks what a finished run pays, and that it is paid once however the results are left. Begin
 * builds a host with a fixed tutorial index and target stage; Fly writes the outcome into static
 * fields and calls RunSettlement.Settle, which does the paying. The results scene therefore only
 * shows what is already booked, and the tests compare balances around it. The expected sums build
 * on the 300 coins and 600 gems a new host starts with.
 */
using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Tests.Campaign;

[Collection("Host")]
public class SettlementTests
{
    const int Results = (int)LoadingManager.Scene.Endgame;

    static Host Begin(params string[] script)
    {
        var host = new Host(new HostOptions { Setup = Game.Setup, InputScript = script });
        GP_Tutorials.IndexTutorial = 6;
        Stage_Datas.StageTarget = 5;
        // The value is dropped; only the read counts, and it comes before a test writes any stars.
        _ = GameDatas.StarCount;
        return host;
    }

    /// <summary>
    /// Settle takes no arguments, so the whole outcome has to be in the static fields before the
    /// call. The enemy count stays at 37, which leaves kills to decide the missions.
    /// </summary>
    static void Fly(bool victory, int kills, int stage = 2, PlayMode mode = PlayMode.Normal)
    {
        (GameMode.playMode, Stage_Datas.StageCurrent) = (mode, stage);
        (Board_Endgame.victory, Board_Endgame.stageIndex, Board_Endgame.killCount, Board_Endgame.countEnemies) = (victory, stage, kills, 37);
        (Board_Endgame.coinRewarded, Board_Endgame.countDroneCard) = (100, 0);
        RunSettlement.Settle();
    }

    /// <summary>Places of the four buttons, the back key, the closing of the window, and a scene that is thrown away.</summary>
    [Theory]
    [InlineData("tap -3.45 -8.75")]
    [InlineData("tap 3.2 -8.75")]
    [InlineData("tap 0 -7")]
    [InlineData("key Escape")]
    [InlineData("quit")]
    [InlineData("unload")]
    public void Whoever_leaves_the_results_has_everything_once(string way)
    {
        // Leaving at frame 45 cuts the results short, at 400 they have run for over six seconds;
        // the balances must be the same both times.
        foreach (var frame in (int[])[45, 400])
        {
            // Quitting and unloading are no input commands, so their script stays empty and the
            // calls after the loop do the work.
            var host = Begin(way is "quit" or "unload" ? [] : [$"{frame} {way}"]);
            Fly(true, 16);
            var before = (GameDatas.Coins, GameDatas.Gems, GameDatas.StarCount, Drone_Saved_Datas.GetDroneExp());
            // 16 of 37 kills meet two missions, hence the bonuses 0 and 1 on top of the run's 100
            // coins and the 300 at the start.
            Assert.Equal(100 + 300 + Stage_Get_Datas.GetBonus(2, 0, 0) + Stage_Get_Datas.GetBonus(2, 0, 1), before.Coins);

            Scenes.Load(Results);
            for (var i = 0; i < frame; i++)
                host.Frame();
            if (way == "quit")
                App.Quit();
            else if (way == "unload")
                Scenes.Load((int)LoadingManager.Scene.Menu);
            for (var i = 0; i < 60; i++)
                host.Frame();
            Assert.True(way == "quit" || Scenes.Index != Results);
            Assert.Equal(before, (GameDatas.Coins, GameDatas.Gems, GameDatas.StarCount, Drone_Saved_Datas.GetDroneExp()));
        }
    }

    /// <summary>With 37 enemies the missions need 7, 16 and 29 kills.</summary>
    [Theory]
    [InlineData(0, 6, 0, 0)]
    [InlineData(0, 16, 2, 2)]
    [InlineData(1, 29, 3, 2)]
    [InlineData(3, 8, 3, 0)]
    public void Stars_grow_and_each_pays_once(int old, int kills, int stars, int paid)
    {
        Begin();
        // The old stars go into the stage and into the total, so that the total can only grow by
        // newly won ones.
        Stage_Datas.SetStarStageMaster(2, 0, old);
        GameDatas.StarCount = old;
        Fly(true, kills);
        Assert.Equal((stars, old + paid), (Stage_Datas.GetStarStageMaster(2, 0), GameDatas.StarCount));
        var bonus = 0;
        // Only the first two stars pay coins; the third pays 10 gems. With one old star and 29
        // kills the loop adds bonus 1 alone and the gems rise to 610.
        for (var i = old; i < Math.Min(stars, 2); i++)
            bonus += Stage_Get_Datas.GetBonus(2, 0, i);
        Assert.Equal(400 + bonus, GameDatas.Coins);
        Assert.Equal(stars == 3 && old < 3 ? 610 : 600, GameDatas.Gems);
    }

    [Fact]
    public void A_defeat_pays_the_coins_and_no_stars()
    {
        Begin();
        // 37 kills would meet all three missions, so only the defeat can be what withholds the
        // stars.
        Fly(false, 37);
        Assert.Equal((400, 0, 0), (GameDatas.Coins, GameDatas.StarCount, Stage_Datas.GetStarStageMaster(2, 0)));
    }

    [Fact]
    public void A_handicap_pays_once_a_day_and_all_five_raise_the_challenge()
    {
        Begin();
        Array.Fill(GameMode.listChallangeMissionActived, true);
        Board_Challange.IndexExtraBonus = 1;
        Fly(true, 5, mode: PlayMode.Challange);
        Assert.Equal((100 + 6 * 800, 650, 1), (GameDatas.Coins, GameDatas.Gems, Board_Challange.GetChallangeLevel(0)));
        // The same run again brings 1000 coins, 100 of them its own reward, but no gems, and the
        // level stays at 1.
        Fly(true, 5, mode: PlayMode.Challange);
        Assert.Equal((200 + 6 * 800 + 900, 650, 1), (GameDatas.Coins, GameDatas.Gems, Board_Challange.GetChallangeLevel(0)));
    }
}
