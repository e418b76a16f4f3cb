/*
 * Plays the battle through a pointer, a button and keys, as a player would, and checks steering,
 * pauses, the slow-down of time and the lessons. The field hand holds the state of the devices
 * between frames: Hold and Release set its button and pass it to the host, and PressEscape adds a
 * short key press. Begin gives most tests an invincible ship in a running battle. How long the
 * button is held or left matters, because a touch brings time up to speed and a ship left alone
 * slows it down.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;

namespace Quorvane.Tests.Stage;

[Collection("Host")]
public class SteeringTests
{
    Devices hand = new() { Pointer = new Vector2(540, 500) };

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void The_ship_answers_in_the_same_frame_and_stays_in_the_field(int scheme)
    {
        GameDatas.TypeControl = scheme;
        var flight = Begin();
        // One frame of holding fixes where the pointer starts, so the move by 200 after it is a
        // drag and not a first touch.
        Hold(flight, 1);
        var before = flight.Ship.Position;
        hand.Pointer += new Vector2(200, 0);
        Hold(flight, 1);
        Assert.True(flight.Ship.Position.X > before.X + 0.3f);

        hand.Pointer = new Vector2(5000, 5000);
        Hold(flight, 60);
        // The pointer is far outside, and the ship stops at the corner of its field. Rounding to
        // three places removes the small remainders of float arithmetic.
        Assert.Equal((5f, 9.2f), (MathF.Round(flight.Ship.Position.X, 3), MathF.Round(flight.Ship.Position.Y, 3)));
    }

    [Fact]
    public void A_pause_holds_ship_and_clock_until_the_player_touches_again()
    {
        var flight = Begin();
        Hold(flight, 5);
        hand.Keys.Set(Key.Escape, true);
        // The key stays down for two frames and must still give one pause, not a pause and its
        // end.
        Hold(flight, 2);
        hand.Keys = default;
        var (place, now) = (flight.Ship.Position, Time.Now);
        Assert.Equal((GameState.Paused, BoardID.BoardPause), (GP_States.gameState, BoardManager.currentBoard));
        hand.Pointer += new Vector2(300, 0);
        Hold(flight, 60);
        // Moving the held pointer during the pause shifts neither the ship nor the clock.
        Assert.Equal((place, now), (flight.Ship.Position, Time.Now));

        hand.Keys.Set(Key.Escape, true);
        Hold(flight, 1);
        hand.Keys = default;
        // The button is let go before time goes on. With no touch the scale stays at Restart and
        // the ship at its place, although the pointer is now 300 further on.
        hand.Left = false;
        Release(flight, 60);
        Assert.Equal((GameState.Playing, GP_Time.Restart, place), (GP_States.gameState, Time.Scale, flight.Ship.Position));
        Hold(flight, 90);
        Assert.True(Time.Scale > 0.99f);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_hint_about_the_speed_ends_by_its_button_or_by_the_pause_it_points_at(bool byButton)
    {
        var flight = Begin();
        Hold(flight, 5);
        // The hint is marked as not yet done, so that it can be shown.
        GP_Tutorials.SpeedHintDone.Set(false);
        GP_Tutorials.instance!.StartTutTimeScale();
        Hold(flight, 2);
        Release(flight, 2);
        Assert.Equal((GameState.Paused, 0f), (GP_States.gameState, Time.Scale));
        Assert.NotNull(Seen("txt_tut_speed"));
        var ok = Assert.IsType<Label>(Seen("txt_ok"));
        if (byButton)
        {
            // The pointer needs screen coordinates, so the place of the label is turned into them
            // by the first camera of the gestures.
            hand.Pointer = GesturesManager.Instance!.listCameras[0].ToScreen(ok.Position);
            Hold(flight, 2);
            Release(flight, 30);
        }
        else
        {
            // The first press opens the pause board over the hint and the second closes it; the
            // hint must not come back.
            PressEscape(flight);
            Assert.Equal(BoardID.BoardPause, BoardManager.currentBoard);
            PressEscape(flight);
        }
        Assert.Null(Seen("txt_tut_speed"));
        // The button returns to full speed, while the way through the pause ends in the crawl.
        Assert.Equal((GameState.Playing, byButton ? 1 : GP_Time.Restart), (GP_States.gameState, Time.Scale));
        Release(flight, 500);
        // After the button, 500 frames without a touch slow time down. After the pause no touch
        // has ended the crawl, so the scale is still Restart.
        Assert.Equal(byButton ? GP_Time.timeSlowed : GP_Time.Restart, Time.Scale);
    }

    [Fact]
    public void A_pause_a_continue_and_a_victory_end_the_slow_down_of_a_ship_left_alone()
    {
        var flight = Begin();
        LeaveAlone();
        PressEscape(flight);
        PressEscape(flight);
        Assert.Equal(GP_Time.Restart, Time.Scale);
        LeaveAlone();
        flight.Post(EventID.OnReborn);
        flight.Run(2);
        Assert.Equal(GP_Time.Restart, Time.Scale);

        // No enemy may spawn during the 590 frames of LeaveAlone or after the list is cleared, or
        // the sky would not be empty when the end of spawning is posted.
        Quorvane.Enemies.MapController.Instance!.SetSpawnEnemy(false);
        LeaveAlone();
        GP_Datas.Instance.listActiveEnemies.Clear();
        flight.Post(EventID.SpawnEndedEvent);
        // The victory has to be decided although time was slowed down just before.
        Assert.True(flight.Host.RunUntil(() => RunFigures.Current.Decided, 600));

        void LeaveAlone()
        {
            // Holding for 90 frames first brings time back to full speed, so that each slow-down
            // starts from there.
            Hold(flight, 90);
            Release(flight, 500);
            Assert.Equal(GP_Time.timeSlowed, Time.Scale);
        }
    }

    [Fact]
    public void A_ship_that_dies_in_a_lesson_takes_its_text_along_until_it_is_back()
    {
        // Begin is not used, as its ship is invincible and this one has to die.
        var flight = new Flight(new RunOptions { Stage = 1, Preset = "veteran" }, ignoresDevices: false);
        GP_Tutorials.IndexTutorial = 1;
        flight.Start();
        // Plays in short turns until the text shows, 30 at most; the assertion after the loop
        // catches a lesson that never came.
        for (var turn = 0; turn < 30 && Seen("txt_tut_goon") == null; turn++)
        {
            Hold(flight, 20);
            Release(flight, 1);
        }
        Assert.NotNull(Seen("txt_tut_goon"));
        flight.KillShip();
        Release(flight, 2);
        Assert.Null(Seen("txt_tut_goon"));
        flight.Post(EventID.OnReborn);
        Release(flight, 2);
        Assert.NotNull(Seen("txt_tut_goon"));
    }

    [Fact]
    public void Each_lesson_takes_away_its_own_hand()
    {
        // Both lessons are marked as open before the battle starts.
        var flight = Begin(() => Array.ForEach([GP_Tutorials.MainSkillDone, GP_Tutorials.SpeedHintDone], lesson => lesson.Set(false)));
        GP_Tutorials.instance!.StartTutTimeScale();
        PressEscape(flight);
        PressEscape(flight);
        // Once the pause has ended the speed hint, the hand of the skill lesson hangs on the
        // overdrive button.
        Assert.Same(Display.allButtons[SkillColumn.Overdrive], Scenes.First<GuidingHand>()?.Object.Parent);
        Scenes.First<GP_UI>()!.OnPressButtonUseSkill();
        flight.Run(2);
        // Showing the buttons anew must not bring back the hand of a lesson that is done.
        Display.ShowSkillButtons();
        Assert.False(Shell.Visit.Shows<GuidingHand>());
    }

    [Fact]
    public void The_drone_lesson_names_its_key_and_its_light_follows_the_button_to_the_other_side()
    {
        var flight = Begin(() => GP_Tutorials.IndexTutorial = 1, stage: 1);
        // Up to 200 turns of 102 frames are played, with a look for the text after each. The key
        // "W" is part of the text that is looked for.
        for (var turn = 0; turn < 200 && Seen("txt_tut_drone", "W") == null; turn++)
        {
            Hold(flight, 100);
            Release(flight, 2);
        }
        Assert.NotNull(Seen("txt_tut_drone", "W"));
        PressEscape(flight);
        Assert.Null(Seen("txt_tut_drone", "W"));
        Scenes.First<SideChoice>()!.Pick(1);
        PressEscape(flight);
        var (button, hole) = (Display.allButtons[SkillColumn.FirstDrone], GP_Tutorials.instance!.Object.Find("Cover")!);
        Assert.True(button.Position.X > 4 && hole.ActiveSelf);
        // The light has to lie on the button after the change of side; depth is left out of the
        // comparison.
        Assert.Equal(button.Position.XY(), hole.Position.XY());
    }

    [Fact]
    public void The_button_for_the_other_ship_is_grey_while_the_ship_transforms()
    {
        var flight = Begin();
        var sprites = new List<Sprite>();
        // The sprites are collected once and looked at again later, so both checks see the same
        // objects.
        Display.allButtons[SkillColumn.Change].GetAll(sprites);
        // Letting go after a hold sets off the change of shape; the grey shows 10 frames later and
        // has gone after 90 more.
        Hold(flight, 30);
        Release(flight, 10);
        Assert.Contains(sprites, sprite => sprite is { ActiveInTree: true, Grey: 1 });
        Release(flight, 90);
        Assert.DoesNotContain(sprites, sprite => sprite.Grey > 0);
    }

    static GP_Display Display => Scenes.First<GP_Display>()!;

    /// <summary>The label of a lesson with that text, unless it is hidden or faded.</summary>
    static Label? Seen(string key, params object[] values)
    {
        var labels = new List<Label>();
        GP_Tutorials.instance!.Object.GetAll(labels);
        var text = LanguageManager.GetText(key, values);
        // While the whole lesson object is faded below 1 the answer is null, even if the label
        // itself is active and has the text.
        return GP_Tutorials.instance.Object.Fade < 1 ? null : labels.Find(label => label.ActiveInTree && label.Text == text);
    }

    static Flight Begin(Action? prepare = null, int stage = 3)
    {
        var flight = new Flight(new RunOptions { Stage = stage, Preset = "veteran", Invincible = true }, ignoresDevices: false);
        // Runs after the launch is set up and before Start, so its changes are there when the
        // battle begins.
        prepare?.Invoke();
        flight.Start().Run(60);
        return flight;
    }

    void PressEscape(Flight flight)
    {
        // One frame with the key and 30 without give the board time to open or close. The button
        // stays up throughout, so the press does not count as a touch that ends the crawl.
        hand.Keys.Set(Key.Escape, true);
        Release(flight, 1);
        hand.Keys = default;
        Release(flight, 30);
    }

    void Hold(Flight flight, int frames)
    {
        hand.Left = true;
        for (var i = 0; i < frames; i++)
            flight.Host.Frame(hand);
    }

    void Release(Flight flight, int frames)
    {
        hand.Left = false;
        for (var i = 0; i < frames; i++)
            flight.Host.Frame(hand);
    }
}
