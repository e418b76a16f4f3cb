using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Quorvane.Desktop;

/// <summary>
/// Opens the window. The library crashes when it gets none, right after it has logged so; this hears the line first and
/// ends the program with one the player understands.
/// </summary>
static unsafe class WindowOpening
{
    // No window system; no driver, one that is too old, and one without fitting colours.
    static readonly string[] failures = ["GLFW: Failed to initialize", "GLFW: Error: 65542", "GLFW: Error: 65543", "GLFW: Error: 65545"];

    public static void Open(int width, int height, string title)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetTraceLogCallback(&Hear);
        Raylib.InitWindow(width, height, title);
        Raylib.SetTraceLogCallback(null);
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* text, sbyte* values)
    {
        var line = Logging.GetLogMessage((nint)text, (nint)values);
        if (!Array.Exists(failures, failure => line.StartsWith(failure, StringComparison.Ordinal)))
            return;
        Console.Error.WriteLine("No window could be opened: there is no screen, or its graphics driver does not offer OpenGL 3.3");
        Environment.Exit(1);
    }
}
