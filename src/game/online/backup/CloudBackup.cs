using System.Text;
using Quorvane.Core;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>The backup of the signed-in player in the online database. Nothing here changes the profile but <see cref="Restore"/>.</summary>
public static class CloudBackup
{
    /// <summary>What a search has found: a record, or the notice that says why there is none.</summary>
    public readonly record struct Found(DataStruct? Record, string Problem = "", bool IsLegacy = false);

    /// <summary>The version of a backup that was made, or null when it has failed.</summary>
    public readonly record struct Made(string? Version, bool IsTooLarge = false);

    public const string NoData = "No data!";

    const string LoadFailed = "Failed to load!";

    static string Path => "BackupDatas/" + DataUser.userID;

    /// <summary>Where older games kept it. It counts only while there is no newer one.</summary>
    static string LegacyPath => "Backup/" + DataUser.userID;

    /// <summary>Notes in the profile who is signed in. The last backup of another account says nothing about this one.</summary>
    public static void SetupDataUser()
    {
        if (DataUser.userID != ServiceManager.user.id)
            DataUser.dataVersion = "";
        (DataUser.userID, DataUser.userName) = (ServiceManager.user.id, ServiceManager.user.userName);
        Store.Set(Board_Profile.WasSignedInKey, 1);
    }

    public static void Upload(Action<Made> done)
    {
        var record = new DataStruct();
        record.GetDatas();
        var json = JsonParse.ToJson(record);
        if (Encoding.UTF8.GetByteCount(json) > Lengths.Backup)
            done(new Made(null, IsTooLarge: true));
        else
            FirebaseDatabaseManager.Instance.UploadDatabase(Path, json, isDone => done(new Made(isDone ? record.VersionProfile : null)));
    }

    /// <summary>Answers the version of the stored backup: empty when there is none, null when the read has failed.</summary>
    public static void FindVersion(Action<string?> done) => FirebaseDatabaseManager.Instance.DownloadDatabse(Path + "/VersionProfile", snapshot =>
    {
        if (snapshot is { HasValue: false })
            Read(LegacyPath, found => done(found.Problem == NoData ? "" : found.Record?.VersionProfile));
        else
            done(snapshot?.Read<string>());
    });

    public static void Find(Action<Found> done) => Read(Path, found =>
    {
        if (found.Problem == NoData)
            Read(LegacyPath, older => done(older with { IsLegacy = true }));
        else
            done(found);
    });

    /// <summary>Makes what was found the profile; false when nothing was. The caller then begins its scene anew.</summary>
    public static bool Restore(Found found)
    {
        if (found.Record is not { } record)
            return false;
        record.ReplaceDatas();
        if (found.IsLegacy)
            FirebaseDatabaseManager.Instance.DeleteDatabse(LegacyPath);
        return true;
    }

    static void Read(string path, Action<Found> done) => FirebaseDatabaseManager.Instance.DownloadDatabse(path, snapshot =>
        done(snapshot?.Read<DataStruct>() is { IsSound: true } record ? new Found(record)
            : new Found(null, snapshot is { HasValue: false } ? NoData : LoadFailed)));
}
