using System.Threading.Tasks;
using Quorvane.Service;

namespace Quorvane.Online;

/// <summary>
/// The game's border to the online service. Calls run in the order in which they were made, never wait and never throw:
/// whatever goes wrong is an answer. A link knows nothing of frames; its answers and reports come on any thread.
/// </summary>
public interface ILink : IDisposable
{
    /// <summary>False while the service is known to be out of reach.</summary>
    bool IsUp { get; }

    /// <summary>Who is signed in, with the key that did it; null for nobody.</summary>
    Account? Player { get; }

    /// <summary>The service's clock.</summary>
    DateTime UtcNow { get; }

    /// <summary>A watched room's path, revision and whole state. An older state may come after a newer one; no state means that the watch is over.</summary>
    event Action<string, long, Json>? Changed;

    /// <summary>With null, makes an account.</summary>
    Task<Answer> SignIn(string? key);
    Task<Answer> Get(string path);
    Task<Answer> Top(string path, string property, int count);
    Task<Answer> Set(string path, Json value);
    Task<Answer> Delete(string path);
    Task<Answer> Watch(string path);
    Task<Answer> Unwatch(string path);

    /// <summary>No call of the service: the link ends its session, with its watches, and begins another.</summary>
    void SignOut();
}
