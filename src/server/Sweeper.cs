using Microsoft.Extensions.Hosting;

namespace Quorvane.Server;

sealed class Sweeper(OnlineService service) : BackgroundService
{
    protected override async Task ExecuteAsync(CancellationToken stopping)
    {
        using var timer = new PeriodicTimer(OnlineService.SweepEvery);
        while (await timer.WaitForNextTickAsync(stopping))
            await service.Sweep();
    }
}
