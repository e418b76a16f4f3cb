using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>Who was signed in last, as the profile remembers it; empty texts for nobody.</summary>
public static class DataUser
{
    internal const string NameKey = "PlayerName";

    public static string userID { get => PlayerPreferences.GetString("UserID"); set => PlayerPreferences.SetString("UserID", value); }
    public static string userName { get => PlayerPreferences.GetString(NameKey); set => PlayerPreferences.SetString(NameKey, value); }

    /// <summary>The version text of the last backup that was made or restored.</summary>
    public static string dataVersion { get => PlayerPreferences.GetString("VersionProfile"); set => PlayerPreferences.SetString("VersionProfile", value); }
}
