/*
 * Lets set numbers of rocks stand in the sky for set times and checks the quiet and thin figures
 * that SkyMeter adds to RunFigures.Current.
 */
using Quorvane.Enemies;
using Quorvane.Stage;
using Quorvane.Tests.Enemies;

namespace Quorvane.Tests.Stage;

[Collection("Host")]
public class SkyMeterTests
{
    [Fact]
    public void An_empty_sky_counts_once_another_enemy_comes_and_two_enemies_are_thin()
    {
        var field = new Battlefield();
        new SceneObject("meter").Add<SkyMeter>();
        var rocks = new List<SceneObject>();
        Show(0, 3);
        Show(2, 2);
        Show(3, 5);
        GP_States.gameState = GameState.Paused;
        Show(0, 9);
        GP_States.gameState = GameState.Playing;
        Show(3, 10);
        Show(0, 8);
        Assert.Equal(3, RunFigures.Current.QuietSeconds, 0.2f);
        // Empty and thin time make 3 + 2 = 5 of 20 seconds (3 + 2 + 5 + 10), a share of 0.25. The
        // 9 paused seconds and the last 8, after which no enemy comes, are left out.
        Assert.Equal(0.25f, RunFigures.Current.ThinShare, 0.02f);

        void Show(int count, float seconds)
        {
            // Earlier rocks are switched off first, so exactly the new ones are in the sky.
            rocks.ForEach(rock => rock.SetActive(false));
            for (var i = 0; i < count; i++)
            {
                rocks.Add(field.Take(Cast.Find("rock")!.Id));
                rocks[^1].Get<Enemy_Sub>()!.SetPosition(new Vector3(3 * i - 3, 4, 0));
            }
            field.Run(seconds);
        }
    }
}
