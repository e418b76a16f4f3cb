/*
 * Loads a BenchServer with up to three trials and tells whether the targets were met. Hold seats a
 * crowd and lets its players post scores to each other, Seats times a rush of searches, and Top
 * times ranked reads over a table filled straight through SQLite. Each trial gets a server of its
 * own, so none sees the data or the peak memory of another. The delays of Hold compare a score
 * with the one static clock of CrowdPlayer, so writers and hearers must live in this process.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Linq;
using System.Threading.Tasks;
using Dapper;
using Microsoft.Data.Sqlite;
using Quorvane.Online;

namespace Quorvane.Bench;

/// <summary>
/// Loads one server on SQLite from this process, over loopback; a figure that misses its target ends with MISSES.
/// "hold", "seats" and "top" choose among the trials; "players=N" and "seconds=N" size the first.
/// </summary>
static class OnlineScene
{
    const int Players = 10_000, Seconds = 60, SecondsBetweenScores = 10, Searchers = 2000, Entries = 1_000_000, TopReads = 500, ArrivingAtOnce = 200;

    /// <summary>Twelve players fill one room of each size.</summary>
    static readonly int[] dozen = [2, 2, 4, 4, 4, 4, 6, 6, 6, 6, 6, 6];

    public static bool Measure(Wishes wishes)
    {
        (string Name, Func<BenchServer, Task<bool>> Run)[] trials =
            [("hold", server => Hold(server, wishes.Number("players", Players), wishes.Number("seconds", Seconds))), ("seats", Seats), ("top", Top)];
        // Without the name of a trial among the wishes all three run: "players=500" alone still
        // runs seats and top, while "seats" runs only that one.
        var isMet = true;
        foreach (var (_, run) in trials.Where(trial => wishes.Has(trial.Name) || !trials.Any(any => wishes.Has(any.Name))))
        {
            using var server = new BenchServer();
            // The right side of &= is evaluated even after a miss, so a failed trial doesn't keep
            // the later ones from running.
            isMet &= run(server).Result;
        }
        return isMet;
    }

    static async Task<bool> Hold(BenchServer server, int count, int seconds)
    {
        // Whole dozens fill their rooms exactly; the rest ask for rooms of two. Of 10,000 players
        // 9,996 make 833 dozens, and the last 4 fill two pairs. An odd rest leaves one player
        // without a partner.
        var crowd = await Arrive(server, count, i => i < count - count % dozen.Length ? dozen[i % dozen.Length] : 2);
        await Parallel.ForEachAsync(crowd, new ParallelOptions { MaxDegreeOfParallelism = ArrivingAtOnce }, async (player, _) => await player.Search());

        // The reports of the seating must be through before anybody counts revisions.
        await Task.Delay(TimeSpan.FromSeconds(1));
        var delays = new ConcurrentQueue<int>();
        // Listening starts only now, so the first report that a player hears sets its revision,
        // and each later one must be exactly one higher.
        Array.ForEach(crowd, player => player.Listen(delays));
        // The place in the array sets the moment of posting below, so the shuffle parts players
        // who arrived next to each other.
        Random.Shared.Shuffle(crowd);
        await Task.WhenAll(crowd.Select(async (player, i) =>
        {
            var begin = Stopwatch.StartNew();
            // The cast keeps the division from giving 0 for everybody. Player 2,500 of 10,000
            // posts at 2.5 s, 12.5 s and so on up to 52.5 s, six times in a minute.
            for (var due = (double)i / count * SecondsBetweenScores; due < seconds; due += SecondsBetweenScores)
            {
                // A player whose last call took too long is already past its due time; Task.Delay
                // throws on most negative times, so it posts at once.
                await Task.Delay(TimeSpan.FromSeconds(Math.Max(due - begin.Elapsed.TotalSeconds, 0)));
                await player.Post();
            }
        }));
        // The last scores need a moment to reach the others, since HasHeard compares with the last
        // score written.
        await Task.Delay(TimeSpan.FromSeconds(1));

        // A player counts if its own calls and reports were in order and it knows the last score
        // of everybody in its room.
        var held = crowd.GroupBy(player => player.Room).Sum(room => room.Count(player => player.IsHeld && room.All(player.HasHeard)));
        var (sorted, megabytes) = (delays.Order().ToArray(), server.Megabytes);
        var p99 = sorted.ElementAtOrDefault(sorted.Length * 99 / 100);
        Leave(crowd);
        // The median has no target, hence the constant true.
        Tell("scoreToReportMedianMs", sorted.ElementAtOrDefault(sorted.Length / 2), true);
        // A single & lets every figure be printed after a miss. The target for held players is the
        // constant, not count, so a run with fewer players can't meet it.
        return Tell("playersHeld", held, held >= Players) & Tell("scoreToReportP99Ms", p99, p99 < 100)
            & Tell("serverMegabytes", Math.Round(megabytes), megabytes < 1000);
    }

    static async Task<bool> Seats(BenchServer server)
    {
        var crowd = await Arrive(server, Searchers, i => dozen[i % dozen.Length]);
        var watch = Stopwatch.StartNew();
        // All searches start together here, without the limit of 200 that Hold sets.
        await Task.WhenAll(crowd.Select(player => player.Search()));
        var rate = crowd.Count(player => player.IsHeld) / watch.Elapsed.TotalSeconds;
        // 2,000 players are 166 dozens and 8 more, whose sizes are 2, 2, 4, 4, 4, 4, 6, 6. The two
        // last leave a room of six short, so one open room of each size is allowed.
        var notFull = crowd.GroupBy(player => (player.RoomSize, player.Room)).Where(room => room.Count() != room.Key.RoomSize).ToList();
        Leave(crowd);
        return Tell("seatsPerSecond", Math.Round(rate), rate > 1000)
            & Tell("roomsNotFull", notFull.Count, notFull.CountBy(room => room.Key.RoomSize).All(size => size.Value <= 1));
    }

    static async Task<bool> Top(BenchServer server)
    {
        using var link = new RemoteLink(server.Url);
        await link.SignIn(null);
        await link.Get("Rank/Survival/Setup");
        // Without pooling, the end of the block really closes the file. The killed values repeat
        // after 100,003 rows, so about ten of the million entries share each value and the ranking
        // has to deal with ties.
        using (var database = new SqliteConnection($"Data Source={server.Database};Pooling=false"))
            database.Execute("""
                WITH RECURSIVE runs (n, killed) AS (SELECT 1, 0 UNION ALL SELECT n + 1, n * 7919 % 100003 FROM runs WHERE n < @Entries)
                INSERT INTO entries SELECT 'P' || n, killed, n, json_object(
                    'id', 'P' || n, 'playerName', 'Pilot ' || n, 'spaceScraftIndex', 10001, 'countKilled', killed, 'goldCollected', n) FROM runs
                """, new { Entries });

        var (times, areWhole) = (new List<double>(), true);
        for (var i = 0; i < TopReads; i++)
        {
            var watch = Stopwatch.StartNew();
            var top = await link.Top("Rank/Survival/PlayerDatas", "countKilled", 50);
            times.Add(watch.Elapsed.TotalMilliseconds);
            // The answer is checked after the clock was read, so parsing doesn't count. An answer
            // that can't be read gives null, which is not 50 either.
            areWhole &= new DbSnapshot(top.Value.Text).Read<Dictionary<string, object>>()?.Count == 50;
        }
        var median = times.Order().ElementAt(TopReads / 2);
        return Tell("top50Ms", Math.Round(median, 2), median < 5 && areWhole);
    }

    static async Task<CrowdPlayer[]> Arrive(BenchServer server, int count, Func<int, int> roomSize)
    {
        var crowd = new CrowdPlayer[count];
        // Each body writes only its own slot, so the array needs no lock and player i keeps the
        // room size of i.
        await Parallel.ForAsync(0, count, new ParallelOptions { MaxDegreeOfParallelism = ArrivingAtOnce }, async (i, _) =>
            await (crowd[i] = new CrowdPlayer(server.Url, roomSize(i))).SignIn());
        return crowd;
    }

    static void Leave(CrowdPlayer[] crowd) => Array.ForEach(crowd, player => player.Leave());

    static bool Tell(string name, double figure, bool isMet)
    {
        Console.WriteLine($"{name}: {figure}{(isMet ? "" : "  MISSES")}");
        return isMet;
    }
}
