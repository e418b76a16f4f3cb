namespace Quorvane;

/// <summary>What the command line asks of the game; null and false where it asks nothing.</summary>
public sealed record RunOptions
{
    public string? Scene { get; init; }
    public string? Board { get; init; }
    public string? Preset { get; init; }
    public string? Language { get; init; }
    public int? Stage { get; init; }
    public int? Mode { get; init; }
    public int? Boss { get; init; }
    public int? Challenge { get; init; }
    public bool Survival { get; init; }

    /// <summary>The size of the versus room to search for.</summary>
    public int? Versus { get; init; }
    public bool Pilot { get; init; }
    public bool Invincible { get; init; }
    public string? Until { get; init; }

    /// <summary>A server's address, "local" or "none".</summary>
    public string? Server { get; init; }

    /// <summary>Whether a person plays, so that no frame may wait for the embedded service.</summary>
    public bool Live { get; init; }

    /// <summary>What to show alone; "" asks for the list of all.</summary>
    public string? Gallery { get; init; }
}
