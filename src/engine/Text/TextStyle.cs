namespace Quorvane.Engine;

/// <summary>How letters look: one record for each style of the game, defined once.</summary>
public sealed record TextStyle
{
    public static readonly TextStyle Plain = new();

    /// <summary>"Black" or "Medium".</summary>
    public string Weight { get; init; } = "Medium";

    /// <summary>Share of the font's own width.</summary>
    public float Width { get; init; } = 1;

    /// <summary>Extra space between letters, in heights.</summary>
    public float Spacing { get; init; }
    public Color Color { get; init; } = Color.White;

    /// <summary>Colour towards the bottom; null is one colour.</summary>
    public Color? LowerColor { get; init; }
    public Color OutlineColor { get; init; } = Color.Black;

    /// <summary>World units.</summary>
    public float Outline { get; init; }
    public Color GlowColor { get; init; } = Color.Clear;

    /// <summary>How far the glow reaches, in world units; at most a quarter of the letters' height.</summary>
    public float GlowSize { get; init; }
    public bool Capitals { get; init; }
}
