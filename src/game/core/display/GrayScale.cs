namespace Quorvane.Core;

/// <summary>Takes the colours from everything on and below its object: 0 in colour, 1 grey.</summary>
public sealed class GrayScale : Component
{
    float v;

    public float value
    {
        get => v;
        set
        {
            v = value;
            Object.SetGrey(value);
        }
    }

    public override void OnCreate()
    {
        if (v != 0)
            value = v;
    }
}
