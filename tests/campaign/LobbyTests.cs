/*
 * Drives the home scene with scripted taps and checks which board, scene or saved state they lead
 * to. Open builds a host whose script is timed from Ready, sets the tutorial, the login day and
 * the starting board, and loads the scene; Run then plays the frames in which the taps fall due.
 * The game state lives in static classes, so each test writes its own between Open and Run, and
 * the shared "Host" collection keeps xUnit from running these tests beside others of that
 * collection.
 */
using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Tests.Campaign;

/// <summary>The screens that start challenges and boss fights, as a finger sees them.</summary>
[Collection("Host")]
public class LobbyTests
{
    /// <summary>The first frame in which the home scene surely shows its board.</summary>
    const int Ready = 300;

    static readonly DateTime noon = new(2025, 1, 1, 12, 0, 0);

    const string Play = "tap 0 -6.4", Confirm = "tap 1.95 -1.75";

    /// <summary>
    /// Frames in the script count from Ready, so (20, "tap 4.3 -3.28") becomes "320 tap 4.3 -3.28".
    /// The caller must run beyond Ready plus its last entry, or the tap never happens.
    /// </summary>
    static Host Open(BoardID board, DateTime clock, params (int After, string What)[] script)
    {
        var host = new Host(new HostOptions
        {
            Setup = Game.Setup, ClockStart = clock,
            InputScript = Array.ConvertAll(script, one => $"{Ready + one.After} {one.What}")
        });
        GP_Tutorials.IndexTutorial = 6;
        MyLibrary.SetTimeNowLocalTime("LogInDays");
        Home_Loader.defaultBoard = board;
        Scenes.Load((int)LoadingManager.Scene.Home);
        return host;
    }

    static void Run(Host host, int frames)
    {
        for (var i = 0; i < frames; i++)
            host.Frame();
    }

    [Fact]
    public void A_challenge_takes_the_handicaps_along_that_are_switched_on()
    {
        var host = Open(BoardID.BoardChallange, noon, (0, "tap 4.3 -0.34"), (20, "tap 4.3 -3.28"), (40, "tap 4.3 -1.32"), (60, "tap 3.4 -1.32"),
            (80, "tap 4.55 4.65"), (180, Play), (220, Confirm));
        // One ability is put in beforehand so that the count of 0 at the end proves that starting
        // a challenge empties the list.
        GP_Datas.allAbilities.Add(3);
        Run(host, Ready + 320);
        Assert.Equal((PlayMode.Challange, 1, 0), (GameMode.playMode, GameMode.indexChallange, GP_Datas.allAbilities.Count));
        Assert.Equal([true, false, false, true, false], GameMode.listChallangeMissionActived);
        Assert.NotEqual((int)LoadingManager.Scene.Home, Scenes.Index);
    }

    /// <summary>The clock shows midnight ten seconds after the start.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(400, true)]
    public void A_challenge_with_all_handicaps_done_opens_again_at_midnight(int after, bool starts)
    {
        // At 60 frames a second the first row taps Play at frame 301, about 5 s in and still on
        // the old day; the second taps at frame 700, about 11.7 s in and past midnight.
        var host = Open(BoardID.BoardChallange, new DateTime(2025, 1, 1, 23, 59, 50), (after, Play), (after + 40, Confirm));
        Board_Challange.SetChallangeLevel(0, 2);
        for (var m = 0; m < Board_Challange.NumberMissions; m++)
            Board_Challange.SetMissionCompleted(0, m, true);
        Run(host, Ready + after + 140);
        Assert.Equal((starts, 2), (Scenes.Index != (int)LoadingManager.Scene.Home, Board_Challange.GetChallangeLevel(0)));
    }

    [Fact]
    public void The_extra_bonus_of_a_new_day_is_shown_at_once()
    {
        var host = Open(BoardID.BoardChallange, noon);
        Board_Challange.IndexExtraBonus = Granting.WingCoins;
        Array.Fill(GameMode.listChallangeMissionActived, true);
        Run(host, Ready);
        // The bonus changes while the board is already on show, so the new id can only appear if
        // the open board refreshes itself.
        Board_Challange.IndexExtraBonus = Granting.ShipCards;
        Run(host, 30);
        var cells = new List<Box_Rewards>();
        Scenes.All(cells);
        Assert.Equal(Granting.ShipCards, cells.FindLast(cell => cell.ActiveInTree)!.id);
    }

    /// <summary>The first zone is won, the second isn't.</summary>
    [Theory]
    [InlineData("tap 3.65 5.65", BoardID.BoardFightBoss, 0)]
    [InlineData("tap 3.65 2.15", BoardID.BoardSelectBoss, -1)]
    public void A_boss_is_open_once_its_zone_is_won(string tap, BoardID shown, int boss)
    {
        // The second row taps a zone that isn't won: the board must stay as it is and indexBoss at
        // -1.
        var host = Open(BoardID.BoardSelectBoss, noon, (0, tap));
        Stage_Datas.StageTarget = 10;
        Stage_Datas.SetStarStageMaster(9, 0, 1);
        Run(host, Ready + 40);
        Assert.Equal((shown, boss), (BoardManager.currentBoard, Board_FightBoss.indexBoss));
    }
}
