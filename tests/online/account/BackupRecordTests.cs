/*
 * Checks that what DataStruct.GetDatas collects survives the way through JSON and comes back with
 * ReplaceDatas. The first test sends it through CloudBackup and a TestService, from one host to
 * the next; the others turn the record into a string and apply it in memory. The profile lives in
 * static classes, so the Person made last decides which one is read and replaced. The order of
 * making a Person, taking the backup and restoring it is therefore the substance of each test.
 */
using System.Linq;
using System.Text.RegularExpressions;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Online;
using Quorvane.Rewards;

namespace Quorvane.Tests.Online;

/// <summary>
/// Classes of one collection do not run in parallel; tests running side by side would share the
/// static profile and log.
/// </summary>
[Collection("Host")]
public class BackupRecordTests
{
    /// <summary>What is meant to differ after a restore.</summary>
    static readonly Regex notCarried = new("^(" + string.Join('|',
        "UserID", "FirstSignInGooglePlayGames", "VersionProfile",
        "BackupAvailable", "RestoreAvaiable", "LastestVersionCode", "AllVersionsAre(Required|Reminded)ToUpdate",
        "ControlType", "UILeftRight", "AutoChangePlayer", "AutoChangePosition", "GraphicsLevel", "MUTE_AUDIO", "VibrateEnable",
        "SflashIndex", "CHECK_PLAYER_CHEAT_TIME_BACK",
        // The quests of the day begin anew, all but the log-in.
        "Quest_(Value_Key|Collect_Index|Check_Collect_Index)_?[1-9]", "TotalGemSpend", "TimeDailyQuest") + ")$");

    static string Backup()
    {
        var record = new DataStruct();
        record.GetDatas();
        return JsonParse.ToJson(record);
    }

    static void Restore(string json) => JsonParse.FromJson<DataStruct>(json)!.ReplaceDatas();

    static string[] Profile(IEnumerable<string> keys) => [.. keys.Select(key => $"{key}={Store.Find(key)}")];

    [Fact]
    public void A_profile_that_was_played_far_comes_back_key_for_key()
    {
        var person = new Person("stage99");
        using var service = new TestService();
        foreach (var board in BoardList.All.Where(board => board.Scene == LoadingManager.Scene.Home))
            person.Open(board.Id);
        Board_ShopGems.TakeFreeGems();
        Shop_Gifts.Take();
        KeyBoxes.OpenFree(0);
        Board_BattlePass.Collect(0, Board_BattlePass.Free);
        Player_Device_Saved_Datas.SetPlayerDevices(10010, [2, -1, -1, -1]);
        Store.Set("A key of a later version", 0.25f);
        Assert.Null(Launch.Begin(new RunOptions { Stage = 99, Pilot = true, Invincible = true }));
        Assert.True(person.Host.RunUntil(() => Launch.Reached("results"), 60_000));
        Input.Driver = null;
        Assert.True(Stage_Datas.GetStarStageMaster(99, 0) > 0);

        service.Attach();
        // The upload needs an account, and SetupDataUser fills in the user id under which the
        // record is looked up below.
        TestService.SignIn(person.Host);
        CloudBackup.SetupDataUser();
        var (id, key) = (DataUser.userID, ServiceManager.AccountKey!);
        CloudBackup.Upload(made => Assert.NotNull(made.Version));
        // Keys and values are noted before further frames pass. Only these keys are compared
        // later, so a lost one shows as a difference, while one that only the fresh profile has
        // does not.
        var keys = Store.Keys.Where(key => !notCarried.IsMatch(key)).Order().ToArray();
        var played = Profile(keys);
        person.Wait(2);
        // The account key alone signs in elsewhere, so the stored record must not contain it.
        Assert.DoesNotContain(key, service.Operator.Get("BackupDatas/" + id).Json!);

        person = new Person("fresh");
        service.Attach();
        ServiceManager.SignInWithKey(key, _ =>
        {
            CloudBackup.SetupDataUser();
            CloudBackup.Find(found => Assert.True(CloudBackup.Restore(found)));
        });
        // If a callback did not run in these frames, its asserts would not count, but the fresh
        // profile would then fail the comparison below.
        person.Wait(5);
        Assert.Equal(played, Profile(keys));
        Assert.Equal(0, Log.ErrorCount + Log.WarningCount);
    }

    [Fact]
    public void What_was_never_saved_comes_back_as_the_game_showed_it()
    {
        _ = new Person("fresh");
        var backup = Backup();
        _ = new Person("everything");
        AudioManager.VolumeMusic = 0.2f;
        KeyBoxes.OpenFree(0);
        Stage_Datas.SetItemSelected(1, true);
        // The record of a fresh profile replaces a full one. Values must fall back to what a fresh
        // game shows, such as the volume from 0.2 to 1.
        Restore(backup);
        Assert.Equal((600, 0, 1f, 0d), (GameDatas.Gems, GameDatas.StarCount, AudioManager.VolumeMusic, KeyBoxes.FreeIn(0)));
        Assert.Equal((false, false, 3), (Player_Saved_Datas.IsPlayerUnlocked(10003), Stage_Datas.IsItemSelected(1), Device_Saved_Data.GetAllDevices().Count));
    }

    [Fact]
    public void A_restore_takes_back_what_was_won_since_and_leaves_this_computer_its_options()
    {
        _ = new Person();
        new ConfigStruct().ReplaceDatas();
        // Puts a graphics level of 0 into the record, to prove that a restore ignores it: the 3
        // set below must stay. The replacement finds its place only while the JSON is written
        // without spaces there.
        var backup = Backup().Replace("\"KeyInt\":{", "\"KeyInt\":{\"GraphicsLevel\":0,");
        Assert.DoesNotContain(DataPrefs.GetDictionaryKeyIntGameConfig().Keys, backup.Contains);
        Board_BattlePass.TotalKillsCount = 700;
        (GameDatas.GraphicsLevel, GameDatas.TypeControl) = (3, 2);
        Restore(backup);
        Assert.Equal((0, 3, 2), (Board_BattlePass.TotalKillsCount, GameDatas.GraphicsLevel, GameDatas.TypeControl));
    }

    [Fact]
    public void An_older_record_changes_only_the_keys_it_has()
    {
        _ = new Person();
        Restore("""{"ResourceDatas":{"Gems":5},"KeyInt":null,"VersionProfile":"long ago"}""");
        Assert.Equal((5, 12000, 12, "long ago"), (GameDatas.Gems, GameDatas.Coins, Stage_Datas.StageTarget, DataUser.dataVersion));
    }
}
