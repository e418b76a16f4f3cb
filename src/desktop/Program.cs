/*
 * Reads the command line, runs one session and returns its exit code. Faults caught in Main and
 * unhandled ones from other threads both go to Tell. It logs them, writes a message and picks the
 * code.
 */
using System.IO;
using static SDL.SDL3;

namespace Quorvane.Desktop;

static unsafe class Program
{
    /// <summary>Whether somebody plays, who may see no terminal.</summary>
    static bool played;

    static int Main(string[] args)
    {
        CallersConsole.Borrow();
        AppDomain.CurrentDomain.UnhandledException += (_, e) => Environment.Exit(Tell(e.ExceptionObject));
        try
        {
            var options = CommandLine.Read(args);
            if (options.Help)
            {
                Console.Write(CommandLine.Help());
                return 0;
            }
            // Set only once the options are known, so a faulty command line is reported without a
            // message box.
            played = !options.Headless && !options.IgnoresDevices && !options.EndsItself && !ProgramOptions.ScreenIsVirtual;
            return new Session(options).Run();
        }
        catch (Exception e)
        {
            return Tell(e);
        }
    }

    /// <summary>Says why the program ends: a fault stands in the log, and a player is told where that is.</summary>
    static int Tell(object fault)
    {
        Log.Error($"The program ended: {fault}");
        // Expected failures show just their own message; for others the log's path is given, or
        // the whole fault if there is no log file.
        var message = fault switch
        {
            ProgramException or IOException or UnauthorizedAccessException => ((Exception)fault).Message,
            _ when Log.FilePath is { } file => $"Quorvane has stopped because of a fault. The details are in {file}",
            _ => $"Quorvane has stopped because of a fault: {fault}",
        };
        Console.Error.WriteLine(message);
        if (played)
            SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Quorvane", message, null);
        return (fault as ProgramException)?.Code ?? 1;
    }
}
