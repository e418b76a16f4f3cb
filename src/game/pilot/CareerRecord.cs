using System.Globalization;
using System.Linq;
using System.Text;

namespace Quorvane.Pilot;

/// <summary>
/// The profiles of one career, written down by the bench. There is a line for each stage with the saved values
/// that have changed since the stage before: <c>GCoins=120</c>, texts in quotes.
/// </summary>
public static class CareerRecord
{
    public const string File = "presets/career.txt";

    const string Head = "# What the automatic player had saved when it first came to each stage. \"./bench career write\" writes it anew.";

    /// <summary>The whole numbers and texts of the store as they are now.</summary>
    public static Dictionary<string, string> Take()
    {
        var values = new Dictionary<string, string>();
        foreach (var key in Store.Keys)
            if (Store.GetInt(key, 0) == Store.GetInt(key, 1))
                values[key] = Store.GetInt(key).ToString(CultureInfo.InvariantCulture);
            else if (Store.GetString(key) is { Length: > 0 } text)
                values[key] = $"\"{text}\"";
        return values;
    }

    public static void Put(string key, string value)
    {
        if (value.StartsWith('"'))
            Store.Set(key, value[1..^1]);
        else
            Store.Set(key, int.Parse(value, CultureInfo.InvariantCulture));
    }

    /// <summary>Fills the empty store with the profile of a stage; false when the record has none.</summary>
    public static bool Restore(int stage)
    {
        var lines = (Assets.Text(File) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries)
            .Where(line => !line.StartsWith('#')).ToList();
        if (stage < 0 || stage >= lines.Count)
            return false;
        foreach (var line in lines.Take(stage + 1))
            foreach (var pair in line.Split('\t').Skip(1).Select(entry => entry.Split('=', 2)))
                Put(pair[0], pair[1]);
        return true;
    }

    /// <param name="profiles">One for each stage, in their order.</param>
    public static string Write(IReadOnlyList<Dictionary<string, string>> profiles)
    {
        var text = new StringBuilder(Head).Append('\n');
        for (var stage = 0; stage < profiles.Count; stage++)
        {
            text.Append(stage);
            foreach (var (key, value) in profiles[stage].OrderBy(entry => entry.Key, StringComparer.Ordinal))
                if (value != (stage > 0 ? profiles[stage - 1].GetValueOrDefault(key) : null))
                    text.Append($"\t{key}={value}");
            text.Append('\n');
        }
        return text.ToString();
    }
}
