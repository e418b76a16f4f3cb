/*
 * Backs up and restores a profile by pressing the buttons of the profile panel, with saved data in
 * real folders. The constructor starts a game in the folder "first" and signs in before each test;
 * Start closes the game and opens another in a folder of choice, attached to the same service. The
 * tests then spoil answers, change folders or write records as the operator, and check both the
 * notice and that the local profile was replaced entirely or left alone.
 */
using System.IO;
using System.Linq;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;
using Quorvane.Service;

namespace Quorvane.Tests.Online;

/// <summary>Backup and restore through the screens.</summary>
[Collection("Host")]
public sealed class ProfileTests : IDisposable
{
    const string Backup = "txt_backup_attention", Restore = "txt_restore_attention", Server = "http://127.0.0.1:7460";

    readonly string folder = Directory.CreateTempSubdirectory("profiles").FullName;
    readonly TestService service;
    Person person;

    public ProfileTests()
    {
        person = new Person(folder: Directory.CreateDirectory(Path.Combine(folder, "first")).FullName);
        service = new TestService();
        // Sets the name under which the game knows the service. Later hosts must be attached under
        // the same one.
        service.Attach(Server);
        person.Open(BoardID.BoardSettings).Press("txt_profile", "txt_signin").Wait();
    }

    public void Dispose()
    {
        // Complaints are collected first but asserted last, so that they do not keep the host open
        // or the folder in place.
        var complaints = Log.Errors.Concat(Log.Warnings).ToArray();
        person.Host.Close();
        service.Dispose();
        Directory.Delete(folder, true);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_account_key_brings_a_backup_to_another_folder(bool atFirstStart)
    {
        Assert.False(Person.CanPress(Restore));
        GameDatas.Gems = 4321;
        person.Press(Backup, "txt_ok", "txt_key_copy");
        // The last button pressed put the account key on the clipboard. It is read now, as the
        // next game starts in another folder.
        var (key, id) = (App.Clipboard, DataUser.userID);

        Start("second");
        if (atFirstStart)
        {
            Scenes.Load((int)LoadingManager.Scene.Menu);
            person.Press("txt_playedbefore");
        }
        else
        {
            Quorvane.Pilot.Presets.SkipLessons();
            person.Open(BoardID.BoardSettings).Press("txt_profile", "txt_signin", "txt_key_enter");
        }
        // The user id is not the key and must be turned down; the key itself is accepted with a
        // space and a line break around it.
        person.Enter(id);
        Assert.True(Person.Sees("txt_key_wrong"));
        App.Clipboard = $" {key}\n";
        person.Press("txt_paste", "txt_signin");
        // At the first start the backup comes with signing in; from the settings it has to be
        // asked for.
        person.Press(atFirstStart ? ["txt_start"] : [Restore, "txt_ok"]);
        person.Await(() => BoardManager.currentBoard == BoardID.BoardHome);

        // Starting again in the same folder proves that the restored profile and the account were
        // saved there, not just held in memory.
        Start("second");
        Assert.Equal((4321, 12, id), (GameDatas.Gems, Stage_Datas.StageTarget, TestService.SignIn(person.Host)));
    }

    [Fact]
    public void A_backup_that_fails_is_not_called_one()
    {
        // The record does reach the service, but the game is told otherwise and must not show a
        // backup or a version.
        service.Link.Spoil = (call, _, answer) => call == "Set" ? Answer.Refused(Refusal.Unavailable) : answer;
        person.Press(Backup, "txt_ok").Wait();
        Assert.Equal((true, true, false, ""),
            (Person.Sees("Failed to backup!"), Person.Sees("txt_nodatabackup"), Person.CanPress(Restore), DataUser.dataVersion));
    }

    [Fact]
    public void A_backup_that_is_too_large_says_so()
    {
        // This value alone has as many characters as Lengths.Backup, so the record around it is
        // longer.
        Store.Set("A long story", new string('x', Lengths.Backup));
        person.Press(Backup, "txt_ok").Wait();
        Assert.Equal((true, false, false), (Person.Sees("txt_backup_toolarge"), Person.Sees("Failed to backup!"), Person.CanPress(Restore)));
    }

    [Theory]
    [InlineData("""{"ResourceDatas":{"Gems":1},"KeyInt":{"TUTORIAL":"six"}}""")]
    [InlineData("""{"ResourceDatas":{"Gems":1},"KeyString":{"PlayerName":null}}""")]
    [InlineData("""{"ResourceDatas":{"Gems":1},"KeyString":{"Gems":"many"}}""")]
    [InlineData("""{"ResourceDatas":{"Gems":1},"KeyFloat":{"VolumeSound":1e99}}""")]
    [InlineData("{}")]
    [InlineData("[1]")]
    public void A_record_of_the_wrong_shape_changes_nothing(string record)
    {
        // A real backup comes first, because without one there is no restore button. Then each
        // call is answered with the broken record. Gems must stay at 600 even where the record
        // holds a readable 1: it is applied whole or not at all.
        person.Press(Backup, "txt_ok").Wait();
        service.Link.Spoil = (_, _, _) => Answer.Done(record);
        person.Press(Restore, "txt_ok").Wait();
        Assert.Equal((true, 600, 12), (Person.Sees("Failed to load!"), GameDatas.Gems, Stage_Datas.StageTarget));
    }

    [Fact]
    public void A_backup_that_arrives_after_the_panel_was_closed_is_dropped()
    {
        person.Press(Backup, "txt_ok").Wait();
        GameDatas.Gems = 7;
        // Stops as soon as the panel waits for the answer, so that Escape closes it before the
        // record arrives. A late restore would bring back 600 gems and leave the settings.
        person.Press(Restore, "txt_ok").Await(() => Person.All<WaitCover>().Any(wait => wait.IsWaiting));
        Popup.Top!.Escape();
        person.Wait(100);
        Assert.Equal((7, BoardID.BoardSettings), (GameDatas.Gems, BoardManager.currentBoard));
    }

    [Theory]
    [InlineData(true, 600)]
    [InlineData(false, 5)]
    public void A_record_at_the_old_place_counts_only_while_there_is_no_newer_one(bool hasNewer, int gems)
    {
        var path = "Backup/" + DataUser.userID;
        Assert.True(service.Operator.Set(path, new { ResourceDatas = new { Gems = 5 }, VersionProfile = "long ago" }).Ok);
        // With a backup made now, its 600 gems win and the old record stays. Otherwise the panel
        // is opened anew to find the old one, which gives 5 gems and is gone from its place
        // afterwards.
        if (hasNewer)
            person.Press(Backup, "txt_ok");
        else
            person.Strike(Key.Escape).Press("txt_profile");
        person.Press(Restore, "txt_ok").Await(() => BoardManager.currentBoard == BoardID.BoardHome);
        Assert.Equal((gems, hasNewer), (GameDatas.Gems, service.Operator.Get(path).HasValue));
    }

    [Fact]
    public void A_saved_key_that_the_server_has_forgotten_leads_to_a_new_account_only_when_the_player_agrees()
    {
        var old = DataUser.userID;
        Start("first");
        // A second service knows none of the accounts but passes for the same server, so the key
        // saved in the folder is tried on it and refused.
        using var emptied = new TestService();
        emptied.Attach(Server);
        person.Open(BoardID.BoardSettings).Press("txt_profile", "txt_cancel").Wait();
        Assert.False(ServiceManager.isSignin);
        person.Press("txt_signin", "txt_ok").Await(() => Person.CanPress(Backup));
        Assert.NotEqual(old, DataUser.userID);
        Assert.Equal(12, Stage_Datas.StageTarget);
    }

    /// <summary>Ends the game and starts it in a folder, on the same server.</summary>
    void Start(string name)
    {
        // Complaints of the ending game are checked before another takes its place. The "fresh"
        // preset leaves a profile that the folder already holds, as the tests find its stage and
        // gems again.
        Assert.Empty(Log.Errors.Concat(Log.Warnings));
        person.Host.Close();
        person = new Person("fresh", Directory.CreateDirectory(Path.Combine(folder, name)).FullName);
        service.Attach(Server);
    }
}
