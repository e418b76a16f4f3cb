namespace Quorvane.Engine;

/// <summary>Widths of the parts of a sliced picture that keep their size, in pixels.</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom);

/// <summary>A picture from the atlas: where it lies there and how large it is meant to be.</summary>
public sealed class Art
{
    public required string Name { get; init; }
    public required Vector2 Pixels { get; init; }
    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>In pixels from the upper left corner.</summary>
    public Vector2 Pivot { get; init; }
    public Edges Border { get; init; }

    /// <summary>The atlas page and the trimmed rectangle on it, in pixels, and that rectangle's place in the whole picture.</summary>
    public int Page { get; init; }
    public Vector2 Place { get; init; }
    public Vector2 TrimmedSize { get; init; }
    public Vector2 TrimmedAt { get; init; }

    /// <summary>Width and height in world units.</summary>
    public Vector2 Size => Pixels / PixelsPerUnit;

    /// <summary>Makes art from an image file at run time, centred, 100 pixels a unit.</summary>
    public static Art Decode(ReadOnlySpan<byte> image) => throw new NotSupportedException();
}
