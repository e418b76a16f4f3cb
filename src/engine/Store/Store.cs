using System.Linq;

namespace Quorvane.Engine;

/// <summary>
/// The player's saved values, all in memory. The disk follows in snapshots taken between frames,
/// so that a price and its purchase are saved together or not at all.
/// </summary>
public static class Store
{
    const double WriteAfter = 0.8;

    static readonly Dictionary<string, StoredValue> values = new(StringComparer.Ordinal);
    static readonly StoreRules rules = new();
    static StoreFile? file;
    static double changedAt = -1;
    static bool changed, changedLater, flush;

    /// <summary>What went wrong with the saved files at the start; null when all was well.</summary>
    public static StoreDamage? Problem { get; private set; }

    /// <summary>Whether a write has failed in this run.</summary>
    public static bool HasFailed { get; private set; }

    public static bool HoldsProfile(string folder) => StoreFile.IsIn(folder);

    public static int GetInt(string key, int otherwise = 0) =>
        values.TryGetValue(key, out var value) && value.Kind == StoredKind.Int ? value.Int : otherwise;

    public static float GetFloat(string key, float otherwise = 0) =>
        values.TryGetValue(key, out var value) && value.Kind == StoredKind.Float ? value.Float : otherwise;

    public static string GetString(string key, string otherwise = "") =>
        values.TryGetValue(key, out var value) && value.Kind == StoredKind.Text ? value.Text! : otherwise;

    public static void Set(string key, int value, bool later = false) => Put(key, new StoredValue(StoredKind.Int, value, 0, null), later);
    public static void Set(string key, float value, bool later = false) => Put(key, new StoredValue(StoredKind.Float, 0, value, null), later);
    public static void Set(string key, string value, bool later = false) => Put(key, new StoredValue(StoredKind.Text, 0, 0, value), later);

    /// <summary>The value of a key, whatever its type: a whole number, a float or a text; null when there is none.</summary>
    public static object? Find(string key) => !values.TryGetValue(key, out var value) ? null
        : value.Kind switch { StoredKind.Int => value.Int, StoredKind.Float => value.Float, _ => value.Text };

    public static bool Has(string key) => values.ContainsKey(key);

    public static void Delete(string key)
    {
        if (values.Remove(key))
            Changed();
    }

    public static void Clear()
    {
        values.Clear();
        Changed();
    }

    /// <summary>Asks for a write at the end of this frame.</summary>
    public static void Flush() => flush = true;

    public static IReadOnlyCollection<string> Keys => values.Keys;

    /// <summary>
    /// Keeps the whole numbers under a key, and under all keys that only add numbers to it, as a rule says: what was read from the disk
    /// and whatever is written from now on. Where the rule answers null the key goes, and its readers get their default.
    /// </summary>
    public static void Keep(string key, Func<int, int?> rule) =>
        AddRule(key, value => value.Kind == StoredKind.Int && rule(value.Int) is { } good ? value with { Int = good } : null);

    /// <summary>The same for fractions, between two ends.</summary>
    public static void Keep(string key, float least, float most) =>
        AddRule(key, value => value.Kind == StoredKind.Float && !float.IsNaN(value.Float) ? value with { Float = Math.Clamp(value.Float, least, most) } : null);

    internal static void Open(string? folder)
    {
        file?.Dispose();
        file = null;
        values.Clear();
        changed = changedLater = flush = false;
        changedAt = -1;
        Problem = null;
        HasFailed = false;
        rules.Clear();
        if (folder == null)
            return;
        file = new StoreFile(folder);
        Problem = file.Read(values);
        if (Problem != null)
            Log.Warning(Problem.ToString());
    }

    /// <summary>Between two frames: hands the values to the writer when it is time.</summary>
    internal static void Snapshot()
    {
        var isDue = changed && (flush || Time.ExactReal - changedAt >= WriteAfter);
        flush = false;
        if (file == null)
            return;
        if (file.TakeFailure() is { } failure)
            Failed(failure);
        if (!isDue)
            return;
        changed = changedLater = false;
        changedAt = -1;
        file.Write(values);
    }

    internal static void Close()
    {
        flush = true;
        changed |= changedLater;
        Snapshot();
        if (file == null)
            return;
        file.Dispose();
        if (file.TakeFailure() is { } failure)
            Failed(failure);
        file = null;
    }

    static void AddRule(string key, Func<StoredValue, StoredValue?> mend)
    {
        rules.Add(key, mend);
        foreach (var (saved, value) in values.Where(one => StoreRules.Stem(one.Key).SequenceEqual(StoreRules.Stem(key))).ToList())
            Put(saved, value, false);
    }

    static void Put(string key, StoredValue given, bool later)
    {
        if (rules.Mend(key, given) is not { } value)
        {
            Delete(key);
            return;
        }
        if (values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        values[key] = value;
        if (later)
            changedLater = true;
        else
            Changed();
    }

    // What could not be written goes along with the next change, or with the last write of all.
    static void Failed(string why)
    {
        HasFailed = true;
        changedLater = true;
        Log.Error($"The game could not be saved: {why}");
    }

    static void Changed()
    {
        if (!changed)
            changedAt = Time.ExactReal;
        changed = true;
    }
}
