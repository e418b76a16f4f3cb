namespace Quorvane.Combat;

/// <summary>
/// One picture of an effect. Times are sixtieths of a second, sizes factors of the drawing; a heading is
/// the way it moves, in degrees round the effect, with 0 ahead.
/// </summary>
public sealed record EffectLayer(string Art, float Frames)
{
    public float Start { get; init; }
    public Vector2 From { get; init; } = Vector2.One;
    public Vector2 To { get; init; } = Vector2.One;
    public Color Color { get; init; } = Color.White;
    public float Alpha { get; init; } = 1;
    public float EndAlpha { get; init; }

    /// <summary>Whether it adds light, or covers what lies below.</summary>
    public float Glow { get; init; } = 1;
    public Vector2 At { get; init; }
    public float Heading { get; init; }

    /// <summary>How far out along its heading it begins, and ends.</summary>
    public float Near { get; init; }
    public float Far { get; init; }

    /// <summary>Degrees it turns in its time.</summary>
    public float Spin { get; init; }

    /// <summary>Frames of each picture of a series, "boom-1" and on; null for a single picture.</summary>
    public float[]? Series { get; init; }

    /// <summary>Whether its colour is that of what was hit.</summary>
    public bool Tinted { get; init; }

    /// <summary>Whether slow machines do without it.</summary>
    public bool Spare { get; init; }
}
