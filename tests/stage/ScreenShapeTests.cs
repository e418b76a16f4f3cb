using Quorvane.Core;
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
            if (i == 60)
                EventDispatcher.Instance.PostEvent(EventID.GameStartedEvent);
            host.Frame();
        }
        var (battle, over) = (Camera.Main!, Camera.All[^1]);
        var health = Scenes.First<HealthBar>()!.Position;
        Assert.Equal(9.6f, battle.Position.Y + battle.Size, 0.01f);
        Assert.Equal(0.4f, over.Size - health.Y, 0.01f);

        // What flies to the bar in the battle arrives where the interface shows it.
        var seen = battle.ToScreen(health - new Vector3(0, battle.Size - 9.6f, 0));
        Assert.Equal(over.ToScreen(health).Y, seen.Y, 1f);
    }
}
