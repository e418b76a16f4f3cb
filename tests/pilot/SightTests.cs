/*
 * Lowers a long blade towards the pilot's ship, with the spawning of enemies switched off, and
 * checks that the pilot gets round it without damage.
 */
using Quorvane.Bosses;
using Quorvane.Enemies;
using Quorvane.Tests.Stage;

namespace Quorvane.Tests.Pilot;

[Collection("Host")]
public class SightTests
{
    [Theory]
    [InlineData(-2, 0)]
    [InlineData(2, 0)]
    [InlineData(1, 40)]
    public void The_pilot_flies_round_the_end_of_a_long_blade(float x, float angle)
    {
        var flight = new Flight(new RunOptions { Stage = 3, Preset = "veteran", Pilot = true }).Start();
        MapController.Instance!.SetSpawnEnemy(false);
        flight.Run(240);
        var blade = new SceneObject("blade") { Position = new Vector3(x, 9, 0), Angle = angle };
        var edge = blade.Add<BoxCollider>();
        (edge.Size, edge.Hears) = (new Vector2(6.5f, 0.4f), Layer.Player);
        blade.Add<Boss6_Sword>();
        while (blade.Position.Y > -12)
        {
            // At 60 frames a second this is four units a second, so the 21 units from 9 to -12
            // take about 315 frames.
            blade.Position -= new Vector3(0, 4 / 60f, 0);
            flight.Run(1);
        }
        Assert.Equal(0, RunFigures.Current.DamageTaken);
    }
}
