/*
 * Refills the line with the current positions of both objects in each frame.
 */
namespace Quorvane.Core;

/// <summary>Keeps a line stretched between two objects.</summary>
public sealed class Line_Connect : Component
{
    public Line lineRenderer = null!;
    public SceneObject pointA = null!, pointB = null!;

    public override void OnFrame()
    {
        // Without this the line would grow by two points a frame.
        lineRenderer.Points.Clear();
        lineRenderer.Points.Add(pointA.Position);
        lineRenderer.Points.Add(pointB.Position);
    }
}
