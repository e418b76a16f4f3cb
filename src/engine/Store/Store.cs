namespace Quorvane.Engine;

/// <summary>
/// The player's saved values, all in memory. The disk follows in snapshots taken between frames,
/// so that a price and its purchase are saved together or not at all.
/// </summary>
public static class Store
{
    const double WriteAfter = 0.8;

    static readonly Dictionary<string, StoredValue> values = new(StringComparer.Ordinal);
    static StoreFile? file;
    static double changedAt = -1;
    static bool changed, changedLater, flush;

    /// <summary>What went wrong with the saved files at the start; empty when all was well.</summary>
    public static string Problem { get; private set; } = "";

    public static int GetInt(string key, int otherwise = 0) =>
        values.TryGetValue(key, out var value) && value.Kind == StoredKind.Int ? value.Int : otherwise;

    public static float GetFloat(string key, float otherwise = 0) =>
        values.TryGetValue(key, out var value) && value.Kind == StoredKind.Float ? value.Float : otherwise;

    public static string GetString(string key, string otherwise = "") =>
        values.TryGetValue(key, out var value) && value.Kind == StoredKind.Text ? value.Text! : otherwise;

    public static void Set(string key, int value, bool later = false) => Put(key, new StoredValue(StoredKind.Int, value, 0, null), later);
    public static void Set(string key, float value, bool later = false) => Put(key, new StoredValue(StoredKind.Float, 0, value, null), later);
    public static void Set(string key, string value, bool later = false) => Put(key, new StoredValue(StoredKind.Text, 0, 0, value), later);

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

    internal static void Open(string? folder)
    {
        file?.Dispose();
        file = null;
        values.Clear();
        changed = changedLater = flush = false;
        changedAt = -1;
        Problem = "";
        if (folder == null)
            return;
        file = new StoreFile(folder);
        Problem = file.Read(values);
        if (Problem != "")
            Log.Warning(Problem);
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

    static void Put(string key, StoredValue value, bool later)
    {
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
