namespace Quorvane.Core;

/// <summary>The line through two points, as a x + b y + c = 0.</summary>
public readonly record struct LineAB(Vector2 pA, Vector2 pB)
{
    public float a => pA.Y - pB.Y;
    public float b => pB.X - pA.X;
    public float c => -(a * pA.X + b * pA.Y);

    /// <summary>0 on the line, and of another sign on each side of it.</summary>
    public float ValueAt(Vector2 point) => a * point.X + b * point.Y + c;
}
