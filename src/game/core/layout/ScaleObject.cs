namespace Quorvane.Core;

/// <summary>Makes a picture and a box as wide as the screen, up to the shape 3:4.</summary>
public sealed class ScaleObject : Stretcher
{
    const float Widest = 0.75f;

    public override void OnStart() => Stretch(width: 2 * CameraScaler.Size * Math.Min(CameraScaler.Aspect, Widest) / Scale.X);
}
