using System.Globalization;

namespace Quorvane.Core;

/// <summary>Writes values into texts, and the form of a word that a number asks for: "{0:# day|# days}", where # is the number.</summary>
public sealed class WordForms : IFormatProvider, ICustomFormatter
{
    public static readonly WordForms Shared = new();

    /// <summary>Which of a language's forms a number takes, counted from 0.</summary>
    public static int FormOf(Language language, int number)
    {
        var (ten, hundred) = (number % 10, number % 100);
        return language switch
        {
            Language.Vietnamese or Language.Thai or Language.Indonesian => 0,
            Language.French => number < 2 ? 0 : 1,
            Language.Russian => ten == 1 && hundred != 11 ? 0 : ten is >= 2 and <= 4 && hundred is < 12 or > 14 ? 1 : 2,
            Language.Romanian => number == 1 ? 0 : number == 0 || hundred is >= 1 and <= 19 ? 1 : 2,
            Language.Arabic => number is 1 or 2 ? number - 1 : hundred is >= 3 and <= 10 ? 2 : 3,
            _ => number == 1 ? 0 : 1,
        };
    }

    public object? GetFormat(Type? formatType) => formatType == typeof(ICustomFormatter) ? this : null;

    public string Format(string? format, object? arg, IFormatProvider? formatProvider)
    {
        if (arg is not int number || format?.Split('|') is not { Length: > 1 } forms)
            return arg is IFormattable value ? value.ToString(format, CultureInfo.InvariantCulture) : arg?.ToString() ?? "";
        return forms[Math.Min(FormOf(LanguageManager.language, number), forms.Length - 1)].Replace("#", $"{number}");
    }
}
