using System.Globalization;

namespace Quorvane.Engine;

/// <summary>Ways of writing. Plain letters stand one beside the other; those of the others join and stack, and need a font of their own.</summary>
public enum Script { Plain, Arabic, Thai }

public static class Scripts
{
    // Thai signs that stand beside the consonant to which they belong.
    const string ThaiBefore = "เแโใไ", ThaiAfter = "ะาำๅๆฯ";

    public static Script Of(char letter) => letter switch
    {
        >= '\u0600' and <= '\u06FF' => Script.Arabic,
        >= '\u0E00' and <= '\u0E7F' => Script.Thai,
        _ => Script.Plain,
    };

    /// <summary>How many letters at the start of a text are shaped together: those of one script, with the joiners between them.</summary>
    internal static int WordLength(ReadOnlySpan<char> text)
    {
        var length = 1;
        while (length < text.Length && (Of(text[length]) == Of(text[0]) || text[length] is '\u200C' or '\u200D'))
            length++;
        return length;
    }

    /// <summary>Whether a text may be parted before a letter: not from its marks, nor a Thai vowel from its consonant.</summary>
    public static bool MayPart(ReadOnlySpan<char> text, int at) => at <= 0 || at >= text.Length
        || !(char.GetUnicodeCategory(text[at]) == UnicodeCategory.NonSpacingMark || ThaiAfter.Contains(text[at]) || ThaiBefore.Contains(text[at - 1]));

    internal static bool Holds(this ReadOnlySpan<char> text, Script script)
    {
        foreach (var letter in text)
            if (Of(letter) == script)
                return true;
        return false;
    }
}
