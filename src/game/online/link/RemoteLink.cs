/*
 * Keeps one background loop, StayConnected, which opens a ServerConnection, restores the session
 * on it, publishes it as current and sleeps until it is lost. Send, run in turn by QueuedLink,
 * waits for firstTry and then uses current, or refuses when there is none. Player and watched
 * outlive a connection, and the next one is restored from them. After the first try, that
 * restoring takes a turn in the same queue, so no other call runs in the middle of it.
 */
using System.Collections.Concurrent;
using System.Threading;
using System.Threading.Tasks;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>
/// The link to a server. After a lost connection it connects again for as long as it takes, signs in and watches again.
/// Calls fail meanwhile; only the very first connection is waited for.
/// </summary>
public sealed class RemoteLink : QueuedLink
{
    const double FirstPause = 0.25, LongestPause = 3;

    readonly string address;
    readonly CancellationTokenSource ending = new();
    readonly TaskCompletionSource firstTry = new(TaskCreationOptions.RunContinuationsAsynchronously);
    readonly ConcurrentDictionary<string, bool> watched = [];
    readonly Task running;
    volatile ServerConnection? current;
    long ticksAhead;

    /// <exception cref="FormatException">See <see cref="ServerAddress.Check"/>.</exception>
    public RemoteLink(string address)
    {
        this.address = ServerAddress.Check(address);
        running = Task.Run(StayConnected);
    }

    public override bool IsUp => current is { IsLost: false } || !firstTry.Task.IsCompleted;
    public override DateTime UtcNow => DateTime.UtcNow.AddTicks(Volatile.Read(ref ticksAhead));

    protected override async Task<Answer> Send(string call, object?[] arguments, CancellationToken limit)
    {
        var path = call is nameof(Watch) or nameof(Unwatch) ? TreePath.Parse((string?)arguments[0])?.Text : null;
        // Forgotten before the call, so that even a failed Unwatch isn't renewed on the next
        // connection.
        if (path != null && call == nameof(Unwatch))
            watched.TryRemove(path, out _);
        await firstTry.Task.WaitAsync(limit);
        var answer = current is { } connection ? await connection.Call(call, arguments, limit) : Unavailable;
        if (path != null && call == nameof(Watch) && answer.Ok)
            watched[path] = true;
        return answer;
    }

    protected override Task StartAnew()
    {
        watched.Clear();
        // Completes Lost, which wakes StayConnected; with Player and watched empty, the next
        // connection has nothing to restore.
        current?.Drop();
        return Task.CompletedTask;
    }

    protected override void Close()
    {
        ending.Cancel();
        running.Wait(TimeSpan.FromSeconds(LongestPause));
    }

    async Task StayConnected()
    {
        // Failed tries pause for 0.25, 0.5, 1, 2 and then 3 seconds, each shortened at random by
        // up to half.
        for (var pause = FirstPause; !ending.IsCancellationRequested; pause = Math.Min(pause * 2, LongestPause))
        {
            await using (var connection = new ServerConnection(address, Hear))
            {
                if (await connection.Open(Patience, ending.Token) && await Resume(connection))
                {
                    pause = FirstPause;
                    firstTry.TrySetResult();
                    _ = ReadClock(connection);
                    await connection.Lost.WaitAsync(ending.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
                }
                // Cleared before the end of the block disposes the connection, so that no new call
                // picks it up.
                current = null;
                firstTry.TrySetResult();
            }
            // Not all players of a server that comes back should knock at the same moment.
            var spread = TimeSpan.FromSeconds(pause * (1 - Random.Shared.NextDouble() / 2));
            await Task.Delay(spread, ending.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
    }

    async Task<bool> Resume(ServerConnection connection)
    {
        // Queued calls wait for firstTry, which is set only after this returns; a turn taken on
        // the first try would stand behind them until their time is up.
        if (firstTry.Task.IsCompleted)
            return (await InTurn(limit => SignInAndWatchAgain(connection, limit))).Ok;
        current = connection;
        return true;
    }

    async Task<Answer> SignInAndWatchAgain(ServerConnection connection, CancellationToken limit)
    {
        if (Player is { } player && await connection.Call(nameof(SignIn), [player.key], limit) is { Ok: false } refusal)
        {
            // A denied key signs the player out but keeps the connection; another refusal gives it
            // up, and the loop tries again.
            if (refusal.Error != Refusal.Denied)
                return refusal;
            Player = null;
        }
        foreach (var path in watched.Keys)
        {
            var answer = await connection.Call(nameof(Watch), [path], limit);
            if (answer.Error is Refusal.Unavailable or Refusal.Limited)
                return answer;
            // A watch refused for another reason is reported under the highest revision. Hear may
            // remove the path during the loop, since Keys is a copy.
            Hear(path, answer.Ok ? answer.Revision : long.MaxValue, answer.Value);
        }
        current = connection;
        return Answer.Done();
    }

    void Hear(string? path, long revision, Json state)
    {
        if (path == null)
            return;
        if (state.Text == null)
            watched.TryRemove(path, out _);
        Report(path, revision, state);
    }

    async Task ReadClock(ServerConnection connection)
    {
        // Without a reading the earlier offset stays, at first zero.
        if (await connection.ReadClock(Patience) is { } ahead)
            Volatile.Write(ref ticksAhead, ahead.Ticks);
    }
}
