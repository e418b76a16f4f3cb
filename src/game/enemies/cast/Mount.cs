namespace Quorvane.Enemies;

/// <summary>A gun on an enemy: its preset, where it sits, and whether it turns after the ship.</summary>
public readonly record struct Mount(string Preset, float X = 0, float Y = 0, bool Aimed = false)
{
    /// <summary>Whether the gun has a drawing of its own; else the hull shows it.</summary>
    public bool Drawn { get; init; }

    public static implicit operator Mount(string preset) => new(preset);
}
