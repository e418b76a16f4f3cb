/*
 * Hosts the web server over a ServiceRig on SQLite, so that a test can use the network and reach
 * the service and its clock directly. Start must finish before Url is read, as the port is chosen
 * then.
 */
using System.Linq;
using System.Threading.Tasks;
using Microsoft.AspNetCore.Builder;
using Quorvane.Server;
using Quorvane.Tests.Service;

namespace Quorvane.Tests.Server;

/// <summary>The server inside the test's process, on a free port of loopback.</summary>
sealed class TestServer : IAsyncDisposable
{
    readonly WebApplication app;

    TestServer(Limits limits) => app = WebServer.Build("http://127.0.0.1:0", _ => Rig.Service, limits);

    public ServiceRig Rig { get; } = new(TestDatabase.Sqlite);
    public string Url => app.Urls.Single();

    public static async Task<TestServer> Start(Limits? limits = null)
    {
        var server = new TestServer(limits ?? new Limits());
        await server.app.StartAsync();
        return server;
    }

    public async ValueTask DisposeAsync()
    {
        // The app stops first, because its requests use the rig's service.
        await app.StopAsync();
        await app.DisposeAsync();
        Rig.Dispose();
    }
}
