using System.Data.Common;
using System.Diagnostics;
using System.IO;
using System.Threading.Tasks;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>Which service this run talks to, and the link to it. Nothing is opened before somebody asks for it.</summary>
public static class OnlineServer
{
    public const string Local = "local", None = "none";

    const int FramesBetweenSweeps = 60;

    static ILink? link;
    static bool isLive, isClosed;

    /// <summary><see cref="Local"/> for the service inside the game, <see cref="None"/> for a machine without network, else a server's address.</summary>
    public static string Name { get; private set; } = Local;

    public static bool IsLocal => Name == Local;
    public static bool IsRemote => Name is not (Local or None);

    /// <summary>Null without network.</summary>
    internal static ILink? Link
    {
        get
        {
            if (Name == None || isClosed)
                return null;
            GameClock.Shared.Follow();
            return link ?? Adopt(IsLocal ? Embed(App.DataFolder) : new RemoteLink(Name));
        }
    }

    /// <summary>
    /// Takes the server that the player names and remembers it, all but <see cref="None"/>; without a wish, the remembered one.
    /// Unless a person plays, frames wait for the embedded service, so that runs can be repeated. Answers one line about a wrong address, else null.
    /// </summary>
    public static string? Choose(string? wish, bool live = false)
    {
        var file = App.DataFolder == "" ? null : Path.Combine(App.DataFolder, "server.txt");
        var name = wish ?? (File.Exists(file) && File.ReadAllText(file).Trim() is { Length: > 0 } remembered ? remembered : Local);
        try
        {
            name = name is Local or None ? name : ServerAddress.Check(name);
        }
        catch (FormatException e)
        {
            return $"{(wish == null ? file + ":" : "--server")} {name}: {e.Message}";
        }
        if (file != null && wish is not (null or None))
            File.WriteAllText(file, name + "\n");
        Drop();
        (Name, isLive) = (name, live);
        return null;
    }

    /// <summary>Talks through a link that somebody else has made, as the server of that name.</summary>
    public static void Use(ILink other, string name = Local)
    {
        Drop();
        Name = name;
        Adopt(other);
    }

    /// <summary>A wait that leaves other people time: with a server it is on the wall clock, however fast the frames run; else in real seconds.</summary>
    public static Wait WaitForPeople(float seconds)
    {
        var begin = Stopwatch.GetTimestamp();
        return IsRemote ? Wait.Until(() => Stopwatch.GetElapsedTime(begin).TotalSeconds >= seconds) : Wait.RealSeconds(seconds);
    }

    internal static bool HasEnded(Task request)
    {
        if (!isLive && link is EmbeddedLink)
            request.Wait();
        return request.IsCompleted;
    }

    /// <summary>Once a frame: the embedded service runs on the game's clock.</summary>
    internal static void Advance()
    {
        if (link is not EmbeddedLink embedded)
            return;
        if (!isLive)
            embedded.Settle();
        GameClock.Shared.Follow();
        if (Time.Frame % FramesBetweenSweeps == 0)
            embedded.Sweep();
    }

    internal static void Close()
    {
        Drop();
        isClosed = true;
    }

    static ILink Adopt(ILink made)
    {
        made.Changed += FirebaseDatabaseManager.Instance.Rooms.Arrive;
        return link = made;
    }

    static void Drop()
    {
        link?.Dispose();
        link = null;
    }

    static EmbeddedLink Embed(string folder)
    {
        var hasComplained = false;
        return new EmbeddedLink(Open, GameClock.Shared, ownsService: true);

        OnlineService? Open()
        {
            try
            {
                var store = new SqliteStore(folder == "" ? null : Path.Combine(folder, "online.db"));
                return new OnlineService(store, GameClock.Shared, Environment.GetEnvironmentVariable(Account.AdministratorKeyVariable), Complain,
                    hasOperator: false);
            }
            catch (Exception e) when (e is DbException or InvalidDataException)
            {
                Complain(e);
                return null;
            }
        }

        void Complain(Exception e)
        {
            if (!hasComplained)
                App.Post(() => Log.Warning($"The online service on this computer failed: {(e is DbException ? e.Message : e)}"));
            hasComplained = true;
        }
    }

    [ProcessReset]
    static void ResetStatics()
    {
        Drop();
        (Name, isLive, isClosed) = (Local, false, false);
    }
}
