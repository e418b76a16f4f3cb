using System.IO;
using System.Linq;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Quorvane.Tests.Core;

public class TextTests
{
    static readonly string root = Root();
    static readonly Dictionary<string, string> texts =
        JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllText(Path.Combine(root, "assets/languages/English.json")))!;

    [Fact]
    public void Every_text_that_the_code_asks_for_exists()
    {
        var asked = Directory.EnumerateFiles(Path.Combine(root, "src/game"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), "\"(txt_[A-Za-z0-9_]*)").Select(match => match.Groups[1].Value))
            .Distinct();
        Assert.Equal([], asked.Where(key => !texts.ContainsKey(key) && !(key.EndsWith('_') && texts.Keys.Any(text => text.StartsWith(key)))));
    }

    [Fact]
    public void Places_for_values_are_well_formed()
    {
        foreach (var text in texts.Values)
            Assert.NotEqual("", string.Format(text, 1.5f, 2f));
    }

    static string Root()
    {
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "Quorvane.slnx")))
            folder = Path.GetDirectoryName(folder)!;
        return folder;
    }
}
