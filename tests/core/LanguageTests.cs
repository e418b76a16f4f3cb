using System.IO;
using System.Linq;
using System.Text.Json;
using System.Text.RegularExpressions;
using Quorvane.Core;

namespace Quorvane.Tests.Core;

[Collection("Host")]
public class LanguageTests
{
    const string Places = @"\{[^{}]*\}|[{}]", Tags = "<[^<>]*>|[<>]";

    public static TheoryData<Language> All => [.. Enum.GetValues<Language>()];

    static Dictionary<string, string> Table(Language language) =>
        JsonSerializer.Deserialize<Dictionary<string, string>>(Assets.Text($"languages/{language}.json")!)!;

    [Theory]
    [MemberData(nameof(All))]
    public void A_table_has_the_english_keys_places_and_tags_and_only_letters_that_can_be_shown(Language language)
    {
        _ = new Host(new HostOptions());
        var (english, table) = (Table(Language.English), Table(language));
        List<string> faults = [.. english.Keys.Except(table.Keys).Select(key => key + " is missing")];
        foreach (var (key, text) in table)
        {
            if (!english.TryGetValue(key, out var model))
                faults.Add(key + " is unknown");
            else if (string.IsNullOrWhiteSpace(text) && model != "")
                faults.Add(key + " is empty");
            else if (!Found(text, Places).Order().SequenceEqual(Found(model, Places).Order()))
                faults.Add(key + " has other places for values");
            else if (!Found(text, Tags).SequenceEqual(Found(model, Tags)))
                faults.Add(key + " has other tags");
            faults.AddRange(text.Where(letter => !CanBeShown(letter)).Select(letter => $"{key} has U+{(int)letter:X4}"));
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));

        static IEnumerable<string> Found(string text, string pattern) => Regex.Matches(text, pattern).Select(match => match.Value);

        // Plain letters are not shaped, so an accent that stands by itself would miss its letter.
        static bool CanBeShown(char letter) =>
            letter is '\n' or '\u200B' || !Fonts.Has(Scripts.Of(letter)) || Fonts.Has(letter) && letter is not (>= '\u0300' and <= '\u036F');
    }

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
        if (saved is { } choice)
            Store.Set("Language", (int)choice);
        Assert.Equal(Table(spoken)["txt_settings"], LanguageManager.GetText("txt_settings"));
    }

    [Fact]
    public void The_language_of_one_run_leaves_the_saved_choice_alone()
    {
        _ = new Host(new HostOptions());
        LanguageManager.language = Language.Russian;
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
        Assert.Equal(warning != null ? 1 : 0, Log.Warnings.Count(line => line.Contains(warning ?? ".json")));
        content.Delete(true);
    }
}
