namespace Quorvane.Engine;

/// <summary>What a program or a test decides before the game starts.</summary>
public sealed record HostOptions
{
    public ulong Seed { get; init; } = 1;

    /// <summary>Where saves and the log are kept; null keeps the saves in memory.</summary>
    public string? DataFolder { get; init; }

    /// <summary>The folder with the compiled assets; null looks beside the program.</summary>
    public string? ContentFolder { get; init; }

    /// <summary>Lines of a scripted input, which replaces all devices.</summary>
    public IReadOnlyList<string>? InputScript { get; init; }

    /// <summary>Whether real devices are ignored, also without a script.</summary>
    public bool IgnoreDevices { get; init; }

    /// <summary>Start of the wall clock; null takes the real one.</summary>
    public DateTime? ClockStart { get; init; }

    public int ScreenWidth { get; init; } = 1080;
    public int ScreenHeight { get; init; } = 1920;
    public bool HasPicture { get; init; }
    public int ShaderLevel { get; init; } = 50;
    public int GraphicsMemory { get; init; } = 2048;
    public string Language { get; init; } = "en";
    public string System { get; init; } = "";
    public Machine? Machine { get; init; }

    /// <summary>Registers scenes and templates; runs once everything else is ready.</summary>
    public Action? Setup { get; init; }
}
