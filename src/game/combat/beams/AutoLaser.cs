namespace Quorvane.Combat;

/// <summary>Keeps a line at a transparency that clips can move.</summary>
public sealed class AutoLaser : Component
{
    public float alpha = 1;
    public Line line = null!;

    public override void OnFrame() => line.Color = line.EndColor = line.Color.WithAlpha(alpha);
}
