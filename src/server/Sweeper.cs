using Microsoft.Extensions.Hosting;

namespace Quorvane.Server;

sealed class Sweeper(OnlineService service) : BackgroundService
{
    protected override async Task ExecuteAsync(CancellationToken stopping)
    {
        using var timer = new PeriodicTimer(OnlineService.SweepEvery);
        // Ends without an exception, which the host would log when it is taken down after a start that failed.
        await using var stop = stopping.Register(timer.Dispose);
        while (await timer.WaitForNextTickAsync(CancellationToken.None))
            await service.Sweep();
    }
}
