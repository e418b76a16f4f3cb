namespace Quorvane.Engine;

/// <summary>What saved numbers may be. A rule holds for a key and for all that only add numbers to it: "Level" for "Level3" and "Level3_1".</summary>
sealed class StoreRules
{
    const string Numbering = "0123456789_";

    readonly Dictionary<string, Func<StoredValue, StoredValue?>> rules = new(StringComparer.Ordinal);

    public void Add(string key, Func<StoredValue, StoredValue?> mend) => rules[Stem(key).ToString()] = mend;
    public void Clear() => rules.Clear();

    /// <summary>The value as its rule allows it; null when the key is better off without one.</summary>
    public StoredValue? Mend(string key, StoredValue value) =>
        rules.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(Stem(key), out var mend) ? mend(value) : value;

    public static ReadOnlySpan<char> Stem(string key) => key.AsSpan().TrimEnd(Numbering);
}
