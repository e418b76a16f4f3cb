namespace Quorvane.Desktop;

/// <summary>What the command line asks of the program itself; the game's part is in <see cref="Run"/>.</summary>
sealed record ProgramOptions
{
    public readonly record struct Shot(string File, long Frame);

    public RunOptions Run { get; init; } = new();
    public bool Help { get; init; }
    public bool Headless { get; init; }
    public string? Profile { get; init; }
    public ulong? Seed { get; init; }
    public string? Input { get; init; }
    public double Speed { get; init; } = 1;
    public long? Frames { get; init; }
    public IReadOnlyList<Shot> Shots { get; init; } = [];
    public string? Record { get; init; }
    public string? Report { get; init; }

    /// <summary>Whether a script or the automatic player steers, so that the real devices are left alone.</summary>
    public bool IgnoresDevices => Run.Pilot || Input != null || Shots.Count > 0;

    /// <summary>Whether the player's own saves stay out of it.</summary>
    public bool KeepsNothing => Profile == null && (Headless || Run.Pilot || Input != null || Run.Preset != null || Run.Gallery != null);

    /// <summary>Whether the run ends by itself, so that nobody needs to see it in real time.</summary>
    public bool EndsItself => Frames != null || Run.Until != null;

    /// <summary>Whether the screen is a virtual one, where nobody sees or hears anything.</summary>
    public static bool ScreenIsVirtual => Environment.GetEnvironmentVariable("QUORVANE_UNSEEN") == "1";
}
