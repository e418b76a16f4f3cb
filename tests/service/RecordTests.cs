/*
 * Tests the records outside of rooms: accounts, configuration, backups, tournament entries and
 * gift codes. Each test builds a ServiceRig, acts through sessions of players or the operator, and
 * moves the rig's clock where time matters. A second service from rig.Another works on the same
 * database, which shows that a result is stored and not just remembered by one process.
 */
using System.Globalization;
using System.IO;
using System.Linq;
using System.Threading.Tasks;
using Quorvane.Service;
using static Quorvane.Tests.Service.Records;

namespace Quorvane.Tests.Service;

public class RecordTests
{
    [Theory, OnSqlite, OnPostgres]
    public async Task A_key_opens_its_account_in_another_process_and_nothing_else_does(string store)
    {
        using var rig = new ServiceRig(store);
        var made = await rig.Service.Connect().SignIn(null);
        var (id, key) = (made.Text("id")!, made.Text("key")!);
        // Seven groups of four make 28 characters, from an alphabet without 0, 1, I, L, O and U.
        Assert.Matches("^([2-9A-HJKMNP-TV-Z]{4}-){6}[2-9A-HJKMNP-TV-Z]{4}$", key);

        var session = rig.Another(administratorKey: "").Connect();
        // Spaces for dashes and small letters for capitals still open the account. The key itself
        // is told only at the first sign-in, so it is null here.
        var again = await session.SignIn(key.Replace("-", " ").ToLowerInvariant());
        Assert.Equal((id, made.Text("name"), null), (again.Text("id"), again.Text("name"), again.Text("key")));
        // The id is no key, nor is a key that lacks its last character. The administrator's key is
        // refused by this service, though rig.Service accepts it below.
        foreach (var wrong in new[] { id, "", key[..^1], ServiceRig.AdministratorKey, "' OR 1=1 --" })
            Assert.Equal(Refusal.Denied, (await session.SignIn(wrong)).Error);
        // The failed attempts have not signed the session out: it may still write its own backup.
        await session.Set("BackupDatas/" + id, Backup("still me")).Ok();

        var administrator = rig.Service.Connect();
        await administrator.SignIn(ServiceRig.AdministratorKey).Ok();
        Assert.Equal("still me", (await administrator.Get($"BackupDatas/{id}/VersionProfile/")).Text(""));
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task The_operator_reaches_into_records_and_over_branches_under_the_same_checks(string store)
    {
        using var rig = new ServiceRig(store);
        var (anyone, boss) = (rig.Service.Connect(), rig.Operator);
        var first = await anyone.Get("GameConfig");
        // Nobody has written a configuration yet, so these are the defaults.
        Assert.Equal(("1", "1", "0"), (first.Text("BackupAvailable"), first.Text("RestoreAvailable"), first.Text("LastestVersionCode")));

        await boss.Set("GameConfig/LastestVersionCode", Of(40)).Ok();
        await boss.Delete("GameConfig/BackupAvailable").Ok();
        (string, object)[] wrong =
        [
            ("GameConfig/RestoreAvailable", "yes"), ("GameConfig/Other", 1), ("Other", new { }), ("GiftCode", new { }), ("GiftCode/A", new { max = 1 }),
            (Setup, new { start = "2025-02-01T00:00:00Z", end = "2025-01-01T00:00:00Z" }), (Setup, new { start = "soon", end = "later" }),
        ];
        // The path is compared along with the error so that a failure names its case. The two
        // Setup cases are an end before the start and times that can't be parsed.
        foreach (var (path, value) in wrong)
            Assert.Equal((path, Refusal.Invalid), (path, (await boss.Set(path, Of(value))).Error));
        // A deleted field reads as null and doesn't fall back to its default of 1.
        var now = await rig.Another().Connect().Get("GameConfig");
        Assert.Equal((null, "1", "40"), (now.Text("BackupAvailable"), now.Text("RestoreAvailable"), now.Text("LastestVersionCode")));

        await boss.Set("BackupDatas/a", Backup("new")).Ok();
        await boss.Set("Backup/b", Backup("old")).Ok();
        await boss.Set(Entries + "/c", Entry(3)).Ok();
        // Backup and BackupDatas are separate branches: each lists just its own key, and deleting
        // one leaves the other.
        Assert.Equal(["b"], (await boss.Get("Backup")).Keys());
        Assert.Equal("3", (await boss.Get("Rank")).Text("Survival/PlayerDatas/c/countKilled"));
        await boss.Delete("Backup").Ok();
        Assert.Null((await boss.Get("Backup")).At());
        Assert.Equal(["a"], (await boss.Get("BackupDatas")).Keys());
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task The_top_is_the_fifty_best_of_the_latest_runs(string store)
    {
        using var rig = new ServiceRig(store);
        var player = await rig.Player();
        var id = player.Caller!.id;
        Assert.Null((await player.Top(Entries, "countKilled", 50)).At());
        // 7 and 120 have no common factor, so i * 7 % 120 gives each number from 0 to 119 once, in
        // the order 0, 7, 14 and so on. The order of writing can't pass for the ranking.
        for (var i = 0; i < 120; i++)
            await rig.Operator.Set($"{Entries}/p{i * 7 % 120}", Entry(i * 7 % 120)).Ok();
        await player.Set($"{Entries}/{id}", Entry(999)).Ok();
        Assert.Equal([id, "p119"], (await player.Top(Entries, "countKilled", 2)).Keys());
        // The latest run replaces a better one: 1 after 999 takes the player from the first place
        // out of the top.
        await player.Set($"{Entries}/{id}", Entry(1)).Ok();
        // 1000 are asked for and 50 come, p119 down to p70. The slash at the end of the path makes
        // no difference.
        Assert.Equal(Enumerable.Range(0, 50).Select(i => $"p{119 - i}"), (await player.Top(Entries + "/", "countKilled", 1000)).Keys());
        // Entry writes "forged" as the id, and the service puts the player's own in its place.
        Assert.Equal(id, (await player.Get($"{Entries}/{id}")).Text("id"));
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task A_period_stays_until_a_day_after_it_was_first_read_as_ended(string store)
    {
        using var rig = new ServiceRig(store);
        var player = await rig.Player();
        var mine = $"{Entries}/{player.Caller!.id}";
        // 02:00 at +02:00 is midnight UTC, and the end, which names no zone, is taken as UTC.
        // Twelve hours carry the clock past the start.
        await rig.Operator.Set(Setup, Of(new { start = "2025-01-02T02:00:00+02:00", end = "2025-01-03T00:00:00" })).Ok();
        Assert.Equal(Refusal.Denied, (await player.Set(mine, Entry(1))).Error);
        rig.Clock.Advance(TimeSpan.FromHours(12));
        await player.Set(mine, Entry(2)).Ok();

        rig.Clock.Advance(TimeSpan.FromDays(30));
        // These refused writes don't count as reading the end: thirty days later the old period is
        // still there.
        Assert.Equal((Refusal.Denied, Refusal.Denied), ((await player.Set(mine, Entry(3))).Error, (await player.Delete(mine)).Error));
        rig.Clock.Advance(TimeSpan.FromDays(30));
        // This read starts the last day. After 23.9 hours the old period and its entries still
        // stand, and the 0.1 that follows completes the 24.
        await player.Get(Setup).Ok();
        rig.Clock.Advance(TimeSpan.FromHours(23.9));
        Assert.Equal(("2025-01-03T00:00:00Z", "2"), ((await player.Get(Setup)).Text("end"), (await player.Get(mine)).Text("countKilled")));

        rig.Clock.Advance(TimeSpan.FromHours(0.1));
        Assert.Null((await player.Get(mine)).At());
        var next = await player.Get(Setup);
        // The new period starts at the moment of the read, give or take five seconds, lasts seven
        // days and takes entries at once.
        Assert.Equal(rig.Clock.GetUtcNow().UtcDateTime, (DateTime)next.At("start")!, TimeSpan.FromSeconds(5));
        Assert.Equal(TimeSpan.FromDays(7), (DateTime)next.At("end")! - (DateTime)next.At("start")!);
        await player.Set(mine, Entry(4)).Ok();
        await player.Delete(mine).Ok();
        Assert.Null((await player.Get(mine)).At());
    }

    /// <summary>
    /// The dates are when the period is first read, a wrong clock, the right clock, and the end
    /// expected then. In the first two the wrong clock runs ahead, and the period of January 5 to
    /// 12 survives. In the third the period itself was begun in 2040, and a new one from January 6
    /// to 13 replaces it.
    /// </summary>
    [Theory]
    [InlineData("2025-01-05", "2025-01-20", "2025-01-06", "2025-01-12")]
    [InlineData("2025-01-05", "2040-01-01", "2025-01-06", "2025-01-12")]
    [InlineData("2040-01-01", "2040-01-02", "2025-01-06", "2025-01-13")]
    public async Task A_clock_that_was_wrong_for_a_while_closes_no_tournament(string begun, string wrong, string right, string end)
    {
        using var rig = new ServiceRig(TestDatabase.Sqlite);
        var player = await rig.Player(rig.Another(hasOperator: false));
        await ReadOn(begun);
        await player.Set($"{Entries}/{player.Caller!.id}", Entry(7)).Ok();
        await ReadOn(wrong);
        Assert.Equal(end, await ReadOn(right));
        await player.Set($"{Entries}/{player.Caller!.id}", Entry(8)).Ok();

        // Its winner has a whole day, however the clock went before.
        await ReadOn("2025-01-30");
        // ReadOn adds twelve hours, so this is 11:00 on January 31, 23 hours after the read before
        // it. The next is at 24 hours and finds a new period.
        Assert.Equal(end, await ReadOn("2025-01-30T23:00"));
        Assert.NotEqual(end, await ReadOn("2025-01-31"));

        async Task<string> ReadOn(string time)
        {
            // AdjustTime can also set the clock back, which the cases need.
            rig.Clock.AdjustTime(new DateTimeOffset(DateTime.Parse(time, CultureInfo.InvariantCulture), TimeSpan.Zero).AddHours(12));
            return (await player.Get(Setup)).Text("end")![..10];
        }
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task A_gift_code_shows_a_player_only_itself_and_is_given_once_to_each_until_it_is_full(string store)
    {
        using var rig = new ServiceRig(store);
        Task<Answer> Redeem(Session who) => who.Set($"GiftCode/ABC/listReceived/{who.Caller!.id}/", Of("forged"));
        var second = rig.Another();
        var crowd = await Task.WhenAll(Enumerable.Range(0, 20).Select(i => rig.Player(i % 2 == 0 ? second : null)));
        var id = crowd[0].Caller!.id;
        await rig.Operator.Set("GiftCode/ABC", Gift(4)).Ok();
        await Redeem(crowd[0]).Ok();
        Assert.Equal(Refusal.Denied, (await Redeem(crowd[0])).Error);
        var (mine, others) = (await crowd[0].Get("GiftCode/ABC"), await crowd[1].Get("GiftCode/ABC"));
        // A player's max is what is left: 4 less the one given. The list holds the player's id and
        // not the "forged" that was sent, and others see it empty.
        Assert.Equal(("ABC", "3", id, "3"), (mine.Text("idCode"), mine.Text("max"), mine.Text("listReceived/" + id), others.Text("max")));
        Assert.Empty(others.Keys("listReceived"));
        Assert.Null((await crowd[0].Get("GiftCode/abc")).At());

        var answers = await Task.WhenAll(crowd[1..].Select(Redeem));
        // Nineteen ask at once, through two services, for the three that are left: 3 succeed and
        // 16 find it full.
        Assert.Equal((3, 16), (answers.Count(answer => answer.Ok), answers.Count(answer => answer.Error == Refusal.Full)));
        await rig.Operator.Set("GiftCode/ABC/max", Of(5)).Ok();
        // The operator's 5 is the new total, so with four given a player reads 1.
        Assert.Equal((4, "1"), ((await rig.Operator.Get("GiftCode/ABC")).Keys("listReceived").Length, (await crowd[0].Get("GiftCode/ABC")).Text("max")));
        // Writing the whole code anew empties its list, so the same player may redeem again.
        await rig.Operator.Set("GiftCode/ABC", Gift(1)).Ok();
        await Redeem(crowd[0]).Ok();
    }

    [Theory, OnSqlite, OnPostgres]
    public async Task A_write_that_fails_halfway_leaves_nothing_and_harms_no_other(string store)
    {
        using var rig = new ServiceRig(store);
        var players = await Task.WhenAll(Enumerable.Range(0, 10).Select(_ => rig.Player()));
        // The new column opened accepts only null, so storing a room fails in the database while
        // backups are untouched.
        rig.Database.Execute("ALTER TABLE rooms RENAME COLUMN opened TO broken; ALTER TABLE rooms ADD COLUMN opened BIGINT CHECK (opened IS NULL)");
        // The index goes first, since SQLite won't drop a column that an index uses.
        rig.Database.Execute("DROP INDEX rooms_waiting; ALTER TABLE rooms DROP COLUMN broken");
        // Even players ask for seats, which must fail, while odd ones save backups at the same
        // time, which must not suffer.
        var answers = await Task.WhenAll(players.Select((player, i) =>
            i % 2 == 0 ? player.Set(AnyRoom, Seat(2)) : player.Set("BackupDatas/" + player.Caller!.id, Backup("kept"))));
        Assert.Equal(players.Select((_, i) => i % 2 == 0 ? Refusal.Unavailable : (Refusal?)null), answers.Select(answer => answer.Error));
        Assert.Equal((5, 5), ((await rig.Operator.Get("BackupDatas")).Keys().Length, rig.Failures.Count));
        rig.Failures.Clear();
        await rig.Service.Sweep();
        // The failed seats have left no room behind that would need sweeping.
        Assert.False(rig.Service.NeedsSweeps);
    }

    [Theory, OnSqlite, OnPostgres]
    public void A_database_of_a_newer_service_is_not_touched(string store)
    {
        using var rig = new ServiceRig(store);
        // 1000 stands for a migration that this service doesn't know, so it must refuse to start
        // on the database.
        rig.Database.Execute("INSERT INTO migrations VALUES (1000)");
        Assert.Throws<InvalidDataException>(() => rig.Another());
    }
}
