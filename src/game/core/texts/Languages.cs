namespace Quorvane.Core;

/// <summary>What is known of each language, in the order in which the player sees them.</summary>
public static class Languages
{
    /// <param name="Code">How systems begin its name, as in "fr_FR".</param>
    /// <param name="OwnName">What it calls itself.</param>
    public sealed record ItemLanguage(Language Language, string Code, string OwnName, Script Script = Script.Plain);

    public static readonly ItemLanguage[] All =
    [
        new(Language.English, "en", "English"),
        new(Language.Spanish, "es", "Español"),
        new(Language.French, "fr", "Français"),
        new(Language.Portuguese, "pt", "Português"),
        new(Language.Italian, "it", "Italiano"),
        new(Language.Romanian, "ro", "Română"),
        new(Language.Russian, "ru", "Русский"),
        new(Language.Indonesian, "id", "Indonesia"),
        new(Language.Vietnamese, "vi", "Tiếng Việt"),
        new(Language.Thai, "th", "ไทย", Script.Thai),
        new(Language.Arabic, "ar", "العربية", Script.Arabic),
    ];

    /// <summary>The English names of others that computers speak.</summary>
    static readonly Dictionary<string, string> others = new(StringComparer.OrdinalIgnoreCase)
    {
        ["C"] = "English", ["bg"] = "Bulgarian", ["ca"] = "Catalan", ["cs"] = "Czech", ["da"] = "Danish", ["de"] = "German", ["el"] = "Greek",
        ["et"] = "Estonian", ["fa"] = "Persian", ["fi"] = "Finnish", ["he"] = "Hebrew", ["hi"] = "Hindi", ["hr"] = "Croatian", ["hu"] = "Hungarian",
        ["ja"] = "Japanese", ["ko"] = "Korean", ["lt"] = "Lithuanian", ["lv"] = "Latvian", ["ms"] = "Malay", ["nb"] = "Norwegian", ["nl"] = "Dutch",
        ["pl"] = "Polish", ["sk"] = "Slovak", ["sl"] = "Slovenian", ["sr"] = "Serbian", ["sv"] = "Swedish", ["tr"] = "Turkish", ["uk"] = "Ukrainian",
        ["zh"] = "Chinese",
    };

    public static ItemLanguage? Find(Language language) => Array.Find(All, one => one.Language == language);

    /// <summary>The language of a name such as "fr_FR.UTF-8" or "pt-BR"; English for all that the game doesn't speak.</summary>
    public static Language OfCode(string code) => FindCode(code)?.Language ?? Language.English;

    /// <summary>What English calls the language of such a name; the name itself if that isn't known.</summary>
    public static string NameOf(string code) => FindCode(code)?.Language.ToString() ?? others.GetValueOrDefault(Begin(code), code);

    static ItemLanguage? FindCode(string code) => Array.Find(All, one => one.Code.Equals(Begin(code), StringComparison.OrdinalIgnoreCase));
    static string Begin(string code) => code.Split('_', '-', '.', '@')[0];
}
