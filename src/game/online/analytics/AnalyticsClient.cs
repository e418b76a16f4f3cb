using System.IO;
using System.Threading.Tasks;
using Quorvane.Core;

namespace Quorvane.Online;

/// <summary>Appends events to a local file, one JSON object a line, if the settings name a file. Nothing is sent anywhere.</summary>
public static class AnalyticsClient
{
    static string? path;
    static Task writing = Task.CompletedTask;

    public static bool IsInitialized => path != null;

    /// <summary>A name without a folder lies beside the profile, so a run that keeps no profile writes none.</summary>
    public static bool IsWanted => AnalyticsFile != "" && (App.DataFolder != "" || Path.IsPathRooted(AnalyticsFile));

    static string AnalyticsFile => OutsideSettings.Get(nameof(AnalyticsFile));

    public static void Init() => path = IsWanted ? Path.Combine(App.DataFolder, AnalyticsFile) : null;
    public static void ActivateApp() => LogEvent("ActivateApp", null, null);

    public static void LogEvent(string name, float? value, Dictionary<string, object>? parameters)
    {
        if (path is not { } file)
            return;
        var line = JsonParse.ToJson(new { time = App.Now.ToUniversalTime(), name, value, parameters }) + "\n";
        writing = writing.ContinueWith(_ => Append(file, line), TaskScheduler.Default);
    }

    /// <summary>Waits until all events are in the file.</summary>
    public static void Flush() => writing.Wait();

    static void Append(string file, string line)
    {
        try
        {
            File.AppendAllText(file, line);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // An event that can't be written is dropped.
        }
    }

    [ProcessReset]
    static void ResetStatics() => (path, writing) = (null, Task.CompletedTask);
}
