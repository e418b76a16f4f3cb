/*
 * Opens and closes the pause board in a started battle and checks the game state, the time scale
 * and the current board together. Pauses come in by the escape event, by the display, by a lost
 * focus or by the button of the interface, and a few frames are run after each so that the boards
 * can follow. The tests for leaving go on through the confirming popup until the home scene is
 * loaded. State and time scale are static, so each test starts from a Flight of its own.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Shell;
using Quorvane.Stage;

namespace Quorvane.Tests.Stage;

/// <summary>The display and the pause board in the real battle.</summary>
[Collection("Host")]
public class PauseTests
{
    /// <summary>A player of some days, past all lessons.</summary>
    readonly Flight flight = new(new RunOptions { Stage = 5, Preset = "veteran" }, ignoresDevices: false);

    public PauseTests() => flight.Start().Run(60);

    static GP_Display Display => Scenes.First<GP_Display>()!;
    static Board_Pause Board => Scenes.First<Board_Pause>()!;

    [Fact]
    public void The_back_key_stops_the_battle_and_lets_it_crawl_on()
    {
        flight.Post(EventID.OnEscape);
        flight.Run(2);
        Assert.Equal((GameState.Paused, 0f, BoardID.BoardPause), (GP_States.gameState, Time.Scale, BoardManager.currentBoard));
        Assert.True(AudioManager.Pause);

        flight.Post(EventID.OnEscape);
        flight.Run(2);
        // Time does not return at full speed: it goes on at GP_Time.Restart, the crawl after a
        // pause.
        Assert.Equal((GameState.Playing, GP_Time.Restart, BoardID.None), (GP_States.gameState, Time.Scale, BoardManager.currentBoard));
        Assert.False(AudioManager.Pause);
        Assert.Equal([], Log.Errors);
    }

    [Fact]
    public void A_shake_rests_behind_the_pause()
    {
        VibrateCamera.ActionVibrateStatic(int.MaxValue, 0.15f);
        // A camera away from X 0 is the sign of the shake. It has to show before the pause, stay
        // away during it and show again after it.
        Assert.True(flight.Host.RunUntil(() => Camera.Main!.Position.X != 0, 5));
        flight.Post(EventID.OnEscape);
        flight.Run(2);
        // RunUntil gives false when its limit passes without the condition coming true, so False
        // here means that the camera kept to the middle.
        Assert.False(flight.Host.RunUntil(() => Camera.Main!.Position.X != 0, 60));
        flight.Post(EventID.OnEscape);
        Assert.True(flight.Host.RunUntil(() => Camera.Main!.Position.X != 0, 5));
    }

    [Fact]
    public void A_lost_focus_pauses_and_a_lesson_stays_frozen_after_it()
    {
        // The freeze is held under its own name. Resuming from the pause does not lift it, so the
        // scale is still 0 until Unfreeze is called with the same name.
        GP_Time.Freeze("lesson");
        Display.OnPauseGame();
        flight.Run(2);
        Board.OnPressedButtonResume();
        flight.Run(2);
        Assert.Equal(0, Time.Scale);
        GP_Time.Unfreeze("lesson", 1);

        // The focus is missing for a single frame and is back in the next, yet the pause has to
        // remain.
        flight.Host.Frame(new Devices { NoFocus = true });
        flight.Run(1);
        Assert.Equal((GameState.Paused, BoardID.BoardPause), (GP_States.gameState, BoardManager.currentBoard));
    }

    [Fact]
    public void A_dead_ship_can_not_be_paused()
    {
        // The event alone is enough to bar the pause; the ship is not hit here.
        flight.Post(EventID.OnPlayerDie);
        Scenes.First<GP_UI>()!.OnPressedButtonPauseGame();
        flight.Run(2);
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
        (GameMode.playMode, GameMode.waveIndex) = (mode, 2);
        // Mode and wave are changed in a battle that already runs, so they bear on the way out and
        // not on how the run was started.
        Display.OnPauseGame();
        flight.Run(2);
        if (restart)
            Board.OnPressedButtonRestart();
        else
            Board.OnPressedButtonBackToHome();
        flight.Run(20);
        // Twenty frames after the choice the pause board is still the current one: nothing is left
        // before the popup is confirmed.
        Assert.Equal(BoardID.BoardPause, BoardManager.currentBoard);

        Popup_Notices.Shared.OnPressedButtonConfirm();
        flight.Run(20);
        Assert.Equal(board, Home_Loader.defaultBoard);
        // Leaving a boss fight sets the wave back to 0, while the other modes keep the 2 set
        // above.
        Assert.Equal(mode == PlayMode.FightBoss ? 0 : 2, GameMode.waveIndex);
        Assert.True(flight.Host.RunUntil(() => Scenes.Index == (int)LoadingManager.Scene.Home, 120));
    }

    [Fact]
    public void The_chosen_speed_and_side_hold_after_the_pause()
    {
        Display.OnPauseGame();
        flight.Run(2);
        var sliders = new List<Slider>();
        Board.Object.GetAll(sliders, true);
        // The slider for the speed is told apart by its maximum of 4. Its value is not the time
        // scale itself: 4 gives a scale of 2.
        sliders.Find(slider => slider.maxValue == 4)!.Value = 4;
        Board.Object.GetInChildren<SideChoice>()!.Pick(1);
        Board.OnPressedButtonResume();
        Assert.Equal((2f, 1), (GP_Time.timeScale, GameDatas.UILeftRight));
        // Side 1 puts the buttons beyond X 4, and they have moved by the time the resume call
        // returns.
        Assert.True(Display.allButtons[0].Position.X > 4);
    }
}
