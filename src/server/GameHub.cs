/*
 * Passes the SignalR calls of a connection to its Visitor. SignalR makes a new hub object for each
 * call, so OnConnectedAsync keeps the Visitor in Context.Items, where the calls find it until
 * OnDisconnectedAsync closes it. Calls with a path go through Call, which reads the path and
 * leaves it to the Visitor to run them on a Session.
 */
using System.Text.Json;
using Microsoft.AspNetCore.SignalR;

namespace Quorvane.Server;

/// <summary>The calls of the wire. They take any JSON, so that an argument of the wrong type is answered like any other mistake.</summary>
sealed class GameHub(OnlineService service, Doorkeeper doorkeeper, IHubContext<GameHub> hub) : Hub
{
    Visitor Visitor => (Visitor)Context.Items[typeof(Visitor)]!;

    /// <summary>
    /// A key that isn't a string is passed on as non-null, so it isn't mistaken for a call without
    /// a key.
    /// </summary>
    public Task<Answer> SignIn(Json key) => key.Text == null ? Visitor.SignIn(null) : Visitor.SignIn(As<string>(key) ?? "");
    public Task<Answer> Get(Json path) => Call(path, (session, at) => session.Get(at));
    public Task<Answer> Top(Json path, Json property, Json count) => Call(path, (session, at) => session.Top(at, As<string>(property), As<int>(count)));
    public Task<Answer> Set(Json path, Json value) => Call(path, (session, at) => session.Set(at, value));
    public Task<Answer> Delete(Json path) => Call(path, (session, at) => session.Delete(at));
    public Task<Answer> Watch(Json path) => Call(path, (session, at) => session.Watch(at));
    public Task<Answer> Unwatch(Json path) => Call(path, (session, at) => session.Unwatch(at));

    public override Task OnConnectedAsync()
    {
        // The client comes from the hub context, since the hub's own Clients mustn't be used once
        // this call is over.
        Context.Items[typeof(Visitor)] = new Visitor(service, doorkeeper, Context, hub.Clients.Client(Context.ConnectionId));
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception) => Visitor.Close();

    Task<Answer> Call(Json path, Func<Session, string?, Task<Answer>> call) => Visitor.Call(As<string>(path), call);

    /// <summary>
    /// An argument that doesn't fit becomes the default: "abc" read as an int gives 0, and so does
    /// a missing one.
    /// </summary>
    static T? As<T>(Json argument)
    {
        try
        {
            return JsonSerializer.Deserialize<T>(argument.Text ?? "null");
        }
        catch (JsonException)
        {
            return default;
        }
    }
}
