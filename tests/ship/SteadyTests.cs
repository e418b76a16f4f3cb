using Quorvane.Ship;
using Quorvane.Tests.Combat;

namespace Quorvane.Tests.Ship;

[Collection("Host")]
public class SteadyTests
{
    // Now and then chance shows one effect more than ever before, and the pool makes it.
    const int Frames = 600, OneMoreEffect = 12000;

    [Fact]
    public void A_steady_battle_takes_no_memory()
    {
        for (var id = 10001; id <= 10011; id++)
        {
            var flight = new Flight(id);
            Player_Ingame.Level = 6;
            for (var i = -2; i <= 2; i++)
                Dummy.Put(i * 2, 4, radius: 0.6f);
            flight.Run(20);
            var before = GC.GetAllocatedBytesForCurrentThread();
            flight.Run(Frames / 60f);
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, OneMoreEffect);
        }
    }
}
