namespace Quorvane.Engine;

public enum Fit { Plain, Sliced, Tiled }
public enum FillMode { Left, Bottom, Ring }

/// <summary>A picture on its object.</summary>
public sealed class Sprite : Drawable
{
    public Art? Art { get; set; }
    public Fit Fit { get; set; }

    /// <summary>Drawn size at scale 1; null follows the art.</summary>
    public Vector2? Size { get; set; }
    public bool FlipX { get; set; }
    public bool FlipY { get; set; }
    public Vector2 Tiling { get; set; } = Vector2.One;
    public Vector2 Offset { get; set; }

    /// <summary>Visible share, 0 to 1.</summary>
    public float Fill { get; set; } = 1;
    public FillMode FillMode { get; set; }

    /// <summary>Place of the light band, 0 to 1; none at the ends.</summary>
    public float Shine { get; set; }

    public override Rect Bounds => Rect.Around(Position.XY(), (Size ?? Art?.Size ?? Vector2.Zero) * Vector2.Abs(Object.WorldScale));
}
