/*
 * Checks the layout of the battle on screens of different height and in the view used at the
 * launch. The first test loads the game scene itself and compares the battle camera with the
 * interface camera; the second starts a Flight with a picture and watches sprites and enemies over
 * many frames.
 */
using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Stage;

namespace Quorvane.Tests.Stage;

[Collection("Host")]
public class ScreenShapeTests
{
    [Theory]
    [InlineData(1920)]
    [InlineData(2400)]
    public void The_display_and_the_battle_hang_from_the_upper_edge(int height)
    {
        var host = new Host(new HostOptions { Setup = Game.Setup, ScreenHeight = height });
        GP_Tutorials.IndexTutorial = 6;
        Scenes.Load((int)LoadingManager.Scene.Game);
        for (var i = 0; i < 300; i++)
        {
            // The start is posted 60 frames after the load, and the 240 frames left let the views
            // settle before they are measured.
            if (i == 60)
                EventDispatcher.Instance.PostEvent(EventID.GameStartedEvent);
            host.Frame();
        }
        var (battle, over) = (Camera.Main!, Camera.All[^1]);
        var health = Scenes.First<HealthBar>()!.Position;
        // Position plus size is the upper edge, which must be 9.6 for both heights. A camera of
        // size 12, for instance, would have to stand at Y -2.4.
        Assert.Equal(9.6f, battle.Position.Y + battle.Size, 0.01f);
        Assert.Equal(0.4f, over.Size - health.Y, 0.01f);

        // What flies to the bar in the battle arrives where the interface shows it.
        var seen = battle.ToScreen(health - new Vector3(0, battle.Size - 9.6f, 0));
        // The shift by battle.Size - 9.6 makes up for the lower centre of the battle camera; a
        // difference of 1 on the screen is allowed.
        Assert.Equal(over.ToScreen(health).Y, seen.Y, 1f);
    }

    [Fact]
    public void The_close_view_of_the_launch_leaves_nothing_small()
    {
        var flight = new Flight(new RunOptions { Stage = 9, Preset = "stage9" }, hasPicture: true).Start();
        flight.Post(EventID.OnPlayerUpdateHp, 1f);
        flight.Run(2);
        var edges = new List<ObjectFullScreen>();
        Scenes.All(edges);
        Assert.Equal(2, edges.Count);
        Assert.All(edges, edge => Assert.True(edge.Get<Sprite>()!.Size is { X: >= 10.8f, Y: >= 19.2f }, $"{edge.Get<Sprite>()!.Size}"));

        var enemies = new List<Enemy_Sub>();
        var seen = 0;
        for (var i = 0; i < 600; i++)
        {
            flight.Run(1);
            Scenes.All(enemies);
            // Enemies inside the width but close to the upper or lower edge must already be able
            // to attack.
            foreach (var enemy in enemies)
                if (MathF.Abs(enemy.Position.X) < 5.3f && MathF.Abs(enemy.Position.Y) is > 7.1f and < 9.5f)
                {
                    seen++;
                    Assert.True(enemy.IsCanAttack);
                }
        }
        // Without this the test would pass if no enemy ever came into that strip.
        Assert.True(seen > 0);
    }
}
