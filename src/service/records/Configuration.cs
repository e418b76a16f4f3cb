namespace Quorvane.Service;

/// <summary>The remote configuration.</summary>
sealed record Configuration(
    int BackupAvailable, int RestoreAvailable, int LastestVersionCode, string? AllVersionsAreRequiredToUpdate, string? AllVersionsAreRemindedToUpdate) : IShape
{
    const int LongestList = 1024;

    /// <summary>Backup and restore are on, and nobody is asked to update.</summary>
    public static readonly Configuration First = new(1, 1, 0, "", "");

    public bool IsSound() => Shapes.Fits(AllVersionsAreRequiredToUpdate, LongestList) && Shapes.Fits(AllVersionsAreRemindedToUpdate, LongestList);
}
