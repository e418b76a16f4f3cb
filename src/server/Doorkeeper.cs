using System.Net;
using System.Threading.RateLimiting;

namespace Quorvane.Server;

/// <summary>Keeps count of what the limits limit.</summary>
sealed class Doorkeeper(Limits limits) : IDisposable
{
    // A connection that has been quiet may use the calls of so many seconds at once.
    const int SecondsSavedUp = 4;

    readonly PartitionedRateLimiter<IPAddress> connections = PartitionedRateLimiter.Create<IPAddress, IPAddress>(address =>
        RateLimitPartition.GetConcurrencyLimiter(AddressLimit.Household(address),
            _ => new() { PermitLimit = limits.ConnectionsPerAddress > 0 ? limits.ConnectionsPerAddress : int.MaxValue }));

    public AddressLimit NewAccounts { get; } = new(limits.NewAccountsPerHour, TimeSpan.FromHours(1));
    public AddressLimit Keys { get; } = new(limits.WrongKeysPerMinute, TimeSpan.FromMinutes(1));
    public AddressLimit Codes { get; } = new(limits.UnknownCodesPerMinute, TimeSpan.FromMinutes(1));

    /// <summary>A place among the connections of an address, if one is left; disposing it gives it back.</summary>
    public RateLimitLease TakePlace(IPAddress address) => connections.AttemptAcquire(address);

    /// <summary>Has no timer, since there are thousands: its user refills it. Null when calls aren't limited.</summary>
    public TokenBucketRateLimiter? NewCallLimit() => limits.CallsPerSecond <= 0 ? null : new(new()
    {
        TokenLimit = (int)Math.Min((long)limits.CallsPerSecond * SecondsSavedUp, int.MaxValue),
        TokensPerPeriod = limits.CallsPerSecond,
        ReplenishmentPeriod = TimeSpan.FromSeconds(1),
        AutoReplenishment = false,
    });

    public void Dispose()
    {
        connections.Dispose();
        NewAccounts.Dispose();
        Keys.Dispose();
        Codes.Dispose();
    }
}
