using System.Diagnostics;
using System.IO;

namespace Quorvane.Desktop;

/// <summary>One start of the program: sets the game up, runs its frames with or without a window, and reports.</summary>
sealed class Session
{
    const long LongestRun = 108_000;
    static readonly DateTime scriptedStart = new(2025, 1, 1, 12, 0, 0);

    readonly ProgramOptions options;
    readonly Measures measures = new();
    Host host = null!;
    string? folder;
    Metronome? metronome;
    bool reached;

    public Session(ProgramOptions options) => this.options = options;

    public int Run()
    {
        folder = options.KeepsNothing ? null : SaveFolder();
        using var held = folder == null ? null : StoreLock.Take(folder);
        if (folder != null && held == null)
            return TellRunning();
        if (folder != null && options.Run.Preset != null && Store.HoldsProfile(folder))
            throw CommandLine.Wrong($"--preset would write over the saved game in {folder}; name an empty folder");
        Log.Open(folder);
        if (options.Run.Gallery == null)
            Precompiler.Start(typeof(Game).Assembly);
        if (options.Headless || options.Run.Gallery == "")
        {
            Start(null);
            if (options.Run.Gallery == "")
                return ListGallery();
            while (!Over)
                FrameUnseen(false);
        }
        else
        {
            using var window = new GameWindow(options);
            Start(window.Machine);
            window.Show(this);
        }
        var (frames, board) = (Time.Frame, Core.BoardManager.currentBoard);
        RunFigures.Current.CountObjects();
        host.Close();
        if (options.Report is { } file)
            Report.Write(file, measures, frames, reached ? options.Run.Until! : "", board.ToString());
        foreach (var error in Log.Errors)
            Console.Error.WriteLine(error);
        return Log.ErrorCount > 0 || options.Run.Until != null && !reached ? 1 : 0;
    }

    /// <summary>Whether the run has come to its end.</summary>
    public bool Over => host.Quitting || reached
        || Time.Frame >= (options.Frames ?? (options.Run.Until != null || options.Headless ? LongestRun : long.MaxValue));

    /// <summary>Runs one logic frame; its picture is prepared when somebody wants to see it.</summary>
    public void Frame(in Devices devices, bool picture)
    {
        measures.Begin();
        host.Frame(devices, picture);
        measures.End();
        reached = options.Run.Until is { } what && Launch.Reached(what);
    }

    /// <summary>A frame that nobody watches runs at once, unless there is a server: the people on it live in real time.</summary>
    public void FrameUnseen(bool picture)
    {
        if (Online.OnlineServer.IsRemote)
            (metronome ??= new Metronome(60 * options.Speed)).Wait();
        Frame(default, picture);
    }

    public DrawList Picture => host.Draw();
    public ReadOnlySpan<Voice> Voices => host.Voices;

    void Start(Machine? machine)
    {
        string? problem = null;
        var script = options.Input is { } input ? ReadScript(input) : null;
        host = new Host(new HostOptions
        {
            Seed = options.Seed ?? (ulong)Stopwatch.GetTimestamp(),
            ClockStart = options.Seed != null ? scriptedStart : null,
            DataFolder = folder,
            InputScript = script,
            IgnoreDevices = options.IgnoresDevices,
            HasPicture = machine != null,
            Machine = machine,
            ShaderLevel = GraphicsCard.ShaderLevel,
            GraphicsMemory = GraphicsCard.Memory,
            Language = options.Headless || options.IgnoresDevices ? "en" : ComputerLanguage.Code,
            System = Environment.OSVersion.VersionString,
            Setup = () =>
            {
                Game.Setup();
                problem = Launch.Begin(options.Run with { Live = !options.Headless && !options.IgnoresDevices });
            },
        });
        if (problem != null)
            throw CommandLine.Wrong(problem);
        if (Store.Problem is { } damage)
            Console.Error.WriteLine(damage);
    }

    /// <summary>Two programs on one folder would save over each other, so the second one only says so.</summary>
    int TellRunning()
    {
        Console.Error.WriteLine($"The game is running already with the saves in {folder}");
        if (options.Headless)
            return 1;
        using var window = new GameWindow(options);
        host = new Host(new HostOptions { HasPicture = true, Machine = window.Machine, Language = ComputerLanguage.Code, Setup = Game.Setup });
        Shell.StartNotice.TellRunning();
        window.Show(this);
        host.Close();
        return 1;
    }

    static string[] ReadScript(string file)
    {
        try
        {
            var lines = File.ReadAllLines(file);
            _ = new InputScript(lines);
            return lines;
        }
        catch (Exception e) when (e is FormatException or IOException or UnauthorizedAccessException)
        {
            throw CommandLine.Wrong($"--input {file}: {e.Message}");
        }
    }

    /// <summary>Where saves are kept; a folder that can't be written ends the program before anything can be lost.</summary>
    string SaveFolder()
    {
        var folder = Path.GetFullPath(options.Profile ?? Path.Combine(
            Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Quorvane"));
        try
        {
            Directory.CreateDirectory(folder);
            var trial = Path.Combine(folder, ".trial");
            File.WriteAllText(trial, "");
            File.Delete(trial);
            return folder;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            throw new ProgramException($"Saves can't be written to {folder}; choose another folder with --profile");
        }
    }

    static int ListGallery()
    {
        foreach (var name in Core.GalleryScene.Names)
            Console.WriteLine(name);
        return 0;
    }
}
