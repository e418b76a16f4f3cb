using System.IO;

namespace Quorvane.Engine;

/// <summary>Everything that the asset build made, by path and without the ending.</summary>
public static class Assets
{
    static readonly Dictionary<Type, Dictionary<string, object>> all = [];
    static readonly HashSet<(Type, string)> missed = [];

    /// <summary>The folder with the compiled assets.</summary>
    public static string Folder { get; private set; } = "";

    public static T? Get<T>(string path) where T : class
    {
        if (Find<T>(path) is { } found)
            return found;
        if (missed.Add((typeof(T), path)))
            Log.Warning($"There is no {typeof(T).Name} at {path}");
        return null;
    }

    /// <summary>As <see cref="Get{T}"/>, for what may be missing.</summary>
    public static T? Find<T>(string path) where T : class
    {
        if (all.TryGetValue(typeof(T), out var kind) && kind.TryGetValue(path, out var found))
            return (T)found;
        return null;
    }

    /// <summary>All directly in a folder, sorted by name.</summary>
    public static IReadOnlyList<T> All<T>(string folder) where T : class
    {
        var found = new SortedList<string, T>(StringComparer.Ordinal);
        var start = folder.TrimEnd('/') + "/";
        if (all.TryGetValue(typeof(T), out var kind))
            foreach (var (path, asset) in kind)
                if (path.StartsWith(start, StringComparison.Ordinal) && path.IndexOf('/', start.Length) < 0)
                    found[path] = (T)asset;
        return (IReadOnlyList<T>)found.Values;
    }

    /// <summary>All paths of a kind, for galleries and checks.</summary>
    public static IEnumerable<string> PathsOf<T>() => all.TryGetValue(typeof(T), out var kind) ? kind.Keys : [];

    public static void Put<T>(string path, T asset) where T : class
    {
        if (!all.TryGetValue(typeof(T), out var kind))
            all[typeof(T)] = kind = new Dictionary<string, object>(StringComparer.Ordinal);
        kind[path] = asset;
    }

    /// <summary>The text of a content file, such as "waves/0012.wave"; null when there is none.</summary>
    public static string? Text(string file)
    {
        var path = Path.Combine(Folder, file);
        return Folder != "" && File.Exists(path) ? File.ReadAllText(path) : null;
    }

    /// <summary>The names of the files in a content folder, sorted, without their endings.</summary>
    public static string[] Files(string folder, string ending)
    {
        var path = Path.Combine(Folder, folder);
        if (Folder == "" || !Directory.Exists(path))
            return [];
        var names = Directory.GetFiles(path, "*" + ending);
        for (var i = 0; i < names.Length; i++)
            names[i] = Path.GetFileNameWithoutExtension(names[i]);
        Array.Sort(names, StringComparer.Ordinal);
        return names;
    }

    internal static void Open(string? folder)
    {
        missed.Clear();
        var found = folder ?? FindFolder();
        if (found == Folder && all.Count > 0)
            return;
        all.Clear();
        Folder = found;
        if (found == "")
            return;
        ArtLoader.Load(found);
        Fonts.Load(found);
        SoundLoader.Load(found);
    }

    // Beside the program, or where the file content.path beside it points.
    static string FindFolder()
    {
        var beside = Path.Combine(AppContext.BaseDirectory, "content");
        if (Directory.Exists(beside))
            return beside;
        var pointer = Path.Combine(AppContext.BaseDirectory, "content.path");
        if (!File.Exists(pointer))
            return "";
        var folder = Path.GetFullPath(File.ReadAllText(pointer).Trim(), AppContext.BaseDirectory);
        return Directory.Exists(folder) ? folder : "";
    }
}
