using System.IO;

namespace Quorvane.Engine;

/// <summary>Keeps a second program away from a folder of saves. The system lets go of it when the program ends in any way.</summary>
public static class StoreLock
{
    /// <summary>Null while another program holds the folder.</summary>
    public static IDisposable? Take(string folder)
    {
        try
        {
            return new FileStream(Path.Combine(folder, "profile.lock"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException)
        {
            return null;
        }
    }
}
