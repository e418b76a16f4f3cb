/*
 * Runs the game with scripted taps and keys and checks the map, the gates, the stage board and the
 * shop through the saved data they change. A test calls Begin with its script, then sets the data,
 * then calls Open, which loads the home scene and runs long enough for the script to play out. The
 * last test opens no scene and asks Board_Stage directly.
 */
using Quorvane.Campaign;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Tests.Campaign;

/// <summary>The map and the stage preparation, as a finger sees them.</summary>
[Collection("Host")]
public class CampaignTests
{
    /// <summary>The first frame in which the home scene surely shows its board.</summary>
    const int Ready = 300;

    const string Play = "tap 0 -6.4", Gate = "tap 0.47 0.34", GateButton = "tap 0 -4.25";

    /// <summary>
    /// Script times count from frame Ready, so (40, "tap 0 -4.25") reaches the host as "340 tap 0
    /// -4.25".
    /// </summary>
    static Host Begin(params (int After, string What)[] script)
    {
        var host = new Host(new HostOptions { Setup = Game.Setup, InputScript = Array.ConvertAll(script, one => $"{Ready + one.After} {one.What}") });
        GP_Tutorials.IndexTutorial = 6;
        return host;
    }

    /// <summary>
    /// The extra frames must reach past the last entry of the script: the gate test's last tap is
    /// at 160 and it runs 240.
    /// </summary>
    static void Open(Host host, BoardID board, int frames)
    {
        // The board has to be chosen before the scene loads, since the home scene opens on it.
        Home_Loader.defaultBoard = board;
        Scenes.Load((int)LoadingManager.Scene.Home);
        for (var i = 0; i < Ready; i++)
            host.Frame();
        Assert.Equal(board, BoardManager.currentBoard);
        for (var i = 0; i < frames; i++)
            host.Frame();
    }

    [Theory]
    [InlineData(PlayMode.Normal, 0)]
    [InlineData(PlayMode.PVP, 7)]
    public void After_a_run_without_a_stage_the_map_opens_on_the_newest(PlayMode mode, int shown)
    {
        var host = Begin();
        Stage_Datas.StageTarget = 7;
        Open(host, BoardID.BoardMaps, 0);
        (GameMode.playMode, Stage_Datas.StageCurrent) = (mode, 0);
        // The home scene is loaded a second time, now with stage 0 and the mode already set. After
        // a normal run stage 0 stays; after PVP the map moves to the target, 7.
        Open(host, BoardID.BoardMaps, 0);
        Assert.Equal(shown, Stage_Datas.StageCurrent);
    }

    /// <summary>The first gate asks for ten stars and one on the stage before it.</summary>
    [Theory]
    [InlineData(1, 1, 1, true)]
    [InlineData(0, 1, 1, false)]
    [InlineData(3, 3, 0, false)]
    public void A_gate_opens_for_its_stars_and_pays_once(int first, int others, int last, bool opens)
    {
        // The button is tapped twice, and gate and button are tapped again later, to try for a
        // second payment.
        var host = Begin((0, Gate), (40, GateButton), (46, GateButton), (120, Gate), (160, GateButton));
        // The first stage, the eight between and the last add up to 1 + 8 + 1 = 10, which opens
        // the gate. 0 + 8 + 1 = 9 is one short, and 3 + 24 + 0 = 27 fails because the last stage
        // has no star.
        for (var stage = 0; stage < 10; stage++)
            Stage_Datas.SetStarStageMaster(stage, 0, stage switch { 0 => first, 9 => last, _ => others });
        Stage_Datas.StageTarget = 9;
        Open(host, BoardID.BoardMaps, 240);
        // Opening adds one zone, one stage, 15000 coins and 600 gems. A second payment would show
        // as 30000 coins.
        Assert.Equal(opens ? (1, 10, 15000, 1200) : (0, 9, 0, 600),
            (Stage_Datas.ZoneUnlocked, Stage_Datas.StageTarget, GameDatas.Coins, GameDatas.Gems));
    }

    [Theory]
    [InlineData(0, 0, false, 0)]
    [InlineData(1, 0, false, 1)]
    [InlineData(2, 0, true, 0)]
    [InlineData(3, 1, true, 1)]
    [InlineData(3, 3, true, 1)]
    public void A_stage_opens_in_the_mode_that_comes_next(int normal, int hard, bool goesOn, int mode)
    {
        var host = Begin();
        (Stage_Datas.StageCurrent, Stage_Datas.StageTarget, Stage_Datas.IsContinue) = (4, 5, goesOn);
        Stage_Datas.SetStarStageMaster(4, 0, normal);
        Stage_Datas.SetStarStageMaster(4, 1, hard);
        Open(host, BoardID.BoardStage, 0);
        // Without going on, one star in normal is enough for hard. When going on, two stars stay
        // in normal and three move to hard. IsContinue survives only if hard has its three stars
        // too.
        Assert.Equal((mode, goesOn && hard == 3), (Stage_Datas.ModeCurrent, Stage_Datas.IsContinue));
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void Hard_starts_only_after_a_star_in_normal(int stars, bool starts)
    {
        // The first tap chooses hard, and Play is tapped twice.
        var host = Begin((0, "tap 2.05 5.85"), (20, Play), (26, Play));
        (Stage_Datas.StageCurrent, Stage_Datas.StageTarget, GameMode.playMode) = (4, 5, PlayMode.Challange);
        Stage_Datas.SetStarStageMaster(4, 0, stars);
        Open(host, BoardID.BoardStage, 120);
        // Hard ends up chosen with or without the star, and the play mode returns to Normal in
        // both cases. The star decides only whether the home scene is left.
        Assert.Equal((starts, 1, PlayMode.Normal), (Scenes.Index != (int)LoadingManager.Scene.Home, Stage_Datas.ModeCurrent, GameMode.playMode));
    }

    /// <summary>Enough for one item, not for a pack. What was bought comes along.</summary>
    [Fact]
    public void Battle_items_are_sold_to_those_who_can_pay()
    {
        var host = Begin((0, "tap 3.6 -1.6"), (40, "tap -1.95 -2.2"), (60, "tap 1.95 -2.2"), (100, "key Escape"), (140, "key Escape"));
        (Stage_Datas.StageCurrent, Stage_Datas.StageTarget, GameDatas.Coins) = (4, 5, 1500);
        Stage_Datas.SetItemCount(3, 0);
        Open(host, BoardID.BoardStage, 180);
        // One item costs 1200 of the 1500 coins. The 300 left do not pay for the pack, so the
        // count stays 1, and the bought item is selected without a further tap.
        Assert.Equal((300, 1, true), (GameDatas.Coins, Stage_Datas.GetItemCount(3), Stage_Datas.IsItemSelected(3)));
        Assert.Null(Popup.Top);
    }

    /// <summary>With nothing bought in the lab its dearest next step costs 2000 coins.</summary>
    [Theory]
    [InlineData(4, 4, 0, 5001, 0, true)]
    [InlineData(4, 4, 0, 5000, 0, false)]
    [InlineData(5, 4, 0, 10000, 0, false)]
    [InlineData(5, 3, 0, 90000, 0, false)]
    [InlineData(5, 3, 1, 90000, 0, true)]
    [InlineData(5, 4, 0, 90000, 3, false)]
    [InlineData(20, 4, 0, 90000, 0, false)]
    public void The_rich_and_weak_are_advised_to_get_stronger(int target, int stage, int mode, int coins, int stars, bool advised)
    {
        Begin();
        (Stage_Datas.StageTarget, Stage_Datas.StageCurrent, Stage_Datas.ModeCurrent, GameDatas.Coins) = (target, stage, mode, coins);
        Stage_Datas.SetStarStageMaster(stage, mode, stars);
        // At target 4 the limit is 5000, two and a half times the step's 2000, and it must be
        // exceeded. Coins alone do not decide: 90000 give no advice after three stars, nor in
        // normal on stage 3 of target 5 or stage 4 of target 20, while hard on stage 3 does.
        Assert.Equal(advised, Board_Stage.IsNotStrongest());
    }
}
