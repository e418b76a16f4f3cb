/*
 * Takes in messages, warnings and errors, counts and keeps the latter two in memory, and writes
 * lines to log.txt. The public calls compare a line's level with Level and pass what qualifies to
 * Write, which appends to the file and then raises Written. Open chooses the folder; while no file
 * is open, lines still reach the listeners. Clear empties the counts and kept texts but leaves the
 * file, folder and Level alone.
 */
using System.IO;
using System.Runtime.CompilerServices;
using System.Text;

namespace Quorvane.Engine;

/// <summary>
/// The order matters: a line is written when Level is at or below its own, so Off, the highest,
/// silences all three.
/// </summary>
public enum LogLevel { Message, Warning, Error, Off }

/// <summary>Messages, warnings and errors, kept in a file of the data folder and counted for reports.</summary>
public static class Log
{
    /// <summary>
    /// LargestFile is in bytes, 1,048,576. Beyond 200 kept texts the counts still go up.
    /// </summary>
    const int LargestFile = 1 << 20, MostKept = 200;

    static StreamWriter? file;
    static string? folder;
    static readonly List<string> warnings = [], errors = [];

    public static LogLevel Level { get; set; } = App.Developer ? LogLevel.Message : LogLevel.Warning;
    public static IReadOnlyList<string> Warnings => warnings;
    public static IReadOnlyList<string> Errors => errors;
    public static int WarningCount { get; private set; }
    public static int ErrorCount { get; private set; }

    /// <summary>Where the lines are being written.</summary>
    public static string? FilePath => (file?.BaseStream as FileStream)?.Name;

    /// <summary>Hears every line that is written, with its level.</summary>
    public static event Action<LogLevel, string>? Written;

    /// <summary>
    /// Takes interpolated strings; with messages off, their parts are not even evaluated.
    /// </summary>
    public static void Message(ref MessageText text)
    {
        if (Level <= LogLevel.Message)
            Write(LogLevel.Message, text.ToString());
    }

    public static void Message(string text)
    {
        if (Level <= LogLevel.Message)
            Write(LogLevel.Message, text);
    }

    public static void Warning(string text)
    {
        // Counted and kept whatever Level says, since Level governs the writing alone.
        WarningCount++;
        if (warnings.Count < MostKept)
            warnings.Add(text);
        if (Level <= LogLevel.Warning)
            Write(LogLevel.Warning, text);
    }

    public static void Error(string text)
    {
        ErrorCount++;
        if (errors.Count < MostKept)
            errors.Add(text);
        if (Level <= LogLevel.Error)
            Write(LogLevel.Error, text);
    }

    internal static void Failure(Component component, string call, Exception e) => Error($"{call} of {component}: {e}");

    /// <summary>Starts writing into a folder; a full file becomes the one older file that is kept.</summary>
    public static void Open(string? into)
    {
        // Closed first, because the same file may have to be moved below.
        file?.Dispose();
        file = null;
        folder = into;
        if (folder == null)
            return;
        try
        {
            var path = Path.Combine(folder, "log.txt");
            if (File.Exists(path) && new FileInfo(path).Length > LargestFile)
                File.Move(path, Path.Combine(folder, "log-old.txt"), true);
            file = new StreamWriter(path, true) { AutoFlush = true };
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The file is null by now, so this warning does not try the disk again.
            Warning($"No log can be written: {e.Message}");
        }
    }

    internal static void Clear()
    {
        warnings.Clear();
        errors.Clear();
        WarningCount = ErrorCount = 0;
    }

    static void Write(LogLevel level, string text)
    {
        try
        {
            // Open checks the same limit, so this moves the full file away and starts a new one.
            if (file?.BaseStream.Length > LargestFile)
                Open(folder);
            file?.WriteLine($"{DateTime.Now:yyyy-MM-dd HH:mm:ss} {level}: {text}");
        }
        catch (IOException)
        {
            file = null; // a full disk must not end the game
        }
        Written?.Invoke(level, text);
    }

    /// <summary>Formats a message only when messages are switched on.</summary>
    [InterpolatedStringHandler]
    public readonly ref struct MessageText
    {
        readonly StringBuilder? text;

        public MessageText(int literalLength, int formattedCount, out bool wanted)
        {
            wanted = Level <= LogLevel.Message;
            text = wanted ? new StringBuilder(literalLength + formattedCount * 8) : null;
        }

        /// <summary>
        /// The compiler skips the appends when wanted came out false, so text is set here.
        /// </summary>
        public void AppendLiteral(string part) => text!.Append(part);
        public void AppendFormatted<T>(T part) => text!.Append(part);
        public override string ToString() => text?.ToString() ?? "";
    }
}
