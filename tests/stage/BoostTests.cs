using System.Linq;
using Quorvane.Core;
using Quorvane.Enemies;
using Quorvane.Stage;

namespace Quorvane.Tests.Stage;

[Collection("Host")]
public class BoostTests
{
    const int Coin = 70011, Arrow = 90009, FromTheSide = 30021;

    [Fact]
    public void A_boost_has_coins_for_as_long_as_it_lasts()
    {
        var flight = new Flight(new RunOptions { Stage = 6, Preset = "stage6", Invincible = true }).Start();
        for (var boost = 0; boost < 8; boost++)
        {
            Scenes.First<GP_Controller>()!.CallBootsFast();
            flight.Run(30);
            for (var frame = 30; frame < 390; frame++)
            {
                Assert.True(CountSeen(Coin) > 0, $"no coin in frame {frame} of boost {boost}");
                flight.Run(1);
            }
        }
    }

    [Fact]
    public void What_a_boost_holds_back_is_announced_again()
    {
        var flight = new Flight(new RunOptions { Stage = 2, Preset = "stage5", Invincible = true }).Start();
        Assert.True(flight.Host.RunUntil(() => CountSeen(Arrow) > 0, 2000));
        Scenes.First<GP_Controller>()!.CallBootsFast();
        flight.Run(415);
        Assert.Equal(0, CountSeen(Arrow));
        Assert.True(flight.Host.RunUntil(() => CountSeen(Arrow) > 0, 10));
        flight.Run(80);
        Assert.Equal(0, CountSeen(FromTheSide, 99));
        Assert.True(flight.Host.RunUntil(() => CountSeen(FromTheSide, 99) > 0, 120));
    }

    static int CountSeen(int id, float height = 9.6f)
    {
        var pooled = new List<ObjectPool>();
        Scenes.All(pooled);
        return pooled.Count(one => one.id == id && MathF.Abs(one.Position.Y) < height);
    }
}
