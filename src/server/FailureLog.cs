using System.Threading.RateLimiting;
using Microsoft.Extensions.Logging;

namespace Quorvane.Server;

/// <summary>Logs why calls were answered with "unavailable". While the database is away that is every call, so it keeps to a few lines.</summary>
sealed class FailureLog(ILogger log)
{
    readonly TokenBucketRateLimiter lines = new(new() { TokenLimit = 10, TokensPerPeriod = 1, ReplenishmentPeriod = TimeSpan.FromSeconds(10) });

    public void Note(Exception failure)
    {
        if (lines.AttemptAcquire().IsAcquired)
            log.LogError(failure, "The service failed");
    }
}
