namespace Quorvane.Enemies;

/// <summary>Holds a path for those who follow it. The path stays where it was drawn, wherever the object goes.</summary>
public sealed class Trellmark : Component
{
    public BezierPath bezierPath = null!;

    public VertexPath path => bezierPath.Vertices;
}
