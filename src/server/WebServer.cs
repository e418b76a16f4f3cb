/*
 * Builds the web host around an OnlineService and runs it until shutdown. Run checks the
 * addresses, opens the store and hands Build a factory for the service. A request passes the test
 * for plain http, then takes a place by its address, and only then reaches the hub, where
 * SilenceWatch wraps the transport before SignalR reads from it. The health page skips both
 * refusals, so it answers from afar and when the places are taken.
 */
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Text.Encodings.Web;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.Configuration;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Diagnostics.HealthChecks;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;

namespace Quorvane.Server;

/// <summary>Puts a service on the network: one hub, and a page that says whether it is well.</summary>
public static class WebServer
{
    public const string DefaultUrl = "http://127.0.0.1:7460";

    const int Backlog = 4096;

    static readonly TimeSpan farewell = TimeSpan.FromSeconds(5);

    /// <summary>The service is opened with the host's services at hand, and ends with the host.</summary>
    public static WebApplication Build(string? urls, Func<IServiceProvider, OnlineService> open, Limits? limits = null)
    {
        // Settings files are looked for beside the program, whatever directory it is started from,
        // and aren't watched for changes.
        var builder = WebApplication.CreateSlimBuilder(new WebApplicationOptions
        {
            ContentRootPath = AppContext.BaseDirectory,
            Args = ["--hostBuilder:reloadConfigOnChange=false"],
        });
        builder.Configuration.AddEnvironmentVariables("QUORVANE_");
        // The argument wins over the configuration, where QUORVANE_URLS counts as "urls" because
        // the prefix is cut off; DefaultUrl comes last.
        builder.WebHost.UseKestrelHttpsConfiguration().UseSockets(sockets => sockets.Backlog = Backlog)
            .UseUrls(urls ?? builder.Configuration["urls"] ?? DefaultUrl);

        // A start that fails is told in one line, by the program.
        builder.Logging.SetMinimumLevel(LogLevel.Warning).AddFilter("Microsoft.Extensions.Hosting", LogLevel.Critical).AddSimpleConsole(console =>
            (console.SingleLine, console.UseUtcTimestamp, console.TimestampFormat) = (true, true, "yyyy-MM-dd HH:mm:ss "));

        // Limits that are passed in replace the configured ones as a whole; without such a section
        // the defaults of Limits hold.
        limits ??= builder.Configuration.GetSection(nameof(Limits)).Get<Limits>() ?? new Limits();
        // The factory runs when the service is first asked for, at the latest when the host
        // creates the Sweeper, so a failure to open it comes out of StartAsync. The container
        // disposes the service, as it made it.
        builder.Services.AddSingleton(open).AddSingleton(_ => new Doorkeeper(limits)).AddHostedService<Sweeper>();
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = farewell);
        builder.Services.AddHealthChecks().AddCheck<DatabaseCheck>("database");
        builder.Services
            .AddSignalR(hub => (hub.KeepAliveInterval, hub.MaximumReceiveMessageSize) = (Addresses.Ping, Lengths.Message))
            .AddJsonProtocol(json => json.PayloadSerializerOptions.Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping);

        var app = builder.Build();
        // The order matters: a request refused for plain http never takes a place.
        app.Use(RefusePlainFromAfar);
        app.UseWhen(context => context.Request.Path != Addresses.Health, others => others.Use(RefuseTooMany));
        app.MapHealthChecks(Addresses.Health);
        // With WebSockets only, one request is one connection, which is what lets RefuseTooMany
        // count connections by counting requests.
        var onlySockets = new HttpConnectionDispatcherOptions { Transports = HttpTransportType.WebSockets };
        app.MapConnections(Addresses.Hub, onlySockets, connection => connection.Use(SilenceWatch.Around).UseHub<GameHub>());
        return app;
    }

    internal static async Task<int> Run(string? urls, string? database)
    {
        // No urls at all passes, since null isn't false; in a list parted by semicolons one bad
        // address fails the start.
        if (urls?.Split(';').All(IsPlaceToListen) == false)
            throw new FormatException($"--urls {urls}: should be like http://0.0.0.0:7460");
        // Disposed after the app, whose service disposes it too, so a store must bear being
        // disposed twice. This one also covers a start that fails before there is a service.
        using var store = Databases.Open(database);
        await using var app = Build(urls, services =>
        {
            var log = services.GetRequiredService<ILogger<OnlineService>>();
            var key = Environment.GetEnvironmentVariable(Account.AdministratorKeyVariable);
            return new OnlineService(store, TimeProvider.System, key, new FailureLog(log).Note);
        });
        await app.StartAsync();
        // Read only after the start, when Urls holds the addresses really bound, such as the port
        // chosen for port 0.
        foreach (var url in app.Urls.SelectMany(AsPlayersTypeIt))
            Console.WriteLine($"{url}\n./play --server {url}");
        await app.WaitForShutdownAsync();
        return 0;
    }

    static bool IsPlaceToListen(string url) =>
        Uri.TryCreate(url.Replace("//*", "//any").Replace("//+", "//any"), UriKind.Absolute, out var uri)
        && uri is { Scheme: "http" or "https", PathAndQuery: "/" };

    static IEnumerable<string> AsPlayersTypeIt(string url)
    {
        var uri = new Uri(url);
        if (uri.Host is not ("0.0.0.0" or "[::]"))
            return [url];
        return NetworkInterface.GetAllNetworkInterfaces().SelectMany(card => card.GetIPProperties().UnicastAddresses).Select(own => own.Address)
            .Where(own => own.AddressFamily == AddressFamily.InterNetwork && (uri.Scheme == "https" || Addresses.IsLoopbackOrPrivate(own)))
            .OrderBy(IPAddress.IsLoopback).Select(own => $"{uri.Scheme}://{own}:{uri.Port}");
    }

    static Task RefusePlainFromAfar(HttpContext context, RequestDelegate next)
    {
        // A plain request whose address is unknown is refused like one from afar.
        if (context.Request.IsHttps || context.Request.Path == Addresses.Health
            || context.Connection.RemoteIpAddress is { } from && Addresses.IsLoopbackOrPrivate(from))
            return next(context);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return context.Response.WriteAsync("Plain http is only for loopback and private addresses.");
    }

    // The request of a WebSocket lasts as long as the socket, and is refused here before that has any buffer.
    static async Task RefuseTooMany(HttpContext context, RequestDelegate next)
    {
        // The place is given back when this method ends, after next has finished. Requests without
        // an address share the places of IPAddress.None.
        using var place = context.RequestServices.GetRequiredService<Doorkeeper>().TakePlace(context.Connection.RemoteIpAddress ?? IPAddress.None);
        if (place.IsAcquired)
            await next(context);
        else
            context.Response.StatusCode = StatusCodes.Status429TooManyRequests;
    }

    sealed class DatabaseCheck(OnlineService service) : IHealthCheck
    {
        /// <summary>
        /// A failing read doesn't throw here: Guard reports it and gives false.
        /// </summary>
        public async Task<HealthCheckResult> CheckHealthAsync(HealthCheckContext context, CancellationToken cancel) =>
            await service.IsHealthy() ? HealthCheckResult.Healthy() : HealthCheckResult.Unhealthy("The database doesn't answer");
    }
}
