using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Tests.Stage;

/// <summary>The display and the pause board in the real battle.</summary>
[Collection("Host")]
public class PauseTests
{
    readonly Host host = new(new HostOptions { Setup = Game.Setup });

    GP_Display Display => Scenes.First<GP_Display>()!;

    /// <summary>Starts a stage as a player of some days, past all lessons.</summary>
    void Begin(PlayMode mode = PlayMode.Normal)
    {
        GP_Tutorials.IndexTutorial = 6;
        GameMode.playMode = mode;
        (Stage_Datas.StageCurrent, Stage_Datas.StageTarget) = (5, 5);
        Scenes.Load((int)LoadingManager.Scene.Game);
        Run(60);
        Post(EventID.GameStartedEvent);
        Run(60);
    }

    void Run(int frames)
    {
        for (var i = 0; i < frames; i++)
            host.Frame();
    }

    static void Post(EventID id, object? payload = null) => EventDispatcher.Instance.PostEvent(id, payload);

    static Board_Pause Board => Scenes.First<Board_Pause>()!;

    [Fact]
    public void The_back_key_stops_the_battle_and_lets_it_crawl_on()
    {
        Begin();
        Post(EventID.OnEscape);
        Run(2);
        Assert.Equal((GameState.Paused, 0f, BoardID.BoardPause), (GP_States.gameState, Time.Scale, BoardManager.currentBoard));
        Assert.True(AudioManager.Pause);

        Post(EventID.OnEscape);
        Run(2);
        Assert.Equal((GameState.Playing, GP_Time.Restart, BoardID.None), (GP_States.gameState, Time.Scale, BoardManager.currentBoard));
        Assert.False(AudioManager.Pause);
        Assert.Equal([], Log.Errors);
    }

    [Fact]
    public void A_lost_focus_pauses_and_a_lesson_stays_frozen_after_it()
    {
        Begin();
        GP_Time.Freeze("lesson");
        Display.OnPauseGame();
        Run(2);
        Board.OnPressedButtonResume();
        Run(2);
        Assert.Equal(0, Time.Scale);
        GP_Time.Unfreeze("lesson", 1);

        host.Frame(new Devices { NoFocus = true });
        Run(1);
        Assert.Equal((GameState.Paused, BoardID.BoardPause), (GP_States.gameState, BoardManager.currentBoard));
    }

    [Fact]
    public void A_dead_ship_can_not_be_paused()
    {
        Begin();
        Post(EventID.OnPlayerDie);
        Scenes.First<GP_UI>()!.OnPressedButtonPauseGame();
        Run(2);
        Assert.Equal(BoardID.None, BoardManager.currentBoard);
    }

    [Theory]
    [InlineData(PlayMode.Normal, false, BoardID.BoardMaps)]
    [InlineData(PlayMode.Normal, true, BoardID.BoardStage)]
    [InlineData(PlayMode.FightBoss, false, BoardID.BoardSelectBoss)]
    [InlineData(PlayMode.FightBoss, true, BoardID.BoardFightBoss)]
    [InlineData(PlayMode.Challange, true, BoardID.BoardChallange)]
    public void Leaving_asks_first_and_goes_back_to_where_the_run_came_from(PlayMode mode, bool restart, BoardID board)
    {
        Begin(mode);
        GameMode.waveIndex = 2;
        Display.OnPauseGame();
        Run(2);
        if (restart)
            Board.OnPressedButtonRestart();
        else
            Board.OnPressedButtonBackToHome();
        Run(20);
        Assert.Equal(BoardID.BoardPause, BoardManager.currentBoard);

        Popup_Notices.Shared.OnPressedButtonConfirm();
        Run(20);
        Assert.Equal(board, Home_Loader.defaultBoard);
        Assert.Equal(mode == PlayMode.FightBoss ? 0 : 2, GameMode.waveIndex);
        Assert.True(host.RunUntil(() => Scenes.Index == (int)LoadingManager.Scene.Home, 120));
    }

    [Fact]
    public void The_chosen_speed_and_side_hold_after_the_pause()
    {
        Begin();
        Display.OnPauseGame();
        Run(2);
        var sliders = new List<Slider>();
        Board.Object.GetAll(sliders, true);
        sliders.Find(slider => slider.maxValue == 4)!.Value = 4;
        Board.Object.GetInChildren<SideChoice>()!.Pick(1);
        Board.OnPressedButtonResume();
        Assert.Equal((2f, 1), (GP_Time.timeScale, GameDatas.UILeftRight));
        Assert.True(Display.allButtons[0].Position.X > 4);
    }
}
