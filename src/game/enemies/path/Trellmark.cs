namespace Quorvane.Enemies;

/// <summary>Holds a path for those who follow it. The path stays where it was drawn, wherever the object goes.</summary>
public sealed class Trellmark : Component
{
    /// <summary>Its name for the <see cref="PathManager"/>.</summary>
    public int idPath;

    public BezierPath bezierPath = null!;

    public VertexPath path => bezierPath.Vertices;
}
