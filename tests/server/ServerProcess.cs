/*
 * Runs Quorvane.Server.dll as a separate process, either as a server that lives until Dispose or
 * as a command that runs to its end. Both go through Launch, which redirects the output.
 */
using System.Diagnostics;
using System.IO;
using System.Threading.Tasks;

namespace Quorvane.Tests.Server;

/// <summary>The server as the program that ./serve starts. Disposing kills it without warning.</summary>
sealed class ServerProcess(Process process, string url) : IDisposable
{
    public string Url => url;

    /// <summary>Settings are NAME=VALUE.</summary>
    public static async Task<ServerProcess> Start(string database, params string[] settings)
    {
        var process = Launch(["--urls", "http://127.0.0.1:0"], [$"QUORVANE_DATABASE={database}", .. settings]);
        // The first line of output is the address with the port that was chosen. If the process
        // ends without one, its error text takes the line's place and shows up in the failed
        // assertion.
        var line = await process.StandardOutput.ReadLineAsync() ?? await process.StandardError.ReadToEndAsync();
        Assert.StartsWith("http://127.0.0.1:", line);
        _ = process.StandardOutput.ReadToEndAsync();
        return new ServerProcess(process, line);
    }

    public static async Task<(int Code, string Output, string Errors)> Command(params string[] args)
    {
        using var process = Launch(args, []);
        // Both streams are read while the process runs, because a full pipe would block it and the
        // wait would never end.
        var (output, errors) = (process.StandardOutput.ReadToEndAsync(), process.StandardError.ReadToEndAsync());
        await process.WaitForExitAsync();
        return (process.ExitCode, (await output).Trim(), (await errors).Trim());
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
    }

    static Process Launch(string[] args, string[] settings)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Quorvane.Server.dll"), .. args])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        // Cut at the first "=" only, so A=b=c sets A to b=c.
        foreach (var setting in settings)
            start.Environment[setting.Split('=')[0]] = setting.Split('=', 2)[1];
        return Process.Start(start)!;
    }
}
