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
        Hold(flight, 1);
        var before = flight.Ship.Position;
        hand.Pointer += new Vector2(200, 0);
        Hold(flight, 1);
        Assert.True(flight.Ship.Position.X > before.X + 0.3f);

        hand.Pointer = new Vector2(5000, 5000);
        Hold(flight, 60);
        Assert.Equal((5f, 9.2f), (MathF.Round(flight.Ship.Position.X, 3), MathF.Round(flight.Ship.Position.Y, 3)));
    }

    [Fact]
    public void A_pause_holds_ship_and_clock_until_the_player_touches_again()
    {
        var flight = Begin();
        Hold(flight, 5);
        hand.Keys.Set(Key.Escape, true);
        Hold(flight, 2);
        hand.Keys = default;
        var (place, now) = (flight.Ship.Position, Time.Now);
        Assert.Equal((GameState.Paused, BoardID.BoardPause), (GP_States.gameState, BoardManager.currentBoard));
        hand.Pointer += new Vector2(300, 0);
        Hold(flight, 60);
        Assert.Equal((place, now), (flight.Ship.Position, Time.Now));

        hand.Keys.Set(Key.Escape, true);
        Hold(flight, 1);
        hand.Keys = default;
        hand.Left = false;
        Release(flight, 60);
        Assert.Equal((GameState.Playing, GP_Time.Restart, place), (GP_States.gameState, Time.Scale, flight.Ship.Position));
        Hold(flight, 90);
        Assert.True(Time.Scale > 0.99f);
    }

    [Fact]
    public void The_hint_about_the_speed_ends_by_its_button_or_by_the_pause_it_points_at()
    {
        var flight = Begin();
        Store.Set("TUTTIMESCALE", 0);
        GP_Tutorials.instance!.StartTutTimeScale();
        flight.Run(2);
        Assert.Equal((GameState.Paused, 0f), (GP_States.gameState, Time.Scale));
        hand.Keys.Set(Key.Escape, true);
        Release(flight, 1);
        hand.Keys = default;
        Release(flight, 5);
        Assert.Equal((false, BoardID.BoardPause), (GP_Tutorials.instance.ShowsSettings, BoardManager.currentBoard));
        hand.Keys.Set(Key.Escape, true);
        Release(flight, 1);
        hand.Keys = default;
        Release(flight, 30);
        Assert.Equal((GameState.Playing, GP_Time.Restart), (GP_States.gameState, Time.Scale));
    }

    static Flight Begin()
    {
        var flight = new Flight(new RunOptions { Stage = 3, Preset = "veteran", Invincible = true }, ignoresDevices: false).Start();
        flight.Run(60);
        return flight;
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
