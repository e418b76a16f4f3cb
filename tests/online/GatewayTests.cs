/*
 * Runs the game's database calls and its sign-in through a host whose frames the tests advance by
 * hand. With a server chosen, a call returns first and its callback comes in a later frame, so a
 * test makes its calls, steps the host and compares the list of what was heard. Sit signs in and
 * takes a seat in a room, while a TestService supplies other players or spoils answers. The
 * gateway, the account and the chosen server are static, so a new host comes first in each test.
 */
using System.IO;
using System.Linq;
using System.Text.Json.Nodes;
using Quorvane.Core;
using Quorvane.Online;
using Quorvane.Service;
using Quorvane.Tests.Core;

namespace Quorvane.Tests.Online;

[Collection("Host")]
public class GatewayTests
{
    static FirebaseDatabaseManager Gateway => FirebaseDatabaseManager.Instance;

    /// <summary>
    /// The write goes to the list of rooms and not to one room, so the path of the seat is known
    /// only from the answer. The single frame must bring that answer before the method returns.
    /// </summary>
    static string Sit(Host host, int max)
    {
        TestService.SignIn(host);
        string? room = null;
        Gateway.Write("Rank/PVP/Rooms/12345678/", $$"""{"max":{{max}}}""", answer => room = answer.Path);
        host.Frame();
        return room!;
    }

    [Fact]
    public void Answers_come_in_the_next_frame_even_across_a_scene_load_and_a_stopped_read_has_none()
    {
        var heard = new List<string>();
        // This read is made while the scene is being built, before the host has run the frame that
        // answers it.
        var host = Scene.Begin(() => Gateway.DownloadDatabse("GameConfig", _ => heard.Add("builder")));
        host.Frame();
        Assert.Equal(["builder"], heard);

        var first = Gateway;
        // A second manager and a scene load follow each other here; the last assertion asks that
        // Instance is still the first one.
        new SceneObject("Second").Add<FirebaseDatabaseManager>();
        Scenes.Add(98, "Other", () => { });
        Scenes.Load(98);
        Gateway.DownloadDatabse("GameConfig", _ => heard.Add("stopped")).Stop();
        // Nobody has signed in yet. A refused read answers with a null snapshot and a refused
        // write with false.
        Gateway.DownloadDatabse("BackupDatas/somebody", snapshot => heard.Add($"denied {snapshot == null}"));
        Gateway.UploadDatabseObj("GameConfig/BackupAvailable", 0, ok => heard.Add($"written {ok}"));
        host.Frame();
        Assert.Equal(["builder", "denied True", "written False"], heard);

        // The player's own backup may be read but doesn't exist yet, so the snapshot is there
        // without a value, unlike the null of a refusal.
        Gateway.DownloadDatabse("BackupDatas/" + TestService.SignIn(host), snapshot => heard.Add($"stored {snapshot!.HasValue}"));
        host.Frame();
        Assert.Equal("stored False", heard[^1]);
        Assert.Same(first, Gateway);
    }

    [Fact]
    public void Without_network_everything_fails_and_all_but_a_delete_at_once()
    {
        var host = Scene.Begin(() => { });
        Assert.True(MyOnline.CheckInternetConnection());
        OnlineServer.Choose(OnlineServer.None);
        Assert.False(MyOnline.CheckInternetConnection());
        var heard = new List<bool>();
        // Without a callback there is nobody to tell, and the failure must not throw either.
        Gateway.UploadDatabase("GameConfig", "{}");
        Gateway.UploadDatabase("GameConfig", "{}", heard.Add);
        Assert.False(Gateway.DownloadDatabse("GameConfig", snapshot => heard.Add(snapshot != null)).Running);
        ServiceManager.SignInService(heard.Add);
        Gateway.DeleteDatabse("Backup/me", heard.Add);
        // Upload, read and sign-in have answered before any frame has run; the fourth false is the
        // delete's and needs the frame below.
        Assert.Equal([false, false, false], heard);
        host.Frame();
        Assert.Equal([false, false, false, false], heard);
    }

    [Fact]
    public void Only_a_signed_in_player_is_told_that_there_are_no_achievements_and_their_screens_sign_in_first()
    {
        var host = Scene.Begin(() => { });
        var service = ServiceManager.Instance;
        var (answers, told) = (new List<bool>(), new List<string>());
        // Keeps only the end of each message, which names the kind of service that is lacking.
        void Hear(LogLevel level, string text) => told.Add(text.Replace("The service has no ", ""));
        void Report()
        {
            service.ReportProgresschivement("ace", 50, answers.Add);
            service.IncrementingAchievement("ace", 1, answers.Add);
            service.RecordingEvent("runs", 1);
            service.ReportScore("kills", 7, answers.Add);
        }
        var before = Log.Level;
        // Hear gets the messages only if this level lets them through. The level and the handler
        // go back in the finally block because Log is static and would carry them into other
        // tests.
        Log.Level = LogLevel.Message;
        Log.Written += Hear;
        try
        {
            Report();
            // The first Report, made before any sign-in, must neither call back nor log.
            Assert.Equal((false, "", 0, 0), (service.IsSignIn(), service.GetUser().id, answers.Count, told.Count));
            service.ShowLeaderboardUI();
            Assert.True(host.RunUntil(() => told.Count > 0, 3));
            Assert.True(service.IsSignIn());
            Assert.NotEmpty(service.GetUser().id);
            Report();
            service.ShowAchievementUI();
            service.SetupAchivement();
        }
        finally
        {
            Log.Written -= Hear;
            Log.Level = before;
        }
        Assert.Equal([false, false, false], answers);
        // The first entry comes from the leaderboard screen, the next four from the second Report
        // and the last two from ShowAchievementUI and SetupAchivement. RecordingEvent takes no
        // callback, hence four messages but three answers.
        Assert.Equal(["leaderboards", "achievements", "achievements", "event counters", "leaderboards", "achievements", "statistics"], told);
    }

    [Fact]
    public void Listeners_hear_their_own_part_of_a_room_and_before_the_writer_is_called_back()
    {
        var host = Scene.Begin(() => { });
        using var service = new TestService();
        var room = Sit(host, 2);
        var heard = new List<string>();
        void Scores(DbSnapshot all) => heard.Add(string.Join("+", all.Read<JsonObject>()!.Select(score => score.Value!["scores"])));
        void Chat(DbSnapshot chat) => heard.Add((string)chat.Read<JsonObject>()!["message"]!);
        Gateway.AddEventOnChangeValue(room + "/playerScores", Scores);
        Gateway.AddEventOnChangeChild(room + "/playerChats", Chat);
        Assert.Empty(heard);
        // Brings the scores as they stand when the watch begins, "0" for the only player, while
        // the chat listener has nothing to hear yet.
        host.Frame();

        var other = service.NewPlayer();
        other.Sit(2);
        // Two equal messages must be heard twice, so a listener can't just compare the new chat
        // with the last one.
        other.Say("Hi!");
        other.Say("Hi!");
        host.Frame();
        Gateway.UploadDatabase($"{room}/playerScores/{ServiceManager.user.id}", """{"scores":7,"isLife":true}""", ok => heard.Add($"written {ok}"));
        host.Frame();
        // Once removed, the listeners must miss the score of 9 and "Bye!". The one added
        // afterwards for the start still gets the value that stands there.
        Gateway.RemoveEventOnChangeValue(room + "/playerScores", Scores);
        Gateway.RemoveEventOnChangeChild(room + "/playerChats", Chat);
        other.Post(9);
        other.Say("Bye!");
        Gateway.Query(room + "/start").ValueChanged += start => heard.Add($"late {start.Json}");
        host.Frame();
        Assert.Equal(["0", "0+0", "Hi!", "Hi!", "7+0", "written True", "late true"], heard);
    }

    [Fact]
    public void An_older_state_is_dropped_and_a_refused_watch_is_no_room()
    {
        var host = Scene.Begin(() => { });
        using var service = new TestService();
        var room = Sit(host, 4);
        service.NewPlayer().Sit(4);
        var heard = new List<int?>();
        void Count(DbSnapshot players) => heard.Add(players.Read<JsonObject>()?.Count);
        Gateway.AddEventOnChangeValue(room + "/players", Count);
        host.Frame();
        // Turns every answer into an empty room of revision 1, older than the state with two
        // players already heard. If it got through, a 0 would stand between the 2 and the null.
        service.Link.Spoil = (_, _, answer) => answer with { Revision = 1, Value = new Json("""{"players":{}}""") };
        Gateway.UploadDatabseObj(room + "/start", true);
        host.Frame();
        service.Link.Spoil = null;
        // A refused watch still calls the listener, with a snapshot that holds no value, so Count
        // notes null.
        Gateway.AddEventOnChangeValue("Rank/PVP/Rooms/none/players", Count);
        host.Frame();
        Assert.Equal([2, null], heard);
    }

    [Fact]
    public void On_the_clock_of_the_game_a_master_who_vanished_leaves_the_room_to_the_player()
    {
        var host = new Host(new HostOptions { ClockStart = new DateTime(2025, 1, 1, 12, 0, 0) });
        using var service = new TestService();
        var other = service.NewPlayer();
        // This player sits down before the local one and so is the master at first.
        other.Sit(4);
        string? master = null;
        Gateway.AddEventOnChangeValue(Sit(host, 4) + "/master", id => master = id.Read<string>());
        other.Vanish();
        // The master's place must still be held after 19 * 60 and have changed hands by 23 * 60,
        // so the handover is pinned between these two runs.
        host.Run(19 * 60);
        Assert.Equal(other.Id, master);
        host.Run(4 * 60);
        Assert.Equal(ServiceManager.user.id, master);
        Assert.Equal(App.Now, TimeOnline.Value, TimeSpan.FromSeconds(1));
    }

    [Fact]
    public void The_key_is_kept_for_the_next_start_and_an_entered_one_only_once_it_is_accepted()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var file = Path.Combine(folder, "account-keys.txt");
        var host = new Host(new HostOptions { DataFolder = folder });
        var ids = new List<string>();
        // Notes the account's id on success and the reason on failure, so one list tells the whole
        // course of sign-ins.
        void Note(bool ok) => ids.Add(ok ? ServiceManager.user.id : $"{ServiceManager.Failure}");
        void Try(Action<Action<bool>> signIn)
        {
            signIn(Note);
            host.Frame();
        }

        // This sign-in and the next are made before a frame has run; both must end in the same
        // account, not in two new ones.
        ServiceManager.SignInService(Note);
        Try(ServiceManager.SignInService);
        var (first, key) = (ids[0], ServiceManager.AccountKey!);
        Try(ServiceManager.SignInAsNewAccount);
        var (second, secondKey) = (ids[2], ServiceManager.AccountKey!);
        Try(done => ServiceManager.SignInWithKey("AAAA-BBBB", done));
        // Lower case, the leading blank and the line break must not matter.
        Try(done => ServiceManager.SignInWithKey($" {key.ToLowerInvariant()}\n", done));
        host.Close();
        host = new Host(new HostOptions { DataFolder = folder });
        Try(ServiceManager.SignInService);
        Assert.Equal([first, first, second, "Denied", first, first], ids);
        Assert.NotEqual(first, second);
        // Accepted keys are filed in turn and the refused one is missing. The first key stands
        // again at the end, trimmed but in the case it was typed in, and the restarted host signs
        // in with it rather than with the second.
        Assert.Equal([$"local {key}", $"local {secondKey}", $"local {key.ToLowerInvariant()}"], File.ReadAllLines(file));
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));

        // Another server never sees this one's key, and one that has forgotten the saved key says so.
        using var service = new TestService();
        service.Attach("https://other.example");
        var sent = new List<string?>();
        service.Link.Spoil = (_, sentKey, answer) => { sent.Add(sentKey); return answer; };
        Try(ServiceManager.SignInService);
        // A null key was sent, so the key saved under "local" stayed at home.
        Assert.Equal([null], sent);
        service.Attach();
        Try(ServiceManager.SignInService);
        Assert.Equal(("Denied", false), (ids[^1], ServiceManager.IsSignInService()));
        host.Close();
        // After the close, no other file in the data folder may hold the key.
        Assert.DoesNotContain(Directory.GetFiles(folder), other => other != file && File.ReadAllText(other).Contains(key));
        Directory.Delete(folder, true);
    }

    [Fact]
    public void A_server_is_remembered_but_not_the_lack_of_one()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var host = new Host(new HostOptions { DataFolder = folder });
        string?[] wishes = [null, "http://LOCALHOST:7460/", null, "none", null, "http://games.example", null, "local", null];
        // Choose returns null when it accepts a wish, and a null wish asks for the remembered
        // server. After "none" the next null therefore brings back the localhost address, and the
        // refused address changes nothing either, while "local" does replace it.
        var names = wishes.Select(wish => OnlineServer.Choose(wish) == null ? OnlineServer.Name : "wrong").ToArray();
        const string Server = "http://localhost:7460";
        Assert.Equal(["local", Server, Server, "none", Server, "wrong", Server, "local", "local"], names);
        host.Close();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void A_damaged_database_fails_the_calls_and_is_left_as_it_is()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        var (file, rubbish) = (Path.Combine(folder, "online.db"), new string('x', 5000));
        File.WriteAllText(file, rubbish);
        var host = new Host(new HostOptions { DataFolder = folder });
        ServiceManager.SignInService(null);
        host.Run(2);
        Assert.Equal((Refusal.Unavailable, 1, 0), (ServiceManager.Failure, Log.WarningCount, Log.ErrorCount));
        host.Close();
        // The failed start must not have replaced or repaired the file, so its content is compared
        // after the close.
        Assert.Equal(rubbish, File.ReadAllText(file));
        Directory.Delete(folder, true);
    }
}
