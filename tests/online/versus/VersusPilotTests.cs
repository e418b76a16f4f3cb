/*
 * Lets the pilot look for a versus room by itself, first with the service down and then with it
 * back, and follows it through the match to the results and home again.
 */
using System.Linq;
using Quorvane.Core;
using Quorvane.Online;
using Quorvane.Tests.Stage;

namespace Quorvane.Tests.Online;

[Collection("Host")]
public class VersusPilotTests
{
    [Fact]
    public void The_pilot_tries_again_until_it_gets_its_room_and_flies_to_the_final_ranking()
    {
        var flight = new Flight(new RunOptions { Preset = "stage16", Versus = 4, Pilot = true });
        using var service = new TestService();
        service.Link.Down = true;
        flight.Run(600);
        Assert.Equal(BoardID.BoardHome, BoardManager.currentBoard);

        service.Link.Down = false;
        Assert.True(flight.Host.RunUntil(() => GameMode.playMode == PlayMode.PVP && RunFigures.Current.Kills > 0, 6000));
        flight.Post(EventID.OnExitReborn);
        Assert.True(flight.Host.RunUntil(() => Launch.Reached("results"), 600));
        // No other person joins, so three of the four ranked are bots. Sound is paused while the
        // results show and must run again at home.
        Assert.Equal((4, 3, true), (RunFigures.Current.Ranking.Count, RunFigures.Current.Ranking.Count(row => row.Bot), AudioManager.Pause));
        Assert.True(flight.Host.RunUntil(() => BoardManager.currentBoard == BoardID.BoardHome, 600));
        Assert.False(AudioManager.Pause);
        Assert.Null(PVPManager.currentRoom);
    }
}
