using System.IO;
using System.Security.Cryptography;
using System.Text;

namespace Quorvane.AssetBuilder;

/// <summary>Keeps finished pieces by a hash of everything they were made from. Several checkouts may share one folder.</summary>
public sealed class BuildCache(string folder)
{
    static readonly TimeSpan keep = TimeSpan.FromDays(30);

    /// <summary>Names a piece by its kind, with the version of the code that makes it, and by all its inputs.</summary>
    public static string Key(string kind, params ReadOnlySpan<byte[]> inputs)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        Span<byte> length = stackalloc byte[4];
        hash.AppendData(Encoding.UTF8.GetBytes(kind));
        foreach (var input in inputs)
        {
            BitConverter.TryWriteBytes(length, input.Length);
            hash.AppendData(length);
            hash.AppendData(input);
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset()[..20]);
    }

    /// <summary>The kept piece, or null. Safe from any thread.</summary>
    public byte[]? Read(string key)
    {
        var path = PathOf(key);
        try
        {
            var piece = File.ReadAllBytes(path);
            if (DateTime.UtcNow - File.GetLastWriteTimeUtc(path) > keep / 10)
                File.SetLastWriteTimeUtc(path, DateTime.UtcNow);
            return piece;
        }
        catch (IOException)
        {
            return null;
        }
    }

    /// <summary>Keeps a piece; another process never sees half of it.</summary>
    public void Write(string key, byte[] piece)
    {
        var path = PathOf(key);
        try
        {
            WholeFile.Write(path, piece);
        }
        catch (Exception e) when (File.Exists(path) && e is IOException or UnauthorizedAccessException)
        {
            // Equal drawings are made at the same moment, and Windows replaces no file that is in use. What is there is the same piece.
        }
    }

    /// <summary>The kept piece; makes and keeps it when it is new.</summary>
    public byte[] Get(string key, Func<byte[]> make)
    {
        if (Read(key) is { } kept)
            return kept;
        var piece = make();
        Write(key, piece);
        return piece;
    }

    /// <summary>Removes what no build has asked for in a long time.</summary>
    public void Sweep()
    {
        foreach (var file in new DirectoryInfo(folder).EnumerateFiles("*", SearchOption.AllDirectories))
            if (DateTime.UtcNow - file.LastWriteTimeUtc > keep)
                file.Delete();
    }

    string PathOf(string key) => Path.Combine(folder, key[..2], key[2..]);
}
