using System.IO;
using System.Linq;

namespace Quorvane.Online;

/// <summary>
/// The account keys, in a file beside the profile that only its owner can read: one line a key, after the server that it belongs to.
/// A server's last line counts; the lines before it stay, so that no account is ever lost by entering another key.
/// </summary>
sealed class AccountKeys(string folder)
{
    List<string>? lines;

    string FileName => Path.Combine(folder, "account-keys.txt");
    List<string> Lines => lines ??= folder != "" && File.Exists(FileName) ? [.. File.ReadAllLines(FileName)] : [];

    public string? Of(string server) => Lines.LastOrDefault(line => line.StartsWith(server + " ", StringComparison.Ordinal))?[server.Length..].Trim();

    /// <summary>A file that can't be read may hold one; the sign-in will tell.</summary>
    public bool Has(string server)
    {
        try
        {
            return Of(server) != null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return true;
        }
    }

    public void Keep(string server, string key)
    {
        if (Of(server) == key)
            return;
        List<string> more = [.. Lines, $"{server} {key}"];
        if (folder != "")
            Write(more);
        lines = more;
    }

    void Write(List<string> all)
    {
        var fresh = FileName + ".new";
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        File.Delete(fresh);
        using (var file = new FileStream(fresh, options))
        {
            file.Write(System.Text.Encoding.UTF8.GetBytes(string.Concat(all.Select(line => line + "\n"))));
            file.Flush(true);
        }
        File.Move(fresh, FileName, true);
    }
}
