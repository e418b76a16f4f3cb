using System.Diagnostics;
using System.IO;

namespace Quorvane.Bench;

/// <summary>The server in a process of its own, on a new SQLite file, with its limits lifted: all its players have one address.</summary>
sealed class BenchServer : IDisposable
{
    static readonly string[] limits = ["CALLSPERSECOND", "CONNECTIONSPERADDRESS", "NEWACCOUNTSPERHOUR", "WRONGKEYSPERMINUTE"];

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    readonly Process process;

    public BenchServer()
    {
        var program = Path.Combine(AppContext.BaseDirectory, "../../../../src/server/bin/Release/net10.0/Quorvane.Server.dll");
        var start = new ProcessStartInfo("dotnet", [program, "--urls", "http://127.0.0.1:0", "--database", Database]) { RedirectStandardOutput = true };
        foreach (var limit in limits)
            start.Environment["QUORVANE_LIMITS__" + limit] = "0";
        process = Process.Start(start)!;
        Url = process.StandardOutput.ReadLine()?.Split(' ')[^1] ?? throw new IOException("The server didn't start");
        _ = process.StandardOutput.BaseStream.CopyToAsync(Console.OpenStandardError());
    }

    public string Url { get; }
    public string Database => Path.Combine(folder.FullName, "bench.db");

    /// <summary>The most memory that it has held so far.</summary>
    public double Megabytes
    {
        get
        {
            process.Refresh();
            return Math.Max(process.PeakWorkingSet64, process.WorkingSet64) / 1e6;
        }
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        folder.Delete(true);
    }
}
