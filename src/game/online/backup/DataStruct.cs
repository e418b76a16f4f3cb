using System.Globalization;
using System.Linq;
using System.Text.Json.Serialization;
using Quorvane.Core;
using Quorvane.Data;
using Quorvane.Rewards;
using Quorvane.Stage;

namespace Quorvane.Online;

/// <summary>A backup: the saved keys of a profile, by group and type.</summary>
public sealed class DataStruct
{
    /// <summary>
    /// In <see cref="KeyInt"/>, says that the record has every key of its profile: what it lacks was not won yet, and a restore takes it back.
    /// Without it, keys that a record lacks stay as they are.
    /// </summary>
    const string IsWholeKey = "BackupIsWhole";

    public Dictionary<string, int> ResourceDatas { get; set => field = value ?? []; } = [];
    public Dictionary<string, int> PlayerDatas { get; set => field = value ?? []; } = [];
    public Dictionary<string, int> KeyInt { get; set => field = value ?? []; } = [];
    public Dictionary<string, float> KeyFloat { get; set => field = value ?? []; } = [];
    public Dictionary<string, string> KeyString { get; set => field = value ?? []; } = [];

    /// <summary>Of the game that made the backup.</summary>
    public string? Version { get; set; }

    /// <summary>When it was made, as the player sees it.</summary>
    public string? VersionProfile { get; set; }

    /// <summary>Whether a record from outside holds something, and all of it can be written.</summary>
    [JsonIgnore]
    public bool IsSound => Keys.Any() && KeyFloat.Values.All(float.IsFinite) && KeyString.Values.All(text => text != null)
        && !Numbers.Any(one => KeyFloat.ContainsKey(one.Key) || KeyString.ContainsKey(one.Key)) && !KeyFloat.Keys.Any(KeyString.ContainsKey);

    IEnumerable<KeyValuePair<string, int>> Numbers => ResourceDatas.Concat(PlayerDatas).Concat(KeyInt);
    IEnumerable<string> Keys => Numbers.Select(one => one.Key).Concat(KeyFloat.Keys).Concat(KeyString.Keys);

    /// <summary>Fills the record from the profile.</summary>
    public void GetDatas()
    {
        ResourceDatas = Saved(DataPrefs.GetDictionaryKeyIntResourceDatas(), Store.GetInt);
        PlayerDatas = Saved(DataPrefs.GetDictionaryKeyIntPlayerDatas(), Store.GetInt);
        KeyInt = Saved(DataPrefs.GetDictionaryKeyInt(), Store.GetInt);
        KeyFloat = Saved(DataPrefs.GetDictionaryKeyFloat(), Store.GetFloat);
        KeyString = Saved(DataPrefs.GetDictionaryKeyString(), Store.GetString);
        (Version, VersionProfile) = (App.Version, App.Now.ToString(CultureInfo.CurrentCulture));

        foreach (var key in CarriedKeys().Except(Keys).Order(StringComparer.Ordinal).ToArray())
            switch (Store.Find(key))
            {
                case int number: KeyInt[key] = number; break;
                case float share: KeyFloat[key] = share; break;
                case string text: KeyString[key] = text; break;
            }
        KeyInt[IsWholeKey] = 1;
    }

    /// <summary>Makes a sound record the profile. All is written within one frame, and so is saved together or not at all.</summary>
    public void ReplaceDatas()
    {
        if (KeyInt.GetValueOrDefault(IsWholeKey) == 1)
            foreach (var key in CarriedKeys().Where(MayChange).ToArray())
                Store.Delete(key);
        DataUser.dataVersion = VersionProfile ?? "";
        foreach (var (key, number) in Numbers.Where(one => MayChange(one.Key)))
            Store.Set(key, number);
        foreach (var (key, share) in KeyFloat.Where(one => MayChange(one.Key)))
            Store.Set(key, share);
        foreach (var (key, text) in KeyString.Where(one => MayChange(one.Key)))
            if (text == DataPrefs.NoTime)
                Store.Delete(key);
            else
                Store.Set(key, text);
        RefreshDatas();
        Store.Flush();
    }

    static IEnumerable<string> CarriedKeys() => Store.Keys.Where(key => !DataPrefs.IsLocal(key));

    // A prize stays claimed, also for a backup from before the claim.
    static bool MayChange(string key) =>
        key != IsWholeKey && !DataPrefs.IsLocal(key) && !(key.StartsWith(BoardRewardSurvival.ClaimedStem, StringComparison.Ordinal) && Store.Has(key));

    static Dictionary<string, T> Saved<T>(Dictionary<string, T> defaults, Func<string, T, T> read) =>
        defaults.ToDictionary(one => one.Key, one => read(one.Key, one.Value));

    static void RefreshDatas()
    {
        GameDatas.RefreshDatas();
        Board_Quest.ResetDailyQuest(false);
        Device_Saved_Data.RefreshDatas();
        LanguageManager.language = (Language)Store.GetInt("Language", (int)LanguageManager.language);

        // The next home scene would open the lobby of the last run, which the restored profile may not have reached.
        GameMode.playMode = PlayMode.Normal;
    }
}
