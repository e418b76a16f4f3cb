namespace Quorvane.Engine;

/// <summary>A sound or a piece of music from the asset build.</summary>
public sealed class Sound
{
    public required string Name { get; init; }
    public required string File { get; init; }

    /// <summary>Seconds.</summary>
    public required float Length { get; init; }

    /// <summary>How many copies may already sound when another one starts; 10 and more is no limit.</summary>
    public required int Limit { get; init; }

    /// <summary>Whether its end joins its beginning.</summary>
    public bool IsLoop { get; init; }

    /// <summary>Whether something bursts. Explosions come in heaps, which the game keeps from adding up.</summary>
    public bool IsExplosion { get; init; }

    public bool IsMusic => Name.StartsWith("Bgm_", StringComparison.Ordinal);
}
