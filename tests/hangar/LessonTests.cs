using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Stage;
using Quorvane.Tests.Stage;

namespace Quorvane.Tests.Hangar;

[Collection("Host")]
public class LessonTests
{
    /// <summary>Whoever presses what the hand points at comes back home with the lesson done.</summary>
    static void Follow(int from, int to, int stars)
    {
        var flight = new Flight(new RunOptions { Scene = "Home", Pilot = true });
        for (var stage = 0; stage < stars / 3; stage++)
            Stage_Datas.SetStarStageMaster(stage, 0, 3);
        Stage_Datas.StageTarget = 8;
        GP_Tutorials.IndexTutorial = from;
        Drone_Saved_Datas.SetDroneUsed(0, 20001);
        Assert.True(flight.Host.RunUntil(() => GP_Tutorials.IndexTutorial == to && BoardManager.currentBoard == BoardID.BoardHome, 6000),
            $"Stuck at {GP_Tutorials.IndexTutorial} on {BoardManager.currentBoard}");
    }

    [Fact]
    public void The_hand_leads_through_the_lab_to_the_first_drone()
    {
        Follow(3, 5, stars: 9);
        Assert.Equal((1, 2, 20001), (Tech_Datas.GetTechStatPoints(0), Drone_Saved_Datas.GetDroneLevel(20001), Drone_Saved_Datas.GetDroneUsed(0)));
    }

    [Fact]
    public void The_hand_fetches_the_second_drone_when_there_are_stars_for_it()
    {
        Follow(5, 6, stars: 21);
        Assert.Equal(20002, Drone_Saved_Datas.GetDroneUsed(1));
    }
}
