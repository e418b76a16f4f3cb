using System.Globalization;
using System.Linq;
using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>What the server has told this process: whether backup and restore are open, and which versions should update.</summary>
public static class GameConfig
{
    public const int versionCode = 39;

    const string Path = "GameConfig";
    const int EveryVersion = -1;

    /// <summary>No configuration has arrived yet.</summary>
    public static bool isEmpty = true;
    public static bool backupAvailable, restoreAvailable;
    public static int lastestVersionCode;
    public static string allVersionsAreRequiredToUpdate = "", allVersionsAreRemindedToUpdate = "";

    public static bool MustUpdate => IsListedIn(allVersionsAreRequiredToUpdate);
    public static bool ShouldUpdate => IsListedIn(allVersionsAreRemindedToUpdate);

    /// <summary>Asks for the configuration and applies it. The callback hears the answer as it came: null when the read failed.</summary>
    public static void Download(Action<DbSnapshot?> done) => FirebaseDatabaseManager.Instance.DownloadDatabse(Path, snapshot =>
    {
        snapshot?.Read<ConfigStruct>()?.ReplaceDatas();
        done(snapshot);
    });

    /// <summary>Publishes a configuration, which only the administrator may.</summary>
    public static void SetGameConfig(ConfigStruct record, Action<bool> done) =>
        FirebaseDatabaseManager.Instance.UploadDatabase(Path, JsonParse.ToJson(record), isDone =>
        {
            Log.Message(isDone ? "SetGameConfig Success!" : "SetGameConfig Failed!");
            done(isDone);
        });

    static bool IsListedIn(string versions) => versionCode < lastestVersionCode
        && versions.Split(',').Any(entry => int.TryParse(entry, CultureInfo.InvariantCulture, out var code) && code is EveryVersion or versionCode);

    [ProcessReset]
    static void ResetStatics()
    {
        (isEmpty, backupAvailable, restoreAvailable, lastestVersionCode) = (true, false, false, 0);
        allVersionsAreRequiredToUpdate = allVersionsAreRemindedToUpdate = "";
    }
}
