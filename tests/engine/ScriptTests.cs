/*
 * Checks how Label lays out Arabic, Thai and mixed text, and how ForeignText.Line trims foreign
 * names. Layout is judged by the glyph pictures sorted by their x position, or by caret positions
 * and preferred sizes, so no expected image is needed. Most of these tests need fonts from the
 * machine and are skipped where one is missing.
 */
using System.Linq;

namespace Quorvane.Tests;

/// <summary>A test that needs the fonts for Arabic and Thai, which the build takes from the machine.</summary>
public sealed class WithScriptsTheoryAttribute : TheoryAttribute
{
    /// <summary>
    /// xUnit reports a theory whose Skip is set as skipped, so a machine without the fonts does not
    /// fail the run.
    /// </summary>
    public WithScriptsTheoryAttribute()
    {
        if (Quorvane.AssetBuilder.Glyphs.ScriptFont.All.Any(script => script.FindFile() == null))
            Skip = "This machine has no fonts for Arabic and Thai";
    }
}

[Collection("Host")]
public class ScriptTests
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so every case has its own host and
    /// label.
    /// </summary>
    readonly Host host = new(new HostOptions());
    readonly Label label;

    public ScriptTests()
    {
        new SceneObject("camera").Add<Camera>();
        label = new SceneObject("label").Add<Label>();
    }

    /// <summary>The pictures of a text's glyphs, line by line from the left.</summary>
    Vector4[] Seen(string text)
    {
        label.Text = text;
        // Sorts by the middle of each quad and keeps only its place on the glyph page. Two results
        // are equal when the same pictures stand in the same order, whatever the distances between
        // them.
        return [.. host.Draw().Quads.ToArray().OrderBy(quad => quad.Corner.X + quad.Across.X / 2).Select(quad => quad.OnPage)];
    }

    /// <summary>
    /// The expected pieces are drawn one by one and joined from the left. In the second row the
    /// numbers change places as 25, 10, while the digits inside each keep their order. Spaces have
    /// no picture, so "MANTA2" matches "MANTA 2".
    /// </summary>
    [WithScriptsTheory]
    [InlineData("د ر", "ر", "د")]
    [InlineData("د 10 25 ر", "ر", "25", "10", "د")]
    [InlineData("د <color=red>+1.5</color>% 3/8", "3/8", "+1.5%", "د")]
    [InlineData("د MANTA 2 (ر)", "(", "ر", ")", "MANTA2", "د")]
    [InlineData("د Mk (b)", "Mk(b)", "د")]
    [InlineData("Bo: د ر, ok", "Bo:", "ر", "د", ",ok")]
    [InlineData("د 5<sprite=0>", "5<sprite=0>", "د")]
    public void Arabic_runs_to_the_left_and_numbers_icons_and_latin_names_keep_their_order(string text, params string[] fromTheLeft) =>
        Assert.Equal(fromTheLeft.SelectMany(Seen).ToArray(), Seen(text));

    [WithScriptsTheory]
    [InlineData("د\n.NET")]
    public void A_latin_line_of_an_arabic_text_keeps_its_signs_in_place(string text)
    {
        label.Text = text;
        // Index 2 is the dot and index 3 the N, so these carets stand before and after the N,
        // which has to run to the right.
        Assert.True(label.CaretAt(3).X < label.CaretAt(4).X);
    }

    /// <summary>
    /// Except also drops duplicates, so a count of three means that the joined letters differ from
    /// the lone form and from each other.
    /// </summary>
    [WithScriptsTheory]
    [InlineData("ه", "ههه")]
    public void Arabic_letters_take_the_form_of_their_place(string alone, string joined) =>
        Assert.Equal(3, Seen(joined).Except(Seen(alone)).Count());

    [WithScriptsTheory]
    [InlineData("เก็บ", "\u200B", "เหรียญ")]
    [InlineData("السفينة", " ", "الجديدة")]
    public void Lines_break_between_words(string first, string gap, string second)
    {
        var widest = Math.Max(Width(first), Width(second));
        // Measured while the label still holds the second word alone, so this is the height of one
        // line.
        var height = label.PreferredHeight;
        // Width leaves the joined text on the label, and that text is what the next checks
        // measure. At nine tenths of its width it has to break.
        label.WrapWidth = Width(first + gap + second) * 0.9f;
        Assert.Equal(widest, label.PreferredWidth, 3);
        Assert.InRange(label.PreferredHeight / height, 2, 2.3f);

        float Width(string text)
        {
            label.Text = text;
            return label.PreferredWidth;
        }
    }

    [WithScriptsTheory]
    [InlineData("กกกกกกกกเก")]
    [InlineData("กกกกกกกกกา")]
    public void A_thai_vowel_goes_to_the_next_line_with_its_consonant(string text)
    {
        label.Text = text;
        label.WrapWidth = label.PreferredWidth * 0.79f;
        // Caret 8 is on the upper line and caret 9 on the lower, so the break falls before the
        // ninth character: the vowel written ahead of its consonant in the first text, the
        // consonant ahead of its vowel in the second.
        Assert.True(label.CaretAt(8).Y > 0 && label.CaretAt(9).Y < 0);
    }

    [WithScriptsTheory]
    [InlineData("a b ", "++++")]
    [InlineData("سم ب ", "-----")]
    [InlineData("د 12 ر", "---+--")]
    [InlineData("ที่นี่", "+00+00")]
    public void The_caret_follows_the_direction_of_the_letters(string text, string steps)
    {
        label.Text = text;
        // The sign of each caret step, plus one, picks a character: minus for left, 0 for no move,
        // plus for right. In the row with 12 the caret jumps left into the number, goes right over
        // the 2, then left again past the number. Thai marks above a letter give 0.
        var seen = Enumerable.Range(0, text.Length).Select(at => "-0+"[Math.Sign(label.CaretAt(at + 1).X - label.CaretAt(at).X) + 1]);
        Assert.Equal(steps, string.Concat(seen));
    }

    [WithScriptsTheory]
    [InlineData("ههه ههه", 2)]
    public void A_typed_out_text_has_its_last_places_and_forms_from_the_start(string text, int shown)
    {
        var whole = Seen(text);
        label.Shown = shown;
        // The first two letters stand furthest right, so they must equal the last two pictures of
        // the whole text, in the joined forms they have there.
        Assert.Equal(whole[^shown..], Seen(text));
        // Setting the same text again kept Shown at 2, whereas a different text is shown in full.
        Assert.Equal(3, Seen("abc").Length);
    }

    /// <summary>
    /// The name has eight characters. A cut at 5 would leave a leading vowel without its consonant
    /// and one at 6 would drop the tone mark of the last letter kept, so both fall back to four
    /// characters.
    /// </summary>
    [Theory]
    [InlineData("น้องเก่ง", 5, "น้อง")]
    [InlineData("น้องเก่ง", 6, "น้อง")]
    [InlineData("น้องเก่ง", 7, "น้องเก่")]
    public void A_name_is_not_cut_inside_a_letter(string name, int length, string left) =>
        Assert.Equal(left, Quorvane.Core.ForeignText.Line(name, length));

    /// <summary>
    /// Three marks in a row are kept on a letter and further ones dropped. A joiner stays but does
    /// not restart the count, as the second row shows. A null means that the text comes back
    /// unchanged.
    /// </summary>
    [Theory]
    [InlineData("ก\u0E49\u0E49\u0E49\u0E49\u0E49\u0E49ข\u0E49", "ก\u0E49\u0E49\u0E49ข\u0E49")]
    [InlineData("ก\u0E49\u0E49\u200D\u0E49\u0E49\u200D\u0E49", "ก\u0E49\u0E49\u200D\u0E49\u200D")]
    [InlineData("ที่นี่มีผู้ใหญ่", null)]
    [InlineData("مُحَمَّدٌ الرَّحْمَٰن", null)]
    [InlineData("Nguye\u0302\u0303n Vie\u0323\u0302t", null)]
    public void A_foreign_letter_keeps_only_the_marks_that_a_language_needs(string written, string? left) =>
        Assert.Equal(left ?? written, Quorvane.Core.ForeignText.Line(written, 80));

    [Fact]
    public void A_letter_that_no_font_has_is_one_box()
    {
        var box = Assert.Single(Seen("漢"));
        // The emoji is two chars in the string but gives one box, and the second box is for the
        // other character.
        Assert.Equal([box, box], Seen("😀\u06FF"));
        Assert.NotEqual(box, Seen("?")[0]);
    }
}
