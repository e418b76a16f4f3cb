/*
 * Writes to a temporary neighbour and then moves it over the target, so a reader of the path meets
 * the old content or the new.
 */
using System.IO;

namespace Quorvane.AssetBuilder;

/// <summary>Writes files that nobody ever sees half finished.</summary>
static class WholeFile
{
    public static void Write(string path, Action<Stream> write)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        // The ids keep writers in different processes or threads from sharing a part file.
        var part = $"{path}.{Environment.ProcessId}-{Environment.CurrentManagedThreadId}.part";
        using (var file = File.Create(part))
            write(file);
        try
        {
            File.Move(part, path, overwrite: true);
        }
        catch
        {
            File.Delete(part);
            throw;
        }
    }

    public static void Write(string path, byte[] bytes) => Write(path, file => file.Write(bytes));
}
