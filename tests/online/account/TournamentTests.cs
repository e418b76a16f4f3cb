/*
 * Plays, ranks and rewards the survival tournament against a TestService. SetPeriod and Enter
 * write the period and the entries as the operator, Visit opens the tournament board, and Rows
 * reads its list as text. Runs are not flown: a test sets the counters in GP_Datas and calls
 * SetEndgame, or posts the event that ends a run. As the board is opened anew by each Visit, tests
 * change the service first and visit afterwards.
 */
using System.Globalization;
using System.Linq;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;
using Quorvane.Service;
using Quorvane.Stage;

namespace Quorvane.Tests.Online;

[Collection("Host")]
public sealed class TournamentTests : IDisposable
{
    /// <summary>
    /// Noon has no kind, so ToUniversalTime takes it for local time; the periods are stored in
    /// universal time.
    /// </summary>
    static readonly DateTime now = Person.Noon.ToUniversalTime();

    readonly Person person = new();
    readonly TestService service = new();

    /// <summary>The texts of each row; the player's own row is the last.</summary>
    static string[] Rows => [.. Person.All<PlayerSurvivalItem>().Select(row =>
    {
        var labels = new List<Label>();
        row.Object.GetAll(labels);
        return string.Join('|', labels.Select(label => label.Text));
    })];

    public void Dispose()
    {
        service.Dispose();
        Assert.Empty(Log.Errors.Concat(Log.Warnings));
    }

    [Fact]
    public void A_lost_run_from_the_tournament_replaces_a_better_one()
    {
        SetPeriod(endsInDays: 3);
        Enter(TestService.SignIn(person.Host), kills: 5000);
        Visit();
        // Leftovers of another mode. Starting from the tournament must clear the abilities and set
        // the mode to Survival.
        GP_Datas.allAbilities.Add(3);
        GameMode.playMode = PlayMode.FightBoss;
        person.Press("txt_play", "txt_start");
        Assert.Equal((PlayMode.Survival, 0), (GameMode.playMode, GP_Datas.allAbilities.Count));

        (GP_Datas.killCount, GP_Datas.coinCount) = (17, 230);
        Scenes.First<GP_Display>()!.SetEndgame(false);
        person.Wait();
        // The last run counts, not the best: 17 kills replace the 5000 entered above.
        var entry = service.Operator.Get(Survival.dataPath + Survival.idMine).Read<SurvivalPlayerData>()!;
        Assert.Equal((17, 230, 10001, ServiceManager.user.userName), (entry.countKilled, entry.goldCollected, entry.spaceScraftIndex, entry.playerName));
    }

    [Fact]
    public void A_run_from_the_lobby_is_listed_although_nothing_has_signed_in_before()
    {
        person.Open(BoardID.BoardEndless).Press("txt_play", "txt_start");
        // Nobody is signed in when the run starts, so sending its result has to see to that.
        Assert.False(ServiceManager.IsSignInService());
        GP_Datas.killCount = 17;
        Scenes.First<GP_Display>()!.SetEndgame(false);
        Visit();
        Assert.Equal($"01|{ServiceManager.user.userName}|Killed: 17|Gold: 0", Rows[0]);
    }

    [Fact]
    public void A_run_that_ends_without_a_connection_is_sent_later_unless_a_newer_one_has_ended()
    {
        TestService.SignIn(person.Host);
        Visit();
        person.Press("txt_play", "txt_start");
        service.Link.Down = true;
        End(kills: 17);
        End(kills: 23);
        person.Wait(300);
        // The first two writes are told as failed, taking broken from 2 to 0; the third gets its
        // true answer and makes it -1, which ends the wait below. The entry must then hold 23, as
        // the run with 17 was overtaken before it could be sent.
        var broken = 2;
        service.Link.Spoil = (call, _, answer) => call == "Set" && broken-- > 0 ? Answer.Refused(Refusal.Unavailable) : answer;
        service.Link.Down = false;
        person.Await(() => broken < 0);
        Assert.Equal(23, service.Operator.Get(Survival.dataPath + Survival.idMine).Read<SurvivalPlayerData>()!.countKilled);
    }

    [Fact]
    public void A_run_that_ends_after_the_tournament_is_told_so_and_not_counted()
    {
        SetPeriod(endsInDays: 1);
        Visit();
        person.Press("txt_play", "txt_start");
        // The period ends while the run is under way, so the result must be refused at its end.
        SetPeriod(endsInDays: -1);
        Scenes.First<GP_Manager>()!.PostEvent(EventID.OnExitReborn);
        person.Await(() => Person.Sees("The tournament is ended."));
        Assert.Equal((LoadingManager.Scene.Endgame, false),
            (LoadingManager.Current, service.Operator.Get(Survival.dataPath + Survival.idMine).HasValue));
    }

    [Fact]
    public void The_ranking_goes_by_kills_then_by_less_gold_and_takes_any_name_and_ship()
    {
        SetPeriod(endsInDays: 3);
        Enter("a", kills: 9, gold: 2, name: "Twelve chars");
        Enter("b", kills: 9, gold: 1, name: "<size=99>hi", ship: -4);
        Enter("c", kills: 10, gold: 3, name: null, ship: 10011);
        Visit();
        // Ten kills lead; of the two with nine, less gold comes first. A name of 12 characters is
        // cut to 11 and two dots, one of 11 stays whole. A zero-width space after < keeps a name
        // from acting as markup, and a missing name is shown empty.
        Assert.Equal(["01||Killed: 10|Gold: 3", "02|<\u200Bsize=99>hi|Killed: 9|Gold: 1", "03|Twelve char..|Killed: 9|Gold: 2"], Rows);
    }

    [Theory]
    [InlineData(20, 3, false)]
    [InlineData(21, 3, true)]
    [InlineData(21, -1, false)]
    public void Rivals_are_made_up_for_a_running_tournament_of_more_than_twenty(int entries, int endsInDays, bool hasBots)
    {
        SetPeriod(endsInDays);
        for (var i = 0; i < entries; i++)
            Enter($"p{i}", kills: i);
        Visit();
        // The player has no entry and so no row; whatever exceeds the entries is made up, 2 or 4
        // rows. As the lowest entry has 0 kills, the next check makes sure that no rival falls
        // below zero.
        Assert.Contains(Rows.Length - entries, (int[])(hasBots ? [2, 4] : [0]));
        Assert.DoesNotContain(Rows, row => row.Contains(": -"));
    }

    [Fact]
    public void A_player_outside_the_best_has_a_row_without_a_rank()
    {
        SetPeriod(endsInDays: -1);
        Enter(TestService.SignIn(person.Host), kills: 1);
        // Fifty others have 2 to 51 kills, all more than the player's 1. The list shows these
        // fifty, and the own row follows with X for a rank.
        for (var i = 0; i < 50; i++)
            Enter($"p{i}", kills: 2 + i);
        Visit();
        Assert.Equal((51, "X|Pilot|Killed: 1|Gold: 0"), (Rows.Length, Rows[^1]));
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(-1, false)]
    public void Who_has_no_entry_is_asked_to_fly_only_while_that_is_possible(int endsInDays, bool isAsked)
    {
        SetPeriod(endsInDays);
        Visit();
        Assert.Equal((isAsked, isAsked), (Person.Sees("txt_tournament_noentry"), Person.CanPress("txt_play")));
    }

    [Fact]
    public void A_tournament_that_ends_on_the_open_board_shows_its_end_and_the_prizes()
    {
        // A day has 86400 seconds, so the period ends in ten; the end must be reached within the
        // frames that Await allows.
        SetPeriod(endsInDays: 10 / 86400d);
        Visit();
        Assert.Equal((true, true), (Person.CanPress("txt_play"), Person.Sees("txt_tournament_empty")));
        person.Await(() => Person.Sees("The tournament is ended."));
        person.Wait();
        Assert.Equal((false, true, true), (Person.CanPress("txt_play"), Person.CanPress("txt_rewards"), Person.Sees("txt_tournament_none")));
    }

    [Fact]
    public void A_prize_is_paid_once_a_period_whatever_other_servers_and_older_backups_say()
    {
        SetPeriod(endsInDays: -1);
        Enter("winner", kills: 9);
        Enter(TestService.SignIn(person.Host), kills: 8);
        // A backup from before the claim, with 600 gems and no knowledge of the prize.
        var before = new DataStruct();
        before.GetDatas();
        Visit();
        person.Press("txt_rewards", "txt_claim");
        // A second claim, past the button, must pay nothing: 600 and one prize of 500 make 1100.
        Scenes.First<BoardRewardSurvival>()!.Claim();
        Assert.Equal(1100, GameDatas.Gems);

        using (var other = new TestService())
        {
            other.Attach("https://other.example");
            Visit();
        }
        // Takes the gems back to 600. The claim must still be remembered, even after a visit to
        // another server.
        before.ReplaceDatas();
        service.Attach();
        Visit();
        person.Press("txt_rewards").Wait();
        Assert.Equal((false, true), (Person.CanPress("txt_claim"), Person.Sees("txt_prize_claimed")));

        // Another end makes another period, so the prize is paid again. The sum is 1100 once more
        // because the restore had set the gems to 600.
        SetPeriod(endsInDays: -0.5);
        Visit();
        person.Press("txt_rewards", "txt_claim");
        Assert.Equal(1100, GameDatas.Gems);
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{"start":"soon","end":null,"p":null}""")]
    public void Answers_of_the_wrong_shape_are_no_connection(string json)
    {
        // Signs in while answers are still true; afterwards each call gets the broken text. The
        // board must report no connection, not an empty tournament, and leave no busy mark behind.
        TestService.SignIn(person.Host);
        service.Link.Spoil = (_, _, _) => Answer.Done(json);
        Visit();
        Assert.Equal((true, false, false, 0, 0), (Person.Sees("No connection!"), Person.Sees("txt_tournament_empty"), Person.CanPress("txt_play"),
            Rows.Length, Person.All<BusyMark>().Count));
    }

    [Fact]
    public void Without_a_network_the_lobby_says_so_and_stays()
    {
        service.Link.Down = true;
        Visit();
        Assert.Equal((BoardID.BoardEndless, true), (BoardManager.currentBoard, Person.Sees("Cannot sign in service")));
    }

    /// <summary>
    /// Two o'clock at +02:00 is midnight in universal time, and an end without a zone is read as
    /// universal too. The first case lies 1 day, 2 hours, 1 minute and half a second before the
    /// start; the fraction is dropped. The exact start still counts as waiting, and one second past
    /// the end is over.
    /// </summary>
    [Theory]
    [InlineData("2025-01-08T21:58:59.5Z", "Start in: 1.02:01:00")]
    [InlineData("2025-01-10T00:00:00Z", "Start in: 00:00:00")]
    [InlineData("2025-01-14T20:55:51Z", "End in: 2days - 3:4:9")]
    [InlineData("2025-01-17T00:00:01Z", "The tournament is ended.")]
    public void The_period_is_told_in_universal_time(string time, string line) => Assert.Equal(line, BoardSurvival.Countdown(
        JsonParse.FromJson<SurvivalSetup>("""{"start":"2025-01-10T02:00:00+02:00","end":"2025-01-17T00:00:00"}""")!,
        DateTimeOffset.Parse(time, CultureInfo.InvariantCulture).UtcDateTime));

    /// <summary>
    /// Ends a run with that many kills. It may be called twice in a row without starting another.
    /// </summary>
    void End(int kills)
    {
        GP_Datas.killCount = kills;
        Scenes.First<GP_Display>()!.SetEndgame(false);
        person.Wait();
    }

    /// <summary>
    /// A period lasts seven days, so with less than 7 it has begun, and with a negative number it
    /// is over.
    /// </summary>
    void SetPeriod(double endsInDays) =>
        Assert.True(service.Operator.Set(Survival.setupPath, new { start = now.AddDays(endsInDays - 7), end = now.AddDays(endsInDays) }).Ok);

    /// <summary>
    /// Writes as the operator, so it can make an entry for any id, the player's own included,
    /// without a run.
    /// </summary>
    void Enter(string id, int kills, int gold = 0, string? name = "Pilot", int ship = 10001) => Assert.True(
        service.Operator.Set(Survival.dataPath + id,
            new SurvivalPlayerData { playerName = name, countKilled = kills, goldCollected = gold, spaceScraftIndex = ship }).Ok);

    void Visit() => person.Open(BoardID.BoardEndless).Press("txt_tournament").Wait();
}
