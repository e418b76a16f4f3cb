using System.Linq;

namespace Quorvane.Bench;

/// <summary>The words behind the name of a scene: switches such as "write", and values such as "seed=7" or "stages=10-19,25".</summary>
sealed class Wishes(string[] words)
{
    public IReadOnlyList<string> Words => words;

    public bool Has(string word) => words.Contains(word);

    public string? Text(string name) => words.LastOrDefault(word => word.StartsWith(name + "=", StringComparison.Ordinal))?[(name.Length + 1)..];

    public int Number(string name, int otherwise) => Text(name) is { } text ? int.Parse(text) : otherwise;

    /// <summary>The numbers of a list of ranges; all from 0 below a count where it is not given.</summary>
    public IEnumerable<int> Numbers(string name, int count) => Text(name) is not { } text
        ? Enumerable.Range(0, count)
        : text.Split(',').Select(range => range.Split('-').Select(int.Parse).ToArray()).SelectMany(ends => Enumerable.Range(ends[0], ends[^1] - ends[0] + 1));
}
