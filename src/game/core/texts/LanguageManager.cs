using System.Linq;
using System.Text.Json;

namespace Quorvane.Core;

/// <summary>All texts by key, in the language of the player; what a language lacks is English.</summary>
public static class LanguageManager
{
    const Language defaultLanguage = Language.English;
    const string KeyStart = "txt_";

    static readonly Dictionary<Language, Dictionary<string, string>> allLanguageAssets = [];
    static readonly HashSet<string> missing = [];
    static Dictionary<string, string>? languageAssets;
    static Language? ofThisRun;

    /// <summary>Runs whenever the language is set, also to the same one.</summary>
    public static event Action? onChangeLanguage;

    /// <summary>The language of the player; that of the computer until one is chosen.</summary>
    public static Language language
    {
        get => ofThisRun ?? (Language)Store.GetInt("Language", (int)Languages.OfCode(App.Language));
        set
        {
            ofThisRun = null;
            Use(value);
            Store.Set("Language", (int)value);
        }
    }

    static Dictionary<string, string> languageAssetsDefault => Table(defaultLanguage);

    /// <summary>Whether a language has texts of its own, and the game the letters for them.</summary>
    public static bool IsOffered(Language language) =>
        Languages.Find(language) is { } known && Fonts.Has(known.Script) && Assets.Text(File(language)) is not null;

    /// <summary>Speaks a language until the program ends or the player chooses one; the saved choice stays.</summary>
    public static void UseForThisRun(Language language) => Use((ofThisRun = language).Value);

    public static string GetText(string key)
    {
        if (languageAssets is null)
            language = language;
        if ((Find(languageAssets!, key) ?? Find(languageAssetsDefault, key)) is { } text)
            return text;
        if (missing.Add(key))
            Log.Warning($"No text for {key}");
        return key;
    }

    /// <summary>The text with values in its places; a value may be a key too. A text with a wrong place is returned as it is.</summary>
    public static string GetText(string key, params object[] values)
    {
        var text = GetText(key);
        if (values.Length == 0)
            return text;
        try
        {
            return string.Format(WordForms.Shared, text, [.. values.Select(value => value is string word && IsKey(word) ? GetText(word) : value)]);
        }
        catch (FormatException)
        {
            return text;
        }
    }

    public static bool IsKey(string text) => text.StartsWith(KeyStart, StringComparison.Ordinal);

    static void Use(Language language)
    {
        languageAssets = Table(language);
        ReadingOrder.PrefersRightToLeft = Languages.Find(language)?.Script == Script.Arabic && languageAssets != languageAssetsDefault;
        onChangeLanguage?.Invoke();
    }

    static string? Find(Dictionary<string, string> table, string key) =>
        table.TryGetValue(key, out var text) && !string.IsNullOrEmpty(text) ? text : null;

    static Dictionary<string, string> Table(Language language)
    {
        if (allLanguageAssets.TryGetValue(language, out var table))
            return table;
        try
        {
            table = IsOffered(language) ? JsonSerializer.Deserialize<Dictionary<string, string>>(Assets.Text(File(language))!) : null;
        }
        catch (JsonException e)
        {
            Log.Warning($"{File(language)} is no table of texts (line {e.LineNumber + 1}), so the game speaks English");
        }
        return allLanguageAssets[language] = table ?? (language == defaultLanguage ? [] : languageAssetsDefault);
    }

    static string File(Language language) => $"languages/{language}.json";

    [ProcessReset]
    static void ResetStatics()
    {
        allLanguageAssets.Clear();
        missing.Clear();
        (languageAssets, ofThisRun) = (null, null);
        onChangeLanguage = null;
    }
}
