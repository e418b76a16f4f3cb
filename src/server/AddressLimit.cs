using System.Net;
using System.Net.Sockets;
using System.Threading.RateLimiting;

namespace Quorvane.Server;

/// <summary>Lets each address do something so many times in a period. What is used up comes back evenly.</summary>
sealed class AddressLimit(int times, TimeSpan period) : IDisposable
{
    const int MostWaiting = 1000, NetworkBytes = 8;

    static readonly Answer limited = Answer.Refused(Refusal.Limited);

    readonly PartitionedRateLimiter<IPAddress> allowance = PartitionedRateLimiter.Create<IPAddress, IPAddress>(address =>
        RateLimitPartition.GetTokenBucketLimiter(Household(address),
            _ => new() { TokenLimit = times, TokensPerPeriod = 1, ReplenishmentPeriod = period / times }));

    readonly PartitionedRateLimiter<IPAddress> turns = PartitionedRateLimiter.Create<IPAddress, IPAddress>(address =>
        RateLimitPartition.GetConcurrencyLimiter(Household(address), _ => new() { PermitLimit = 1, QueueLimit = MostWaiting }));

    /// <summary>Every call counts.</summary>
    public async Task<Answer> Count(IPAddress address, Func<Task<Answer>> call) =>
        times <= 0 || allowance.AttemptAcquire(address).IsAcquired ? await call() : limited;

    /// <summary>
    /// Only wrong guesses count, but once they are used up a right one is refused too, or it would stand out.
    /// An address guesses one at a time, so that many connections get no more tries than one.
    /// </summary>
    public async Task<Answer> Guess(IPAddress address, Func<Task<Answer>> call)
    {
        if (times <= 0)
            return await call();
        using var turn = await turns.AcquireAsync(address);
        // Asking the bucket for no token would succeed as soon as a fraction of one has come back.
        if (!turn.IsAcquired || allowance.GetStatistics(address)!.CurrentAvailablePermits < 1)
            return limited;
        var answer = await call();
        if (answer.GuessedWrong)
            allowance.AttemptAcquire(address);
        return answer;
    }

    public void Dispose()
    {
        allowance.Dispose();
        turns.Dispose();
    }

    /// <summary>What counts as one address: with IPv6 one household has a whole network of them.</summary>
    public static IPAddress Household(IPAddress address) => address switch
    {
        { IsIPv4MappedToIPv6: true } => address.MapToIPv4(),
        { AddressFamily: AddressFamily.InterNetworkV6 } => new IPAddress([.. address.GetAddressBytes()[..NetworkBytes], .. new byte[NetworkBytes]]),
        _ => address,
    };
}
