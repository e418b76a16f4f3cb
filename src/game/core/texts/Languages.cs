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

    public static ItemLanguage? Find(Language language) => Array.Find(All, one => one.Language == language);

    /// <summary>The language of a name such as "fr_FR.UTF-8" or "pt-BR"; English for all that the game doesn't speak.</summary>
    public static Language OfCode(string code) =>
        Array.Find(All, one => code.Split('_', '-', '.', '@')[0].Equals(one.Code, StringComparison.OrdinalIgnoreCase))?.Language ?? Language.English;
}
