/*
 * Mirrors a fixed list of asset folders into the output: files that the source no longer has are
 * deleted, the others are copied when size or time differs. A source folder that is missing counts
 * as empty, so its copy is emptied too.
 */
using System.IO;
using System.Linq;

namespace Quorvane.AssetBuilder;

/// <summary>Folders that the game reads as people wrote them.</summary>
static class PlainFiles
{
    static readonly string[] folders = ["waves", "rigs", "terrains", "languages", "settings", "presets", "pictures"];

    public static void Copy(string assets, string output)
    {
        foreach (var folder in folders)
        {
            var from = Path.Combine(assets, folder);
            var to = Path.Combine(output, folder);
            var wanted = FilesOf(from);
            foreach (var old in FilesOf(to).Except(wanted))
                File.Delete(Path.Combine(to, old));
            foreach (var name in wanted)
                CopyNewer(new(Path.Combine(from, name)), new(Path.Combine(to, name)));
        }
    }

    static void CopyNewer(FileInfo source, FileInfo target)
    {
        // Any difference in time counts, so an older source put back is copied as well. CopyTo
        // carries the write time over, which lets the next build skip the file.
        if (target.Exists && target.Length == source.Length && target.LastWriteTimeUtc == source.LastWriteTimeUtc)
            return;
        target.Directory!.Create();
        source.CopyTo(target.FullName, overwrite: true);
    }

    static HashSet<string> FilesOf(string folder) => Directory.Exists(folder)
        ? [.. Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories).Select(file => Path.GetRelativePath(folder, file))]
        : [];
}
