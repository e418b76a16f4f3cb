using System.Globalization;
using System.Linq;
using System.Text;

namespace Quorvane.Core;

/// <summary>Names and messages that other people wrote.</summary>
public static class ForeignText
{
    const int FirstEmoji = 10, LastEmoji = 15;

    /// <summary>No language puts more on one letter, and more would stack far out of the line.</summary>
    const int MostMarks = 3;

    /// <summary>One line of at most so many characters, in which no tag but the emoji means anything. Give it to <see cref="Label.Text"/>.</summary>
    /// <param name="ending">Follows a text that was cut.</param>
    public static string Safe(string? text, int maxLength, string ending = "") =>
        Markup.Escape(Line(text, maxLength), FirstEmoji, LastEmoji) + (text?.Length > maxLength ? ending : "");

    /// <summary>Shows it on a label that doesn't wrap, cut to a width.</summary>
    public static void ShowCut(this Label label, string? text, int maxLength, float width)
    {
        do
            label.Text = Safe(text, maxLength, "…");
        while (label.PreferredWidth > width && --maxLength > 0);
    }

    /// <summary>The same line with its tags as they are, for sending or editing.</summary>
    public static string Line(string? text, int maxLength)
    {
        while (!Scripts.MayPart(text, maxLength))
            maxLength--;
        var (line, marks) = (new StringBuilder(), 0);
        foreach (var letter in (text ?? "").Take(maxLength))
        {
            // Joiners and their like take no room, so the marks after them stay on the same letter.
            var kind = char.GetUnicodeCategory(letter);
            if (kind is not (UnicodeCategory.NonSpacingMark or UnicodeCategory.Format))
                marks = 0;
            if (kind != UnicodeCategory.NonSpacingMark || ++marks <= MostMarks)
                line.Append(char.IsControl(letter) ? ' ' : char.IsSurrogate(letter) ? '?' : letter);
        }
        return line.ToString();
    }
}
