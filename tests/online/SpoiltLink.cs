using System.Threading;
using System.Threading.Tasks;
using Quorvane.Online;
using Quorvane.Service;

namespace Quorvane.Tests.Online;

/// <summary>The embedded link, with a network that can be made to fail and a server that can be made to lie.</summary>
sealed class SpoiltLink(OnlineService service) : EmbeddedLink(() => service, GameClock.Shared, ownsService: false)
{
    /// <summary>While set, the game is without network and no call reaches the service.</summary>
    public bool Down { get; set; }

    /// <summary>Gets a call's name, its path and the true answer once the call has happened, and says what the game is told.</summary>
    public Func<string, string?, Answer, Answer>? Spoil { get; set; }

    public override bool IsUp => !Down;

    protected override async Task<Answer> Send(string call, object?[] arguments, CancellationToken limit)
    {
        if (Down)
            return Unavailable;
        var answer = await base.Send(call, arguments, limit);
        return Spoil?.Invoke(call, (string?)arguments[0], answer) ?? answer;
    }
}
