using System.IO;
using System.Linq;
using System.Text;
using Quorvane.AssetBuilder.Glyphs;

namespace Quorvane.AssetBuilder;

/// <summary>Tells whether anything has changed since the last build, without reading the assets.</summary>
sealed class Stamp
{
    readonly string path;
    readonly string state;

    /// <summary>Notes names, sizes and times of all assets; a builder that has changed and a font that has come count as a change too.</summary>
    public Stamp(string assets, string output)
    {
        path = Path.Combine(output, ".stamp");
        var text = new StringBuilder().Append(typeof(Stamp).Module.ModuleVersionId).Append('\n').Append(assets).Append('\n');
        foreach (var file in new DirectoryInfo(assets).EnumerateFiles("*", SearchOption.AllDirectories).OrderBy(file => file.FullName, StringComparer.Ordinal))
            text.Append(file.FullName).Append(' ').Append(file.Length).Append(' ').Append(file.LastWriteTimeUtc.Ticks).Append('\n');
        text.AppendJoin('\n', ScriptFont.All.Select(script => script.FindFile()));
        state = BuildCache.Key("stamp", Encoding.UTF8.GetBytes(text.ToString()));
    }

    public bool IsCurrent => File.Exists(path) && File.ReadAllText(path) == state;

    /// <summary>Until the next <see cref="Set"/> the content counts as unfinished.</summary>
    public void Clear() => File.Delete(path);

    public void Set() => File.WriteAllText(path, state);
}
