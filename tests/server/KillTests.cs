/*
 * Kills server processes while eight players write scores and backups, and checks that whatever
 * was acknowledged is still there afterwards. Seated puts the players into two matches of four,
 * FlyUntilKilled keeps them writing until the server is gone, and EndMatches waits for their
 * links, compares the stored numbers and posts final scores. The players connect through a Relay,
 * whose address stays the same while the servers behind it change. The database is created before
 * the servers and outlives them.
 */
using System.Collections.Concurrent;
using System.Linq;
using System.Threading;
using System.Threading.Tasks;
using Quorvane.Online;
using Quorvane.Service;
using Quorvane.Tests.Service;
using static Quorvane.Tests.Service.Records;

namespace Quorvane.Tests.Server;

public class KillTests
{
    const string NoLimit = "QUORVANE_LIMITS__CALLSPERSECOND=0";

    /// <summary>Somebody in a match who writes a rising score, and the same number into a backup, as fast as they are acknowledged.</summary>
    sealed class Flyer(string url) : IDisposable
    {
        /// <summary>
        /// Keyed by revision, so that Seen can take the highest one whatever order the reports were
        /// stored in.
        /// </summary>
        readonly ConcurrentDictionary<long, Json> reports = [];
        string room = "";

        public RemoteLink Link { get; } = new(url);
        public string Id => Link.Player!.id;
        public int Posted { get; private set; }
        public int BackedUp { get; private set; }

        /// <summary>The newest state that the server has sent by itself.</summary>
        public Answer Seen => Answer.Done(reports.MaxBy(report => report.Key).Value.Text);

        public async Task Sit()
        {
            // Subscribed before the watch starts, so that no report is missed.
            Link.Changed += (_, revision, state) => reports[revision] = state;
            await Link.SignIn(null).Ok();
            room = (await Link.Set(AnyRoom, Seat(4)).Ok()).Path!;
            await Link.Watch(room).Ok();
        }

        public async Task Fly(CancellationToken end)
        {
            for (var score = Posted + 1; !end.IsCancellationRequested; score++)
            {
                // A failed write leaves the last acknowledged number standing, and the next round
                // goes on with a higher one.
                Posted = (await Link.Set($"{room}/playerScores/{Id}", Score(score))).Ok ? score : Posted;
                BackedUp = (await Link.Set("BackupDatas/" + Id, Backup($"{score}"))).Ok ? score : BackedUp;
                if (!Link.IsUp)
                    await Task.Delay(10);
            }
        }

        public async Task CheckNothingLost()
        {
            // The stored number may be higher than Posted, because a write can be saved and its
            // answer lost in the kill. Only a lower one means loss.
            Assert.InRange((int)(await Link.Get(room)).At($"playerScores/{Id}/scores")!, Posted, int.MaxValue);
            Assert.InRange(int.Parse((await Link.Get("BackupDatas/" + Id)).Text("VersionProfile")!), BackedUp, int.MaxValue);
        }

        public Task Die(int score) => Link.Set($"{room}/playerScores/{Id}", Score(score, isLife: false)).Ok();
        public void Dispose() => Link.Dispose();
    }

    [Fact]
    public async Task A_server_killed_during_matches_loses_nothing_and_they_end_after_its_restart()
    {
        using var database = new TestDatabase(TestDatabase.Sqlite);
        using var first = await ServerProcess.Start(database.Name, NoLimit);
        using var relay = new Relay(first.Url);
        var flyers = await Seated(_ => relay.Url);
        await FlyUntilKilled(flyers, first);

        using var second = await ServerProcess.Start(database.Name, NoLimit);
        relay.Servers = [second.Url];
        await EndMatches(flyers);
    }

    [Theory, OnPostgres]
    public async Task Players_on_two_servers_meet_and_go_on_when_one_is_killed(string store)
    {
        using var database = new TestDatabase(store);
        var servers = await Task.WhenAll(ServerProcess.Start(database.Name, NoLimit), ServerProcess.Start(database.Name, NoLimit));
        using ServerProcess doomed = servers[0], survivor = servers[1];
        using Relay toDoomed = new(doomed.Url), toSurvivor = new(survivor.Url);
        // Even and odd players use different servers, so each match of four has two on either
        // side.
        var flyers = await Seated(i => i % 2 == 0 ? toDoomed.Url : toSurvivor.Url);
        await FlyUntilKilled(flyers, doomed);

        toDoomed.Servers = [doomed.Url, survivor.Url];
        await EndMatches(flyers);
    }

    static async Task<Flyer[]> Seated(Func<int, string> url)
    {
        var flyers = Enumerable.Range(0, 8).Select(i => new Flyer(url(i))).ToArray();
        // Seated one after another, so that players 0 to 3 share the first match and 4 to 7 the
        // second. EndMatches relies on this when it cuts the array into fours.
        foreach (var flyer in flyers)
            await flyer.Sit();
        return flyers;
    }

    static async Task FlyUntilKilled(Flyer[] flyers, ServerProcess server)
    {
        using var end = new CancellationTokenSource(TimeSpan.FromSeconds(60));
        var flights = flyers.Select(flyer => Task.Run(() => flyer.Fly(end.Token))).ToArray();
        await Eventually(() => flyers.All(flyer => flyer.BackedUp >= 20));
        Assert.All(flyers, flyer => Assert.All(flyer.Seen.Keys("players"), id => Assert.NotEqual("0", flyer.Seen.Text($"playerScores/{id}/scores"))));
        server.Dispose();
        // Player 0 is connected to the killed server in both tests.
        await Eventually(() => !flyers[0].Link.IsUp);
        await end.CancelAsync();
        await Task.WhenAll(flights);
    }

    static async Task EndMatches(Flyer[] flyers)
    {
        // Far above what the flights reach, since the server ignores a score lower than the one it
        // has.
        const int Last = 1_000_000;
        await Eventually(() => flyers.All(flyer => flyer.Link.IsUp));
        await Task.WhenAll(flyers.Select(flyer => flyer.CheckNothingLost()));
        await Task.WhenAll(flyers.Select((flyer, i) => flyer.Die(Last + i)));
        // Index comes before Chunk, so each player keeps its number among all eight: player 5, in
        // the second match, must be seen with 1000005 by all four there.
        foreach (var match in flyers.Index().Chunk(4))
            await Eventually(() => match.All(one => match.All(other => one.Item.Seen.Text($"playerScores/{other.Item.Id}/scores") == $"{Last + other.Index}")));
        Array.ForEach(flyers, flyer => flyer.Dispose());
    }
}
