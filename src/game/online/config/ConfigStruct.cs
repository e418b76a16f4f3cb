namespace Quorvane.Online;

/// <summary>The remote configuration as the database holds it.</summary>
public sealed class ConfigStruct
{
    const string BackupKey = "BackupAvailable", RestoreKey = "RestoreAvaiable", LatestKey = "LastestVersionCode";
    const string RequiredKey = "AllVersionsAreRequiredToUpdate", RemindedKey = "AllVersionsAreRemindedToUpdate";

    internal static readonly string[] SavedKeys = [BackupKey, RestoreKey, LatestKey, RequiredKey, RemindedKey];

    /// <summary>Only 1 opens the button.</summary>
    public int BackupAvailable, RestoreAvailable;
    public int LastestVersionCode;

    /// <summary>Version codes with "," between them; -1 stands for all.</summary>
    public string? AllVersionsAreRequiredToUpdate, AllVersionsAreRemindedToUpdate;

    /// <summary>The values that a maintainer publishes when nothing else is wanted.</summary>
    public void SetupDatas() =>
        (BackupAvailable, RestoreAvailable, LastestVersionCode, AllVersionsAreRequiredToUpdate, AllVersionsAreRemindedToUpdate) = (1, 1, 20, "", "-1");

    /// <summary>Makes this the configuration of the process. The saved copies are never read: each process asks again.</summary>
    public void ReplaceDatas()
    {
        Store.Set(BackupKey, BackupAvailable);
        Store.Set(RestoreKey, RestoreAvailable);
        Store.Set(LatestKey, GameConfig.lastestVersionCode = LastestVersionCode);
        Store.Set(RequiredKey, GameConfig.allVersionsAreRequiredToUpdate = AllVersionsAreRequiredToUpdate ?? "");
        Store.Set(RemindedKey, GameConfig.allVersionsAreRemindedToUpdate = AllVersionsAreRemindedToUpdate ?? "");
        (GameConfig.isEmpty, GameConfig.backupAvailable, GameConfig.restoreAvailable) = (false, BackupAvailable == 1, RestoreAvailable == 1);
    }
}
