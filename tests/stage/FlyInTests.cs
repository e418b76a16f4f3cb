/*
 * Posts pick-up events into a running battle and looks at the figures of the run before and after
 * the frames in which the pick-up flies to the display. The constructor starts a new Flight for
 * each test and runs 60 frames, so the tests begin in play. Health, level and charges are static
 * and are therefore set or noted first where a test compares them.
 */
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Ship;
using Quorvane.Stage;

namespace Quorvane.Tests.Stage;

/// <summary>What the ship picks up counts when it arrives in the display: once, and only for a living ship.</summary>
[Collection("Host")]
public class FlyInTests
{
    readonly Flight flight = new(new RunOptions { Stage = 0 });

    public FlyInTests()
    {
        // Set ahead of Start, so the battle begins with this lesson index.
        GP_Tutorials.IndexTutorial = 6;
        flight.Start().Run(60);
    }

    [Fact]
    public void Health_and_power_arrive_once()
    {
        Player_Health.CurrentHealth = 100;
        flight.Post(EventID.OnGetItemHp, new Vector3(0, -5, -2));
        flight.Post(EventID.OnGetItemLvUp, new Vector3(0, -5, -2));
        // Nothing has changed right after the posts, as the gain comes on arrival; 90 frames later
        // each has counted once.
        Assert.Equal((100f, 0), (Player_Health.CurrentHealth, Player_Ingame.Level));
        flight.Run(90);
        Assert.Equal((100 + Player_Get_Datas.GetGainHpItem(), 1), (Player_Health.CurrentHealth, Player_Ingame.Level));
    }

    [Fact]
    public void A_charge_arrives_even_for_a_dead_ship_but_health_does_not()
    {
        var charges = GP_Datas.countOverdrive;
        // The flag and the health are set by hand, so no death event is posted by the test.
        GP_Datas.Instance.player.Get<Player_Health>()!.isAlive = false;
        Player_Health.CurrentHealth = 0;
        flight.Post(EventID.OnGetItemOverdrive, new Vector3(0, -5, -2));
        flight.Post(EventID.OnGetItemHp, new Vector3(0, -5, -2));
        flight.Run(90);
        Assert.Equal((charges + 1, 0f), (GP_Datas.countOverdrive, Player_Health.CurrentHealth));
    }

    [Fact]
    public void A_second_super_power_waits_for_the_end_of_the_first()
    {
        var ship = new Vector3(0, -5, 0);
        flight.Post(EventID.OnPlayerSupperUp, new Vec3AndFloat(ship, 6));
        var timer = GP_Datas.Instance.Get<FlyIns>()!.superTimer;
        flight.Run(180);
        Assert.True(timer.IsRunning);
        flight.Post(EventID.OnPlayerSupperUp, new Vec3AndFloat(ship, 4));

        // The first six seconds count from its pick-up, the next four from their end.
        flight.Run(180 + 230);
        // This is frame 590 after the first pick-up. Six and four seconds end at frame 600 with 60
        // frames a second, so the timer still runs here and has stopped 20 frames later, at 610.
        Assert.True(timer.IsRunning);
        flight.Run(20);
        Assert.False(timer.IsRunning);
    }

    [Fact]
    public void The_countdown_of_kills_stops_at_the_third_mission()
    {
        var counter = Scenes.First<KillCounter>()!;
        var text = counter.GetInChildren<Label>()!;
        var record = GP_Datas.Instance;
        var enemies = Stage_Get_Datas.GetCountEnemies(0);
        // The goal is 80 percent of the enemies, cut to a whole number: with 50 enemies it is 40,
        // and 39 kills leave "1".
        record.eventKillEnemy!((int)(enemies * 0.8f) - 1);
        Assert.Equal("1", text.Text);
        record.eventKillEnemy(enemies);
        // A lower count after the goal was reached must not bring the number up again.
        record.eventKillEnemy(1);
        Assert.Equal("0", text.Text);
    }
}
