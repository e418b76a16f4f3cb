using System.Diagnostics;
using System.Threading.Tasks;

namespace Quorvane.Online;

/// <summary>Which service this run talks to, and the link to it.</summary>
public static class OnlineServer
{
    public const string Local = "local", None = "none";

    static ILink? link;

    /// <summary><see cref="Local"/> for the service inside the game, <see cref="None"/> for a machine without network, else a server's address.</summary>
    public static string Name { get; private set; } = Local;

    public static bool IsLocal => Name == Local;
    public static bool IsRemote => Name is not (Local or None);

    /// <summary>Made at its first use; null without network.</summary>
    internal static ILink? Link => link;

    /// <summary>A wait that leaves other people time: with a server it is on the wall clock, however fast the frames run; else in real seconds.</summary>
    public static Wait WaitForPeople(float seconds)
    {
        var begin = Stopwatch.GetTimestamp();
        return IsRemote ? Wait.Until(() => Stopwatch.GetElapsedTime(begin).TotalSeconds >= seconds) : Wait.RealSeconds(seconds);
    }

    internal static bool HasEnded(Task request) => request.IsCompleted;

    internal static void Advance() { }

    internal static void Close() { }

    [ProcessReset]
    static void ResetStatics() => (link, Name) = (null, Local);
}
