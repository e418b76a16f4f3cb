namespace Quorvane.Core;

/// <summary>Things that can be looked at alone: each entry builds its own small scene.</summary>
public static class Gallery
{
    static readonly SortedDictionary<string, Action> entries = new(StringComparer.OrdinalIgnoreCase);

    public static IEnumerable<string> Names => entries.Keys;

    public static void Add(string name, Action build) => entries[name] = build;

    /// <summary>Builds the scene of an entry; false when there is none of that name.</summary>
    public static bool Show(string name)
    {
        if (!entries.TryGetValue(name, out var build))
            return false;
        build();
        return true;
    }

    [ProcessReset]
    static void ResetStatics() => entries.Clear();
}
