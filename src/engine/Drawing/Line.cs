namespace Quorvane.Engine;

/// <summary>A drawn way through points in the world, or on its object.</summary>
public sealed class Line : Drawable
{
    public List<Vector3> Points { get; } = [];
    public bool Local { get; set; }

    /// <summary>Multiplies the height of the art, 1 unit without art.</summary>
    public float Width { get; set; } = 1;
    public Color EndColor { get; set; } = Color.White;
    public Art? Art { get; set; }
    public float Tiling { get; set; } = 1;
    public float Offset { get; set; }

    public override Rect Bounds => Rect.Around(Position.XY(), Vector2.Zero);

    internal override void Draw(DrawList list, in View view) { }
}

/// <summary>What an object leaves behind when it moves; empty at each activation.</summary>
public sealed class Trail : Drawable
{
    /// <summary>Seconds until a point is gone.</summary>
    public float Life { get; set; } = 0.3f;
    public float Width { get; set; } = 0.2f;
    public Art? Art { get; set; }
    public float Offset { get; set; }

    public void Clear() { }

    public override Rect Bounds => Rect.Around(Position.XY(), Vector2.Zero);

    internal override void Draw(DrawList list, in View view) { }
}
