/*
 * Checks what entering the menu and home does to a profile: where a new player is sent, and what
 * is counted or reset once per start, day or profile. Begin makes a host without input, and Open
 * loads a scene and runs one frame so that it can act. The tutorial index has to be set between
 * the two, since the menu decides by it.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Tests.Shell;

[Collection("Host")]
public class StartTests
{
    /// <summary>
    /// Ten seconds before midnight, so that a test can cross into the next day by running frames.
    /// </summary>
    static Host Begin() => new(new HostOptions { Setup = Game.Setup, InputScript = [], ClockStart = new DateTime(2025, 1, 1, 23, 59, 50) });

    static void Open(Host host, LoadingManager.Scene scene)
    {
        Scenes.Load((int)scene);
        host.Frame();
    }

    [Theory]
    [InlineData(0, LoadingManager.Scene.Loading, 0, 0)]
    [InlineData(1, LoadingManager.Scene.Loading, 1, 20001)]
    [InlineData(2, LoadingManager.Scene.Home, 2, 0)]
    [InlineData(3, LoadingManager.Scene.Menu, 0, 0)]
    public void New_players_are_led_past_the_title(int lesson, LoadingManager.Scene scene, int stage, int drone)
    {
        var host = Begin();
        GP_Tutorials.IndexTutorial = lesson;
        Open(host, LoadingManager.Scene.Menu);
        Assert.Equal((scene, stage, drone), ((LoadingManager.Scene)Scenes.Index, Stage_Datas.StageCurrent, Drone_Saved_Datas.GetDroneUsed(0)));
        Assert.Equal(lesson == 2 ? BoardID.BoardStage : BoardID.BoardHome, Home_Loader.defaultBoard);
    }

    [Fact]
    public void A_process_counts_one_start_and_a_day_one_log_in()
    {
        var host = Begin();
        GP_Tutorials.IndexTutorial = 6;
        Open(host, LoadingManager.Scene.Menu);
        Open(host, LoadingManager.Scene.Menu);
        // The menu was opened twice, yet the start, the log-in and the quest each stand at one.
        Assert.Equal((1, 1, 1), (Store.GetInt("OPEN_GAME"), Board_GiftLogin.LogInCount, Board_Quest.GetQuestValue(0)));

        // Midnight passes on the home screen.
        Board_Quest.SetQuestValue(5, 4);
        Board_Vip.IsGetVipFree = true;
        Open(host, LoadingManager.Scene.Home);
        for (var i = 0; i < 900; i++)
            host.Frame();
        // The new day adds a second log-in, takes the quest from 4 to 0 and frees the bundle
        // again.
        Assert.Equal((2, 0, false), (Board_GiftLogin.LogInCount, Board_Quest.GetQuestValue(5), Board_Vip.IsGetVipFree));
        Assert.Equal(BoardID.BoardHome, BoardManager.currentBoard);
    }

    [Fact]
    public void A_profile_from_before_the_rewards_starts_them_anew_once()
    {
        var host = Begin();
        GP_Tutorials.IndexTutorial = 5;
        Board_BattlePass.TotalKillsCount = 700;
        Open(host, LoadingManager.Scene.Menu);
        Assert.Equal((0, 0), (Board_BattlePass.TotalKillsCount, Store.GetInt("SpecialGift070220")));
        // The first visit wiped 700 kills; the same number must outlive the second, so the reset
        // has to be remembered.
        Board_BattlePass.TotalKillsCount = 700;
        Open(host, LoadingManager.Scene.Menu);
        Assert.Equal(700, Board_BattlePass.TotalKillsCount);
    }
}
