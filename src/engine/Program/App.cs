using System.Collections.Concurrent;

namespace Quorvane.Engine;

/// <summary>What the game may know and ask of the program around it.</summary>
public static class App
{
    static readonly ConcurrentQueue<Action> posted = new();
    static DateTime? clockStart;

    // Built with -p:Developer=true: the frame rate is shown, and a new profile begins rich and at the last stage.
#if DEVELOPER
    public const bool Developer = true;
#else
    public const bool Developer = false;
#endif

    public static string Version { get; internal set; } = "1.0.0";

    /// <summary>That of the computer, as its system names it: "fr_FR.UTF-8", "pt-BR".</summary>
    public static string Language { get; internal set; } = "en";
    public static string System { get; internal set; } = "";
    public static string DataFolder { get; internal set; } = "";
    public static int ShaderLevel { get; internal set; } = 50;
    public static int GraphicsMemory { get; internal set; } = 2048;
    public static bool HasFocus { get; internal set; } = true;

    /// <summary>Shifts the wall clock, for looking at what a later day brings.</summary>
    public static TimeSpan ClockShift;

    /// <summary>The local wall clock; in scripted runs it starts at a set time and goes with the frames.</summary>
    public static DateTime Now => (clockStart is { } start ? start + TimeSpan.FromSeconds(Time.ExactReal) : DateTime.Now) + ClockShift;

    public static string Clipboard
    {
        get => Machine.Clipboard;
        set => Machine.Clipboard = value;
    }

    internal static Machine Machine { get; private set; } = new();
    internal static bool Quitting { get; private set; }

    /// <summary>Runs an action in the first phase of the next frame; may be called from any thread.</summary>
    public static void Post(Action action) => posted.Enqueue(action);

    /// <summary>Opens http, https and mailto links with the system's own program for them.</summary>
    public static void OpenLink(string link)
    {
        if (string.IsNullOrWhiteSpace(link))
            return;
        // Uri knows no mail to several people.
        if (link.StartsWith("mailto:", StringComparison.Ordinal) && !link.AsSpan().ContainsAnyExceptInRange('#', '~'))
            Machine.OpenLink(link);
        else if (Uri.TryCreate(link, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https" or "mailto")
            Machine.OpenLink(uri!.AbsoluteUri);
        else
            Log.Warning("A link was not opened, since it is neither a web address nor a mail");
    }

    /// <summary>Whether the player holds anything that can rumble.</summary>
    public static bool CanRumble => Machine.CanRumble;
    public static void Rumble(int milliseconds) => Machine.Rumble(milliseconds);
    public static void Quit() => Quitting = true;

    internal static void RunPosted()
    {
        for (var left = posted.Count; left > 0 && posted.TryDequeue(out var action); left--)
        {
            try
            {
                action();
            }
            catch (Exception e)
            {
                Log.Error($"A posted action failed: {e}");
            }
        }
    }

    internal static void Reset(HostOptions options)
    {
        posted.Clear();
        clockStart = options.ClockStart;
        ClockShift = default;
        Quitting = false;
        HasFocus = true;
        Machine = options.Machine ?? new Machine();
        ShaderLevel = options.ShaderLevel;
        GraphicsMemory = options.GraphicsMemory;
        Language = options.Language;
        System = options.System;
        DataFolder = options.DataFolder ?? "";
    }
}
