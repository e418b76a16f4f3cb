/*
 * Lets one process at a time hold an output folder by opening a file there that allows no sharing;
 * disposing of the result ends the turn.
 */
using System.IO;
using System.Threading;

namespace Quorvane.AssetBuilder;

/// <summary>Holds the content folder for one build; others that come meanwhile wait.</summary>
static class BuildTurn
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(10);

    public static IDisposable Wait(string output)
    {
        var path = Path.Combine(output, ".lock");
        var end = DateTime.UtcNow + patience;
        while (true)
        {
            try
            {
                // The handle is the lock. After ten minutes the filter no longer matches and the
                // IOException reaches the caller.
                return new FileStream(path, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (DateTime.UtcNow < end)
            {
                Thread.Sleep(50);
            }
        }
    }
}
