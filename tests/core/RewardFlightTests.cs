/*
 * Checks that a burst of reward icons calls back once per icon while its counter moves, and that a
 * second burst works like the first.
 */
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class RewardFlightTests
{
    [Fact]
    public void Every_icon_reaches_its_counter_even_if_that_moves_and_is_used_again()
    {
        SceneObject counter = null!;
        var host = Scene.Begin(() =>
        {
            counter = new SceneObject("Counter") { Position = new Vector3(4, 9, -35) };
            new SceneObject("Fly-in").Add<Sub_EfxGcoinExp>().Add<BonusEffect>();
        });
        var (arrived, seeds) = (0, new List<EffectMove>());
        for (var burst = 1; burst <= 2; burst++)
        {
            BonusEffect.ShowStatic(counter, counter, null, () => arrived++, number: 12);
            host.Run(20);
            counter.Position += new Vector3(-1, 0, 0);
            host.Run(120);
            // The count runs on over both bursts, 12 and then 24, so a late or doubled arrival
            // from the first would show in the second.
            Assert.Equal(12 * burst, arrived);
            Scenes.All(seeds);
            Assert.Empty(seeds);
        }
    }
}
