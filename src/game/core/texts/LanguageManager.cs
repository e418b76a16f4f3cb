using System.Text.Json;

namespace Quorvane.Core;

/// <summary>All texts by key, in the language of the player; what a language lacks is English.</summary>
public static class LanguageManager
{
    const Language defaultLanguage = Language.English;

    static readonly Dictionary<Language, Dictionary<string, string>> allLanguageAssets = [];
    static readonly HashSet<string> missing = [];
    static Dictionary<string, string>? languageAssets;

    /// <summary>Runs whenever the language is set, also to the same one.</summary>
    public static event Action? onChangeLanguage;

    /// <summary>The language of the player; that of the computer until one is chosen.</summary>
    public static Language language
    {
        get => (Language)Store.GetInt("Language", (int)OfComputer());
        set
        {
            languageAssets = Table(value);
            onChangeLanguage?.Invoke();
            Store.Set("Language", (int)value);
        }
    }

    /// <summary>Whether a language has texts of its own.</summary>
    public static bool IsOffered(Language language) => Assets.Text(File(language)) is not null;

    public static string GetText(string key)
    {
        if (languageAssets is null)
            language = language;
        if ((Find(languageAssets!, key) ?? Find(Table(defaultLanguage), key)) is { } text)
            return text;
        if (missing.Add(key))
            Log.Warning($"No text for {key}");
        return key;
    }

    /// <summary>Gives a language texts that are in no file; what they lack is English.</summary>
    public static void SetTable(Language language, Dictionary<string, string> texts) => allLanguageAssets[language] = texts;

    static string? Find(Dictionary<string, string> table, string key) =>
        table.TryGetValue(key, out var text) && text != "" ? text : null;

    static Dictionary<string, string> Table(Language language)
    {
        if (allLanguageAssets.TryGetValue(language, out var table))
            return table;
        var file = Assets.Text(File(language));
        if (file is not null)
            table = JsonSerializer.Deserialize<Dictionary<string, string>>(file);
        return allLanguageAssets[language] = table ?? (language == defaultLanguage ? [] : Table(defaultLanguage));
    }

    static string File(Language language) => $"languages/{language}.json";

    static Language OfComputer() =>
        Enum.TryParse<Language>(App.Language, out var language) && Enum.IsDefined(language) ? language : defaultLanguage;

    [ProcessReset]
    static void ResetStatics()
    {
        allLanguageAssets.Clear();
        missing.Clear();
        languageAssets = null;
        onChangeLanguage = null;
    }
}
