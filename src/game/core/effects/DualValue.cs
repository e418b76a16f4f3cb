namespace Quorvane.Core;

/// <summary>A range to draw from.</summary>
public readonly record struct DualValue(float value1, float value2)
{
    public float Draw() => Chance.Range(value1, value2);
}
