/*
 * Checks the tutorial in two ways: by a pilot who follows the hand on the screens, and by writing
 * the outcome of each step straight into the saved data. Follow sets the lesson index, the stars
 * and a first drone, then runs until the wanted index is reached on the home board. The opening
 * test calls GP_Tutorials.Advance itself. All of them create the Flight or Host first and set the
 * state after it.
 */
using System.Linq;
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
        // Three stars go to each stage, so 9 stars fill stages 0 to 2 and 21 fill stages 0 to 6.
        for (var stage = 0; stage < stars / 3; stage++)
            Stage_Datas.SetStarStageMaster(stage, 0, 3);
        Stage_Datas.StageTarget = 8;
        GP_Tutorials.IndexTutorial = from;
        Drone_Saved_Datas.SetDroneUsed(0, 20001);
        Assert.True(flight.Host.RunUntil(() => GP_Tutorials.IndexTutorial == to && BoardManager.currentBoard == BoardID.BoardHome, 6000),
            $"Stuck at {GP_Tutorials.IndexTutorial} on {BoardManager.currentBoard}");
    }

    [Fact]
    public void The_opening_goes_on_in_whatever_order_its_steps_are_done()
    {
        Action[] steps =
        [
            () =>
            {
                Stage_Datas.StageCurrent = 2;
                Stage_Datas.SetItemSelected(2, true);
                GP_Datas.Instance.Init();
            },
            () => Tech_Datas.SetTechStatPoints(TechStat.Health, 1),
            () => Drone_Saved_Datas.SetDroneLevel(FleetIds.FirstDrone, 2),
            () => Drone_Saved_Datas.SetDroneUsed(1, FleetIds.SecondDrone),
        ];
        foreach (var order in Orders([0, 1, 2, 3]))
        {
            _ = new Host(new HostOptions { Setup = Game.Setup });
            for (var stage = 0; stage < 2; stage++)
            {
                Stage_Datas.SetStarStageMaster(stage, 0, 1);
                Assert.True(GP_Tutorials.Advance());
            }
            var left = new List<int> { 0, 1, 2, 3, 4 };
            foreach (var step in order)
            {
                // The index stands at the lowest step still open. For the order 2, 0, 1, 3 it is
                // TakeItem + 0 twice, then + 1, then + 3, because 2 is already done.
                Assert.Equal(LessonStep.TakeItem + left[0], GP_Tutorials.IndexTutorial);
                steps[step]();
                left.Remove(step);
                GP_Tutorials.Advance();
            }
            Assert.Equal((LessonStep.Finished, true), (GP_Tutorials.IndexTutorial, GP_Tutorials.SecondDroneDone.IsSet));
        }
    }

    /// <summary>
    /// The empty array has to yield one empty order, or nothing would come out at all. The elements
    /// must differ, as the filter works by value; four of them give 24 orders.
    /// </summary>
    static IEnumerable<int[]> Orders(int[] all) =>
        all.Length == 0 ? [[]] : all.SelectMany(first => Orders([.. all.Where(one => one != first)]).Select(rest => (int[])[first, .. rest]));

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
