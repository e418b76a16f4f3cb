/*
 * Compares the game's source text with its English language file, without running the game.
 * Sources yields the code files under the folder found by Root, and regular expressions pick the
 * text requests out of them. The tests check that the keys exist, that the number of values fits,
 * and that no sentence is glued together from pieces.
 */
using System.IO;
using System.Linq;
using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Quorvane.Tests.Core;

public class TextTests
{
    // A text with the values behind it; commas in brackets or quotes part none.
    const string FormatCall = """[GS]etText\((?:[^()"]*\? "[^"]*" : )?"(?<key>txt_\w+)"[^(),]*"""
        + """(?:,(?<value>(?>"[^"]*"|[^,()"]|(?<in>\()|(?<-in>\))|(?(in),|(?!)))+(?(in)(?!))))+\)""";

    /// <summary>
    /// Must stay above texts, whose initializer uses it: static fields are initialized in the order
    /// they are written.
    /// </summary>
    static readonly string root = Root();
    static readonly Dictionary<string, string> texts =
        JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(Path.Combine(root, "assets/languages/English.json")))!;

    [Fact]
    public void Every_text_that_the_code_asks_for_exists()
    {
        var asked = Sources
            .SelectMany(source => Regex.Matches(source, "\"(txt_[A-Za-z0-9_]*)").Select(match => match.Groups[1].Value))
            .Distinct();
        // A key that ends in an underscore is the start of one put together at run time, so it
        // passes if any text begins with it.
        Assert.Equal([], asked.Where(key => !texts.ContainsKey(key) && !(key.EndsWith('_') && texts.Keys.Any(text => text.StartsWith(key)))));
    }

    [Fact]
    public void Places_for_values_are_well_formed_and_as_many_as_the_code_gives()
    {
        // Parse throws on a malformed text, and the count is the highest place plus one: "{0} {2}"
        // needs 3 values.
        var places = texts.ToDictionary(text => text.Key, text => CompositeFormat.Parse(text.Value).MinimumArgumentCount);
        // Each value is one capture: GetText("txt_a", Max(b, c), "d, e") gives two, since a comma
        // counts only outside brackets and quotes.
        var calls = Sources.SelectMany(source => Regex.Matches(source, FormatCall)).ToList();
        // Without this, a pattern that matches nothing would let the check below pass.
        Assert.NotEmpty(calls);
        Assert.All(calls, call =>
        {
            // Of the texts of a family, whose keys the code puts together, some may use fewer values.
            var (key, given) = (call.Groups["key"].Value, call.Groups["value"].Captures.Count);
            var wanted = key.EndsWith('_') ? places.Where(text => text.Key.StartsWith(key)).Max(text => text.Value) : places[key];
            Assert.True(wanted == given, $"{key} has places for {wanted} values and is given {given}");
        });
    }

    [Fact]
    public void No_sentence_begins_or_ends_inside_another()
    {
        // A fetched text beside a word or a value; tags, icons and brackets may stand there.
        const string call = @"\{(?:LanguageManager\.)?GetText\((?>[^()]|(?<in>\()|(?<-in>\)))+(?(in)(?!))\)\}";
        // Catches {GetText("txt_a")} coins, but not the same text followed by a tag or enclosed
        // directly in brackets.
        const string glued = $@"{call}:? (?!<)[\w{{]|[\w}}] {call}";
        Assert.Equal([], Sources.SelectMany(source => Regex.Matches(source, glued)).Select(match => match.Value));
    }

    static IEnumerable<string> Sources =>
        Directory.EnumerateFiles(Path.Combine(root, "src/game"), "*.cs", SearchOption.AllDirectories).Select(File.ReadAllText);

    static string Root()
    {
        var folder = AppContext.BaseDirectory;
        // Climbs from the test's output folder to the one holding the solution file; if there is
        // none, the folder becomes null at the top and Path.Combine throws.
        while (!File.Exists(Path.Combine(folder, "Quorvane.slnx")))
            folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
