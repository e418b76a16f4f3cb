/*
 * Checks the language tables themselves and the way LanguageManager picks a language, fills in
 * values and chooses word forms. The table test reads the JSON straight from the assets and
 * measures each language against English, gathering its faults so that one run shows them
 * together. The other tests start a fresh host, set or save a language where they need one, and
 * then ask for texts. The last one works on a temporary content folder with tables of its own.
 */
using System.IO;
using System.Linq;
using System.Text.Json;
using System.Text.RegularExpressions;
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class LanguageTests
{
    /// <summary>
    /// Places and Tags also match a lone bracket, so a broken one shows up as a difference from
    /// English. Forms matches a number's place with word forms, such as {0:day|days}; its second
    /// group holds the forms.
    /// </summary>
    const string Places = @"\{[^{}]*\}|[{}]", Tags = "<[^<>]*>|[<>]", Forms = @"\{(\d+):([^{}]*\|[^{}]*)\}";

    public static TheoryData<Language> All => [.. Enum.GetValues<Language>()];

    static Dictionary<string, string> Table(Language language) =>
        JsonSerializer.Deserialize<Dictionary<string, string>>(Assets.Text($"languages/{language}.json")!)!;

    [Theory]
    [MemberData(nameof(All))]
    public void A_table_has_the_english_keys_places_and_tags_and_only_letters_that_can_be_shown(Language language)
    {
        _ = new Host(new HostOptions());
        var (english, table) = (Table(Language.English), Table(language));
        // FormOf counts from 0, so the highest form found among the numbers 0 to 199, plus one, is
        // how many forms each word needs.
        var formsOfLanguage = Enumerable.Range(0, 200).Max(number => WordForms.FormOf(language, number)) + 1;
        List<string> faults = [.. english.Keys.Except(table.Keys).Select(key => key + " is missing")];
        // The checks form a chain, so a key gets only its first fault here, while unshowable
        // letters are reported in addition. Places are sorted before comparing, since a
        // translation may reorder its values, but tags have to keep their order. Word forms are
        // first cut down to their plain place, as their wording differs by language.
        foreach (var (key, text) in table)
        {
            if (!english.TryGetValue(key, out var model))
                faults.Add(key + " is unknown");
            else if (string.IsNullOrWhiteSpace(text) && model != "")
                faults.Add(key + " is empty");
            else if (!Found(Regex.Replace(text, Forms, "{$1}"), Places).Order().SequenceEqual(Found(Regex.Replace(model, Forms, "{$1}"), Places).Order()))
                faults.Add(key + " has other places for values");
            else if (Regex.Matches(text, Forms).Any(forms => forms.Groups[2].Value.Split('|').Length != formsOfLanguage))
                faults.Add($"{key} doesn't give {formsOfLanguage} forms of its word");
            else if (!Found(text, Tags).SequenceEqual(Found(model, Tags)))
                faults.Add(key + " has other tags");
            else if (Regex.IsMatch(text, @"(.{8,})\s*\1"))
                faults.Add(key + " says something twice");
            faults.AddRange(text.Where(letter => !CanBeShown(letter)).Select(letter => $"{key} has U+{(int)letter:X4}"));
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        static IEnumerable<string> Found(string text, string pattern) => Regex.Matches(text, pattern).Select(match => match.Value);

        // Plain letters are not shaped, so an accent that stands by itself would miss its letter.
        static bool CanBeShown(char letter) =>
            letter is '\n' or '\u200B' || !Fonts.Has(Scripts.Of(letter)) || Fonts.Has(letter) && letter is not (>= '\u0300' and <= '\u036F');
    }

    /// <summary>
    /// The numbers are picked where the rules change: Russian 21 goes like 1 but 11 and 112 don't,
    /// Romanian needs "de" from 20 on and drops it at 101, Arabic has forms of its own for 1 and 2.
    /// </summary>
    [Theory]
    [InlineData(Language.English, "Log in for", "1 day", "2 days", "21 days")]
    [InlineData(Language.Russian, "Вход:", "1 день", "2 дня", "5 дней", "11 дней", "21 день", "112 дней")]
    [InlineData(Language.Romanian, "Intră în joc", "1 zi", "2 zile", "19 zile", "20 de zile", "101 zile")]
    [InlineData(Language.Arabic, "سجل الدخول", "يوما واحدا", "يومين", "3 أيام", "11 يوما", "103 أيام")]
    [InlineData(Language.Vietnamese, "Đăng nhập", "1 ngày", "2 ngày")]
    public void A_word_takes_the_form_that_its_number_asks_for(Language language, string start, params string[] all)
    {
        _ = new Host(new HostOptions());
        LanguageManager.language = language;
        // Takes the number from the start of the text. The Arabic forms for 1 and 2 contain no
        // digits, so there the position counts: index 0 gives 1, index 1 gives 2.
        var numbers = all.Select((text, i) => int.TryParse(text.Split(' ')[0], out var number) ? number : i + 1);
        Assert.Equal(all.Select(text => $"{start} {text}"), numbers.Select(number => LanguageManager.GetText("txt_dailylogin_gift", number)));
    }

    /// <summary>
    /// The patterns are passed as keys that no table has, so they are used as they are. With only
    /// two values {2} can't be filled, and then {0} stays unfilled too.
    /// </summary>
    [Theory]
    [InlineData("{0} of {1}", "3 of 1.5")]
    [InlineData("{0} of {2}", "{0} of {2}")]
    [InlineData("{0", "{0")]
    public void A_wrong_place_for_a_value_leaves_the_pattern(string pattern, string shown)
    {
        _ = new Host(new HostOptions());
        Assert.Equal(shown, LanguageManager.GetText(pattern, 3, 1.5f));
    }

    [Fact]
    public void A_label_keeps_its_values_when_the_language_changes()
    {
        _ = new Host(new HostOptions());
        var label = new SceneObject("Label").Add<Label>();
        // The first value is itself a key. The label has to keep key and values rather than the
        // finished text, or it couldn't translate both anew when the language changes.
        label.SetText("txt_pair", "txt_stock", 5);
        LanguageManager.language = Language.Russian;
        Assert.Equal("В наличии: 5", label.Text);
    }

    /// <summary>
    /// The part before the region has to match as a whole: fry_NL begins like French but gives
    /// English, as do German and "C", for which there is no table. A saved choice goes before the
    /// computer's language.
    /// </summary>
    [Theory]
    [InlineData("fr_FR.UTF-8", null, Language.French)]
    [InlineData("pt-BR", null, Language.Portuguese)]
    [InlineData("de_DE.UTF-8", null, Language.English)]
    [InlineData("fry_NL", null, Language.English)]
    [InlineData("C", null, Language.English)]
    [InlineData("fr_FR", Language.Russian, Language.Russian)]
    public void Without_a_saved_choice_the_game_speaks_the_language_of_the_computer(string computer, Language? saved, Language spoken)
    {
        _ = new Host(new HostOptions { Language = computer });
        // Saved before the first text is asked for, so that the choice is there when the language
        // is determined.
        if (saved is { } choice)
            Store.Set("Language", (int)choice);
        Assert.Equal(Table(spoken)["txt_settings"], LanguageManager.GetText("txt_settings"));
    }

    [Fact]
    public void The_language_of_one_run_leaves_the_saved_choice_alone()
    {
        _ = new Host(new HostOptions());
        LanguageManager.language = Language.Russian;
        // Changes what is spoken but not what is stored, so the Russian choice set above has to
        // survive.
        LanguageManager.UseForThisRun(Language.French);
        Assert.Equal(Table(Language.French)["txt_settings"], LanguageManager.GetText("txt_settings"));
        Assert.Equal((int)Language.Russian, Store.GetInt("Language"));
    }

    [Theory]
    [InlineData("fr", "French", "{ \"txt_play\": \"Jouer\"\n\"txt_ok\": 1 }", "French.json is no table of texts (line 2)")]
    [InlineData("th", "Thai", "{ \"txt_play\": \"เล่น\" }", null)]
    public void A_malformed_table_or_one_without_its_font_gives_english(string computer, string language, string table, string? warning)
    {
        var content = Directory.CreateTempSubdirectory("quorvane-languages-");
        var folder = content.CreateSubdirectory("languages").FullName;
        File.WriteAllText(Path.Combine(folder, "English.json"), "{ \"txt_play\": \"Play\" }");
        File.WriteAllText(Path.Combine(folder, language + ".json"), table);
        _ = new Host(new HostOptions { Language = computer, ContentFolder = content.FullName });
        Assert.Equal("Play", LanguageManager.GetText("txt_play"));
        // Where no warning is expected, this looks for ".json" instead, so a complaint about any
        // table would fail the test.
        Assert.Equal(warning != null ? 1 : 0, Log.Warnings.Count(line => line.Contains(warning ?? ".json")));
        content.Delete(true);
    }
}
