using System.Threading.RateLimiting;

namespace Quorvane.Server;

/// <summary>Keeps count of what the limits limit.</summary>
sealed class Doorkeeper(Limits limits) : IDisposable
{
    // A connection that has been quiet may use the calls of so many seconds at once.
    const int SecondsSavedUp = 4;

    public AddressLimit NewAccounts { get; } = new(limits.NewAccountsPerHour, TimeSpan.FromHours(1));
    public AddressLimit Keys { get; } = new(limits.WrongKeysPerMinute, TimeSpan.FromMinutes(1));
    public AddressLimit Codes { get; } = new(limits.UnknownCodesPerMinute, TimeSpan.FromMinutes(1));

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
        NewAccounts.Dispose();
        Keys.Dispose();
        Codes.Dispose();
    }
}
